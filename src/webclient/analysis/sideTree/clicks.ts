import type { AnalysisToolbarPage } from '../../../page';
import { pageWith } from '../../../page';
import type { JovrelTreeNode } from '../../mainframe/tree/node/node';
import { analysis, frames } from '../toolbar/pagesAround';

/** Of what stands in the tree, only the languages of a report answer to a click: the report changes to them. */
export function TreeClick({ dragValue }: JovrelTreeNode): void {
  const [word, language] = dragValue?.split(',') ?? [];
  if (word !== 'LAN' || !language || !frames) return;
  const toolbar = frames.document.getElementById('frametoolbar') as HTMLIFrameElement | null;
  const report = pageWith<AnalysisToolbarPage>(toolbar?.contentWindow, 'GetReportMD')?.GetReportMD();
  const field = analysis()?.document?.getElementById('EASMDBack') as HTMLInputElement | null | undefined;
  if (field && report !== undefined) field.value = report; // with what has been edited
  frames.EASParams('LAN', language);
}
