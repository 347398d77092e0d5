/** Values that are worked out from other ones, and what follows when one of them changes. */
import { page, pageWith, type StagePage } from '../../../page';
import { markPainted } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { formatNumber } from '../../common/masks/formatNumber';
import { numericResult } from '../../common/values/expressions';
import { LOADED } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { setEvtCellFill } from '../clicks/elementClicks';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';
import { evaluateCellExpression, withVariables } from './expression';

/** Cells may be worked out from each other in a ring: while one's followers change, it stays as it is. */
const underWay = new Set<cCellFill>();

/** Calculates one of `aCalcCells` and shows it. */
export function setCalcCellFill(indexCell: number): void {
  const cell = page.aCalcCells[indexCell];
  if (!cell || cell.isPainted || underWay.has(cell)) return;
  underWay.add(cell);
  try {
    const value = resultOf(cell.sFormula);
    showValue(cell, value);
    if (cell.sVarName.trim()) setVariable(`[${cell.sVarName}]`, value);
    if (page.aCellCol[cell.sId]?.sLink && !cell.bEventSet) setEvtCellFill(indexCell, cell, 1);
    markPainted(cell.sId);
  } catch (error) {
    logFailure('setCalcCellFill', error);
  } finally {
    underWay.delete(cell);
  }
}

function resultOf(formula: string): number {
  return formula.trim() === '' ? 0 : numericResult(evaluateCellExpression(withVariables(formula)), -1);
}

function showValue(cell: cCellFill, value: number): void {
  const options = page.aCellCol[cell.sId];
  const text = formatNumber(value, cell.sFormat);
  if (!options?.bHideText) valueCellOf(cell.sId, options?.nShowName ?? 0)?.replaceChildren(text);
  Object.assign(cell, { bFilled: true, bLoadedData: true });
  if (!options) return;
  options.nValue = value;
  options.sFormato = cell.sFormat;
  options.sDataDesc = '';
  options.sIndicatorName = options.componentName;
}

/** Which of the element's table cells is for the value: that depends on their number and the place of the name. */
function valueCellOf(elementId: string, nameStands: number): Element | undefined {
  const cells = [...(GetElementWithId(elementId)?.querySelectorAll('td') ?? [])];
  if (cells.length === 1) return cells[0];
  if (cells.length === 2) return nameStands === 1 || nameStands === 2 ? cells[0] : cells[1];
  if (cells.length === 3) return cells.find((cell) => cell.getAttribute('tdvalue') === '1');
  return cells.length === 4 && [3, 4, 5].includes(nameStands) ? cells[3] : undefined;
}

/** Gives a variable, "[sales]", its value. Cells and tables that use it follow a new one. */
export function setVariable(variable: string, value: number): void {
  const isNew = page.aVariablesFilled[variable] !== 1 || page.aVariables[variable] !== value;
  page.aVariables[variable] = value;
  page.aVariablesFilled[variable] = 1;
  if (isNew) viewVarsSyncComps(undefined, variable);
}

/** Brings the cells and tables that use the variable up to date. Whose value it is makes no difference. */
export function viewVarsSyncComps(_aCell: unknown, variable: string): void {
  for (const id of Object.keys(page.aVariablesSync[variable] ?? {})) {
    const place = page.aCalcCellsIdsIndex[id];
    if (place === undefined) refillTable(id, variable);
    else setCalcCellFill(place);
  }
}

/** Tables that a variable has changed, with their columns from before: these are made anew when a table is filled. */
const changedTables = new Map<string, cJovrelTable['aColumns']>();

/** The variable may have been the last that the table waited for. For those of its chart it doesn't wait. */
function refillTable(id: string, variable: string): void {
  const table = tableWithId(id);
  if (!table) return;
  if (variable in table.aVariablesCells) table.aVariablesCells[variable] = LOADED;
  if (!table.nDataFromGJD) return;
  table._checkAllDataFromGJD();
  if (table.nDataFromGJD !== LOADED) return;
  // Several variables may change together: the table is filled once, behind the last of them.
  if (changedTables.size === 0) queueMicrotask(refillChangedTables);
  changedTables.set(id, table.aColumns);
}

/** Unless other changes have had them filled already. */
function refillChangedTables(): void {
  const tables = [...changedTables].filter(([id, columns]) => tableWithId(id)?.aColumns === columns);
  changedTables.clear();
  for (const [id] of tables) pageWith<StagePage>(window, 'setJovrelTable2')?.setJovrelTable2(id);
}
