/** What shows in place of a text: the picture itself, or a sign for what only the server draws. */
import { page } from '../../../page';
import { ELEMENT_TYPES } from '../definition/elements';

const { RepChart, RepGauge, RepImage, RepLine, RepPBar } = ELEMENT_TYPES;

/** The selection and the menus take these ids for the element around the picture. */
const PICTURES: Readonly<Record<number, { id: string; sign: string } | undefined>> = {
  [RepChart]: { id: 'Graph', sign: 'rep_grafica.gif' },
  [RepGauge]: { id: 'Gauge', sign: 'rep_velocimetro.gif' },
  [RepImage]: { id: 'Image', sign: 'rep_imagen.gif' },
  [RepLine]: { id: 'Line', sign: 'blankimage.gif' }, // the line shows behind it
  [RepPBar]: { id: 'PGBar', sign: 'rep_barraprog.gif' },
};

export function pictureFor(type: number): HTMLImageElement | null {
  const picture = PICTURES[type];
  if (!picture) return null;
  const image = document.createElement('img');
  Object.assign(image, { id: picture.id, alt: '', draggable: false, src: signFor(type) });
  return image;
}

export function signFor(type: number): string {
  return `${page.jsDir ?? ''}images/${PICTURES[type]?.sign ?? ''}`;
}
