/** The bar over a tree. */
import { page } from '../../../../page';
import '../../../common/texts/table';

export interface Button {
  image: string;
  /** The number of its text. */
  title: number;
  click: () => unknown;
}

/** Puts the bar where the script stands that is running. The height is that of its buttons, or 0 to hide them. */
export function addToolbar(id: string, height: number, buttons: readonly Button[]): void {
  const toolbar = document.createElement('div');
  toolbar.id = id;
  toolbar.className = 'explorerToolbar';
  toolbar.style.height = `${height}px`;
  for (const { image, title, click } of buttons) {
    const button = document.createElement('input');
    Object.assign(button, { type: 'image', src: `images/${image}`, alt: page.ML[title], title: page.ML[title] });
    button.tabIndex = height ? 0 : -1;
    button.addEventListener('click', click);
    toolbar.append(button);
  }
  const script = document.currentScript;
  if (script) script.before(toolbar);
  else document.body.append(toolbar);
}
