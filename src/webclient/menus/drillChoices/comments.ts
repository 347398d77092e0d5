/** Comments on a clicked value. A choice is "COM_ADD", or "COM_EDT", "COM_DEL" or "COM_PRT" and the comment's key. */
import { page } from '../../../page';
import { askToDelete } from '../../common/dialogs/askToDelete';
import { GetElementWithId } from '../../common/elements';
import { isPosting } from '../../common/requests/framePosts';
import '../../common/valuesOfEveryPage';
import '../../data/stageState/userValues';
import { GetTargetName, postFields } from '../../stage/posts/updateFrame';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import { targetTable } from '../../stage/tableCommands/target';
import { isValueCell, ownerIn } from '../clickedPlace';
import '../clickState';
import { askForComment, idOfComment, printComments, textOfComment } from './commentPages';

declare module '../../../page' {
  interface PageState {
    /** By table or value cell, the number of the next comment. */
    aCPComms: Record<string, number | undefined>;
    /** What was clicked before its comment was asked for, and what was sent of the last comment. */
    sIdCellOld: string;
    tableEASOption: string;
    tableEASNewValue: string;
  }
}
page.aCPComms ??= {};
page.sIdCellOld ??= '';
page.tableEASOption ??= '';
page.tableEASNewValue ??= '';

/** What the answer of the dialog is for: the choice, the comment's place, the clicked value and its table. */
type Place = readonly [choice: string, commentId: string, cellId: string, tableId?: string];

export function ProcessComms(choice: string): void {
  const word = choice.slice(4, 7);
  const key = choice.slice(7);
  const isSending = isPosting(GetTargetName());
  if (word === 'ADD') askForComment('', placeOf(choice, newCommentId()), SetCommentModalValues, isSending);
  else if (word === 'EDT') askForComment(key, placeOf(choice, idOfComment(key)), SetCommentModalValues);
  else if (word === 'DEL') askToDeleteComment(key);
  else if (word === 'PRT') printComments(key);
}

/** The comment dialog has answered. */
export function SetCommentModalValues(text: string, [choice, commentId, cellId, tableId]: Place): void {
  if (!text) return;
  const word = choice.startsWith('ADD', 4) ? 'AddComm' : 'EditComm';
  if (word === 'AddComm') countComment(tableId || ownerIn(cellId));
  const value = `${commentId}_XWSep_${text}`;
  Object.assign(page, { sIdCellOld: cellId, tableEASOption: word, tableEASNewValue: value });
  send(word, value, cellId, tableId);
}

/** Sends a comment on a value cell. */
export function CPParams(word: string, value: string): void {
  const query = new URLSearchParams({ bHaveTbComms: page.bHaveTbComms ? '1' : '0', sStyWidth: page.sStyWidth });
  postFields({ EASOption: word, EASNewValue: value }, `../../eas_comm.php?${query}`);
}

function placeOf(choice: string, commentId: string): Place {
  const place: Place = [choice, commentId, page.IdCell, page.IdTD];
  page.IdCell = commentId;
  return place;
}

function newCommentId(): string {
  const owner = page.IdTD || ownerIn(page.IdCell);
  return [page.IdCell, page.sUserName, page.sFechaActual, page.aCPComms[owner] ?? 1].join('_XWCOMM_');
}

/** The next comment needs another number before the server tells it, or it would take the place of this one. */
function countComment(owner: string): void {
  page.aCPComms[owner] = Number(page.aCPComms[owner] ?? 1) + 1;
}

function askToDeleteComment(key: string): void {
  const commentId = idOfComment(key);
  const cellId = page.IdCell;
  const tableId = page.IdTD;
  askToDelete(textOfComment(key).replace(/<br *\/?>/gi, '\n'), () => send('DelComm', commentId, cellId, tableId));
}

/** By now, something else may have been clicked. */
function send(word: string, value: string, cellId: string, tableId = page.IdTD || targetTable()): void {
  const [commentId = ''] = value.split('_XWSep_', 1);
  const isClicked = ['', cellId, commentId].includes(page.IdCell);
  if (isClicked) page.IdCell = isValueCell(cellId) ? cellId : commentId;
  if (!isValueCell(cellId)) {
    commandTable(tableId, word, value);
    return;
  }
  const comments = GetElementWithId(`TbComm${ownerIn(cellId)}`);
  page.bHaveTbComms = comments !== null;
  page.sStyWidth = comments?.getAttribute('StyWidth') ?? '';
  CPParams(word, value);
}
