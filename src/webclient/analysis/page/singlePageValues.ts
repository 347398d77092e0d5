/**
 * What the single-page layout keeps: the page with its explorer, table, chart and properties side by side. Its cells are
 * there once that layout is built.
 */
import { page } from '../../../page';
import type { Cell } from '../../../surroundings/ui/cell';
import type { Layout } from '../../../surroundings/ui/layout';
import type { WindowSet } from '../../../surroundings/ui/windows';
import type { DesignerWindow } from '../../common/windows/designerWindow';
import type { ColumnId } from '../../table/model/ids';
import type { ExplorerTree } from '../workspace/explorerTree/explorerTree';

declare module '../../../page' {
  interface PageState {
    /** The explorer's tree, the layouts and their cells. */
    tree: ExplorerTree | null;
    layEasMain: Layout | null;
    layEasGrid: Layout | null;
    layEasWorkSpaceProps: Layout | null;
    cellEasMain: Cell | null;
    cellEasExplorer: Cell | null;
    cellEasPeriodo: Cell | null;
    cellEasContWorkSpace: Cell | null;
    cellEasWorkSpaceTabla: Cell | null;
    cellEasWorkSpaceGrafica: Cell | null;
    cellEasProps: Cell | null;
    /** Their names in the layout. */
    cellIdEasExplorer: string;
    cellIdEasPeriodo: string;
    cellIdEasWorkSpace: string;
    /** The windows for properties, the name of the dialog's, and the dialog that is open. */
    objWindows: WindowSet | null;
    idVWDialog: string;
    objEASDialog: DesignerWindow | null;
    /** What can't be dragged from the explorer, by the ids of its items. */
    aNoDragElements: Record<string, string>;
    /**
     * By the id of a window, whether its page is loaded and can show again as it is. "wizardEASOpen" is 1 once some page
     * is, until the panel is folded.
     */
    aWinsIdLoaded: Record<string, boolean | 0 | 1>;
    /** The panel for properties has had a window. */
    bAllowLoading: boolean;
    /** Each ends that this page listens to the panel. */
    aEventsCellProps: readonly (() => void)[];
    /** What shows: the table (0), the chart (1) or both (2). */
    lastSplitMode: number;
    /** The chart has been drawn, and follows the table. */
    bChartPlotted: boolean;
    /** Whose properties are open: -1 the table's, -2 the chart's, or a column's id. */
    isPropsOpened: boolean;
    nFromOpened: ColumnId;
    /** The page in the panel for properties, and the section and the window that showed last. */
    currenWizardID: string;
    lastAccordionNameOpened: string;
    lastSubAccordionNameOpened: string;
    lastWinViewId: string;
    /** What that page is still to do there: offer rows to choose (1), or a column's own colours (2). */
    sOpstionOnPropsLoaded: number[];
  }
}
page.tree ??= null;
page.layEasMain ??= null;
page.layEasGrid ??= null;
page.layEasWorkSpaceProps ??= null;
page.cellEasMain ??= null;
page.cellEasExplorer ??= null;
page.cellEasPeriodo ??= null;
page.cellEasContWorkSpace ??= null;
page.cellEasWorkSpaceTabla ??= null;
page.cellEasWorkSpaceGrafica ??= null;
page.cellEasProps ??= null;
page.cellIdEasExplorer ??= 'a';
page.cellIdEasPeriodo ??= 'b';
page.cellIdEasWorkSpace ??= 'c';
page.objWindows ??= null;
page.idVWDialog ??= 'dialogsEASVP';
page.objEASDialog ??= null;
page.aNoDragElements ??= {};
page.aWinsIdLoaded ??= {};
page.bAllowLoading ??= false;
page.aEventsCellProps ??= [];
page.lastSplitMode ??= 0;
page.bChartPlotted ??= false;
page.isPropsOpened ??= false;
page.nFromOpened ??= -5;
page.currenWizardID ??= '';
page.lastAccordionNameOpened ??= '';
page.lastSubAccordionNameOpened ??= '';
page.lastWinViewId ??= '';
page.sOpstionOnPropsLoaded ??= [];
