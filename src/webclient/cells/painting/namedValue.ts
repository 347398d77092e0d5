import { descriptionMarkup, escapeMarkup } from '../../common/markup';
import { isFromWebDesigner } from '../../common/pageKind';

/** Where the value and its name stand, by how many table cells the element has, and the place that was chosen. */
export function writeWithName(element: HTMLElement, text: string, name: string, place: number): void {
  const cells = element.querySelectorAll('td');
  const [first, second, , fourth] = cells;
  const value = escapeMarkup(text);
  const title = descriptionMarkup(name);
  if (isFromWebDesigner() || cells.length === 3) {
    for (const cell of cells) {
      if (cell.getAttribute('tdtitle') === '1') write(cell, title);
      if (cell.getAttribute('tdvalue') === '1') write(cell, value);
    }
  } else if (cells.length === 1) {
    write(first, inOneCell(value, title, place));
  } else if (cells.length === 2) {
    const valueFirst = [1, 3, 6, 7, 8, 9].includes(place);
    write(first, valueFirst ? value : title);
    write(second, valueFirst ? title : value);
  } else if (cells.length === 4 && [3, 4, 5].includes(place)) {
    write(second, title);
    write(fourth, value);
  }
}

function write(cell: Element | undefined, markup: string): void {
  if (cell) cell.innerHTML = markup;
}

function inOneCell(value: string, title: string, place: number): string {
  if (place === 1) return `${value} ${title}`;
  if (place === 2) return `${title}<br>${value}`;
  if (place === 3) return `${value}<br>${title}`;
  return `${title} ${value}`;
}
