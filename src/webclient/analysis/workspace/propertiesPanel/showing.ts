/**
 * The panel for properties. Each of its windows shows a page of the server, which is asked for when the window is first
 * seen, and then kept: going from one column to another and back costs no request.
 */
import { page } from '../../../../page';
import { progressBar } from '../../../../surroundings/ui/progressBar';
import type { Win } from '../../../../surroundings/ui/windows';
import { getckIdparam } from '../../../common/addresses';
import { failureIn } from '../../../common/answers';
import { tell } from '../../../common/dialogs/tell';
import { logFailure } from '../../../common/log';
import '../../../common/texts/table';
import type { ColumnId } from '../../../table/model/ids';
import '../../page/singlePageValues';
import { finishResizeLayout, PROPERTIES_WIDTH } from '../layout/resizing';
import { addFoldButton, nameFoldedPanel } from './folding';
import { closeDialogsOf } from './hostedPage';
import { addressOf, originOf, type Subject, subjectFor, TABLE, titleOf, windowIdOf } from './subjects';

/** The panel is no higher than this. */
const LARGEST_HEIGHT = 5000;

/** While a page loads, nothing else is shown. `reloads`: what shows now is asked for again. */
export function showEasPropsLayout(
  kind = TABLE,
  columnType: number | string = '',
  columnId: ColumnId = '',
  reloads = false,
): void {
  if (!page.cellEasProps || progressBar.isRunning()) return;
  try {
    if (reloads) askAgain();
    else show(subjectFor(kind, columnType, columnId));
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
  const shown = shownWindow();
  if (!shown) showEasPropsLayout();
  else if (!shown.isLoaded) load(shown);
  finishResizeLayout();
}

function askAgain(): void {
  const shown = shownWindow();
  if (!shown) return;
  page.aWinsIdLoaded[shown.id] = false;
  shown.isLoaded = false;
  if (!page.cellEasProps?.isCollapsed()) load(shown);
}

function show(subject: Subject): void {
  const id = windowIdOf(subject);
  const [former, known] = [shownWindow(), page.objWindows?.get(id)];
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
  Object.assign(shown, {
    sPhp: address + getckIdparam(),
    comptype: subject.kind,
    id_componente: '',
    sWDComp: component,
  });
  page.aWinsIdLoaded[shown.id] = false;
  shown.isLoaded = false;
  if (!page.cellEasProps?.isCollapsed()) load(shown);
}

function openWindow(id: string): Win | undefined {
  const opened = page.objWindows?.open({
    ...{ id, width: PROPERTIES_WIDTH, height: LARGEST_HEIGHT, center: true, movable: false, closable: false },
  });
  opened?.on('contentLoaded', () => pageArrived(opened));
  opened?.on('close', () => windowCloses(opened));
  return opened;
}

function load(shown: Win): void {
  progressBar.start();
  const component = String(shown.sWDComp);
  shown.load(String(shown.sPhp), { compID: component, sWDComp: component, nAuxStage: -1 });
}

/** What failed can be asked for again. */
function pageArrived(shown: Win): void {
  progressBar.done();
  const failure = shown.frame ? failureIn(shown.frame) : undefined;
  page.aWinsIdLoaded[shown.id] = failure === undefined;
  addFoldButton(shown);
  if (failure) tell(`${shown.title}: ${failure}`);
}

/** Only the program closes it, or the page inside. The panel is empty then, and folds. */
function windowCloses(closing: Win): undefined {
  page.aWinsIdLoaded[closing.id] = false;
  page.lastAccordionNameOpened = '';
  closeDialogsOf(closing);
  page.isPropsOpened = false;
  if (closing.id !== page.lastWinViewId) return;
  nameFoldedPanel();
  page.cellEasProps?.collapse();
}
