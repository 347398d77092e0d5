import type { cJovrelTable } from '../../table/model/table';
import type { ChartPacket } from '../data/packet';
import type { ChartRequestOptions } from '../model/drawingState';

/** A chart that is asked for. */
export interface DrawingRequest {
  /** "CHART" and what is to change, or one of the words below. */
  readonly word: string;
  /** How it changes, or data as JSON. */
  readonly value: string | ChartPacket;
  /** Whose chart it is; on an analysis the only one. */
  readonly table: cJovrelTable | undefined;
  readonly options: ChartRequestOptions;
  /** What it is to look like this time, instead of what the table says. */
  readonly definition?: string;
}

/** These bring their data, and the id of the element to draw into. */
export const SPARKLINE = 'CHART_TREND'; // in the cell of a table
export const VALUE_CHART = 'CHART_CELL'; // in a value cell
export const PREVIEW = 'CHART_DYNAMIC'; // of a template, drawn where nobody sees it
export const EXCHANGE = 'CHART_Redraw_NoCompatibility_ChangeIndDim'; // with another indicator or dimension
/** The same from callers who have a packet ready. */
export const READY_PACKET = 'Quiltan';

/** The chart of a table shows one row, until it is drawn again. */
export const ONE_ROW = 'CHARTRowFilter';

const BRINGING_DATA: readonly string[] = [SPARKLINE, VALUE_CHART, PREVIEW, EXCHANGE, READY_PACKET];

/** The chart that belongs to a table, drawn from the table's data. */
export function isTablesOwn({ word }: DrawingRequest): boolean {
  return !BRINGING_DATA.includes(word);
}

/** What is to change, and how. On a dashboard most words only ask for the chart itself. */
export function changeIn({ word, value, table }: DrawingRequest): [option: string, value: string] {
  const isOtherKind = word === 'CHARTGalleryScs' && value !== '';
  const isChange = table?.bEAS || isOtherKind || word.includes('EffectsMenuScs') || word === 'CHARTCommandScs';
  return isChange ? [word.slice('CHART'.length), String(value)] : ['Gallery', 'redrawChart'];
}
