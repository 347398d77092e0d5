/** The ways in which pages ask for charts: a word, a value, and where needed a table and more. */
import { page } from '../../../page';
import { logFailure, myLogD } from '../../common/log';
import { parentPage } from '../../common/parentPage';
import '../../data/stageState/charts';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable, tableWithId } from '../../table/model/tablesOfPage';
import '../../table/painting/display';
import type { ChartPacket } from '../data/packet';
import type { ChartRequestOptions } from '../model/drawingState';
import { drawChart } from './drawing';
import { EXCHANGE, READY_PACKET } from './drawingRequest';
import { tableIdIn } from './elementIds';

type Value = string | number | ChartPacket;

/** Whether it was drawn here. What wasn't is the server's: the caller asks it for the same. */
export function EASParamsJS(
  sEASOption: string,
  sEASNewValue: Value,
  oJovrelTableScs?: cJovrelTable | null,
  objOpts?: ChartRequestOptions | ChartPacket | null,
): boolean {
  switch (sEASOption) {
    case 'GrafCol':
      forgetExchanges();
      return false;
    case 'ShowTable':
      return !page.bGraphEASVisible && redraw(sEASNewValue, oJovrelTableScs, objOpts);
    case 'ShowChart':
    case 'RowNavEASChart':
      page.bGraphEASVisible = true;
      return redraw(sEASNewValue, oJovrelTableScs, objOpts);
  }
  if (sEASOption.startsWith('CHART')) return draw(sEASOption, sEASNewValue, oJovrelTableScs, objOpts);
  myLogD(`EASParamsJS: no chart answers to "${sEASOption}".`);
  return false;
}

/** Draws the chart of a table again, after its data have changed. */
export function easdrop_chart(EASOption: string, EASNewValue: Value, oJovrelTableScs: cJovrelTable): boolean {
  return draw(EASOption, EASNewValue, oJovrelTableScs);
}

/** An analysis may hand over the definition that its chart is to be drawn with. */
function redraw(
  value: Value,
  table?: cJovrelTable | null,
  options?: ChartRequestOptions | ChartPacket | null,
): boolean {
  const definition = typeof value === 'string' && value.includes('|POS|') ? value : undefined;
  return draw('CHARTGallery', 'redrawChart', table, options, definition);
}

/** One that fails is logged, and the page goes on with the others. */
function draw(
  word: string,
  value: Value,
  table?: cJovrelTable | null,
  options?: ChartRequestOptions | ChartPacket | null,
  definition?: string,
): boolean {
  page.currentEASOption = word;
  page.objOptions = (options ?? {}) as ChartRequestOptions;
  try {
    const isReady = value === READY_PACKET;
    return drawChart({
      word: isReady ? READY_PACKET : word,
      value: isReady ? (options as ChartPacket) : typeof value === 'number' ? String(value) : value,
      table: table ?? tableFor(word, value, page.objOptions),
      options: page.objOptions,
      definition,
    });
  } catch (error) {
    logFailure('easdrop_chart', error);
    return false;
  }
}

/** An analysis has one table. On a dashboard the id of a chart may tell which one is meant. */
function tableFor(word: string, value: Value, { indexCHART }: ChartRequestOptions): cJovrelTable | undefined {
  const chartId = word === EXCHANGE ? (value as ChartPacket).id : indexCHART;
  return chartId ? tableWithId(tableIdIn(chartId)) : analysisTable();
}

function forgetExchanges(): void {
  const around = parentPage() as Partial<typeof page> | undefined;
  if (around?.currentChangeDimInd) around.currentChangeDimInd = [];
}
