import { isFromWebDesigner } from '../../common/pageKind';

/** Where the value and its name stand, by how many table cells the element has, and the place that was chosen. */
export function writeWithName(element: HTMLElement, text: string, name: string, place: number): void {
  const cells = element.querySelectorAll('td');
  const [first, second, , fourth] = cells;
  if (isFromWebDesigner() || cells.length === 3) {
    for (const cell of cells) {
      if (cell.getAttribute('tdtitle') === '1') cell.replaceChildren(...linesOf(name));
      if (cell.getAttribute('tdvalue') === '1') cell.textContent = text;
    }
  } else if (cells.length === 1) {
    first?.replaceChildren(...inOneCell(text, linesOf(name), place));
  } else if (cells.length === 2) {
    const [value, title] = [1, 3, 6, 7, 8, 9].includes(place) ? [first, second] : [second, first];
    value?.replaceChildren(text);
    title?.replaceChildren(...linesOf(name));
  } else if (cells.length === 4 && [3, 4, 5].includes(place)) {
    second?.replaceChildren(...linesOf(name));
    fourth?.replaceChildren(text);
  }
}

/** Names may have line breaks, written "<br>". */
function linesOf(name: string): (string | HTMLElement)[] {
  return name.split(/<br *\/?>/i).flatMap((line, at) => (at === 0 ? line : [document.createElement('br'), line]));
}

function inOneCell(text: string, name: (string | HTMLElement)[], place: number): (string | HTMLElement)[] {
  const lineBreak = document.createElement('br');
  if (place === 1) return [text, ' ', ...name];
  if (place === 2) return [...name, lineBreak, text];
  if (place === 3) return [text, lineBreak, ...name];
  return [...name, ' ', text];
}
