/** Small charts in the cells of a table, by the hundred: how a value has gone, or how it stands among the others. */
import { page } from '../../../page';
import { attempt } from '../../common/attempt';
import { SLICE } from '../../common/doInSlices';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { escapeMarkup } from '../../common/markup';
import { numberFormatter } from '../../common/masks/formatNumber';
import { addOperations } from '../../common/operations';
import { isForExport } from '../../common/pageKind';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../../data/stageState/charts';
import { awaitsRows, completeTable } from '../../table/body/longTables/longTables';
import { type ColumnCell, cellsOf, show } from '../../table/calculation/seeAs/columnCells';
import { storedNumber } from '../../table/grid/readingCells';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import { cJovrelTable } from '../../table/model/table';
import { columnsById } from '../../table/model/table/columns';
import { containerId, paintedColumnId, paintedId, tableIds } from '../../table/painting/paintedIds';
import type { BulletData, ChartPacket } from '../data/packet';
import { writeSeriesData } from '../data/seriesData';
import { SPARKLINE } from '../requests/drawingRequest';
import { EASParamsJS } from '../requests/requests';
import { gaugesOf } from './cellGauges';

declare module '../../table/model/table' {
  interface cJovrelTable extends CellCharts {}
}
type CellCharts = typeof cellCharts;

const cellCharts = {
  /** Makes room for a chart in each cell of the column, or draws the charts once the table is painted. */
  _SeeAsGraphTrend(this: cJovrelTable, column: cJovrelTableColumn, draws = false): void {
    try {
      const cells = cellsOf(this, column).filter(({ row }) => row.bVisible);
      if (!draws) makeRoom(this, column, cells);
      else if (column.nMask === codes.NFM_Gauge) drawGauges(this, column, cells);
      else drawCharts(this, column, cells);
    } catch (error) {
      logFailure('_SeeAsGraphTrend', error);
    }
  },
};
addOperations(cJovrelTable, cellCharts);

/** "TD1_R7_C12": the chart in grid row 7 of column 12. */
function placeId(table: cJovrelTable, { nId }: cJovrelTableColumn, row: number): string {
  return `${paintedId(table)}_R${row}_C${paintedColumnId(nId)}`;
}

/** Of others than trends. When they are drawn, heads and frozen columns may stand beside the cells already. */
const SIZES: Partial<Record<number, string>> = {
  [codes.NFM_Bullet]: ' style="width:100px;height:40px"',
  [codes.NFM_Gauge]: ' style="width:60px;height:30px"',
};

function makeRoom(table: cJovrelTable, column: cJovrelTableColumn, cells: readonly ColumnCell[]): void {
  const size = SIZES[column.nMask] ?? '';
  for (const { index, cell } of cells) {
    show(cell, 0, `<div class="cellChart" id="${escapeMarkup(placeId(table, column, index))}"${size}></div>`);
    cell.Alignment = 1;
  }
}

function drawGauges(table: cJovrelTable, column: cJovrelTableColumn, cells: readonly ColumnCell[]): void {
  const gaugeFor = gaugesOf(table, column);
  void drawEach(table, column, cells, (cell) => {
    const id = `GAUGE_${placeId(table, column, cell.index)}`;
    page.oGauges[id] = gaugeFor(cell);
    EASParamsJS('Gauge', id, table);
  });
}

function drawCharts(table: cJovrelTable, column: cJovrelTableColumn, cells: readonly ColumnCell[]): void {
  const contentsOf = column.nMask === codes.NFM_Bullet ? bullets(table) : trends(table, column);
  void drawEach(table, column, cells, (cell) => {
    page.iAddNewChartByWizard = NEW_CHART;
    const packet: ChartPacket = {
      id: placeId(table, column, cell.index),
      srcChartGUI: column.metaChart,
      srcEASOption: 'GalleryScs',
      srcEASNewValue: 'redrawChart',
      ...contentsOf(cell),
    };
    EASParamsJS(SPARKLINE, packet, table);
  });
}

/** By the place of its first chart, the latest drawing of each column. */
const drawings = new Map<string, readonly ColumnCell[]>();

/** The page answers people in between, and those in view come first. An exported page is read as it is. */
async function drawEach(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  cells: readonly ColumnCell[],
  draw: (cell: ColumnCell) => void,
): Promise<void> {
  const place = placeId(table, column, 0);
  drawings.set(place, cells);
  const isAtOnce = isForExport();
  const painted = tableIds(table).table;
  if (isAtOnce) completeTable(painted);
  let end = performance.now() + SLICE;
  for (const cell of fromView(table, column, cells)) {
    const isRowToCome = () => !GetElementWithId(placeId(table, column, cell.index)) && awaitsRows(painted);
    while (!isAtOnce && (performance.now() > end || isRowToCome())) {
      await new Promise((resolve) => setTimeout(resolve, isRowToCome() ? SLICE : 0));
      if (drawings.get(place) !== cells) return; // it has other values by now
      end = performance.now() + SLICE;
    }
    attempt({ _SeeAsGraphTrend: () => draw(cell) });
  }
}

/** From the first one in view to the last of the table, and then those above. */
function fromView(table: cJovrelTable, column: cJovrelTableColumn, cells: readonly ColumnCell[]): ColumnCell[] {
  const top = Math.max(GetElementWithId(containerId(table))?.getBoundingClientRect().top ?? 0, 0);
  const first = cells.findIndex(({ index }) => {
    const { bottom = 0 } = GetElementWithId(placeId(table, column, index))?.getBoundingClientRect() ?? {};
    return bottom >= top;
  });
  return [...cells.slice(Math.max(first, 0)), ...cells.slice(0, Math.max(first, 0))];
}

/** Its series get the colours of the palette. */
const NEW_CHART = 10000;

type Contents = Pick<ChartPacket, 'srcChartData' | 'srcPoints' | 'srcPointsID' | 'srcTooltipFmtAll'> &
  Pick<ChartPacket, 'sparklingType' | 'parentChart'>;

/** The value in the periods before. On cards, a click shows it in the table's own chart. */
function trends(table: cJovrelTable, column: cJovrelTableColumn): (cell: ColumnCell) => Contents {
  const { indicatorName, indicatorFormat: format } = column;
  const name = getMultLanFrase(indicatorName);
  const write = numberFormatter(format);
  const hasPeriods = (column.nPeriodKey === -1 ? table.nPeriodKey : column.nPeriodKey) !== ALL_PERIODS;
  const parentChart = table.nTableVC ? `D${table.EscId}_CHART` : '';
  return ({ cell }) => {
    const periods = hasPeriods ? [...cell.aTrendDates.values()] : [];
    const formats = periods.map(() => format);
    const dates = periods.map(({ DateDesc }) => DateDesc).join('_XWSSep_');
    const serie = {
      name,
      format,
      dataFormat: formats,
      dataFormatOper: formats,
      dataRC: [],
      dataOnClick: [' '],
      dataTooltip: periods.map(({ Value }) => (Value === '' ? '' : write(Value))),
      dataValues: periods.map(({ Value }) => String(Value)),
      dataAlarmColor: ' ',
      dataAlarmImages: '',
    };
    return {
      srcChartData: writeSeriesData([serie]),
      srcPoints: dates,
      srcPointsID: dates,
      srcTooltipFmtAll: formats.join('_XWSSep_'),
      sparklingType: 'trend',
      parentChart,
    };
  };
}

const ALL_PERIODS = -99;

/** What the indicators of the row show. */
function bullets(table: cJovrelTable): (cell: ColumnCell) => Contents {
  const indicators = columnsById(table).filter(({ nType }) => nType === codes.NFT_Indicator);
  const columns = indicators.map((column) => ({
    column,
    name: getMultLanFrase(column.indicatorName),
    isSeenAs: column.nMask !== 0 && !CHARTS.includes(column.nMask),
  }));
  return ({ row }) => {
    const values: BulletData = {};
    for (const { column, name, isSeenAs } of columns) {
      const cell = row.Col[column.nColumn];
      const val = cell ? (isSeenAs ? Number(cell.MaskValue) : storedNumber(cell)) : 0;
      values[column.nId] = { name, fmt: column.indicatorFormat, val };
    }
    return {
      srcChartData: values,
      srcPoints: '',
      srcPointsID: '',
      srcTooltipFmtAll: '',
      sparklingType: 'bullet',
      parentChart: '',
    };
  };
}

const CHARTS: readonly number[] = [codes.NFM_GraphTrend, codes.NFM_Gauge, codes.NFM_Bullet];
