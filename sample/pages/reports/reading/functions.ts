/** What values are seen as: shares, ranks, running sums … */
import * as codes from '../../../../src/webclient/table/model/codes';

type Values = readonly number[];

/** What the rows of a group have in common. */
const FIGURES = new Map<number, (values: Values) => number>([
  [codes.NFM_Average, average],
  [codes.NFM_Maximum, (values) => Math.max(...values)],
  [codes.NFM_Minimum, (values) => Math.min(...values)],
  [codes.NFM_EstandarDev, deviation],
  [codes.NFM_Median, median],
]);

/** What tells the rows of a group apart. */
const PLACES = new Map<number, (values: Values) => Values>([
  [codes.NFM_PorcentageSup, (values) => values.map((value) => value / sum(values))],
  [codes.NFM_RankingDesc, (values) => ranks(values, -1)],
  [codes.NFM_RankingAsc, (values) => ranks(values, 1)],
  [codes.NFM_Count, (values) => values.map((_, place) => place + 1)],
]);

/** How far the sum has come with each row, from the first group to the last. */
const RUNNING = new Set([codes.NFM_Acumulated, codes.NFM_AcumulatedPorc]);

export function comparesRows(mask: number): boolean {
  return FIGURES.has(mask) || PLACES.has(mask) || RUNNING.has(mask);
}

/** For each row of each group. */
export function seenInGroups(mask: number, groups: readonly Values[]): Values {
  if (RUNNING.has(mask)) return runningSums(groups.flat(), mask === codes.NFM_AcumulatedPorc);
  const figure = FIGURES.get(mask);
  if (figure) return groups.flatMap((values) => values.map(() => figure(values)));
  return groups.flatMap((values) => PLACES.get(mask)?.(values) ?? values);
}

/** What the rows of a total have together. Ranks have nothing. */
export function seenTogether(mask: number, values: Values): number | undefined {
  return mask === codes.NFM_Count ? values.length : FIGURES.get(mask)?.(values);
}

/** The types of a total: average, maximum, minimum and sum. Type 0 is the database's own. */
export function totalOf(type: number, values: Values): number | undefined {
  if (values.length === 0) return undefined;
  return [undefined, average, FIGURES.get(codes.NFM_Maximum), FIGURES.get(codes.NFM_Minimum), sum][type]?.(values);
}

export function sum(values: Values): number {
  return values.reduce((total, value) => total + value, 0);
}

export function average(values: Values): number {
  return sum(values) / values.length;
}

function median(values: Values): number {
  const sorted = values.toSorted((one, other) => one - other);
  const lower = sorted[Math.ceil(sorted.length / 2) - 1] ?? 0;
  const upper = sorted[Math.floor(sorted.length / 2)] ?? 0;
  return (lower + upper) / 2;
}

/** Of a sample; a single value does not spread. */
function deviation(values: Values): number {
  const mean = average(values);
  return Math.sqrt(sum(values.map((value) => (value - mean) ** 2)) / Math.max(1, values.length - 1));
}

/** Equal values have ranks of their own, the upper row first. */
function ranks(values: Values, direction: 1 | -1): Values {
  const places = values.map((_, place) => place);
  places.sort((one, other) => ((values[one] ?? 0) - (values[other] ?? 0)) * direction);
  const found: number[] = [];
  places.forEach((place, rank) => {
    found[place] = rank + 1;
  });
  return found;
}

function runningSums(values: Values, asShares: boolean): Values {
  const whole = asShares ? sum(values) : 1;
  let total = 0;
  return values.map((value) => {
    total += value;
    return total / whole;
  });
}
