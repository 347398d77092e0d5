/** The pages for comments on a clicked value, on dashboards and analyses alike. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { escapeMarkup } from '../../common/markup';
import { isAnalysis } from '../../common/pageKind';
import { getckIdparam, rootDir } from '../../common/requests/addresses';
import '../../common/texts/table';
import { parentPage } from '../../common/windows/parentPage';
import { ownerIn } from '../clickedPlace';
import '../clickState';

declare module '../../../page' {
  interface PageState {
    /** What people have written about values, and the comments that the value had until then. */
    writtenComments: Record<string, { text: string; before: typeof page.aDesc_Comms } | undefined>;
  }
}
page.writtenComments ??= {};

/** In front of the text may stand how it looks. */
const STYLE = '_XWStyle_';
const ALL = '-1';

/** The text of a comment without its look. */
export function textOfComment(key: string): string {
  return (page.aDesc_Comms[key] ?? '').split(STYLE).at(-1) ?? '';
}

/** Each answer brings an analysis anew: the page around it keeps what was written. */
function written(): typeof page.writtenComments {
  const keeper = (isAnalysis() && parentPage()) || page;
  keeper.writtenComments ??= {};
  return keeper.writtenComments;
}

/** Of a value's new comment, without a key, or of one that it has. The ids don't tell what else the value is filtered by. */
const nameOf = (key: string) => `${ownerIn(page.IdCell)} ${key} ${page.EASMD}`;

/**
 * Asks for the text of a new comment, or of the one with this key. What the server has not taken is offered again, but
 * not while it may still be on its way there.
 */
export function askForComment<Place>(
  key: string,
  place: Place,
  answer: (text: string, place: Place) => void,
  isSending = false,
): void {
  const before = page.aDesc_Comms;
  const saved = before[key] ?? '';
  const look = saved.includes(STYLE) ? `commStyle=${encodeURIComponent(saved.split(STYLE, 1)[0] ?? '')}&` : '';
  const name = nameOf(key);
  const refused = isSending ? undefined : written()[name]?.text;
  const text = refused === undefined ? textOfComment(key) : escapeMarkup(refused).replace(/\r?\n/g, '<br>');
  const answered = (text: string) => {
    if (!text?.trim()) return;
    written()[name] = { text, before };
    answer(text, place);
  };
  const address = `${page.jsDir}comment.php?${look}${getckIdparam('')}`;
  openWindowDialog(address, [window, text], place, 480, 250, answered, null, page.jsDir);
}

/** The comments of the clicked value are known anew: what has arrived among them needn't be offered again. */
export function forgetArrived(): void {
  const comments = page.aDesc_Comms;
  for (const key of ['', ...Object.keys(comments)]) {
    const before = written()[nameOf(key)]?.before ?? comments;
    // The server may have given the new comment another number than this page.
    const hasArrived = key ? comments[key] !== before[key] : Object.keys(comments).some((each) => !(each in before));
    if (hasArrived) delete written()[nameOf(key)];
  }
}

export function idOfComment(key: string): string {
  return `${page.IdCell.split('_XWF_', 1)[0]}_XWF_${key}`;
}

export function printComments(key: string): void {
  const comments = key === ALL ? page.aAll_Comms : [`${key}_XWSep_${page.aDesc_Comms[key] ?? ''}`];
  openWindowDialog(`${rootDir()}print_comment.html`, [window, page.ML, comments], null, 480, 250);
}
