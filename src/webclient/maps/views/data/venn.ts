/** The circles of a Venn diagram: each stands for a column, and holds the rows in which that has a value. */
import { formatNumber } from '../../../common/masks/formatNumber';
import type { clsMapRegion } from '../../model/map';
import { type Grid, isSubtotal, numberOf, type ViewPacket } from './grid';
import type { VennOverlap, VennSet } from './items';

const COLOURS = ['000099', 'CC0099', 'CC0099', '336600', '990099'];

export function vennData(
  map: clsMapRegion,
  { series, levels }: Grid,
  { srcParam = '' }: ViewPacket,
): { sets: VennSet[]; overlaps: VennOverlap[] } {
  map.rowLabels = levels.map((names) => ({ text: names.join(' - ') }));
  const shown = series.slice(0, COLOURS.length);
  map.colLabels = shown.map(({ name }) => name);
  const drills = srcParam.split('_XWSep_');
  const columns = shown.map((serie) =>
    serie.dataValues.map((value, row) => (isSubtotal(serie, row) ? null : numberOf(value))),
  );
  const totals = columns.map((values) => totalOf(values, values));
  const sets = shown.map(({ name }, i): VennSet => {
    const { count, sum } = totals[i] ?? NOTHING;
    const title = `<b>${name}<br>${formatNumber(count, COUNT)} (${formatNumber(sum, SUM)})`;
    return { i, label: name, eas: drills[i] ?? '', size: count, title, color: `#${COLOURS[i]}` };
  });
  const overlaps: VennOverlap[] = [];
  for (const one of sets)
    for (const other of sets.slice(one.i + 1)) {
      const first = columns[one.i] ?? [];
      const second = columns[other.i] ?? [];
      const ofFirst = totalOf(first, second);
      overlaps.push({ sets: [one.i, other.i], size: ofFirst.count });
      if (ofFirst.count === 0) continue;
      one.title += shareLine(ofFirst, totals[one.i], other.label);
      other.title += shareLine(totalOf(second, first), totals[other.i], one.label);
    }
  return { sets, overlaps };
}

const COUNT = '#,##0';
const SUM = '#,##0.0#';
const SHARE = '#0.0# %';

interface Total {
  count: number;
  sum: number;
}
const NOTHING: Total = { count: 0, sum: 0 };

/** Of the rows in which both have a value, what the first has. */
function totalOf(values: readonly (number | null)[], others: readonly (number | null)[]): Total {
  const total = { ...NOTHING };
  values.forEach((value, row) => {
    if (value === null || (others[row] ?? null) === null) return;
    total.count += 1;
    total.sum += value;
  });
  return total;
}

/** How much of a set lies in another. */
function shareLine({ count, sum }: Total, whole = NOTHING, other: string): string {
  const countShare = count / whole.count;
  const sumShare = whole.sum === 0 ? 0 : sum / whole.sum;
  const counts = `${formatNumber(count, COUNT)} ${formatNumber(countShare, SHARE)}`;
  return `<br>${counts} (${formatNumber(sum, SUM)} ${formatNumber(sumShare, SHARE)}) in ${other}`;
}
