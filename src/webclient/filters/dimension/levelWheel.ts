import type { StagePage } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { NFT_Dimension } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';

const stage = window as unknown as StagePage;

/** The root of a wheel, and that it is the one that shows. */
const ROOT = -1;

/**
 * A table's choice in this dimension was changed from elsewhere. The wheel that it feeds shows one field enlarged: it
 * goes out by one ring for the innermost dimension, and back to the whole for the others.
 */
export function updateLevelWheel(tableId: string, dimension: Key): void {
  const table = tableWithId(tableId);
  const wheelId = table?.sMAP_ID.replace('MapReg', 'MAP');
  const shown = stage.lastWheelNodeSelected ?? ROOT;
  if (!table || !wheelId || stage.oXylarMaps?.[wheelId]?.effect !== 'Wheel' || Number(shown) === ROOT) return;
  const nodes = stage.aNodesWheel?.[wheelId];
  const field = nodes?.[shown];
  const next = isInnermost(table, dimension) ? (field?.parent ?? field) : nodes?.[ROOT];
  stage.lastWheelNodeSelected = next?.i ?? ROOT;
  if (next) stage.clickWheel?.(next);
}

/** A dimension that the table lacks counts like the innermost. */
function isInnermost({ aColsIdsOriginal, aColumns }: cJovrelTable, dimension: Key): boolean {
  const dimensions = aColsIdsOriginal
    .flatMap((id) => aColumns[id] ?? [])
    .filter(({ nType }) => nType === NFT_Dimension);
  const place = dimensions.findIndex(({ nKey }) => sameKey(nKey, dimension));
  return place < 0 || place === dimensions.length - 1;
}
