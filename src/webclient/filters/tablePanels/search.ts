/** The search above a list of members: a picture that opens a box to type in. */
import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import '../../common/texts/table';
import { HideLikeDataDiv, SearchMultDims, SHLikeDimListClick } from '../dimension/searchBox';
import type { PanelLook } from './panelLook';

/** From the top of the list up to the picture and the box, in pixels. */
const PICTURE_HEIGHT = 17;
const BOX_HEIGHT = 22;

export function addSearch({ id, box }: PanelLook, place: (element: HTMLElement) => void): void {
  const { top = '0px', left = '0px', width = '0px' } = box;
  const opener = picture('dimlistabc.png', page.ML[233], () => SHLikeDimListClick(id));
  opener.id = `ILFD_${id}`;
  opener.classList.add('panelSearchOpener');
  Object.assign(opener.style, {
    top: `calc(${top} - ${PICTURE_HEIGHT}px)`,
    left: `calc(${left} + ${width} - ${PICTURE_HEIGHT}px)`,
  });

  const input = create('input', '');
  Object.assign(input, { type: 'text', id: `LikeInputDiv${id}`, autocomplete: 'off', spellcheck: false });
  input.ariaLabel = page.ML[233];
  for (const event of ['keyup', 'search']) {
    input.addEventListener(event, (typed) => SearchMultDims(typed as KeyboardEvent, input.id, id));
  }
  const close = picture('cancel_mult_dim.png', page.ML[70], () => {
    input.value = '';
    input.dispatchEvent(new Event('search')); // what was left out comes back
    HideLikeDataDiv(id);
  });
  const field = create('div', 'panelSearch', picture('search_mult_dim.png'), input, close);
  field.id = `LikeDataDiv${id}`;
  Object.assign(field.style, { visibility: 'hidden', left, width, top: `calc(${top} - ${BOX_HEIGHT}px)` });
  place(opener);
  place(field);
}

function picture(file: string, title = '', onClick?: () => void): HTMLImageElement {
  const image = create('img', 'imgArrowEvt');
  Object.assign(image, { src: `${page.jsDir}images/${file}`, alt: title, title });
  if (onClick) image.addEventListener('click', onClick);
  return image;
}
