import { blue, ink, white } from './colours';

/** The inner shapes of an icon of the icon set, by its name there; the names of filled icons end in "-filled". */
export type IconSet = (name: string) => string;

/** Shapes on a canvas of the given units. */
export interface Drawing {
  width: number;
  height: number;
  shapes: (icons: IconSet) => string;
}

/** A drawing as one of the client's picture files. */
export interface Picture {
  drawing: Drawing;
  /** What the picture measures on a page, in CSS pixels. */
  width: number;
  height: number;
  /** Picture points for each CSS pixel: 2 stays crisp on a phone, and the style sheet then gives the size. */
  density: 1 | 2;
  /** How many frames a turning picture has; 1 stands still. */
  frames: number;
}

/** Picture files by their names. */
export type Pictures = Record<string, Picture>;

export const draw = (width: number, height: number, shapes: string): Drawing => ({
  width,
  height,
  shapes: () => shapes,
});

/** An icon of the icon set in one colour. */
export const icon = (name: string, colour = ink): Drawing => ({
  width: 24,
  height: 24,
  shapes: (icons) => {
    const paint = name.endsWith('-filled')
      ? `fill="${colour}"`
      : `fill="none" stroke="${colour}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"`;
    return `<g ${paint}>${icons(name)}</g>`;
  },
});

/** Our own line drawing in the manner of the icon set. */
export const lines = (path: string, colour = ink): Drawing =>
  draw(
    24,
    24,
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/** A drawing with a small second icon in its lower right corner, for what is done to it or where it applies. */
export const marked = (drawing: Drawing, name: string, colour = blue): Drawing => ({
  ...drawing,
  shapes: (icons) =>
    `<mask id="m"><path fill="#fff" d="M-1-1h26v26h-26z"/><rect x="11.5" y="11.5" width="14" height="14" rx="4"/></mask>
    <g mask="url(#m)">${drawing.shapes(icons)}</g>
    <g transform="translate(12.5 12.5) scale(.5)" fill="none" stroke="${colour}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">${icons(name)}</g>`,
});

/** A drawing on top of a second sheet: a duplicate shown that way. */
export const copied = (drawing: Drawing): Drawing => ({
  ...drawing,
  shapes: (icons) =>
    `<path d="M2 17V5a3 3 0 0 1 3-3h12" fill="none" stroke="${blue}" stroke-width="2" stroke-linecap="round"/>
    <g transform="translate(5.5 5.5) scale(.78)">${drawing.shapes(icons)}</g>`,
});

/** An icon that is switched on: white on a filled tile. */
export const pressed = (name: string, colour = blue): Drawing => ({
  width: 24,
  height: 24,
  shapes: (icons) =>
    `<rect x=".5" y=".5" width="23" height="23" rx="5" fill="${colour}"/>
    <g transform="translate(3 3) scale(.75)">${icon(name, white).shapes(icons)}</g>`,
});

/** Gives each drawing its name and its size on the page; a key may hold several names, parted by blanks. */
export function pictures(
  size: number | [width: number, height: number],
  drawings: Record<string, Drawing>,
  { density = 2, frames = 1 }: Partial<Pick<Picture, 'density' | 'frames'>> = {},
): Pictures {
  const [width, height] = typeof size === 'number' ? [size, size] : size;
  return Object.fromEntries(
    Object.entries(drawings).flatMap(([names, drawing]) => {
      const picture: Picture = { drawing, width, height, density, frames };
      return names.split(' ').map((name) => [name, picture] as const);
    }),
  );
}

/** The whole SVG picture, turned by a part of a full turn. */
export function toSvg({ drawing, width, height }: Picture, icons: IconSet, turn = 0): string {
  const shapes = drawing.shapes(icons);
  const turned = `<g transform="rotate(${360 * turn} ${drawing.width / 2} ${drawing.height / 2})">${shapes}</g>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${drawing.width} ${drawing.height}">${turn ? turned : shapes}</svg>`;
}
