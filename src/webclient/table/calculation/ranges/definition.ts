/** The ranges that a table cuts its rows into, as they are saved: by given bounds, or a number of equal steps. */
import { page } from '../../../../page';
import { escapeMarkup } from '../../../common/markup';
import { getNumDecimals, withDecimals } from '../../../common/masks/decimals';
import { formatNumber } from '../../../common/masks/formatNumber';
import '../../../common/texts/table';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { divisorOf } from '../divisor';

export interface ValueRanges {
  /** Each range reaches up to its bound; behind the last there is one more. */
  bounds: number[];
  /** Of each range, in markup. */
  names: string[];
  /** Six digits each; empty for none. */
  backColours: string[];
  foreColours: string[];
}

/** How the ranges are given. */
const EQUAL_STEPS = 0;
const BOUNDS = 1;

const WHOLE_NUMBERS: readonly number[] = [codes.NFM_Count, codes.NFM_RankingAsc, codes.NFM_RankingDesc];

/** For a column with these values. Nothing when the ranges are given in a way that nobody knows. */
export function readRanges(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  values: readonly number[],
): ValueRanges | undefined {
  const [, cuts = '', kind, backColours = '', foreColours = ''] = table.sRanges.split('_XWSep_');
  const isGiven = Number(kind || BOUNDS) === BOUNDS;
  if (!isGiven && Number(kind) !== EQUAL_STEPS) return undefined;
  const bounds = isGiven ? cuts.split('_').map(Number) : equalSteps(values, Number.parseInt(cuts, 10));
  return {
    bounds,
    names: namesInUnits(table, column, bounds, isGiven),
    backColours: isGiven ? backColours.split('_') : [],
    foreColours: isGiven ? foreColours.split('_') : [],
  };
}

/** Divided values may need more decimals than the mask has. */
function namesInUnits(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  bounds: readonly number[],
  isExact: boolean,
): string[] {
  const mask = maskOf(table, column);
  if (column.nMask !== codes.NFM_None || divisorOf(table, column) === 1) return table._CreateRangeNames(bounds, mask);
  const shown = isExact ? bounds : bounds.map((bound) => Number(bound.toPrecision(4)));
  return table._CreateRangeNames(shown, mask, true);
}

/** The last range is as wide as two steps. */
function equalSteps(values: readonly number[], count: number): number[] {
  const ranges = count >= 1 ? count : 3;
  const least = values.reduce((one, other) => Math.min(one, other), Number.POSITIVE_INFINITY);
  const greatest = values.reduce((one, other) => Math.max(one, other), Number.NEGATIVE_INFINITY);
  if (least >= greatest) return [least];
  const step = (greatest - least) / (ranges + 1);
  return Array.from({ length: ranges - 1 }, (_, index) => least + step * (index + 1));
}

/** The display mask of what the column shows. */
export function maskOf({ PorcFormat }: cJovrelTable, { nMask, sFormat }: cJovrelTableColumn): string {
  if (codes.SHARE_MASKS.includes(nMask)) return PorcFormat;
  return WHOLE_NUMBERS.includes(nMask) ? '#' : sFormat;
}

export const rangeNames = {
  /**
   * Of the ranges between these bounds, in markup. In a column of their own the names are written out; else they are short.
   * Each bound may have the decimals that it needs, whatever the mask says.
   */
  _CreateRangeNames(this: cJovrelTable, bounds: readonly number[], mask: string, ownDecimals = false): string[] {
    const { ML } = page;
    const maskFor = (bound = 0) => (ownDecimals ? withDecimals(mask, getNumDecimals(bound, '.')) : mask);
    const write = (bound?: number) => escapeMarkup(formatNumber(bound, maskFor(bound)));
    const [below, from, to, above] = this.bShowColRanges
      ? [ML[1066], ML[1008], ML[1009], ML[1068]]
      : ['<=', ML[299], ML[1067], '>'];
    const names = bounds.map((bound, index) =>
      index === 0 ? `${below} ${write(bound)}` : `${from} ${write(bounds[index - 1])} ${to} ${write(bound)}`,
    );
    return [...names, `${above} ${write(bounds.at(-1))}`];
  },
};
