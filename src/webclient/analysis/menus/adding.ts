/** Adds dimensions, indicators, calculated columns and ranges to the analysis, from the menus of the two bars above it. */

import { type AnalysisToolbarPage, page } from '../../../page';
import { choice, type FinishedMenu, type MenuEntry, openMenu } from '../../common/menus/entries';
import { type MenuKeys, type MenuLabels, popUpQuickMenu } from '../../common/menus/quickMenu';
import { isInApp } from '../../common/pageContext';
import { isSet } from '../../common/values/flags';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';
import '../../data/catalogue/attributes';
import type { Key } from '../../data/catalogue/cubes';
import {
  ADD,
  pivotMenu as dimensionsAsPivots,
  getMenuDescAtts,
  getMenuDescToolBar,
} from '../../data/catalogue/dimensionMenus/dimensionMenu';
import { OnlyDimsPresents, PopDimsPresents } from '../../data/catalogue/dimensionMenus/offered';
import { getOrderAtts, getOrderDims } from '../../data/catalogue/dimensionMenus/ordering';
import { isLoading } from '../../menus/columnDialogs/openDialog';
import { PivotDate } from '../../menus/columnDialogs/pivotPeriods';
import { Ranges } from '../../menus/columnDialogs/ranges';
import { analysisTable } from '../../table/model/tablesOfPage';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';
import { EASParams } from '../requests/sameWindow';
import { GetMarkedDims } from '../rows/tickedRows';
import { OpendhtmlDialog } from '../workspace/propertiesPanel/pageDialog';
import { placeOf } from './belowToolbar';

export function MenuAdd(press?: MouseEvent | null): void {
  const { ML } = page;
  const entries: MenuEntry[] = [...attributeMenu(), ...pivotMenu()];
  if (!isInApp()) {
    entries.push(choice('ADDCALC', ML[96]));
    if (mayHaveRanges()) entries.push(choice('Ranges', ML[508], hasRanges()));
  }
  openMenu(press, entries, AddMenuAction, ...placeOf(press));
}

export function AddMenuAction(key: Key): void {
  if (key === 'ADDCALC') addFormula();
  else if (key === 'Ranges') Ranges();
  else if (typeof key === 'number') AddInd(key);
  else DimAction(key);
}

/** The server's own page for formulas opens over the analysis, and changes it. */
function addFormula(): void {
  const title = `${page.ML[157]} - ${page.ML[96]}`;
  OpendhtmlDialog('addtdcolCwiz.php?eas=1&bFromAddEasMenu=1', 360, 500, title);
}

/** The key tells what to do with which dimension: "DIM,12" adds it, "PIV,12" makes columns of its members. */
export function DimAction(key: string): void {
  const dimension = `${page.nCube},${key.slice(4)}`;
  if (key.startsWith('DIM,')) change('AddDim', `${dimension}_XWS_0_XWS_${GetMarkedDims()}`);
  else if (key.startsWith('PIV,')) change('AddPiv', `${dimension}_XWS_0`);
  else if (key.startsWith('DPD,')) change('DelPiv', '');
  else if (key.startsWith('PDD,')) PivotDate();
}

export function AddInd(indicator: Key): void {
  change('AddInd', String(indicator));
}

export function AddIndMenu(press?: MouseEvent | null): void {
  const { aIndKeysMenu, aIndNamsMenu } = page;
  if (aIndKeysMenu && aIndNamsMenu) openFinished(press, AddInd, aIndKeysMenu, aIndNamsMenu);
}

/** Only the dimensions, as rows or as columns. The lists stay until the table has other dimensions. */
export function AddMDimMenu(press?: MouseEvent | null): void {
  if (isLoading()) return;
  if (!page.aDimKeysMenu || !page.aDimDescMenu) [page.aDimKeysMenu, page.aDimDescMenu] = dimensionLists();
  if (!page.aPivDimKeysMenu || !page.aPivDimDescMenu) keepPivots(dimensionsLeft(), page.ML[38]);
  const { aDimKeysMenu, aDimDescMenu, aPivDimKeysMenu, aPivDimDescMenu } = page;
  const entries = [...submenuOf(aDimKeysMenu, aDimDescMenu), ...submenuOf(aPivDimKeysMenu, aPivDimDescMenu)];
  openMenu(press, entries, (key) => DimAction(String(key)), ...placeOf(press));
}

function dimensionLists(): [keys: unknown[], labels: unknown[]] | [null, null] {
  const keys: (Key | MenuKeys)[] = dimensionsLeft();
  if (keys.length === 0) return [null, null];
  const labels = getMenuDescToolBar(keys, page.nCube, ADD, page.nPivots);
  return [keys, labels];
}

/** The submenu stands first among its keys, and behind a title among its labels. */
function submenuOf(keys: unknown[] | null, labels: unknown[] | null): FinishedMenu[] {
  return keys && labels ? [{ keys: keys[0] as MenuKeys, labels: labels[1] as MenuLabels }] : [];
}

/** The bar with the person's own buttons has the dimensions as a menu. */
export function AddDimMenu(press: MouseEvent | null | undefined, keys: unknown, labels: unknown): void {
  openFinished(press, AddDimFromTB, keys as MenuKeys, labels as MenuLabels);
}

export function AddDimFromTB(dimension: Key): void {
  EASParams('AddDim', `${page.nCube},${dimension}_XWS_0_XWS_`);
}

/** In the phone app, an analysis of the data that it holds changes there. */
function change(word: string, value: string): void {
  if (isOffline()) analysisTable()?._easdrop(word, value);
  else EASParams(word, value);
}

function isOffline(): boolean {
  return isInApp() && isSet(frameSet()?.bUploadData);
}

function openFinished(
  press: MouseEvent | null | undefined,
  choose: (key: Key) => void,
  keys: MenuKeys,
  labels: MenuLabels,
): void {
  popUpQuickMenu(press, choose, keys, labels, ...placeOf(press));
}

/** Dimensions, together with the attributes of indicators. */
function attributeMenu(): FinishedMenu[] {
  const dimensions = dimensionsLeft();
  const { aAttrIndsK, aAttrIndsN, aAttrIndsG } = page;
  const keys: (string | MenuKeys)[] = getOrderAtts(dimensions, page.nCube, aAttrIndsK, aAttrIndsN, aAttrIndsG);
  page.aDimKeysMenu = dimensions;
  if (keys.length === 0) return [];
  const [, [, ...labels]] = getMenuDescAtts(keys, page.nCube);
  return [{ keys: keys[0] as MenuKeys, labels: [page.ML[637], ...labels] }];
}

function pivotMenu(): FinishedMenu[] {
  const [ordered] = getOrderDims([dimensionsOfBar() ?? []], page.nCube);
  keepPivots(dimensionsLeft(ordered), page.ML.pivot_attr);
  return submenuOf(page.aPivDimKeysMenu, page.aPivDimDescMenu);
}

/** There is no menu without entries. */
function keepPivots(dimensions: readonly Key[], title: string): void {
  const terms = { withoutDates: isOffline() }; // the data that the phone holds can't be split by them
  const { keys, labels } = dimensionsAsPivots(dimensions, page.nCube, page.nPivots, title, terms);
  const isOffered = dimensionsOfBar() && keys.length > 0;
  [page.aPivDimKeysMenu, page.aPivDimDescMenu] = isOffered ? [[keys], [0, labels]] : [null, null];
}

/** What the table doesn't show yet, and may. */
function dimensionsLeft(dimensions: readonly Key[] = dimensionsOfBar() ?? []): Key[] {
  return OnlyDimsPresents(PopDimsPresents(dimensions, String(page.sDims)));
}

/** None while the bar with the person's own buttons isn't there. */
export function dimensionsOfBar(): Key[] | undefined {
  const bar = readablePage(Reflect.get(frameSet() ?? {}, 'frameeastoolbar')) as AnalysisToolbarPage | undefined;
  return bar?.aKeysOrig?.filter((key) => typeof key !== 'object');
}

function mayHaveRanges(): boolean {
  const table = analysisTable();
  if (!table || table.bIndRows) return false;
  const isIndented = !table.bTDRowInd && table.bIndent && table.nPivots === 0 && table.bDDSameTable;
  return !isIndented || hasRanges();
}

function hasRanges(): boolean {
  const { sRanges = '', sCutRanges = '' } = analysisTable() ?? {};
  return Boolean(sRanges.trim() || sCutRanges.trim());
}
