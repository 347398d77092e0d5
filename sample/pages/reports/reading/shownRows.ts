/** Which rows show by the values of one column, such as those that make up most of the sum. */
import * as codes from '../../../../src/webclient/table/model/codes';
import { ringingAlarm } from '../../../business/alarms';
import { indicatorWith } from '../../../business/cube';
import type { ReportElement } from './elements';
import { average, sum } from './functions';
import { placeOfRow, type Row } from './groups';
import type { Source, ValueAt } from './values';

const MOST = 0.8;

const COMPARISONS = new Map<number, (value: number, bound: number) => boolean>([
  [codes.NFF_Above_or_Equal, (value, bound) => value >= bound],
  [codes.NFF_Above, (value, bound) => value > bound],
  [codes.NFF_Equal, (value, bound) => value === bound],
  [codes.NFF_Below, (value, bound) => value < bound],
  [codes.NFF_Below_or_Equal, (value, bound) => value <= bound],
  [codes.NFF_Diferent, (value, bound) => value !== bound],
]);

/**
 * Only the first element of the body with a rule decides; without one, all rows show. Rows keep
 * their order whatever the rule, as each branch filters and none sorts the rows themselves.
 */
export function shownRows(rows: readonly Row[], { body, asked, figures }: Source, valueAt: ValueAt): readonly Row[] {
  const element = body.find(({ Rep_nVisibility }) => Rep_nVisibility !== codes.NFV_All);
  if (!element) return rows;
  // Rows without a value drop out here. Places used below count within this shorter list, not
  // within rows.
  const valued = rows.flatMap((row) => {
    const value = valueAt(element, placeOfRow(row));
    return value === undefined ? [] : { row, value };
  });
  const values = valued.map(({ value }) => value);
  const { Rep_nVisibility: rule, Rep_nAlarm: alarm } = element;
  if (rule === codes.NFV_80_20 || rule === codes.NFV_80_20_Reverse) {
    const picked = mostOf(values, rule === codes.NFV_80_20);
    return valued.filter((_, place) => picked.has(place)).map(({ row }) => row);
  }
  // This rule starts again from all rows and reads their totals, so a row dropped above for want
  // of a value can still show if its alarm rings.
  if (rule === codes.NFV_Alarm) {
    const indicator = indicatorWith(Number(element.Rep_key));
    return rows.filter((row) => {
      const totals = figures(asked(element), row);
      return indicator && totals && ringingAlarm(indicator, totals[indicator.measure], totals)?.key === alarm;
    });
  }
  const passes = rule === codes.NFV_Customized ? customRule(element, values) : besideAverage(rule, values);
  return valued.filter(({ value }, place) => passes(value, place)).map(({ row }) => row);
}

/** The highest values until they make up their share of the sum, or the lowest. The one that completes it counts. */
function mostOf(values: readonly number[], fromHighest: boolean): ReadonlySet<number> {
  const places = values.map((_, place) => place);
  // Sorts positions instead of values, so that the caller can pick rows by place and equal values
  // stay distinct.
  places.sort((one, other) => ((values[one] ?? 0) - (values[other] ?? 0)) * (fromHighest ? -1 : 1));
  // For 50, 30, 15 and 5 the bound is 80 from the highest, which picks 50 and 30; from the lowest
  // it is about 20, which picks 5 and 15.
  const bound = sum(values) * (fromHighest ? MOST : 1 - MOST);
  const picked = new Set<number>();
  let reached = 0;
  for (const place of places) {
    // Checked before adding, so the value that crosses the bound is still included. If the sum is
    // 0 or negative, nothing is picked.
    if (reached >= bound) break;
    picked.add(place);
    reached += values[place] ?? 0;
  }
  return picked;
}

/**
 * A value equal to the average belongs to the higher side: of 10, 20 and 30, the higher rule keeps
 * 20 and 30, and any other rule that gets here keeps 10.
 */
function besideAverage(rule: number, values: readonly number[]): (value: number) => boolean {
  const middle = average(values);
  return (value) => (rule === codes.NFV_Higher_Avg ? value >= middle : value < middle);
}

/**
 * The text holds one number or two around the separator: "10_XWSep_20" gives 10 and 20, and a
 * missing second one is 0.
 */
function customRule(element: ReportElement, values: readonly number[]): (value: number, place: number) => boolean {
  const { Rep_PersonalizedFilterType: operator, Rep_PersonalizedFilterValue: text } = element;
  const [bound = 0, other = 0] = text.split('_XWSep_').map(Number);
  // Goes by position among the rows with a value, not by size: a bound of 3 keeps places 0 to 2.
  if (operator === codes.NFF_First) return (_value, place) => place < bound;
  if (operator === codes.NFF_Between) {
    // Both ends are included, and they may come in either order.
    return (value) => Math.min(bound, other) <= value && value <= Math.max(bound, other);
  }
  const against = element.Rep_PersonalizedFilterUseAverage ? average(values) : bound;
  // An operator without a comparison lets every row with a value pass.
  return (value) => COMPARISONS.get(operator)?.(value, against) ?? true;
}
