/**
 * The details stay as people left them while they show what holds. The dashboard's menu and templates change its
 * settings, too: then the details are built anew.
 */
import { type DesignerPage, page, pageWith } from '../../../../page';
import { call } from '../../../common/attempt';
import { PLACES, placeOf } from '../../../common/components/componentSettings';
import '../../mainPage/layoutParts';
import { frameElement } from '../../mainPage/frames';
import '../detailTabs';
import { type Setting, stageEntry } from './stored';

const DETAILS = 'details';
/** Its page sends changes of its own, and stays open for the next one. */
const TEMPLATES = 'details_templates';

/** The settings that the details show. */
let shown: unknown[] = [];
/** The page that comes next has what people have changed in the details. */
let isChangedHere = false;

export function noteShownSettings(): void {
  shown = settings() ?? [];
  isChangedHere = false;
  frameElement('mainFrame')?.addEventListener('load', compareWithPage);
}

export function noteOwnChange(): void {
  isChangedHere = true;
}

/** The server only notes this setting: the page doesn't come anew with it, and the details show it already. */
export function note(setting: Setting, value: string | number): void {
  for (const entry of [stageEntry(), shown]) if (entry) entry[placeOf(PLACES.stage[setting])] = value;
}

/** For who comes back to the details: meanwhile anything may have changed. */
export function returnToDetails(): void {
  isChangedHere = false;
  renewDetails();
}

export function renewDetails(): void {
  const now = settings();
  if (now && JSON.stringify(now) !== JSON.stringify(shown)) call(window, { showStoredDetails: [] });
}

/** The dashboard has come anew while its details may show. */
function compareWithPage(): void {
  if (page.objFormTabs?.active !== DETAILS || page.detailTabbar?.active === TEMPLATES) return;
  if (isChangedHere) {
    shown = settings() ?? shown;
    const designer = pageWith<DesignerPage>(frameElement('mainFrame')?.contentWindow, 'isDesignSettled');
    isChangedHere = !designer?.isDesignSettled(); // else a page with further changes is to come
  } else renewDetails();
}

/** Nothing while the dashboard's page is on its way. */
function settings(): unknown[] | undefined {
  const entry = stageEntry();
  return entry && [...entry];
}
