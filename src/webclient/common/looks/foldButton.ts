import type { Win } from '../../../surroundings/ui/windows';
import '../texts/table';
import { page } from '../../../page';

/** Puts a button in front of the title of a window that fills a panel: it folds the panel. */
export function putFoldButton({ titleElement }: Win, fold: () => void): void {
  titleElement.querySelector('#img_collapse')?.remove();
  const button = document.createElement('input');
  Object.assign(button, { type: 'image', id: 'img_collapse', src: 'images/collapse-right.png', alt: page.ML[67] });
  button.addEventListener('click', fold);
  titleElement.prepend(button);
}
