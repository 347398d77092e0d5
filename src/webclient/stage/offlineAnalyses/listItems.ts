/** The look of the items in the lists of data sets and analyses. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';

/** Shows the item as selected or not, with what can be done to a selected one. */
export function showSelection(item: HTMLElement | null, isSelected: boolean, picture: string, icons: string[]): void {
  if (item) item.style.backgroundImage = `url("${page.jsDir}images/${picture}${isSelected ? '_over' : ''}.gif")`;
  for (const id of icons) {
    const icon = GetElementWithId(id);
    if (icon) icon.style.display = isSelected ? 'inline' : 'none';
  }
}

export function isMarked(item: HTMLElement | null, picture: string): boolean {
  return item?.style.backgroundImage.includes(`${picture}_over`) === true;
}
