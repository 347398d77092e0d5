/**
 * The panel beside the dashboard: one window that fills it and shows the server's page about what is selected. Folded,
 * it asks for that page only when somebody opens it.
 */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { tell } from '../../../common/dialogs/tell';
import { GetElementWithId } from '../../../common/elements';
import { logFailure } from '../../../common/log';
import { failureIn } from '../../../common/requests/failureText';
import type { DesignerWindow } from '../../../common/windows/designerWindow';
import '../../mainPage/explorerPanel';
import '../../mainPage/sharedValues';
import { endPanel } from './closing';
import { type PropertiesPage, pageAbout } from './componentPages';
import { designer } from './designerValues';
import { attachWinImgCollapse, fitTabs, nameFoldedPanel } from './folding';
import { type ColumnInfo, keyOf, SEVERAL, type Subject } from './subject';

const WIDTH = 400;
/** Of the window: on a tablet the dashboard keeps the larger part. */
const LARGEST_SHARE = 0.4;
/** The window fills the panel, however wide people pull it. */
const LARGEST = 5000;

/** A type without a page closes the panel. `reloads`: also the page that shows already is asked for again. */
export function showPropsLayout(
  type: string | number,
  number: string | number,
  column?: ColumnInfo | null,
  reloads = false,
): void {
  const subject = { type: String(type), number: String(number), column: column ?? [] };
  try {
    if (subject.type === SEVERAL || keyOf(subject) !== page.sWDComp) show(subject);
    else if ((reloads && subject.column.length === 0) || hasFailed()) loadAgain(subject);
  } catch (error) {
    logFailure('showPropsLayout', error);
  }
}

/** Without an argument the panel stays open. */
export function closePropsLayout(refresh?: string): void {
  if (refresh !== undefined) openWindow()?.close?.();
}

/** A folded panel has not asked for its page yet. */
function hasFailed(): boolean {
  return openWindow()?.isLoaded === false && !page.ly_properties?.isCollapsed();
}

/** Posted anew: the browser would ask before it repeats a form. Its name may have changed since, or not after all. */
function loadAgain(subject: Subject): void {
  const shown = openWindow();
  if (!shown?.address) return;
  shown.load?.(shown.address, shown.fields);
  shown.title = pageAbout(subject)?.title ?? '';
}

/** The designer has one window at a time: it may be another than the panel's. */
function openWindow(): DesignerWindow | undefined {
  return page.objWDDialog?.close ? page.objWDDialog : undefined;
}

function show(subject: Subject): void {
  const former = openWindow();
  if (former) {
    if (page.ly_properties) page.ly_properties.width = 0;
    former.close?.();
  }
  const properties = pageAbout(subject);
  if (properties) open(subject, properties);
}

function open(subject: Subject, { address, title }: PropertiesPage): void {
  const { ly_properties: panel } = page;
  const place = GetElementWithId('winVP');
  const { document: dashboard, nAuxStage } = designer();
  const session = dashboard?.querySelector<HTMLInputElement>('#ckid');
  if (!panel || !place || !session) throw new Error('The workspace has no panel, or the designer no session.');
  const wasFolded = Boolean(panel.bCollapsed);
  panel.show();
  panel.expand();
  panel.width = Math.min(WIDTH, Math.round(innerWidth * LARGEST_SHARE));
  page.sWDComp = keyOf(subject);

  const windows = ui.windows(place);
  const size = { left: 0, top: 0, width: LARGEST, height: LARGEST };
  const opened = windows.open({ id: 'w1', title, ...size, movable: false, closable: false });
  page.objWDDialog = opened;
  const load = () => {
    panel.header = false;
    fitTabs();
    const fields = { compID: `${subject.type}_${subject.number}`, sWDComp: keyOf(subject), nAuxStage: nAuxStage ?? -1 };
    if (!opened.isLoaded) opened.load(`${address}${address.includes('?') ? '&' : '?'}ckid=${session.value}`, fields);
  };
  const stopWaiting = panel.on('expand', load);
  opened.on('contentLoaded', () => {
    attachWinImgCollapse(windows);
    const failure = opened.frame ? failureIn(opened.frame) : undefined;
    opened.isLoaded = failure === undefined;
    if (failure) tell(`${title}: ${failure}`);
  });
  opened.on('close', () => {
    stopWaiting();
    endPanel(opened);
    return undefined;
  });

  nameFoldedPanel(title);
  if (wasFolded) {
    Object.assign(panel, { header: true, arrow: true });
    panel.collapse();
  } else load();
  page.objMainLayout?.fit();
}
