import { type AnalysisPage, pageWith, type StagePage } from '../../../page';
import type { Slices } from '../../common/doInSlices';
import { GetElementWithId } from '../../common/elements';
import { HEIGHTS_SET, setTableHeightsRows } from '../frozen/frozenColumns';
import { destroyFixedHeaders, setStageTableScroll } from '../frozen/scrolling';
import type { cJovrelTable } from '../model/table';
import { containerId, paintedId } from '../painting/paintedIds';
import { paintingTable } from '../painting/paintTable';
import { offerSaving } from './hoverToolbar';

const stage = window as unknown as StagePage;
const analysis = window as unknown as Partial<AnalysisPage>;

/** Brings the page in line with a changed table. */
export function* finishing(table: cJovrelTable, needsPainting: boolean): Slices {
  if (!table.bEAS) offerSaving(table);
  if (needsPainting) yield* paintingTable(table);
  if (table.bEAS) renewAnalysisHeaders(table);
  else setStageTableScroll(paintedId(table));
  table._updateInputMD();
  yield;
  redrawCharts(table);
}

/** The headers that stay in view, and the copy of the dimensions. */
function renewAnalysisHeaders(table: cJovrelTable): void {
  const id = containerId(table);
  destroyFixedHeaders(id);
  analysis.setTableScroll?.();
  analysis.EASScroll?.(); // makes the header …
  analysis.EASScroll?.(); // … and puts it where the table is scrolled to
  GetElementWithId(id)?.setAttribute(HEIGHTS_SET, '0');
  setTimeout(() => {
    setTableHeightsRows(GetElementWithId(id), GetElementWithId(`${id}_FreezeDims`), false);
  }, 10);
}

function redrawCharts(table: cJovrelTable): void {
  if (!table.bEAS) {
    pageWith<StagePage>(window, 'refreshTableCharts')?.refreshTableCharts(table.EscId);
    return;
  }
  if (table.bHaveGraphTrend || table.bHaveGraphGauge || table.bHaveGraphBullet) table._SparklingCols();
  if (table.EscId === '') return;
  if (analysis.setEASParamsJS) analysis.setEASParamsJS();
  else stage.EASParamsJS?.('ShowChart', 'NoMatter', null);
}
