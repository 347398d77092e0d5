/** Comments on a clicked value. A choice is "COM_ADD", or "COM_EDT", "COM_DEL" or "COM_PRT" and the comment's key. */
import { page } from '../../../page';
import { getckIdparam, rootDir } from '../../common/addresses';
import { askToDelete } from '../../common/dialogs/askToDelete';
import { openWindowDialog } from '../../common/dialogs/opening';
import { GetElementWithId } from '../../common/elements';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { postFields } from '../../stage/posts/updateFrame';
import { commandTable } from '../../stage/tableCommands/commands';
import { isValueCell, ownerIn } from '../clickedPlace';
import '../clickState';

declare module '../../../page' {
  interface PageState {
    /** By table or value cell, the number of the next comment. */
    aCPComms: Record<string, number | undefined>;
    /** The table with the comments on a value cell: whether there is one, and its width. */
    bHaveTbComms: boolean;
    sStyWidth: string;
  }
}
page.aCPComms ??= {};
page.bHaveTbComms ??= false;
page.sStyWidth ??= '';

/** What the answer of the dialog is for: the choice, the comment's place, the clicked value and its table. */
type Place = readonly [choice: string, commentId: string, cellId: string, tableId?: string];

/** In front of the text may stand how it looks. */
const STYLE = '_XWStyle_';
const ALL = '-1';

export function ProcessComms(choice: string): void {
  const [word, key] = [choice.slice(4, 7), choice.slice(7)];
  if (word === 'ADD') askForComment(choice, newCommentId(), '');
  else if (word === 'EDT') askForComment(choice, idOfComment(key), page.aDesc_Comms[key] ?? '');
  else if (word === 'DEL') askToDeleteComment(key);
  else if (word === 'PRT') printComments(key);
}

/** The comment dialog has answered. */
export function SetCommentModalValues(text: string, [choice, commentId, cellId, tableId]: Place): void {
  if (!text) return;
  const word = choice.startsWith('ADD', 4) ? 'AddComm' : 'EditComm';
  send(word, `${commentId}_XWSep_${text}`, cellId, tableId);
}

/** Sends a comment on a value cell. */
export function CPParams(word: string, value: string): void {
  const query = new URLSearchParams({ bHaveTbComms: page.bHaveTbComms ? '1' : '0', sStyWidth: page.sStyWidth });
  postFields({ EASOption: word, EASNewValue: value }, `../../eas_comm.php?${query}`);
}

function askForComment(choice: string, commentId: string, saved: string): void {
  const [text = '', style] = saved.split(STYLE).reverse();
  const look = style === undefined ? '' : `commStyle=${encodeURIComponent(style)}&`;
  const address = `${page.jsDir}comment.php?${look}${getckIdparam('')}`;
  const place: Place = [choice, commentId, page.IdCell, page.IdTD];
  openWindowDialog(address, [window, text], place, 480, 250, SetCommentModalValues, null, page.jsDir);
}

function newCommentId(): string {
  const owner = page.IdTD || ownerIn(page.IdCell);
  return [page.IdCell, page.sUserName, page.sFechaActual, page.aCPComms[owner] ?? 1].join('_XWCOMM_');
}

function idOfComment(key: string): string {
  return `${page.IdCell.split('_XWF_', 1)[0]}_XWF_${key}`;
}

function askToDeleteComment(key: string): void {
  const [text = ''] = (page.aDesc_Comms[key] ?? '').split(STYLE).reverse();
  const [commentId, cellId, tableId] = [idOfComment(key), page.IdCell, page.IdTD];
  askToDelete(text.replace(/<br *\/?>/gi, '\n'), () => send('DelComm', commentId, cellId, tableId));
}

function printComments(key: string): void {
  const comments = key === ALL ? page.aAll_Comms : [`${key}_XWSep_${page.aDesc_Comms[key] ?? ''}`];
  openWindowDialog(`${rootDir()}print_comment.html`, [window, page.ML, comments], null, 480, 250);
}

/** By now, something else may have been clicked. */
function send(word: string, value: string, cellId: string, tableId = ''): void {
  if (!isValueCell(cellId)) {
    commandTable(tableId, word, value);
    return;
  }
  const comments = GetElementWithId(`TbComm${ownerIn(cellId)}`);
  page.bHaveTbComms = comments !== null;
  page.sStyWidth = comments?.getAttribute('StyWidth') ?? '';
  CPParams(word, value);
}
