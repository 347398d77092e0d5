/**
 * Opens an analysis without the server: first its data set loads into a frame of its own, then the analysis page over
 * the list.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { formWithId, submitForm } from '../../common/requests/forms';
import { offlineFile } from '../dataFrames/requests';
import { closeAppEAS, setIFrameAppDash } from '../insideApp/coveringFrame';
import { GetTargetName } from '../posts/updateFrame';

declare module '../../../page' {
  interface PageState {
    /** A data set is on its way, and its analysis page comes next. */
    gotoEASCache: boolean;
  }
}
page.gotoEASCache ??= false;

const DATA_FRAME = 'frameAppCacheLoadTable';
const FORM = 'scenFormAppCache';
const HIDDEN: [string, string][] = [
  ['visibility', 'hidden'],
  ['height', '0px'],
  ['width', '0px'],
];

export function loadDataSet(dataSet: string): void {
  showLoading(DATA_FRAME);
  page.gotoEASCache = postFromDevice(DATA_FRAME, `${page.repository}/${offlineFile(dataSet)}`);
}

/** Closes the open analysis, or the one that is about to open. */
export function closeAnalysis(): void {
  page.gotoEASCache = false;
  closeAppEAS();
}

/** The data set has loaded: its page calls this. */
export function showEASHTML(_event?: Event): void {
  if (!page.gotoEASCache) return;
  page.gotoEASCache = false;
  setIFrameAppDash(DATA_FRAME, HIDDEN);
  const frame = GetTargetName();
  showLoading(frame);
  postFromDevice(frame, 'easmain.html');
}

function showLoading(frameId: string): void {
  const frame = GetElementWithId(frameId);
  if (!(frame instanceof HTMLIFrameElement)) return;
  frame.src = 'loading.htm';
  setIFrameAppDash(frameId, frameStyle());
}

/** Beside the list, or on a dashboard over all of it. */
function frameStyle(): typeof page.aSettingsIFrmOpen {
  if (page.sLogginFrom !== 'appEASOffline') return page.aSettingsIFrmOpen;
  const { availHeight, availWidth } = screen;
  return [
    ['visibility', 'visible'],
    ['top', `${availHeight * 0.05}px`],
    ['height', `${availHeight * 0.92}px`],
    ['left', `${availWidth * 0.2}px`],
    ['width', `${availWidth * 0.79}px`],
    ['background-color', 'white'],
    ['z-index', '102'],
    ['border', 'none'],
    ['margin-left', '2px'],
    ['margin-top', '2px'],
  ];
}

/** Loads one of the device's pages. Data requests use the same form, so it keeps its own target and address. */
function postFromDevice(frameId: string, path: string): boolean {
  if (!document.forms.namedItem(FORM)) return false;
  const form = formWithId(FORM);
  const target = form.getAttribute('target') ?? '';
  const action = form.getAttribute('action') ?? '';
  submitForm(form, frameId, page.jsDir + path);
  form.setAttribute('target', target);
  form.setAttribute('action', action);
  return true;
}
