import { page } from '../../../page';
import { askForValue } from '../../common/dialogs/askForValue';
import '../../common/texts/table';
import { columnSetting } from '../../data/stageState/tableSettings';
import type { ColumnId } from '../../table/model/ids';
import { rememberSubject, sendCommand } from '../columnDialogs/openDialog';
import { menuTarget } from '../menuTarget';

type Kept = readonly [column: ColumnId, members: string];

/** Asks for the pivot members that a column leaves out. */
export function SetHiddenPivsElems(): void {
  const { id, tableId } = menuTarget();
  const value = String(columnSetting(tableId, id, 'hiddenPivots') ?? '');
  const kept: Kept = [id, value];
  rememberSubject(kept);
  const question = { title: page.ML[858], label: page.ML[453], value, mayBeEmpty: true };
  askForValue(question, (members) => SetHiddenPivsElemsModalValues(members, kept));
}

export function SetHiddenPivsElemsModalValues(answer: string | null | undefined, kept: Kept): void {
  const [id, before] = kept;
  const [members] = answer?.split('\n') ?? [];
  if (members === undefined || members === before) return;
  sendCommand(kept, 'SetHiddenPivsElems', `${id}_XWSep_${members}`);
}
