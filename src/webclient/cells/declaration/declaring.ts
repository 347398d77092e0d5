/** The page's list of values to show. It is complete before the page starts. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import { cCellFill } from './cell';
import './elementOptions';
import { readSettings } from './settings';

declare module '../../../page' {
  interface PageState {
    /** The values that come from cubes, in the order of their declaration, and their places in that list by id. */
    aCells: cCellFill[];
    aCellsIdsIndex: Record<string, number>;
    /** The same for the values that are calculated from others. */
    aCalcCells: cCellFill[];
    aCalcCellsIdsIndex: Record<string, number>;
    /** Indicators that the server works out anew for every combination of dimensions. */
    aCellsMustCalcSubs: Record<Key, Key>;
    /** Values by name, "[sales]"; 1 once a value is there; the ids of the components that use it. */
    aVariables: Record<string, number | string>;
    aVariablesFilled: Record<string, 0 | 1>;
    aVariablesSync: Record<string, Record<string, 1>>;
    /** Texts with variables in them, by the id of the element that shows them. */
    aHtml: Record<string, string>;
  }
}
page.aCells ??= [];
page.aCellsIdsIndex ??= {};
page.aCalcCells ??= [];
page.aCalcCellsIdsIndex ??= {};
page.aCellsMustCalcSubs ??= {};
page.aVariables ??= {};
page.aVariablesFilled ??= {};
page.aVariablesSync ??= {};
page.aHtml ??= {};

/** Declares a value to show. One that is declared again starts anew at its old place. */
export function AddCelltoFill(...declaration: Parameters<typeof readSettings>): void {
  const cell = new cCellFill(readSettings(...declaration));
  if (Number(cell.nCube) === 0) addCalculatedCell(cell);
  else addDataCell(cell);
  if (cell.bMustCalcSubs) page.aCellsMustCalcSubs[cell.nIndicator] = cell.nIndicator;
  takePreloadedValue(cell);
  if (cell.sVarName.trim()) declareVariable(`[${cell.sVarName}]`, cell);
}

/** A value that stands in the page already can be calculated with at once. */
function declareVariable(variable: string, { sId, oFillInfo }: cCellFill): void {
  // Those for other steps of a period control go by the same name.
  if (sId.includes('_paramDate_') && variable in page.aVariables) return;
  page.aVariables[variable] = oFillInfo?.value ?? 0;
  page.aVariablesFilled[variable] = oFillInfo ? 1 : 0;
}

/** The latest one of an id counts. Those before it stay in the list: clicks go by places. */
function addCalculatedCell(cell: cCellFill): void {
  page.aCalcCellsIdsIndex[cell.sId] = page.aCalcCells.push(cell) - 1;
}

function addDataCell(cell: cCellFill): void {
  const place = page.aCellsIdsIndex[cell.sId];
  if (place === undefined) {
    page.aCellsIdsIndex[cell.sId] = page.aCells.push(cell) - 1;
    return;
  }
  page.aCellCol[cell.sId]?.reset();
  cell.aFiltersRef = page.aCells[place]?.aFiltersRef ?? {};
  page.aCells[place] = cell;
}

function takePreloadedValue({ sId, oFillInfo }: cCellFill): void {
  const options = page.aCellCol[sId];
  if (!options || !oFillInfo) return;
  options.nValue = oFillInfo.value;
  options.sIndicatorName = oFillInfo.indame;
  options.sDataDesc = oFillInfo.datedesc;
  options.sFormato = oFillInfo.sformat || options.sFormato;
}
