/** The ways in which pages ask for charts: a word, a value, and where needed a table and more. */
import { page } from '../../../page';
import { logFailure, myLogD } from '../../common/log';
import { hasDesignerScripts } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import '../../data/stageState/charts';
import { cJovrelTable } from '../../table/model/table';
import { analysisTable, tableWithId } from '../../table/model/tablesOfPage';
import '../../table/painting/tableOrChart';
import type { ChartPacket } from '../data/packet';
import type { ChartRequestOptions } from '../model/drawingState';
import { drawChart } from './drawing';
import { EXCHANGE, PREVIEW, READY_PACKET } from './drawingRequest';
import { tableIdIn } from './elementIds';
import { otherPictures } from './otherPictures';

type Options = ChartRequestOptions | ChartPacket | null;

/**
 * Whether it was drawn here. What wasn't is the server's: the caller asks it for the same. The subject is a table, or
 * what else the word needs.
 */
export function EASParamsJS(
  sEASOption: string,
  sEASNewValue: string | number | object,
  oJovrelTableScs?: object | null,
  objOpts?: Options,
): boolean {
  const request = { value: sEASNewValue, subject: oJovrelTableScs, options: objOpts };
  page.currentEASOption = sEASOption;
  switch (sEASOption) {
    case 'GrafCol':
      forgetExchanges();
      return false;
    case 'ShowTable':
      return !page.bGraphEASVisible && drawAgain(request);
    case 'ShowChart':
    case 'RowNavEASChart':
      page.bGraphEASVisible = true;
      return drawAgain(request);
  }
  if (otherPictures.has(sEASOption) || sEASOption.startsWith('CHART')) return draw(sEASOption, request) === true;
  myLogD(`EASParamsJS: no chart answers to "${sEASOption}".`);
  return false;
}

/**
 * Draws the chart of a table again, after its data have changed. Gives nothing when the chart is to stay as it is, or
 * fails. The fourth is what the word needs: options, data, or the
 * definition that the chart is to have this time.
 */
export function easdrop_chart(
  EASOption: string,
  EASNewValue: string | number | object,
  oJovrelTableScs?: object | null,
  oXMF?: Options | string,
): boolean | undefined {
  const definition = typeof oXMF === 'string' && oXMF.includes('|POS|') ? oXMF : undefined;
  const options = typeof oXMF === 'object' ? oXMF : undefined;
  return draw(EASOption, { value: EASNewValue, subject: oJovrelTableScs ?? oXMF, options, definition });
}

interface Request {
  readonly value: string | number | object;
  readonly subject?: unknown;
  readonly options?: Options;
  /** What the chart is to look like this time. */
  readonly definition?: string;
}

/** An analysis may hand over the definition that its chart is to be drawn with. */
function drawAgain(request: Request): boolean {
  const { value } = request;
  const definition = typeof value === 'string' && value.includes('|POS|') ? value : undefined;
  return draw('CHARTGallery', { ...request, value: 'redrawChart', definition }) === true;
}

const NO_OPTIONS: ChartRequestOptions = {
  bChartDirector: false,
  indexDIV: '',
  indexCHART: '',
  left: -1,
  top: -1,
  divStyle: '',
  incScala: null,
};

/** A request says only some of them, or nothing; a packet may say them among its data. */
function optionsIn(given: Options | undefined): ChartRequestOptions {
  const said = Object.entries(given ?? {}).filter(([name, value]) => name in NO_OPTIONS && value !== undefined);
  const options: ChartRequestOptions = { ...NO_OPTIONS, ...Object.fromEntries(said) };
  return { ...options, bChartDirector: hasDesignerScripts() && options.bChartDirector };
}

/** What fails is logged, and the page goes on with its other charts. */
function draw(word: string, { value, subject, options, definition }: Request): boolean | undefined {
  page.objOptions = optionsIn(options);
  try {
    const picture = otherPictures.get(word);
    if (picture) return picture(value as never, subject as never);
    const isReady = value === READY_PACKET;
    if (isReady || word === PREVIEW) page.oEASJovrelTable ??= {}; // they need no table
    return drawChart({
      word: isReady ? READY_PACKET : word,
      value: isReady ? (options as ChartPacket) : typeof value === 'number' ? String(value) : (value as ChartPacket),
      table: subject instanceof cJovrelTable ? subject : tableFor(word, value, page.objOptions),
      options: page.objOptions,
      definition,
    });
  } catch (error) {
    logFailure('easdrop_chart', error);
    return undefined;
  }
}

/** An analysis has one table. On a dashboard the id of a chart may tell which one is meant. */
function tableFor(word: string, value: unknown, { indexCHART }: ChartRequestOptions): cJovrelTable | undefined {
  const chartId = word === EXCHANGE ? (value as ChartPacket).id : indexCHART;
  return chartId ? tableWithId(tableIdIn(chartId)) : analysisTable();
}

function forgetExchanges(): void {
  const around = parentPage() as Partial<typeof page> | undefined;
  if (around?.currentChangeDimInd) around.currentChangeDimInd = [];
}
