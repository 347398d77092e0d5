/** The pictures of texts, buttons and picture components, where their authors have put them. */
import type { DesignedBox } from './design';
import { chosenIn } from './menuChoices';

/** As the menu counts them. */
const CORNERS = ['center', 'left top', 'top', 'right top', 'left', 'right', 'left bottom', 'bottom', 'right bottom'];
const FILLING = 9;
const TILED = 10;
const ICON = '20px';
/** From the edge to a picture, in pixels. */
const EDGE = 8;

/** Behind what the component says. */
export function pictureStyle(component: DesignedBox): string {
  if (!component.picture) return '';
  const place = Number(chosenIn(component, 'IMAGE_POS'));
  const picture = `url("../../${encodeURI(component.picture)}")`;
  if (place === FILLING) return `background-image:${picture};background-size:100% 100%`;
  const corner = `${CORNERS[place] ?? 'center'}/${ICON} ${place === TILED ? 'repeat' : 'no-repeat'}`;
  return `background:${picture} ${corner} content-box;padding:${place === TILED ? 0 : EDGE / 2}px ${EDGE}px`;
}
