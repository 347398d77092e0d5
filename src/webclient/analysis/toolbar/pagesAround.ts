/** The toolbar keeps nothing of the analysis itself: it asks the pages around it. */

import { type AnalysisFramesPage, type AnalysisPage, pageWith } from '../../../page';
import { isSet } from '../../common/values/flags';
import { readablePage } from '../../common/windows/otherPages';

/** The page of frames, which is there before the toolbar. */
export const frames = readablePage(parent) as unknown as AnalysisFramesPage | undefined;

/** The analysis, when its page offers this operation. */
export function analysisWith(name: keyof AnalysisPage & string): AnalysisPage | undefined {
  const frame = frames?.document.getElementById('framebody');
  return pageWith<AnalysisPage>((frame as HTMLIFrameElement | null | undefined)?.contentWindow, name);
}

/** The analysis' own values, whatever it offers. */
export function analysis(): Partial<AnalysisPage> | undefined {
  const frame = frames?.document.getElementById('framebody');
  return readablePage((frame as HTMLIFrameElement | null | undefined)?.contentWindow) as AnalysisPage | undefined;
}

export function isReport(): boolean {
  return isSet(frames?.bAsReport);
}
