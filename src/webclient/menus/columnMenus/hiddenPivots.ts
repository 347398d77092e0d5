import { page } from '../../../page';
import { askForValue } from '../../common/dialogs/askForValue';
import '../../common/texts/table';
import { columnSetting } from '../../data/stageState/tableSettings';
import { commandTable } from '../../stage/tableCommands/commands';
import type { MenuTarget } from '../menuTarget';

/** Asks for the pivot members that a column leaves out. */
export function SetHiddenPivsElems({ id, tableId }: MenuTarget): void {
  const value = String(columnSetting(tableId, id, 'hiddenPivots') ?? '');
  askForValue({ title: page.ML[858], label: page.ML[453], value, mayBeEmpty: true }, (members) => {
    if (members !== value) commandTable(tableId, 'SetHiddenPivsElems', `${id}_XWSep_${members}`);
  });
}
