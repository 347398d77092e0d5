/**
 * The phone app shows a dashboard or an analysis from its device. What is not there yet is asked for with an address
 * that the app takes: it prepares the page and then comes back with `fromMainPage` set.
 */
import { page, pageWith, type ShellPage } from '../../../page';
import { changeIn, dimensionFile, isChangedStage, isDimensionList, stageFile } from '../../common/device/deviceFiles';
import { submitForm } from '../../common/requests/forms';
import { parentPage } from '../../common/windows/parentPage';
import { analysisFile, appAddress, repositoryName } from './destinations';
import { frameElement, stageWith } from './frames';

export function setIFrmDashboard(
  _current: number | null,
  destination: string | number,
  _form: HTMLFormElement,
  userKey: number,
  fromMainPage: boolean,
  isOffline: boolean,
  hasNewFilters = false,
): void {
  closeAppEAS();
  const form = frameElement('mainFrame')?.contentDocument?.forms.namedItem('ScenForm');
  if (!form) return;
  const text = String(destination);
  if (!fromMainPage) location.href = appAddress(text, isOffline, hasNewFilters);
  else if (isDimensionList(text)) showDimensionList(form, text, userKey);
  else showStage(form, text, userKey);
}

/** Shows a favourite analysis: over the dashboard where that can do it, else in a frame of its own. */
export function setIFrmEAS(favourite: number | string, filter: string, userKey: number, fromMainPage = false): void {
  const address = `openfav.php?key=${encodeURIComponent(favourite)}&FILTERS=${encodeURIComponent(filter)}`;
  const stage = stageWith('viewComponentInFullScreen');
  const requestEasFile = pageWith<ShellPage>(parentPage(), 'getFavFile')?.getFavFile;
  if (!fromMainPage && stage && requestEasFile) {
    const request = { url: 'openfav.php', key: favourite, FILTERS: filter, fullurl: address, requestEasFile };
    stage.viewComponentInFullScreen('FAVEAS', ['FAVEAS', request]);
    return;
  }
  showFrame('easFrame');
  if (fromMainPage) frameElement('easFrame')?.setAttribute('src', analysisFile(favourite, userKey));
  else location.href = `app://summonXWeas?${address}`;
}

export function closeAppEAS(): void {
  showFrame('mainFrame');
}

export function appEASframeVisible(): boolean {
  const frame = frameElement('easFrame');
  if (!frame) return false;
  const { display, visibility } = getComputedStyle(frame);
  return display !== 'none' && visibility !== 'hidden';
}

/** The list lies beside the main page, and shows in the dashboard's frame for it. */
function showDimensionList(form: HTMLFormElement, destination: string, userKey: number): void {
  const { frameId, file } = dimensionFile(destination, repositoryName(), userKey);
  const frame = form.ownerDocument.getElementById(frameId);
  const { client, folder } = foldersOf(form);
  frame?.setAttribute('src', (client ?? folder) + file);
}

/** Something changed lies in the folder of the repository, a whole dashboard beside the one that shows. */
function showStage(form: HTMLFormElement, destination: string, userKey: number): void {
  const { client, folder } = foldersOf(form);
  const place = isChangedStage(destination) && client !== undefined ? `${client}${page.repository}/` : folder;
  const address = `${place}${stageFile(destination, userKey)}?v=${Date.now()}`;
  const change = changeIn(destination);
  const isPart = change !== undefined && change !== 'filters';
  const stage = isPart ? stageWith('postIntoUpdateFrame') : undefined;
  const answered = () => stageWith('settleChoices')?.settleChoices(true);
  if (stage) stage.postIntoUpdateFrame(address, { expects: 'change', answered });
  else submitForm(form, isPart ? (form.getAttribute('target') ?? '') : '_self', address);
}

/** The folder that the form posts to, and the client's, when the repository's lies on the way. */
function foldersOf(form: HTMLFormElement): { folder: string; client: string | undefined } {
  const folder = new URL('.', new URL(form.getAttribute('action') ?? '', form.baseURI)).href;
  const end = page.repository ? folder.lastIndexOf(`${page.repository}/`) : -1;
  return { folder, client: end < 0 ? undefined : folder.slice(0, end) };
}

/** Dashboard and analysis take turns. */
function showFrame(shown: 'mainFrame' | 'easFrame'): void {
  for (const id of ['mainFrame', 'easFrame'] as const) {
    const style = frameElement(id)?.style;
    if (style) Object.assign(style, id === shown ? SHOWN : HIDDEN);
  }
}
const SHOWN = { display: 'block', visibility: 'visible' };
const HIDDEN = { display: 'none', visibility: 'hidden' };
