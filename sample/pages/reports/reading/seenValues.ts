/** The values of indicators as people want to see them: themselves, as shares, ranks, changes … */
import * as codes from '../../../../src/webclient/table/model/codes';
import { targetOf } from '../../../business/alarms';
import { indicatorWith } from '../../../business/cube';
import type { Period } from '../../../business/periods';
import type { ReportElement } from './elements';
import { comparesRows, seenInGroups, seenTogether } from './functions';
import { type Group, innermost, isRow, type Place, placeOfRow, type Row } from './groups';
import type { Source, ValueAt } from './values';

/**
 * The returned function closes over one cache, filled on demand and kept as long as the function:
 * element, then pivot, then row. Masks that compare rows need a whole column, so a row looks
 * itself up there and a group goes through together(); the others start from the plain value of
 * the place and convert it.
 */
export function seenValuesIn(source: Source, whole: Group): ValueAt {
  const columns = new Map<ReportElement, Map<string, ReadonlyMap<Row, number>>>();
  return seen;

  function seen(element: ReportElement, place: Place): number | undefined {
    const { Rep_nMask: mask } = element;
    if (comparesRows(mask)) return isRow(place) ? column(element, place).get(place.members) : together(element, place);
    const value = plain(element, place);
    if (value === undefined) return undefined;
    // Emptying the members while keeping the pivot makes the divisor the total of the same pivot
    // column: 30 of 120 gives 0.25.
    if (mask === codes.NFM_Porcentage) return shareOf(value, plain(element, { ...place, members: [] }));
    if (mask === codes.NFM_Comparative) return changeOf(value, element, place);
    if (mask === codes.NFM_Target) return target(element, place);
    return mask === codes.NFM_Start ? undefined : value;
  }

  // Gives undefined if the indicator or its figures are unknown. Passing another asked reads the
  // same place under other conditions, which changeOf uses for the earlier period.
  function plain(element: ReportElement, { members, pivot }: Place, asked = source.asked(element)): number | undefined {
    const { measure } = indicatorWith(Number(element.Rep_key)) ?? {};
    return measure && source.figures(asked, members, pivot)?.[measure];
  }

  // Works out all rows at once for one pivot, since each depends on its neighbours. The map finds
  // rows by identity, so callers must pass the very row arrays that the groups hold.
  function column(element: ReportElement, { pivot }: Place): ReadonlyMap<Row, number> {
    const ofElement = columns.get(element) ?? new Map<string, ReadonlyMap<Row, number>>();
    columns.set(element, ofElement);
    const key = pivot?.map((member) => member.key).join() ?? '';
    let values = ofElement.get(key);
    if (!values) {
      const groups = innermost(whole);
      // A missing value counts as 0 here instead of being dropped, so that results stay aligned
      // with rows.
      const plainValues = groups.map(({ rows }) =>
        rows.map((row) => plain(element, { ...placeOfRow(row), ...(pivot && { pivot }) }) ?? 0),
      );
      const shown = seenInGroups(element.Rep_nMask, plainValues);
      // The results come as one flat list over all groups, so the rows are flattened in the same
      // group order before they are matched by position.
      values = new Map(groups.flatMap(({ rows }) => rows).map((row, at) => [row, shown[at] ?? 0]));
      ofElement.set(key, values);
    }
    return values;
  }

  function together(element: ReportElement, place: Place): number | undefined {
    const { Rep_nMask: mask } = element;
    // Dropping the last member leads to the group one level up: [A, B] is divided by [A].
    if (mask === codes.NFM_PorcentageSup) {
      return shareOf(plain(element, place), plain(element, { ...place, members: place.members.slice(0, -1) }));
    }
    const last = place.rows.at(-1);
    if (!last) return undefined;
    // A running value of a group is what its last row has reached, so it comes from the column and
    // isn't summed again.
    if (mask === codes.NFM_Acumulated || mask === codes.NFM_AcumulatedPorc) return column(element, place).get(last);
    return seenTogether(
      mask,
      place.rows.map((row) => plain(element, { ...place, ...placeOfRow(row) }) ?? 0),
    );
  }

  // A plain difference, not a ratio: 120 now and 100 earlier give 20. Without an earlier value
  // there is no change, rather than one from 0.
  function changeOf(value: number, element: ReportElement, place: Place): number | undefined {
    const asked = source.asked(element);
    const isYear = element.Rep_nVariationType === codes.NFV_Previous_Year;
    const earlier = plain(element, place, { ...asked, period: earlierPeriod(asked.period, isYear) });
    return earlier === undefined ? undefined : value - earlier;
  }

  // Takes the indicator's first alarm only, and hands it all totals of the place, not just the
  // measure shown.
  function target(element: ReportElement, { members, pivot }: Place): number | undefined {
    const alarm = indicatorWith(Number(element.Rep_key))?.alarms[0];
    const totals = source.figures(source.asked(element), members, pivot);
    return alarm && totals && targetOf(alarm, totals);
  }
}

/**
 * A total of 0 is treated like a missing one, so neither Infinity nor NaN gets out.
 */
function shareOf(value: number | undefined, all: number | undefined): number | undefined {
  return value === undefined || !all ? undefined : value / all;
}

/**
 * Both ends count as part of the period, so 27 to 29 is three months long and becomes 24 to 26, or
 * 15 to 17 for a year. Nothing wraps at the turn of a year.
 */
function earlierPeriod({ key, from, to }: Period, isYear: boolean): Period {
  const months = isYear ? 12 : to - from + 1;
  return { key, from: from - months, to: to - months };
}
