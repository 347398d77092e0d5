/** Something was dropped on a table: the drop rules find in page-wide values which table it is. */
import { page, pageWith, type StagePage } from '../../../page';
import '../../data/stageState/tables';

/** Where `aMetaTD` has them. */
const SLOTS = { period: 38, cube: 44, periodColumn: 48, dimensions: 55, dimensionCount: 56, indicatorCount: 57 };

/** The first four arguments are those of the drop rules. */
export function setTBDragDrop(
  drop: unknown,
  isBody: unknown,
  columnType: unknown,
  columnId: unknown,
  tableId: string,
): void {
  const settings = page.aMetaTD[tableId];
  if (!settings) return;
  const context = {
    nCube: settings[SLOTS.cube] ?? -1,
    sDims: settings[SLOTS.dimensions] ?? '',
    nDims: settings[SLOTS.dimensionCount] ?? 0,
    nInds: settings[SLOTS.indicatorCount] ?? 0,
    bNFTPeriod: settings[SLOTS.periodColumn] ?? 0,
    sTBPeriod_Key: settings[SLOTS.period] ?? -1,
    aColToEdit: page.aColsEdit[tableId],
    ccOperators: page.aTDOperators[tableId],
    TDOption: `${tableId}Option`,
    TDValue: `${tableId}Value`,
  };
  Object.assign(page, context);
  pageWith<StagePage>(window, 'hDD')?.hDD?.(drop, isBody, columnType, columnId);
}
