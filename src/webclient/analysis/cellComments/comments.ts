/** Comments on a value of the table. A choice is "COM_ADD", or "COM_EDT", "COM_DEL" or "COM_PRT" and the comment's key. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import '../../data/stageState/userValues';
import '../../menus/clickState';
import { askForComment, idOfComment, printComments } from '../../menus/drillChoices/commentPages';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/sharedValues';
import { showLoadingEAS } from '../requests/busySign';
import { postWord } from '../requests/sameWindow';

type Place = readonly [choice: string, commentId: string];

export function ProcessComms(choice: string): void {
  setFieldValue('RealCellDD', String(Boolean(page.bCellDrillDown)));
  const word = choice.slice(4, 7);
  const key = choice.slice(7);
  if (word === 'ADD') askForComment('', [choice, newCommentId()], SetCommentModalValues);
  else if (word === 'EDT') askForComment(key, [choice, idOfComment(key)], SetCommentModalValues);
  else if (word === 'DEL') postWord('DelComm', idOfComment(key));
  else if (word === 'PRT') printComments(key);
}

/** The comment dialog has answered. */
export function SetCommentModalValues(text: string, [choice, commentId]: Place): void {
  if (!text) return;
  showLoadingEAS();
  postWord(choice.startsWith('ADD', 4) ? 'AddComm' : 'EditComm', `${commentId}_XWSep_${text}`);
}

function newCommentId(): string {
  const number = analysisTable()?._GetNextComm() ?? 1;
  return [page.IdCell, page.sUserName, page.sFechaActual, number].join('_XWCOMM_');
}
