/** Fills the frames around an analysis. */

import { page } from '../../../page';
import { GetIFrameSonWithId, setFieldValue } from '../../common/elements';
import { maximizeWindow } from '../../common/looks/geometry';
import { isInApp, isInPhoneApp } from '../../common/pageContext';
import { formWithId } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import { frameNamed } from '../../common/requests/hiddenFrames';
import { isSet } from '../../common/values/flags';
import { analysisWith, loadFrame, styleFrame, toolbarWith } from './frames';
import { postAnalysis } from './postAnalysis';
import { setFavRepJs } from './savedAnalyses';
import { loadTree, showTree } from './sideTree';
import { BAR_HEIGHT, window_onresize } from './sizes';
import './sharedValues';

/** The page has loaded. The address is that of the analysis; without one the app shows what it has. */
export function Start(address: string): void {
  setTimeout(setFavRepJs, 1);
  maximizeWindow();
  if (address) postAnalysis(formWithId('ScenForm'), address);
  if (address && isInPhoneApp()) return;
  loadFrame('frametoolbar', toolbarPage());
  if (isSet(page.bNewTB) && isInPhoneApp()) {
    for (const name of ['frametoolbar', 'framebody']) frameNamed(name)?.style.setProperty('width', '100%');
    return;
  }
  if (!isInPhoneApp()) loadOwnButtons();
  if (isSet(page.bInitTree) && !isSet(page.bAsReport)) showTree(false);
  window_onresize();
  if (!isSet(page.bInStage)) styleFrame('frameeastoolbar', { height: BAR_HEIGHT });
}

/** In the app it comes with the client: there may be no server to make one. */
function toolbarPage(): string {
  if (!isSet(page.bNewTB)) return 'xylartoolbarF.htm';
  return isInApp() ? 'xylartoolbarN.html' : `${page.sFrameToolbar}.php?bAsReport=${Number(page.bAsReport)}`;
}

/** The bar of the buttons that the person has put together. */
function loadOwnButtons(): void {
  const fields = treeFields();
  if (fields) loadFrame('frameeastoolbar', `eastoolbar.php?Cube=${fields.Cube}&bAsReport=${fields.bAsReport}`);
}

/** Brings the frames around the analysis in line with it, after it has changed its language or its cube. */
export function ReloadFrames(): void {
  const texts = analysisWith('EASParams')?.ML;
  if (texts) toolbarWith('setML')?.setML(texts);
  const bar = GetIFrameSonWithId('frameeastoolbar', 'UpdateEasToolBar') as HTMLFormElement | null;
  const fields = treeFields();
  if (!fields) return;
  if (bar) postIntoFrame(bar, 'frameeastoolbar', `eastoolbar.php?Cube=${fields.Cube}`, { expects: 'page' });
  loadTree();
}

/** Passes a change of the analysis on to its page. */
export function EASParams(word: string, value: string | number): void {
  analysisWith('EASParams')?.EASParams(word, value);
}

/** Lets the server forget the report that the analysis page has shown. */
export function ReportClose(): void {
  const session = GetIFrameSonWithId('framebody', 'sSessionId') as HTMLInputElement | null;
  if (!session) return;
  setFieldValue('sSessionId', session.value);
  postIntoFrame(formWithId('ScenForm'), 'frameUpdate', 'reportclose.php', { expects: 'anything' });
}

/** The cube of the analysis, and whether it is a report, as the server's page has written them for the tree. */
function treeFields(): Record<'Cube' | 'bAsReport', string> | undefined {
  const form = document.forms.namedItem('treeForm');
  if (!form) return undefined;
  const fields = new FormData(form);
  return { Cube: String(fields.get('Cube') ?? ''), bAsReport: String(fields.get('bAsReport') ?? '') };
}
