/** The columns of a table that people show and hide: those with values. */
import { getMultLanFrase, inOneLine } from '../../common/values/translatedNames';
import type { Key } from '../../data/catalogue/cubes';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import { NFT_Calculated, NFT_Compound, NFT_Indicator, NFT_Indicator_Column } from '../../table/model/codes';
import { tableWithId } from '../../table/model/tablesOfPage';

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
        name: inOneLine(column._getName(false, false, '', -1)),
        isVisible: column.bVisible,
      }));
  }
  const ids = (tableSetting(tableId, 'columns') ?? []) as readonly Key[];
  return ids
    .filter((id) => isMeasure(Number(columnSetting(tableId, id, 'type'))))
    .map((id) => ({
      id: String(id),
      name: inOneLine(getMultLanFrase(String(columnSetting(tableId, id, 'name') ?? ''))),
      isVisible: true,
    }));
}
