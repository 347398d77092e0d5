/** The pages in the frames around an analysis, as far as they have loaded. */
import { type AnalysisPage, type AnalysisToolbarPage, pageWith } from '../../../page';
import { frameNamed } from '../../common/requests/hiddenFrames';

/** The analysis itself, when its page offers this operation. */
export function analysisWith(name: keyof AnalysisPage & string): AnalysisPage | undefined {
  return pageWith<AnalysisPage>(frameNamed('framebody')?.contentWindow, name);
}

/** The toolbar, when its page offers this operation. */
export function toolbarWith(name: keyof AnalysisToolbarPage & string): AnalysisToolbarPage | undefined {
  return pageWith<AnalysisToolbarPage>(frameNamed('frametoolbar')?.contentWindow, name);
}

/** Loads a page into a frame, when the server's page has that frame. */
export function loadFrame(name: string, address: string): void {
  const frame = frameNamed(name);
  if (frame) frame.src = address;
}

export function styleFrame(name: string, style: Partial<Record<'height' | 'left' | 'top' | 'width', number>>): void {
  const frame = frameNamed(name);
  for (const [side, pixels] of Object.entries(style)) frame?.style.setProperty(side, `${pixels}px`);
}
