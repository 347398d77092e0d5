/** What tells the values of an element from those of others with its name: a function, a period of their own. */
import { page } from '../../../page';
import type { ElementNode } from '../../../surroundings/reportLayout/elements/reportElement';
import '../../common/texts/table';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import { getPeriodDescription } from '../../data/periods/description';
import { isOneOf } from '../elementTypes';
import { cubeWith } from '../sectionData';

/** "Percentage First level, Mar 2024" */
export function describeValues(element: ElementNode): string {
  return [totalName(element), functionName(element), ownPeriod(element)].filter(Boolean).join(', ');
}

/** A sum is what people expect. */
const TOTALS: Readonly<Record<number, number | undefined>> = { 1: 129, 2: 130, 3: 131 };

function totalName({ Rep_type, Rep_TotalType }: ElementNode): string {
  const text = isOneOf(Rep_type, 'RepTotal') ? TOTALS[Rep_TotalType] : undefined;
  return (text && page.ML[text]) || '';
}

/** What is shown as it is has no function. */
function functionName({ Rep_nMask: mask, Rep_nVariationType: since, Rep_nTypeVar: form }: ElementNode): string {
  if (!mask) return '';
  const key = [mask, ...(mask === VARIATION ? [since, ...(form ? [form] : [])] : [])].join();
  const [first, ...others] = pathTo(key, columnFunctions);
  return [first, ...others.slice(-1)].flatMap((step) => (step ? page.ML[step.text] : [])).join(' ');
}

const VARIATION = 11;

/** The groups that lead to it, from the outside, and the function itself. */
function pathTo(key: string, functions: readonly ColumnFunction[]): ColumnFunction[] {
  for (const each of functions) {
    const inside = Array.isArray(each.members) ? pathTo(key, each.members) : [];
    if (inside.length > 0) return [each, ...inside];
    if (each.key === key) return [each];
  }
  return [];
}

function ownPeriod({
  Rep_bUseReportDate,
  Rep_Periodkey,
  Rep_InitialDate,
  Rep_FinalDate,
  Rep_cubekey,
}: ElementNode): string {
  if (Rep_bUseReportDate || !Rep_InitialDate) return '';
  // An element that shows the cube of its section needn't say which: it may say -1, or nothing.
  const cube = page.aPeriodKeys[Rep_cubekey] ? Rep_cubekey : cubeWith(Rep_Periodkey);
  return getPeriodDescription(cube, Rep_Periodkey, Rep_InitialDate, Rep_FinalDate);
}
