/** The lines of a comment: who wrote it and when, about which period, and the text as its author styled it. */
import { page } from '../../../page';
import { GetPath } from '../../common/requests/addresses';
import '../../common/pageContext';
import '../../common/valuesOfEveryPage';
import { getUserLongName } from '../../data/catalogue/users';
import { authorOf, dateOfComment, type WrittenComment } from './storedComments';

export function commentLines(comment: WrittenComment): HTMLElement[] {
  const { author, date, period, about, text } = comment;
  if (!page.bShowHeaderComms) return [textBlock(text)];
  const writer = headLine(`${nameOf(author)}: ${dateOfComment(date)}`);
  const subject = line(`${period} ${dateOfComment(about)}`, 'i', {
    color: '#000',
    fontSize: '11px',
    fontFamily: 'Arial, var(--font)',
    backgroundImage: `url("${GetPath()}images/degradvv.gif")`,
  });
  return [writer, subject, textBlock(text)];
}

/** White on dark. */
export function headLine(text: string): HTMLElement {
  return line(text, 'b', {
    color: '#fff',
    fontSize: '11px',
    fontFamily: 'Arial, var(--font)',
    overflowWrap: 'break-word',
    backgroundImage: `url("${GetPath()}images/degradaa.gif")`,
  });
}

function line(text: string, tag: 'b' | 'i', style: Partial<CSSStyleDeclaration>): HTMLElement {
  const element = document.createElement('div');
  element.className = 'commentHead';
  Object.assign(element.style, style);
  const content = document.createElement(tag);
  content.textContent = text;
  element.append(content);
  return element;
}

/** In the hosted service, users go by keys. */
function nameOf(author: string): string {
  const { name, user } = authorOf(author);
  const longName = page.gbQTM_WMode && user ? getUserLongName(user) : '_#NOTFOUND#_';
  return longName === '_#NOTFOUND#_' ? name : longName;
}

/** "Arial_1_0_0_12_#ffffff_#000000_XWStyle_Text": font, bold, italic, underlined, size, background, colour. */
function textBlock(written: string): HTMLElement {
  const [, style = '', text = written] = /^(.*?)_XWStyle_(.*)$/s.exec(written) ?? [];
  const [fontFamily = '', bold, italic, underlined, size = '', backgroundColor = '', color = ''] = style.split('_');
  const element = document.createElement('div');
  element.className = 'commentText';
  Object.assign(element.style, {
    fontFamily,
    fontWeight: bold === '1' ? 'bold' : 'normal',
    fontStyle: italic === '1' ? 'italic' : 'normal',
    textDecoration: underlined === '1' ? 'underline' : 'none',
    fontSize: size && `${Number.parseFloat(size)}px`,
    backgroundColor,
    color,
    borderBottom: page.bShowHeaderComms ? '' : '1px solid gray',
  });
  text.split(/<br>/i).forEach((row, index) => {
    if (index > 0) element.append(document.createElement('br'));
    element.append(row);
  });
  return element;
}
