/** The pages for comments on a clicked value, on dashboards and analyses alike. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { escapeMarkup } from '../../common/markup';
import { getckIdparam, rootDir } from '../../common/requests/addresses';
import '../../common/texts/table';
import '../clickState';

/** In front of the text may stand how it looks. */
const STYLE = '_XWStyle_';
const ALL = '-1';

/** The text of a comment without its look. */
export function textOfComment(key: string): string {
  return (page.aDesc_Comms[key] ?? '').split(STYLE).at(-1) ?? '';
}

/** What people have written, by the comment's id, and what the server had until then. */
const written = new Map<string, { text: string; before: string }>();

/** Asks for the text of a new comment, or of the one with this key. What the server has not taken is offered again. */
export function askForComment<Place extends readonly [choice: string, commentId: string, ...others: unknown[]]>(
  key: string,
  place: Place,
  answer: (text: string, place: Place) => void,
): void {
  const [, id] = place;
  const saved = page.aDesc_Comms[key] ?? '';
  const look = saved.includes(STYLE) ? `commStyle=${encodeURIComponent(saved.split(STYLE, 1)[0] ?? '')}&` : '';
  const refused = written.get(id)?.text;
  const text = refused === undefined ? textOfComment(key) : escapeMarkup(refused).replace(/\r?\n/g, '<br>');
  const answered = (text: string) => {
    if (text) written.set(id, { text, before: saved });
    answer(text, place);
  };
  const address = `${page.jsDir}comment.php?${look}${getckIdparam('')}`;
  openWindowDialog(address, [window, text], place, 480, 250, answered, null, page.jsDir);
}

/** The comments of the clicked value are known anew: what has arrived among them needn't be offered again. */
export function forgetArrived(): void {
  for (const [key, text] of Object.entries(page.aDesc_Comms)) {
    const id = idOfComment(key);
    if (written.has(id) && written.get(id)?.before !== text) written.delete(id);
  }
}

export function idOfComment(key: string): string {
  return `${page.IdCell.split('_XWF_', 1)[0]}_XWF_${key}`;
}

export function printComments(key: string): void {
  const comments = key === ALL ? page.aAll_Comms : [`${key}_XWSep_${page.aDesc_Comms[key] ?? ''}`];
  openWindowDialog(`${rootDir()}print_comment.html`, [window, page.ML, comments], null, 480, 250);
}
