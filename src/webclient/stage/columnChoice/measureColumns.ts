/** The columns of a table that people show and hide: those with values. */
import { page } from '../../../page';
import '../../data/stageState/tables';
import { NFT_Calculated, NFT_Compound, NFT_Indicator, NFT_Indicator_Column } from '../../table/model/codes';
import { tableWithId } from '../../table/model/tablesOfPage';

/** Where `aMetaTD` has the ids of the columns, and the entry of a column its name and kind. */
const COLUMN_IDS = 37;
const [NAME, KIND] = [2, 3];

const MEASURES: readonly unknown[] = [NFT_Indicator, NFT_Compound, NFT_Calculated, NFT_Indicator_Column];

export interface MeasureColumn {
  id: string;
  name: string;
  isVisible: boolean;
}

export function isMeasure(kind: unknown): boolean {
  return MEASURES.includes(kind);
}

/** Without pivot clones, as they are defined. A table that the server has painted is described by its page. */
export function measureColumns(tableId: string): MeasureColumn[] {
  const table = tableWithId(tableId);
  const own = table?._getInfoWindow('arrColsIdsInd', -1).flatMap((id) => table.aColumns[id] ?? []) ?? [];
  if (own.length > 0) {
    return own
      .filter(({ nType }) => isMeasure(nType))
      .map((column) => ({
        id: String(column.nId),
        name: column._getName(false, false, '', -1),
        isVisible: column.bVisible,
      }));
  }
  const settings = (page.aMetaTD[tableId] ?? []) as unknown as Record<string, unknown[] | undefined>;
  return (settings[COLUMN_IDS] ?? []).flatMap((id) => {
    const column = settings[`C${id}`] ?? [];
    const measure = { id: String(id), name: String(column[NAME] ?? ''), isVisible: true };
    return isMeasure(Number(column[KIND])) ? measure : [];
  });
}
