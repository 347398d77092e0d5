/** Comments as the server writes them into the `comment` attribute of what shows the value. */
import { page } from '../../../page';
import { GetFormatDate } from '../../common/masks/periodDates';
import '../../common/texts/table';

export interface WrittenComment {
  number: string;
  /** Perhaps with a key: "Ana_USRK_7". */
  author: string;
  date: string;
  period: string;
  /** The date of the period; "9999-99-99" or nothing for all of them. */
  about: string;
  /** In front of it may stand how it looks. */
  text: string;
}

/** "1_XWC_Ana_USRK_7: 2024-04-02</b><br><i>Month 2024-03-01</i><br>Why?" */
const COMMENT = /^(\d+)_XWC_((?:(?!<\/b>).)*): ([^<]*)<\/b><br>.{3}(\S*) ?([^<]*)<\/i><br>(.*)$/s;
/** People may write "<b>" too. */
const BEGINNING = /<b>(?=\d+_XWC_)/;

/** One that can't be read is `undefined`. */
export function readComments(comments: string): (WrittenComment | undefined)[] {
  const [, ...each] = comments.split(BEGINNING);
  return each.map((comment) => {
    const [, number = '', author = '', date = '', period = '', about = '', text = ''] = COMMENT.exec(comment) ?? [];
    return number ? { number, author, date, period, about, text } : undefined;
  });
}

export function authorOf(author: string): { name: string; user: string } {
  const [name = '', user = ''] = author.split('_USRK_');
  return { name, user };
}

export function dateOfComment(date: string): string {
  return date === '' || date.startsWith('9999') ? page.ML[333] : GetFormatDate(date, page.ML.FormatDT);
}
