import { componentOf } from '../../common/components/componentIds';
import { GetElementWithId } from '../../common/elements';
import { tableSetting } from '../../data/stageState/tableSettings';

/** The id of the copy that shows, "TD1_R2", or of the table itself. */
export function getVisibleTable(id: string | number): string {
  const tableId = componentOf(String(id));
  const count = Number(tableSetting(tableId, 'copies') ?? 0);
  for (let copy = 1; copy <= count; copy++) {
    const copyId = `${tableId}_R${copy}`;
    if (GetElementWithId(`D${copyId}`)?.style.visibility === 'visible') return copyId;
  }
  return tableId;
}
