/** In a chronological table, members open below an indicator, and close again. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/table';
import { call } from '../../common/attempt';
import { choice, keysOf, labelsOf } from '../../common/menus/entries';
import { popUpQuickMenu } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/userValues';
import { aimAt } from '../../stage/tableCommands/target';
import { askForLevel, type RowLevels } from './levelMenu';
import { checkPreLoadedRows } from './preloadedRows';

addActions({ TCClick });

/** The name of the row is for readers of the drill texts. */
export function TCMenu(
  event: Event | null,
  cube: Key,
  levels: RowLevels,
  rowText: string,
  tableId: string,
  _name: string,
  isSettled: number | boolean,
): void {
  if (page.gbExpress || !checkPreLoadedRows(event)) return;
  aimAt(tableId);
  const drillsAtOnce = Boolean(isSettled) && levels[0]?.length === 1;
  askForLevel({ event, cube, levels, rowText, drillsAtOnce }, (level) => {
    if (Number(level) > 0) call(window, 'EASParams', 'DrillDown', `${level}_XWSep_${rowText}`);
  });
}

/** Closes an open row at once. Any other command asks first. */
export function TCClick(event: Event | null, tableId: string, word: string, value: Key): void {
  if (page.gbExpress || !checkPreLoadedRows(event)) return;
  const close = () => {
    aimAt(tableId);
    call(window, 'EASParams', word, String(value));
  };
  if (word === 'Colapse') {
    close();
    return;
  }
  const entries = [choice(1, page.ML[236])];
  popUpQuickMenu(event as MouseEvent, close, keysOf(entries), labelsOf('', entries));
}
