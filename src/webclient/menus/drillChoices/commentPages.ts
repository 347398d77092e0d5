/** The pages for comments on a clicked value, on dashboards and analyses alike. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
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

/** Asks for the text of a new comment, or of the one with this key. */
export function askForComment<Place>(key: string, place: Place, answer: (text: string, place: Place) => void): void {
  const saved = page.aDesc_Comms[key] ?? '';
  const look = saved.includes(STYLE) ? `commStyle=${encodeURIComponent(saved.split(STYLE, 1)[0] ?? '')}&` : '';
  const address = `${page.jsDir}comment.php?${look}${getckIdparam('')}`;
  openWindowDialog(address, [window, textOfComment(key)], place, 480, 250, answer, null, page.jsDir);
}

export function idOfComment(key: string): string {
  return `${page.IdCell.split('_XWF_', 1)[0]}_XWF_${key}`;
}

export function printComments(key: string): void {
  const comments = key === ALL ? page.aAll_Comms : [`${key}_XWSep_${page.aDesc_Comms[key] ?? ''}`];
  openWindowDialog(`${rootDir()}print_comment.html`, [window, page.ML, comments], null, 480, 250);
}
