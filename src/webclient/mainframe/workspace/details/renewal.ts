/**
 * The details stay as people left them while they show what holds. The dashboard's menu and templates change its
 * settings, too: then the details are built anew.
 */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import '../../mainPage/layoutParts';
import { frameElement } from '../../mainPage/frames';
import '../detailTabs';
import { stageEntry } from './stored';

const DETAILS = 'details';
/** Its page sends changes of its own, and stays open for the next one. */
const TEMPLATES = 'details_templates';

/** The settings that the details show. */
let shown = '';
/** People have changed something in the details since they opened them. */
let isChangedHere = false;

export function noteShownSettings(): void {
  shown = settings() ?? '';
  isChangedHere = false;
  frameElement('mainFrame')?.addEventListener('load', compareWithPage);
}

export function noteOwnChange(): void {
  isChangedHere = true;
}

/** For who opens the details, or one of their tabs. */
export function renewDetails(): void {
  const now = settings();
  if (now !== undefined && now !== shown) call(window, { showStoredDetails: [] });
  isChangedHere = false;
}

/** The dashboard has come anew while its details may show. */
function compareWithPage(): void {
  if (page.objFormTabs?.active !== DETAILS || page.detailTabbar?.active === TEMPLATES) return;
  if (isChangedHere) shown = settings() ?? shown;
  else renewDetails();
}

/** Nothing while the dashboard's page is on its way. */
function settings(): string | undefined {
  const entry = stageEntry();
  return entry && JSON.stringify(entry);
}
