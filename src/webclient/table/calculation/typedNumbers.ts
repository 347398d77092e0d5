/** Numbers that people have typed about the values of a table. They are about the values that show, so in its units. */
import { NFF_First, SHARE_MASKS } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { readConditionalFormats } from '../model/conditionalFormat';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { type Amounts, amountsIn, showsAmounts } from './amounts';

/** In a condition, a column that is compared with a number alone: "{(3) Amount} > 20000". */
const COMPARISON =
  /((?:^|[(&|_]|\band|\bor)\s*\{\((\d+)\)[^}]*\}\s*(?:<>|[<>!=]=|[<>=])\s*)(-?[\d.]+)(?=\s*(?:$|[)&|_]|and\b|or\b))/gi;

/** Puts typed numbers into the new units. */
type Conversion = (typed: string) => string;

/** Shows the table in other units. What people have typed stays true: more than 20,000 is more than 20 in thousands. */
export function changeDivisor(table: cJovrelTable, divisor: number): void {
  const factor = (table.nDivisor || 1) / (divisor || 1);
  table.nDivisor = divisor || 1;
  if (factor === 1) return;
  const convert: Conversion = (typed) => {
    const number = typed.trim() === '' ? Number.NaN : Number(typed); // it may be the name of a variable
    return Number.isNaN(number) ? typed : String(Number((number * factor).toPrecision(12)));
  };
  const amounts = amountsIn(table);
  const shown = new Map([...amounts].filter(([, column]) => showsAmounts(column)));
  for (const column of shown.values()) convertRules(column, convert);
  for (const column of columnsById(table)) {
    column.sDynProp = convertConditions(column.sDynProp, amounts, convert); // they compare what others see as ranks, say
    column.aDynamicProps = readConditionalFormats(column.sDynProp);
    for (const [key, rule] of Object.entries(column.aVisibilities)) {
      column.aVisibilities[key] = convertConditions(rule, shown, convert);
    }
  }
  const [id = '', bounds = '', kind = '1', ...colours] = table.sRanges.split('_XWSep_');
  const ranged = amounts.get(id.split('\t', 1)[0] ?? '');
  if (kind !== '1' || !ranged || SHARE_MASKS.includes(ranged.nMask)) return;
  table.sRanges = [id, bounds.split('_').map(convert).join('_'), kind, ...colours].join('_XWSep_');
}

/** That of the column, and those that were set on its pivot clones. */
function convertRules(column: cJovrelTableColumn, convert: Conversion): void {
  const convertBounds = (bounds: string, comparison: number) =>
    comparison === NFF_First ? bounds : bounds.split('_XWSep_').map(convert).join('_XWSep_'); // so many rows
  column.PersonalizedFilterValue = convertBounds(column.PersonalizedFilterValue, column.PersonalizedFilterType);
  for (const [clone, command] of Object.entries(column.aPivColsVis)) {
    const [rule = '', bounds = '', ...details] = command.split('@');
    const comparison = Number(rule.split(',')[2]);
    column.aPivColsVis[clone] = [rule, convertBounds(bounds, comparison), ...details].join('@');
  }
}

function convertConditions(conditions: string, amounts: Amounts, convert: Conversion): string {
  return conditions.replaceAll(COMPARISON, (whole, comparison: string, id: string, bound: string) =>
    amounts.has(id) ? comparison + convert(bound) : whole,
  );
}
