/** Comments on a value, as its element brings them, and what the menu offers to do with them. */
import { page } from '../../../page';
import { authorOf, dateOfComment, readComments } from '../../cells/comments/storedComments';
import { choice, type MenuEntry, type MenuRow, SEPARATOR } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/pageContext';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { getPeriodName } from '../../data/catalogue/periods';
import { ownerIn } from '../clickedPlace';
import { clickedTable } from '../clickedTable';
import '../clickState';
import { forgetArrived } from '../drillChoices/commentPages';

interface Comment {
  /** The date of its period, author, date and number: the server knows it by these. */
  key: string;
  /** In front of it may stand how it looks. */
  text: string;
  label: string;
  isOwn: boolean;
}

export function commentMenu(): MenuEntry {
  const { ML } = page;
  const comments = page.sComm ? writtenComments(page.sComm) : keptComments();
  page.aDesc_Comms = Object.fromEntries(comments.map(({ key, text }) => [key, text]));
  forgetArrived();
  page.aAll_Comms = comments.map(({ key, text }) => `${key}_XWSep_${text}`);

  const rows = (prefix: string, of: readonly Comment[]): MenuRow[] =>
    of.map(({ key, label }) => choice(prefix + key, label));
  const own = comments.filter(({ isOwn }) => isOwn);
  page.bEditComm = own.length > 0;
  const entries: MenuEntry[] = [choice('COM_ADD', withIcon(ML[157], 'comms_add.gif'))];
  if (page.bEditComm) {
    entries.push(
      { title: withIcon(ML[81], 'comms_edit.gif'), entries: rows('COM_EDT', own) },
      { title: withIcon(ML[193], 'comms_del.gif'), entries: rows('COM_DEL', own) },
    );
  }
  if (comments.length > 0 && page.bSep_Exp_Print) {
    const printed = [choice('COM_PRT-1', ML[333]), SEPARATOR, ...rows('COM_PRT', comments)];
    entries.push({ title: withIcon(ML[91], 'comms_print.gif'), entries: printed });
  }
  return { title: withIcon(ML[401], 'comms.gif'), entries };
}

function writtenComments(comments: string): Comment[] {
  return readComments(comments).flatMap((comment) => {
    if (!comment) return [];
    const { number, author, date, period, about, text } = comment;
    return described([about, author, date, number], period, text);
  });
}

/** The server tells the comments on what it paints itself. Those on the client's tables are in their definitions. */
function keptComments(): Comment[] {
  const table = clickedTable(page.IdTD);
  if (!table) return [];
  const start = `${ownerIn(page.IdCell)}_XWF_`;
  const own = Object.entries(table.aCommentary).filter(([id]) => id.startsWith(start));
  return own.map(([id, text]) => {
    return described(id.slice(start.length).split('_XWCOMM_'), getPeriodName(table.nPeriodKey), text);
  });
}

/** The parts of its key are the date of its period, the author, the date and a number. */
function described(parts: readonly string[], period: string, written: string): Comment {
  const [about = '', author = '', date = ''] = parts;
  const { name, user } = authorOf(author);
  const isOwn = name === page.sUserName || (page.gbQTM_WMode && sameKey(user, page.CurrentUserKey));
  const label = [dateOfComment(date), `${period} ${dateOfComment(about)}`.trim(), firstWord(written)].join(' - ');
  const text = written.replace(/\r?\n/g, '<br>').replace(/<(?!br>)/g, '&lt;');
  return { key: parts.join('_XWCOMM_'), text, label, isOwn };
}

function firstWord(text: string): string {
  const [words = ''] = text.split('_XWStyle_').reverse();
  return words.split(/\s|<br>/, 1)[0] ?? '';
}
