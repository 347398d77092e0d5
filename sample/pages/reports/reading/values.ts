/** What elements have in a row, in a group and in the whole section. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { Expression, Value } from '../../../../src/webclient/common/expressions';
import * as codes from '../../../../src/webclient/table/model/codes';
import { targetOf } from '../../../business/alarms';
import { type Dimension, indicatorWith, type Member } from '../../../business/cube';
import type { Period } from '../../../business/periods';
import { dimensionOf, type ReportElement } from './elements';
import type { Asked, Figures } from './figures';
import { namedElement, readFormula } from './formulas';
import { comparesRows, seenInGroups, seenTogether, totalOf } from './functions';
import { type Group, innermost, type Place, placeOfRow, type Row } from './groups';

export interface Source {
  /** Those of the rows. */
  readonly dimensions: readonly Dimension[];
  readonly figures: Figures;
  asked(element: ReportElement): Asked;
  readonly body: readonly ReportElement[];
  /** By their names, with the number of groups that they stand in. */
  readonly variables: ReadonlyMap<string, readonly [element: ReportElement, level: number]>;
  /** What other parts of the report offer. */
  readonly others: ReadonlyMap<string, Value>;
}

export type ValueAt = (element: ReportElement, place: Place) => number | undefined;

const { RepCalculated, RepTotal } = ELEMENT_TYPES;

export function valuesIn(source: Source, whole: Group): ValueAt {
  const columns = new Map<ReportElement, Map<string, ReadonlyMap<Row, number>>>();
  const formulas = new Map<ReportElement, Expression<Place> | undefined>();
  const inProgress = new Set<ReportElement>();
  return valueAt;

  function valueAt(element: ReportElement, place: Place): number | undefined {
    const { type, Rep_TotalType, Rep_nMask } = element;
    if (type === RepCalculated) return calculated(element, place);
    if (type !== RepTotal || Rep_TotalType === 0 || isRow(place) || comparesRows(Rep_nMask))
      return seen(element, place);
    const values = place.rows.flatMap((row) => seen(element, { ...place, ...placeOfRow(row) }) ?? []);
    return totalOf(Rep_TotalType, values);
  }

  function seen(element: ReportElement, place: Place): number | undefined {
    const { Rep_nMask: mask } = element;
    if (comparesRows(mask)) return isRow(place) ? column(element, place).get(place.members) : together(element, place);
    const value = plain(element, place);
    if (value === undefined) return undefined;
    if (mask === codes.NFM_Porcentage) return shareOf(value, plain(element, { ...place, members: [] }));
    if (mask === codes.NFM_Comparative) return changeOf(value, element, place);
    if (mask === codes.NFM_Target) return target(element, place);
    return mask === codes.NFM_Start ? undefined : value;
  }

  function plain(element: ReportElement, { members, pivot }: Place, asked = source.asked(element)): number | undefined {
    const { measure } = indicatorWith(Number(element.Rep_key)) ?? {};
    return measure && source.figures(asked, members, pivot)?.[measure];
  }

  function column(element: ReportElement, { pivot }: Place): ReadonlyMap<Row, number> {
    const ofElement = columns.get(element) ?? new Map<string, ReadonlyMap<Row, number>>();
    columns.set(element, ofElement);
    const key = pivot?.map((member) => member.key).join() ?? '';
    let values = ofElement.get(key);
    if (!values) {
      const groups = innermost(whole);
      const plainValues = groups.map(({ rows }) =>
        rows.map((row) => plain(element, { ...placeOfRow(row), ...(pivot && { pivot }) }) ?? 0),
      );
      const shown = seenInGroups(element.Rep_nMask, plainValues);
      values = new Map(groups.flatMap(({ rows }) => rows).map((row, at) => [row, shown[at] ?? 0]));
      ofElement.set(key, values);
    }
    return values;
  }

  function together(element: ReportElement, place: Place): number | undefined {
    const { Rep_nMask: mask } = element;
    if (mask === codes.NFM_PorcentageSup) {
      return shareOf(plain(element, place), plain(element, { ...place, members: place.members.slice(0, -1) }));
    }
    const last = place.rows.at(-1);
    if (!last) return undefined;
    if (mask === codes.NFM_Acumulated || mask === codes.NFM_AcumulatedPorc) return column(element, place).get(last);
    return seenTogether(
      mask,
      place.rows.map((row) => plain(element, { ...place, ...placeOfRow(row) }) ?? 0),
    );
  }

  function changeOf(value: number, element: ReportElement, place: Place): number | undefined {
    const asked = source.asked(element);
    const isYear = element.Rep_nVariationType === codes.NFV_Previous_Year;
    const earlier = plain(element, place, { ...asked, period: earlierPeriod(asked.period, isYear) });
    return earlier === undefined ? undefined : value - earlier;
  }

  function target(element: ReportElement, { members, pivot }: Place): number | undefined {
    const alarm = indicatorWith(Number(element.Rep_key))?.alarms[0];
    const totals = source.figures(source.asked(element), members, pivot);
    return alarm && totals && targetOf(alarm, totals);
  }

  function calculated(element: ReportElement, place: Place): number | undefined {
    if (inProgress.has(element)) return undefined; // formulas may name each other
    if (!formulas.has(element)) formulas.set(element, formulaOf(element));
    inProgress.add(element);
    const value = Number(formulas.get(element)?.(place) ?? Number.NaN);
    inProgress.delete(element);
    return Number.isFinite(value) ? value : undefined;
  }

  function formulaOf(element: ReportElement): Expression<Place> | undefined {
    return readFormula<Place>(
      element.Rep_formula,
      (named) => {
        if (named.section !== undefined) return () => source.others.get(`${named.section}.${named.id}`) ?? Number.NaN;
        const operand = namedElement(named, element.neighbours, source.body);
        if (!operand || operand === element) return () => Number.NaN;
        // In a row, a total is that of the section; below a group, the group's.
        return (place) =>
          operandValue(operand, named.isTotal && isRow(place) ? { ...whole, ...pivotOf(place) } : place);
      },
      (name) => {
        const [variable, level = 0] = source.variables.get(name) ?? [];
        if (!variable || variable === element) return () => source.others.get(name) ?? Number.NaN;
        return (place) => operandValue(variable, { ...groupAround(whole, place, level), ...pivotOf(place) });
      },
    );
  }

  function operandValue(element: ReportElement, place: Place): Value {
    if (dimensionOf(element)) return memberIn(source.dimensions, element, place)?.name ?? '';
    return valueAt(element, place) ?? Number.NaN;
  }
}

/** In a group, that of the group or of all its rows, if they have one in common. */
export function memberIn(
  dimensions: readonly Dimension[],
  element: ReportElement,
  { members, rows }: Place,
): Member | undefined {
  const dimension = dimensionOf(element);
  const level = dimension ? dimensions.indexOf(dimension) : -1;
  const [first, ...rest] = rows;
  const common = first?.[level];
  return members[level] ?? (rest.every((row) => row[level] === common) ? common : undefined);
}

function isRow({ members, rows }: Place): boolean {
  return rows[0] === members;
}

function pivotOf({ pivot }: Place): Pick<Place, 'pivot'> {
  return pivot ? { pivot } : {};
}

/** So many levels deep; a row is the deepest. */
function groupAround(whole: Group, place: Place, level: number): Place {
  let group = whole;
  for (const member of place.members.slice(0, level)) {
    const inner = group.groups.find(({ members }) => members.at(-1) === member);
    if (!inner) return place;
    group = inner;
  }
  return group;
}

function shareOf(value: number | undefined, all: number | undefined): number | undefined {
  return value === undefined || !all ? undefined : value / all;
}

function earlierPeriod({ key, from, to }: Period, isYear: boolean): Period {
  const months = isYear ? 12 : to - from + 1;
  return { key, from: from - months, to: to - months };
}
