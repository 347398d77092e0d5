/** Asks for the pivot members that a column leaves out. */
import { page } from '../../../page';
import { getckIdparam } from '../../common/addresses';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { columnSetting } from '../../data/stageState/tableSettings';
import { commandTable } from '../../stage/tableCommands/commands';
import type { MenuTarget } from '../menuTarget';

interface Question {
  target: MenuTarget;
  current: string;
}

export function askForHiddenPivots(target: MenuTarget): void {
  const current = String(columnSetting(target.tableId, target.id, 'hiddenPivots') ?? '');
  const value = current.replaceAll(',', '_XWSCOMA_');
  const given = [page.ML[858], window, page.ML[453], 'INP', value, 'alfaEmpty'];
  const address = `${page.jsDir}ask_data.php${getckIdparam('?')}`;
  openWindowDialog(address, given, { target, current }, 400, 180, SetHiddenPivsElemsModalValues);
}

function SetHiddenPivsElemsModalValues(answer: string, { target, current }: Question): void {
  const [members = ''] = answer.split('\n');
  if (members !== current) commandTable(target.tableId, 'SetHiddenPivsElems', `${target.id}_XWSep_${members}`);
}
