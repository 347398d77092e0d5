import { pageWith, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { HEIGHTS_SET, setTableHeightsRows } from '../frozen/frozenColumns';
import { destroyFixedHeaders, setStageTableScroll } from '../frozen/scrolling';
import type { cJovrelTable } from '../model/table';
import { containerId, paintedId } from '../painting/paintedIds';
import { offerSaving } from './hoverToolbar';

const stage = window as unknown as StagePage;

/** Brings the page in line with a changed table. */
export function finish(table: cJovrelTable, needsPainting: boolean): void {
  if (!table.bEAS) offerSaving(table);
  if (needsPainting) table._paintTable();
  if (table.bEAS) renewAnalysisHeaders(table);
  else setStageTableScroll(paintedId(table));
  table._updateInputMD();
  redrawCharts(table);
}

/** The headers that stay in view, and the copy of the dimensions. */
function renewAnalysisHeaders(table: cJovrelTable): void {
  destroyFixedHeaders(paintedId(table) || 'TDN0');
  stage.setTableScroll?.();
  stage.EASScroll?.(); // makes the header …
  stage.EASScroll?.(); // … and puts it where the table is scrolled to
  GetElementWithId(containerId(table))?.setAttribute(HEIGHTS_SET, '0');
  setTimeout(() => {
    setTableHeightsRows(GetElementWithId('DTDN0'), GetElementWithId('DTDN0_FreezeDims'), false);
  }, 10);
}

function redrawCharts(table: cJovrelTable): void {
  if (!table.bEAS) {
    pageWith<StagePage>(window, 'refreshTableCharts')?.refreshTableCharts(table.EscId);
    return;
  }
  if (table.bHaveGraphTrend || table.bHaveGraphGauge || table.bHaveGraphBullet) table._SparklingCols();
  if (table.EscId === '') return;
  if (stage.setEASParamsJS) stage.setEASParamsJS();
  else stage.EASParamsJS?.('ShowChart', 'NoMatter', null);
}
