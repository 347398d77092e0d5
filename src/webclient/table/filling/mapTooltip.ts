import { moveColumn } from '../commands/columns';
import { addDimension } from '../commands/dimensionsAndPivots';
import { NFT_Dimension } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** A table that a map shows as its tooltip has the map's dimension first. */
export function addMapDimension(table: cJovrelTable): void {
  if (table.bEAS) {
    table.bShowAsTooltipForMap = false;
    return;
  }
  table.bShowRowSubtotal = true;
  const key = table.nKeyDimForMap;
  const dimensions = () => columnsOf(table).filter(({ nType }) => nType === NFT_Dimension);
  if (!dimensions().some(({ nKey }) => nKey === key)) addDimension(table, key);
  const ofMap = dimensions().find(({ nKey }) => nKey === key);
  const [first] = dimensions();
  if (ofMap && first && first !== ofMap) moveColumn(table, ofMap.nId, first.nId);
}
