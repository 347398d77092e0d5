/** The button that the icons slide out of: it is faint until the pointer comes. */
import { page } from '../../../page';
import '../../common/menus/settings';
import { isInApp } from '../../common/pageContext';
import '../../stage/lifeCycle/thisStage';
import { fadeMenuButton, isIconMenuOpen } from '../../stage/menusInView/hidingIconMenu';

export function mouseOverNMM(image: HTMLImageElement): void {
  if (!page.bLoading || isInApp()) return;
  const path = image.getAttribute('src') ?? '';
  const template = page.nTemplate;
  const isChanged = image.hasAttribute('backgroundChanged') || path.includes(`${template}.`);
  if (template && !isChanged) useTemplate(image, path);
  else show(image, 'imgOver');
  if (!isIconMenuOpen()) fadeMenuButton(1);
}

export function mouseOutNMM(image: HTMLImageElement): void {
  if (!page.bLoading || isInApp()) return;
  show(image, 'imgOut');
  if (!isIconMenuOpen()) fadeMenuButton();
}

/** From now on the button has the picture of the dashboard's own style, whether the pointer is there or not. */
function useTemplate(image: HTMLImageElement, path: string): void {
  const changed = path.replace(/(\.\w+)$/, `${page.nTemplate}$1`);
  const name = changed.split('/').slice(-2).join('/');
  image.setAttribute('src', changed);
  image.setAttribute('imgOver', name);
  image.setAttribute('imgOut', name);
  image.setAttribute('backgroundChanged', '1');
}

function show(image: HTMLImageElement, look: 'imgOver' | 'imgOut'): void {
  const name = image.getAttribute(look);
  if (name) image.setAttribute('src', page.jsDir + name);
}
