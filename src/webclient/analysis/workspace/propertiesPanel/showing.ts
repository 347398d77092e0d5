/**
 * The panel for properties. Each of its windows shows a page of the server, which is asked for when the window is first
 * seen, and then kept: going from one column to another and back costs no request.
 */
import { page } from '../../../../page';
import { progressBar } from '../../../../surroundings/ui/progressBar';
import type { Win } from '../../../../surroundings/ui/windows';
import { closeDialogsOf } from '../../../common/dialogs/dialogsOfPage';
import { tell } from '../../../common/dialogs/tell';
import { logFailure } from '../../../common/log';
import { getckIdparam } from '../../../common/requests/addresses';
import { failureIn } from '../../../common/requests/failureText';
import '../../../common/texts/table';
import type { ColumnId } from '../../../table/model/ids';
import '../../page/singlePageValues';
import { finishResizeLayout, PROPERTIES_WIDTH } from '../layout/resizing';
import { addFoldButton, nameFoldedPanel } from './folding';
import { pageIn } from './hostedPage';
import { addressOf, originOf, type Subject, subjectFor, TABLE, titleOf, windowIdOf } from './subjects';

/** The panel is no higher than this. */
const LARGEST_HEIGHT = 5000;

/** What was asked for last, as the panel keeps it. */
export interface PanelRequest {
  comptype?: string;
  nType: number | string;
  nColumnId: ColumnId;
}

/** While a page loads, nothing else is shown. `reloads`: what shows now is asked for again. */
export function showEasPropsLayout(
  kind: number | string = TABLE,
  columnType: number | string = '',
  columnId: ColumnId = '',
  reloads = false,
): void {
  const { cellEasProps: panel } = page;
  if (!panel || progressBar.isRunning()) return;
  try {
    if (reloads) askAgain(panel as unknown as PanelRequest);
    else {
      Object.assign(panel, {
        comptype: String(kind || TABLE),
        nType: columnType,
        nColumnId: columnId,
      } satisfies PanelRequest);
      show(subjectFor(String(kind || TABLE), columnType, columnId));
    }
  } catch (error) {
    logFailure('showPropsLayout', error);
  }
  finishResizeLayout();
}

/** The window in the panel. */
export function shownWindow(): Win | undefined {
  return page.objWindows?.get(page.lastWinViewId);
}

/** The person, or a choice in a menu, has opened the panel. */
export function panelOpened(): void {
  if (page.cellEasProps) page.cellEasProps.bCollapsed = false;
  const shown = shownWindow();
  if (!shown) showEasPropsLayout();
  else if (!shown.isLoaded) load(shown);
  finishResizeLayout();
}

export function panelFolded(): void {
  if (page.cellEasProps) page.cellEasProps.bCollapsed = true;
  finishResizeLayout();
}

/** The table has changed, and with it perhaps the address. The section that was asked for opens again. */
function askAgain({ comptype, nType, nColumnId }: PanelRequest): void {
  if (comptype === undefined) return;
  const { lastAccordionNameOpened: section } = page;
  page.aWinsIdLoaded[page.lastWinViewId] = false;
  show(subjectFor(comptype, nType, nColumnId));
  page.lastAccordionNameOpened = section;
}

function show(subject: Subject): void {
  const id = windowIdOf(subject);
  const former = shownWindow();
  const known = page.objWindows?.get(id);
  page.nFromOpened = originOf(subject);
  if (former?.id !== id) former?.hide();
  const shown = known ?? openWindow(id);
  if (!shown) return;
  page.objWDDialog = shown;
  page.lastWinViewId = id;
  page.isPropsOpened = true;
  if (former?.id !== id) shown.show();
  if (!page.aWinsIdLoaded[id]) prepare(shown, subject);
  nameFoldedPanel(shown.title);
}

function prepare(shown: Win, subject: Subject): void {
  const address = addressOf(subject);
  const component = `${subject.kind}_`;
  page.currenWizardID = address;
  page.lastAccordionNameOpened = '';
  shown.title = titleOf(subject);
  const request = { sPhp: address + getckIdparam(), id_componente: '', sWDComp: component };
  Object.assign(shown, { ...request, comptype: subject.kind });
  Object.assign(page.cellEasProps ?? {}, request);
  page.aWinsIdLoaded[shown.id] = false;
  shown.isLoaded = false;
  if (!page.cellEasProps?.isCollapsed()) load(shown);
}

function openWindow(id: string): Win | undefined {
  const opened = page.objWindows?.open({
    id,
    width: PROPERTIES_WIDTH,
    height: LARGEST_HEIGHT,
    center: true,
    movable: false,
    closable: false,
  });
  page.bAllowLoading = true;
  opened?.on('contentLoaded', () => pageArrived(opened));
  opened?.on('close', () => windowCloses(opened));
  return opened;
}

function load(shown: Win): void {
  progressBar.start();
  const component = String(shown.sWDComp);
  shown.load(String(shown.sPhp), { compID: component, sWDComp: component, nAuxStage: -1 });
}

/** What failed is asked for again when somebody wants it or unfolds the panel. */
function pageArrived(shown: Win): void {
  progressBar.done();
  const failure = shown.frame ? failureIn(shown.frame) : undefined;
  shown.isLoaded = failure === undefined;
  page.aWinsIdLoaded[shown.id] = shown.isLoaded;
  addFoldButton(shown);
  if (failure) tell(`${shown.title}: ${failure}`);
}

/** Only the program closes it, or the page inside. The panel is empty then, and folds. */
function windowCloses(closing: Win): undefined {
  const stillLoads = closing.isLoaded && !page.aWinsIdLoaded[closing.id];
  if (stillLoads) progressBar.done(); // its page will never arrive
  page.aWinsIdLoaded[closing.id] = false;
  page.lastAccordionNameOpened = '';
  closeDialogsOf(pageIn(closing));
  page.isPropsOpened = false;
  if (closing.id !== page.lastWinViewId) return;
  nameFoldedPanel();
  page.cellEasProps?.collapse();
}
