import { type AnalysisPage, page, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../data/stageState/tables';
import { setTableHeaderHeight } from './frozenColumns';
import { destroyFixedHeaders, StageTableScroll } from './scrolling';

declare module '../../../page' {
  interface PageState {
    /** How large the page is shown, in percent; a new size is about to be taken over. */
    nLastZoom: number;
    bZoomStarted: boolean;
  }
}
page.nLastZoom ??= 100;
page.bZoomStarted ??= false;

/** The page is shown at another zoom: heads are made again for it, of the analysis' table or of all of a dashboard. */
export function setTableHeaderHeightResize(tableId?: string): void {
  for (const id of tableId ? [tableId] : Object.keys(page.aMetaTD)) {
    const hadHeader = destroyFixedHeaders(id);
    setTableHeaderHeight(id);
    const frozenBox = tableId ? GetElementWithId(`${tableId}_FreezeDims`) : null;
    if (frozenBox) frozenBox.style.top = `${GetElementWithId(id)?.offsetTop ?? 0}px`;
    if (!hadHeader) continue;
    if (tableId) pageWith<AnalysisPage>(window, 'EASScroll')?.EASScroll();
    else StageTableScroll(null, id);
  }
}
