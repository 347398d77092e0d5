/** Opens the dialog for the colours of a column, or of the table as a whole, with those that it has now. */
import { FT_ANF } from '../../common/components/componentTypes';
import { EditColorCol } from '../../menus/columnDialogs/colours';
import { coloursText } from '../../menus/columnDialogs/coloursText';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';

const WHOLE_TABLE = -1;

export function ColorsCol(id: ColumnId | typeof WHOLE_TABLE): void {
  const table = analysisTable();
  if (!table) return;
  const column = table.aColumns[id];
  EditColorCol(column ? id : WHOLE_TABLE, column?.nType ?? WHOLE_TABLE, coloursText(table, column), FT_ANF);
}
