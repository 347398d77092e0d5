/**
 * The window in which an analysis without a connection to the server's dialogs gets its name. It lies in the frames of an
 * analysis (`wopen`, with the frame `frameWOpen`), which the list of the device's analyses holds.
 */
import { page, pageWith, type StagePage } from '../../../../page';
import { tell } from '../../../common/dialogs/tell';
import { GetElementWithId } from '../../../common/elements';
import '../../../common/texts/table';
import { analysisWith } from '../frames';
import { addToList } from './savedAnalysis';

declare module '../../../../page' {
  interface PageState {
    /** What the open window was opened with; empty while none is open. */
    WOpenParameters: {
      /** For the page inside: nothing, the proposed name, and the title. */
      aParams?: readonly unknown[];
      /** The definition to save. */
      aArgCont?: readonly unknown[];
      processFunctionString?: string;
    };
  }
}
page.WOpenParameters ??= {};

/** Who may take the answer, by the name that the opener gives. */
const SAVING = 'saveFavModalValues';

export function showWOpen(
  address: string,
  aParams: readonly unknown[],
  aArgCont: readonly unknown[],
  width: number,
  height: number,
  processFunctionString: string,
): void {
  page.WOpenParameters = { aParams, aArgCont, processFunctionString };
  const holder = GetElementWithId('wopen');
  const frame = GetElementWithId('frameWOpen');
  if (!holder || !frame) return;
  Object.assign(holder.style, { display: 'block', visibility: 'visible' });
  const { left, top } = middleFor(width, height);
  Object.assign(frame.style, { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` });
  frame.setAttribute('src', address);
  frame.focus();
}

/** The page inside answers with the name, or with nothing. */
export function setWOpenRetValues(name?: string | null): void {
  const { processFunctionString, aArgCont = [] } = page.WOpenParameters;
  if (!name) {
    closeWOpen();
    return;
  }
  if (processFunctionString !== SAVING) return;
  const dataSet = pageWith<StagePage>(parent, 'getMiniCubeSelected')?.getMiniCubeSelected();
  if (dataSet) saveFavModalValuesWOpen(dataSet, name, aArgCont);
  else closeWOpen();
}

/** The window stays open until the server has saved. Without a connection it can't: the name stays for later. */
export function saveFavModalValuesWOpen(dataSet: string, name: string, [definition]: readonly unknown[]): void {
  if (navigator.onLine) analysisWith('saveFavWOpen')?.saveFavWOpen(dataSet, name, String(definition ?? ''));
  else tell(page.ML[142]);
}

/** The server has saved the analysis. */
export function returnFavModalValuesWOpen(processFunctionString: string): void {
  closeWOpen();
  const list = pageWith<StagePage>(parent, 'setEASAppInfo');
  const analysis = analysisWith('getEASName');
  if (processFunctionString === SAVING && list && analysis) addToList(analysis, list);
}

export function closeWOpen(): void {
  page.WOpenParameters = {};
  GetElementWithId('wopen')?.style.setProperty('display', 'none');
  GetElementWithId('frameWOpen')?.setAttribute('src', 'about:blank');
}

function middleFor(width: number, height: number): { left: number; top: number } {
  const { clientWidth, clientHeight } = document.body;
  const middle = (whole: number, part: number) => (whole ? Math.trunc(whole / 2) - Math.trunc(part / 2) : 100);
  return {
    left: middle(clientWidth || document.documentElement.clientWidth || innerWidth, width),
    top: middle(clientHeight || document.documentElement.clientHeight || innerHeight, height),
  };
}
