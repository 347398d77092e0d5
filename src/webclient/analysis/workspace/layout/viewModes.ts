/** Table, chart or both: the choice is kept in the table's definition, and so in whatever is made of it. */
import { page } from '../../../../page';
import { EASParamsJS } from '../../../chart/requests/requests';
import { call } from '../../../common/attempt';
import { analysisTable } from '../../../table/model/tablesOfPage';
import '../../../table/painting/tableOrChart';
import '../../page/singlePageValues';
import { DisBtPerTB, showEditionButton } from '../../toolbar/buttonState/analysisButtons';

const TABLE = 0;
const CHART = 1;
const BOTH = 2;

/** Whose properties the panel shows: see `nFromOpened`. */
const CHART_PROPERTIES = -2;

/** `isForced`: also when it seems to show already. */
export function showOnlyTable(isForced = false): void {
  const cells = viewCells();
  if (!cells || (!isForced && cells.chart.isHidden)) return;
  if (!isForced && !cells.table.isHidden) cells.chart.nLastHeight = cells.chart.height;
  if (page.lastSplitMode !== TABLE && page.nFromOpened === CHART_PROPERTIES)
    call(window, { showEasPropsLayout: ['155', '', ''] });
  cells.chart.hide();
  cells.table.show();
  keepView(TABLE);
}

export function showOnlyGraph(isForced = false): void {
  const cells = viewCells();
  if (!cells) return;
  if (isForced || !cells.table.isHidden) {
    if (!isForced && !cells.chart.isHidden) cells.table.nLastHeight = cells.table.height;
    if (page.lastSplitMode !== CHART && page.nFromOpened !== CHART_PROPERTIES)
      call(window, { showEasPropsLayout: ['170', '', ''] });
    cells.table.hide();
    cells.chart.show();
    keepView(CHART);
  }
  drawFirstChart();
}

export function showTableGraph(isForced = false): void {
  const cells = viewCells();
  if (!cells) return;
  if (isForced || cells.table.isHidden || cells.chart.isHidden) {
    cells.table.show();
    cells.chart.show();
    keepView(BOTH);
  }
  drawFirstChart();
}

/** A cell that the view hides may have been opened by something else. Both together fit by themselves. */
export function keepSingleView(): void {
  const isTableHidden = page.cellEasWorkSpaceTabla?.isHidden;
  if (page.lastSplitMode === TABLE) showOnlyTable();
  else if (page.lastSplitMode === CHART && !isTableHidden) showOnlyGraph();
}

/** Writes the view into the definition. The chart alone can't be edited. */
export function setEditionModeSplit(): void {
  const table = analysisTable();
  if (table) {
    table.nEASView = page.lastSplitMode;
    table._updateInputMD();
  }
  showEditionButton(page.lastSplitMode !== CHART);
}

function viewCells() {
  const { cellEasWorkSpaceTabla: table, cellEasWorkSpaceGrafica: chart } = page;
  return table && chart ? { table, chart } : undefined;
}

/** Somebody has asked for a chart, which has just been drawn. */
export function revealChart(): void {
  const cells = viewCells();
  if (!cells?.chart.isHidden) return;
  page.bChartPlotted = true;
  cells.chart.show();
  keepView(BOTH);
}

function keepView(view: number): void {
  page.lastSplitMode = view;
  page.bGraphEASVisible = view !== TABLE;
  setEditionModeSplit();
  if (analysisTable()) DisBtPerTB();
}

function drawFirstChart(): void {
  if (page.bChartPlotted) return;
  page.bChartPlotted = EASParamsJS('ShowChart', 'NoMatter');
}
