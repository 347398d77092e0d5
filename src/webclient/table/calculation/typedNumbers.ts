/** Numbers that people have typed about the values of a table. They are about the values that show, so in its units. */
import { NFF_First, NFT_Calculated, SHARE_MASKS } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { readConditionalFormats } from '../model/conditionalFormat';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { type Amounts, amountsIn, showsAmounts } from './amounts';
import { changeTypedAmounts } from './typedAmounts';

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
    column.sDynProp = convertFormula(column.sDynProp, amounts, convert); // they compare what others see as ranks, say
    column.aDynamicProps = readConditionalFormats(column.sDynProp);
    const isCalculatedHere = column.nType === NFT_Calculated && !column.bCalcBD;
    if (isCalculatedHere) column.sFormula = convertFormula(column.sFormula, shown, convert);
    for (const [key, rule] of Object.entries(column.aVisibilities)) {
      column.aVisibilities[key] = convertFormula(rule, shown, convert);
    }
  }
  convertRows(table, convert);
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

/** The formulas of a chronological table's rows, which refer to other rows. */
function convertRows({ aRows }: cJovrelTable, convert: Conversion): void {
  const amounts = { has: (id: string) => Boolean(aRows[Number(id)]?.is_divisor) };
  for (const row of Object.values(aRows)) {
    if (!row) continue;
    if (!row.bCalcBD) row.sFormula = convertFormula(row.sFormula, amounts, convert);
    for (const [key, formula = ''] of Object.entries(row.aColFormulas)) {
      const place = Number(key);
      const isServers = row.aColCalcBD[place] ?? row.bCalcBD;
      if (!isServers) row.aColFormulas[place] = convertFormula(formula, amounts, convert);
    }
  }
}

function convertFormula(formula: string, amounts: Pick<Amounts, 'has'>, convert: Conversion): string {
  return changeTypedAmounts(formula, (id) => amounts.has(id), convert);
}
