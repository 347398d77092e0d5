/** Which rows a table shows, by the values of one of its columns. */
import { changeTable } from '../../stage/tableCommands/changes';
import * as codes from '../../table/model/codes';
import { askForRowFilter } from '../columnDialogs/rowFilter';
import type { MenuTarget } from '../menuTarget';

/** The rule is one of `NFV_`; behind that for alarms stands which one: "6,12". */
export function setVisibility(target: MenuTarget, rule: string): void {
  if (rule === String(codes.NFV_Customized)) askForRowFilter(target, dcb_visCol_stage);
  else send(target, rule);
}

function send({ id, tableId }: MenuTarget, rule: string): void {
  changeTable(tableId, 'Visibility', `${id},${rule}`);
}

function dcb_visCol_stage(filter: string, target: MenuTarget): void {
  send(target, `${codes.NFV_Customized},${filter}`);
}
