import { isDesigning } from '../../common/pageKind';
import { isPosting } from '../../common/requests/framePosts';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { GetTargetName } from '../posts/updateFrame';
import { EASParams } from './commandsForServer';
import { aimAt } from './target';

/**
 * A table that has its data carries the command out at once, or hands it on itself; otherwise the server does, which
 * always does so with a design. While an answer is under way that may bring the table anew, the command follows it there.
 */
export function changeTable(tableId: string, word: string, value: string): void {
  aimAt(tableId);
  const table = tableWithId(tableId);
  const staysAsItIs = table?.nDataFromGJD === LOADED && !isPosting(GetTargetName());
  if (staysAsItIs && !isDesigning()) table._easdrop(word, value);
  else EASParams(word, value);
}
