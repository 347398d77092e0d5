/** Which rows a table shows, by the values of one of its columns. */
import { changeTable } from '../../stage/tableCommands/changeTable';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { changeTable as changeAskedTable, rememberSubject, subjectOf, tableOf } from '../columnDialogs/openDialog';
import { askForFilterOf } from '../columnDialogs/rowFilter';
import { menuTarget } from '../menuTarget';

const CHOICE = 'VDynProp_';

type Kept = readonly [rule: string, isOn: boolean, column: ColumnId, table?: cJovrelTable];

/** The choice ends with one of `NFV_`; behind that for alarms stands which one: "VDynProp_6,12". */
export function VisCol(id: ColumnId, choice: string): void {
  const target = { ...menuTarget(), id };
  const rule = choice.replace(CHOICE, '');
  if (rule !== String(codes.NFV_Customized)) {
    changeTable(target.tableId, 'Visibility', `${id},${rule}`);
    return;
  }
  const kept: Kept = [rule, true, id, tableWithId(target.tableId)];
  rememberSubject(kept);
  askForFilterOf(target, { kept, onAnswer: dcb_visCol_stage });
}

export function dcb_visCol_stage(filter: string, kept: Kept): void {
  const [, , id, table] = kept;
  // The server may have had the table made anew since the dialog opened.
  const current = tableOf(subjectOf(kept)) ?? table;
  changeAskedTable(kept, current, 'Visibility', `${id},${codes.NFV_Customized},${filter}`);
}
