/** What elements have in a row, in a group and in the whole section. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { Expression, Value } from '../../../../src/webclient/common/values/expressions';
import type { Dimension, Member } from '../../../business/cube';
import { dimensionOf, type ReportElement } from './elements';
import type { Asked, Figures } from './figures';
import { namedElement, readFormula } from './formulas';
import { comparesRows, totalOf } from './functions';
import { type Group, isRow, type Place, placeOfRow } from './groups';
import { seenValuesIn } from './seenValues';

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
  const seen = seenValuesIn(source, whole);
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
