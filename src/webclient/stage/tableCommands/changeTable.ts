import { isDesigning } from '../../common/pageKind';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { EASParams } from './commandsForServer';
import { aimAt } from './target';

/**
 * A table that has its data carries the command out at once, or hands it on itself; otherwise the server does, which
 * always does so with a design.
 */
export function changeTable(tableId: string, word: string, value: string): void {
  aimAt(tableId);
  const table = tableWithId(tableId);
  if (table?.nDataFromGJD === LOADED && !isDesigning()) table._easdrop(word, value);
  else EASParams(word, value);
}
