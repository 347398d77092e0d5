/** The buttons in the tree change the analysis beside it. */
import type { AnalysisPage } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { tickedCommands } from '../../mainframe/tree/tickedCommands';
import { analysisWith } from '../toolbar/pagesAround';

export const buttons = {
  ...tickedCommands((command) => {
    const analysis = readyAnalysis(command);
    if (!analysis) return undefined;
    const { nCube: cube } = analysis;
    return { page: () => analysis, cube, markedRows: analysis.GetMarkedDims(), told: () => analysis.UnCheckItems(1) };
  }),

  ApplyChart(_event: Event, _treeId: number, _nodeId: number, kind: string): void {
    readyAnalysis('EASParams')?.EASParams('CHARTGallery', kind);
  },
};
addActions(buttons);

/** The analysis that has loaded, when its page offers this operation. */
function readyAnalysis(operation: keyof AnalysisPage & string): AnalysisPage | undefined {
  const analysis = analysisWith(operation);
  return Number(analysis?.bLoading) === 1 ? analysis : undefined;
}
