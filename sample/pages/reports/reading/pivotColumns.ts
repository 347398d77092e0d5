/** The members of dimensions as columns: what stands in a section for each value is repeated for each of them. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { SectionSettings } from '../../../../src/surroundings/reportLayout/definition/sections';
import type { Dimension, Member } from '../../../business/cube';
import { ask } from '../../../business/query';
import type { Language } from '../../../server/language';
import { orderOfNames } from '../../analysis/pivots';
import { labelText } from './contents';
import type { ReportElement } from './elements';
import type { Asked } from './figures';

/**
 * Works out which pivot columns a section has and how far to the right each element is repeated
 * for them. `pivotMembers` comes first and gives the groups of members in their order. `pivoted`
 * takes these groups, measures the block of repeated elements once, and returns a function that
 * answers for one element at a time. Values get the members of their column along with the shift,
 * while labels get a text. An empty group of members stands for the total, and both functions rely
 * on that.
 */
interface PivotColumn {
  readonly members: readonly Member[];
  readonly shift: number;
}

export interface Repetition {
  /** How far to the right. */
  readonly shift: number;
  readonly pivot?: readonly Member[];
  /** What a label tells of the column. */
  readonly text?: string;
}

export type Repeated = (element: ReportElement) => readonly Repetition[];

const { RepCalculated, RepIndicator, RepLabel, RepPBar, RepTotal } = ELEMENT_TYPES;
const VALUES: readonly number[] = [RepIndicator, RepTotal, RepPBar];
const ONCE = [{ shift: 0 }];

/** Whose values each column has. Nobody in the last one, which shows what all have together. */
export type PivotMembers = readonly (readonly Member[])[];

export function pivotMembers(
  pivots: readonly Dimension[],
  { sPivOrderKeys, bShowPivotTotal }: SectionSettings,
  { filter, period }: Asked,
): PivotMembers {
  // Without pivots there is no total column either, even if the settings ask for one.
  if (pivots.length === 0) return [];
  const inOrder = orderOfNames(sPivOrderKeys);
  const groups = ask({ dimensions: pivots, filter, periods: [period] }).map(({ members }) => members);
  groups.sort((one, other) => inOrder(namesOf(one), namesOf(other)));
  // The total is added after sorting, so it stays last whatever the order of the names.
  return bShowPivotTotal ? [...groups, []] : groups;
}

/** `gap` is the one that the report has where the section has none. */
export function pivoted(
  pivots: readonly Dimension[],
  groups: PivotMembers,
  settings: SectionSettings,
  elements: readonly ReportElement[],
  gap: number,
  language: Language,
): Repeated {
  const repeated = elements.filter(isRepeated);
  // Without pivots, or with nothing to repeat, an element stands once where it was laid out. This
  // also keeps `Math.min` and `Math.max` below from running on an empty list.
  if (pivots.length === 0 || repeated.length === 0) return () => ONCE;

  const start = Math.min(...repeated.map(({ Rep_left }) => Rep_left));
  const end = Math.max(...repeated.map(({ Rep_left, Rep_width }) => Rep_left + Rep_width));
  // The block runs from the leftmost edge to the rightmost one. From 100 to 180 with a separation
  // of 20, the step is 100 and three columns are shifted by 0, 100 and 200. A separation of 0 is
  // kept, and only a negative one gives way to `gap`.
  const step = end - start + (settings.nPivSep < 0 ? gap : settings.nPivSep);
  const columns = groups.map((members, place): PivotColumn => ({ members, shift: place * step }));

  return (element) => {
    // What begins at or beyond the block's right edge moves past the last column, by 200 in a
    // block of three columns with a step of 100. With no columns at all it moves one step to the
    // left, into the room of the block.
    if (!isRepeated(element)) return [{ shift: element.Rep_left >= end ? (columns.length - 1) * step : 0 }];
    if (element.type !== RepLabel) return columns.map(({ members, shift }) => ({ shift, pivot: members }));
    // -1 when the label belongs to none of the pivots. It then shows its own text or the names of
    // all members of the column.
    const level = pivots.findIndex(({ key }) => `${key}` === element.Rep_sPivotGroup);
    return columns.flatMap(({ members, shift }, place) => {
      if (!element.Rep_bPivotValue && level < 0) return { shift, text: labelText(element, language) };
      const total = members.length === 0 ? (language.texts[106] ?? '') : undefined;
      if (level < 0) return { shift, text: total ?? namesOf(members).join(', ') };
      // One heading for all columns of the member.
      const before = columns[place - 1]?.members;
      // A change further out also begins a new heading. With the columns North/Shoes, North/Hats
      // and South/Hats, a label of the first level stands at the first and third, and one of the
      // second level at all three.
      const isFirst = !before || members.slice(0, level + 1).some((member, at) => member !== before[at]);
      return isFirst || total ? { shift, text: total ?? members[level]?.name ?? '' } : [];
    });
  };
}

function isRepeated({ type, ...element }: ReportElement): boolean {
  // A label is repeated only if a setting ties it to the pivot. Indicators, totals and progress
  // bars are repeated by their type alone.
  if (type === RepLabel) return element.Rep_bPivotValue || element.Rep_bEachPivot || element.Rep_sPivotGroup !== '';
  return VALUES.includes(type) || (type === RepCalculated && element.Rep_bCalcPiv);
}

export function namesOf(members: readonly Member[]): string[] {
  return members.map(({ name }) => name);
}
