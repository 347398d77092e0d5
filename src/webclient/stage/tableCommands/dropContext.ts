/** Something was dropped on a table: the drop rules find in page-wide values which table it is. */
import { page, pageWith, type StagePage } from '../../../page';
import { type TableSetting, tableSetting } from '../../data/stageState/tableSettings';
import { tableWithId } from '../../table/model/tablesOfPage';

declare module '../../../page' {
  interface PageState {
    /** How many indicators and dimensions the table has whose menu was opened last, or on which something was dropped. */
    nInds: number;
    nDims: number;
  }
}
page.nInds ??= 0;
page.nDims ??= 0;

/** The first four arguments are those of the drop rules. */
export function setTBDragDrop(event: unknown, place: unknown, value: unknown, unused: unknown, tableId: string): void {
  if (!page.aMetaTD[tableId]) return;
  const setting = (name: TableSetting) => tableSetting(tableId, name);
  const context = {
    nCube: setting('cube') ?? -1,
    sDims: setting('dimensions') ?? '',
    nDims: setting('dimensionCount') ?? 0,
    // The server's page doesn't know of columns that were duplicated here.
    nInds: tableWithId(tableId)?._getInfoWindow('nInds') ?? setting('indicatorCount') ?? 0,
    bNFTPeriod: setting('hasPeriodColumn') ?? 0,
    sTBPeriod_Key: setting('periodKey') ?? -1,
    aColToEdit: page.aColsEdit[tableId],
    ccOperators: page.aTDOperators[tableId],
    TDOption: `${tableId}Option`,
    TDValue: `${tableId}Value`,
  };
  Object.assign(page, context);
  pageWith<StagePage>(window, 'hDD')?.hDD(event as Event, place as never, value, unused);
}
