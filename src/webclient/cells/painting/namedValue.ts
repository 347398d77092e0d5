import { isFromWebDesigner } from '../../common/pageKind';

/** Where the value and its name stand, by how many table cells the element has, and the place that was chosen. */
export function writeWithName(element: HTMLElement, text: string, name: string, place: number): void {
  const cells = element.querySelectorAll('td');
  const [first, second, , fourth] = cells;
  if (isFromWebDesigner() || cells.length === 3) {
    for (const cell of cells) {
      if (cell.getAttribute('tdtitle') === '1') cell.textContent = name;
      if (cell.getAttribute('tdvalue') === '1') cell.textContent = text;
    }
  } else if (cells.length === 1) {
    first?.replaceChildren(...inOneCell(text, name, place));
  } else if (cells.length === 2) {
    const valueFirst = [1, 3, 6, 7, 8, 9].includes(place);
    first?.replaceChildren(valueFirst ? text : name);
    second?.replaceChildren(valueFirst ? name : text);
  } else if (cells.length === 4 && [3, 4, 5].includes(place)) {
    second?.replaceChildren(name);
    fourth?.replaceChildren(text);
  }
}

function inOneCell(text: string, name: string, place: number): (string | HTMLElement)[] {
  const lineBreak = document.createElement('br');
  if (place === 1) return [text, ' ', name];
  if (place === 2) return [name, lineBreak, text];
  if (place === 3) return [text, lineBreak, name];
  return [name, ' ', text];
}
