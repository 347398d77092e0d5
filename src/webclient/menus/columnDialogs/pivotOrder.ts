/** The order of the columns that the members of dimensions make, or periods. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { call } from '../../common/attempt';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import '../../data/stageState/tables';
import { keysIn } from '../../table/model/keyList';
import type { cJovrelTable } from '../../table/model/table';
import { menuTarget } from '../menuTarget';
import { clientPage, holdsData, isLoading, openDialog, sendCommand, tableOf } from './openDialog';
import { pivotPeriods } from './pivotPeriods';
import { isReport, sectionOfMenu } from './reportPage';

declare module '../../../page' {
  /** The pivot dimensions of an analysis, as `arrsPivots` and the others hold them for the tables of a dashboard. */
  interface PageState {
    sPivots?: string;
    nomPivots?: unknown;
    sPivOrderDescs?: string;
    aDimsPivsN?: readonly (readonly string[])[];
    aDimsPivsK?: readonly (readonly string[])[];
  }
}

/** The answer for no order of its own. */
const NO_ORDER = '_#DEL#_';

/** In a report: another menu may have opened until the answer comes. */
type Kept = readonly [section?: Section | null];

/** Keys, names, the order as it is, and of each level the members' names and keys. */
type Pivots = [keys: unknown, names: unknown, order: unknown, memberNames: unknown, memberKeys: unknown];

export function OrdColDPiv(): void {
  if (isLoading()) return;
  const { ML } = page;
  const [keys, names, order, memberNames, memberKeys] = isAnalysis() ? pivotsOfAnalysis() : pivotsOfMenu();
  const kept: Kept = isReport() ? [sectionOfMenu()] : [];
  const source = isReport() ? 'Report' : isAnalysis() ? 'EAS' : 'Dashboard';
  openDialog({
    address: clientPage('order_cols_dims_piv.php'),
    size: [550, 350],
    given: [window, keys, names, order, memberNames, ML[408], `${ML[407]}->${ML[408]}`, memberKeys, source],
    kept,
    onAnswer: dcb_OrdColDPiv_utils,
  });
}

export function dcb_OrdColDPiv_utils(answer: string, kept: Kept = []): void {
  const order = answer === NO_ORDER ? '' : answer;
  if (isReport()) call(window, { SetOrdPivDim: [order, ...kept] });
  else sendCommand(kept, 'OrdPivDims', order);
}

function pivotsOfAnalysis(): Pivots {
  return [page.sPivots, page.nomPivots, page.sPivOrderDescs, page.aDimsPivsN, page.aDimsPivsK];
}

function pivotsOfMenu(): Pivots {
  const { tableId } = menuTarget();
  const table = tableOf({ tableId });
  if (holdsData(table)) {
    const keys = keysIn(table.sPivots);
    page.arrsPivots[tableId] = keys;
    page.arrsNomPivots[tableId] = keys.map((key) => getDimensionName(key, table.nCubeKey));
    page.arrPivOrderDescs[tableId] = table.sPivOrderDescs;
    setArrDimsPivs(tableId, table);
  }
  const lists = [page.arrsPivots, page.arrsNomPivots, page.arrPivOrderDescs, page.arrDimsPivsN, page.arrDimsPivsK];
  return lists.map((list) => structuredClone(list[tableId] ?? [])) as Pivots;
}

/** Notes on the page which members make columns now. */
export function setArrDimsPivs(tableId: string, table: cJovrelTable): void {
  [page.arrDimsPivsK[tableId], page.arrDimsPivsN[tableId]] = table._getDimsPivsNames();
}

/** Orders the columns that periods make. */
export function OrdColPiv(): void {
  if (isLoading()) return;
  openDialog({
    address: clientPage('order_cols_piv.php'),
    size: [300, 200],
    given: [window, pivotPeriods(), page.ML[376]],
    kept: [],
    onAnswer: dcb_OrdColPiv_utils,
  });
}

export function dcb_OrdColPiv_utils(answer: string, kept: readonly unknown[] = []): void {
  sendCommand(kept, 'OrdPivPer', `-1_XWSep_${answer}`);
}
