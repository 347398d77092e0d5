/** What the buttons in the bar over a table do. */

import { type ExplorerPage, page, pageWith } from '../../../page';
import { call } from '../../common/attempt';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { isSet } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { EASParamsNW } from '../../stage/tableCommands/analysisPage';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import { RestoreEAS, Save_Delete_Esc } from '../../stage/tableCommands/savedVersion';
import { getVisibleTable } from '../../stage/tableCommands/shownCopy';
import { aimAt } from '../../stage/tableCommands/target';
import { checkCapturableTables } from '../../stage/typedValues/tableValues';
import '../rights';
import { openAsAnalysis } from './openAsAnalysis';
import { ShowInPrintFormat } from './printing';

/** By how a command begins. "SaveBD" comes before "Save". */
const actions: readonly (readonly [beginning: string, action: (rest: string, command: string) => void])[] = [
  ['1,', RestoreEAS],
  ['TD', (_, tableId) => openAsAnalysis(tableId)],
  ['SaveBD', checkCapturableTables],
  ['Save', (_, command) => Save_Delete_Esc(command)],
  ['Delete', (_, command) => restoreOriginal(command)],
  ['Print', (tableId) => ShowInPrintFormat(getVisibleTable(tableId))],
  ['Excel', exportTable],
  ['EditionMode', (tableId) => commandTable(tableId, 'EditionMode', '')],
];

/** Most commands end with the table's id. One that says nothing else is a cube, which the explorer opens. */
export function TDEAS(command: string | number): void {
  // A cube's key may come as a number, which has no startsWith.
  const text = String(command);
  // The first beginning that fits decides. For 'ExcelTD1' the action gets 'TD1' as the rest and
  // 'ExcelTD1' as the command. If none fits, the empty list leaves both names undefined and the
  // text is taken for a cube.
  const [beginning, action] = actions.find(([each]) => text.startsWith(each)) ?? [];
  if (action && beginning) action(text.slice(beginning.length), text);
  else showInExplorer(text);
}

/**
 * Passes the whole command on, 'Delete' included, and does so from the answer's callback, so
 * nothing is saved or deleted before that.
 */
function restoreOriginal(command: string): void {
  const { 402: title, 403: message } = page.ML;
  askYesNo({ title, message, isWarning: true }, () => Save_Delete_Esc(command));
}

function exportTable(tableId: string): void {
  if (!isSet(page.bSeg_Excel)) return;
  // Has to come before EASParamsNW, which is given no table and so relies on the target set here.
  aimAt(getVisibleTable(tableId));
  EASParamsNW('Excel', '');
}

function showInExplorer(cube: string): void {
  const main = parentPage();
  call(main, { load_tree: [false] });
  const frame = main?.document.getElementById('treeFrame') as HTMLIFrameElement | null | undefined;
  // Looked up again at each use, because the frame may hold another page by the time it has
  // loaded.
  const explorer = () => pageWith<ExplorerPage>(frame?.contentWindow, 'ExpandCube');
  const open = () => explorer()?.ExpandCube(cube, 1);
  // A page that is ready expands the cube at once, else its load event does. `once` keeps later
  // loads of the frame from expanding the same cube again.
  if (explorer()?.document.readyState === 'complete') open();
  else frame?.addEventListener('load', open, { once: true });
}
