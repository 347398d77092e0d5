import type { Indicator } from '../../business/cube';
import { nameOf } from '../../business/periods';
import { translated } from '../../server/language';
import { created, html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Description extends Box {
  number: number;
  name: string;
  /** What there is, and how much would be all of it. */
  value: Indicator;
  whole: Indicator;
  colour: string;
  wholeColour?: string;
  /** The addresses of what fills the two sides, over their colours. */
  picture?: string;
  wholePicture?: string;
  /** Both values, and not just the percentage. */
  saysAll?: boolean;
  hasDecimals?: boolean;
  /** How much more or less there is, in place of the share. */
  isDifference?: boolean;
  isUpright?: boolean;
}

/** How far a value is on its way to another one. The bar fills its block. */
export function progressBar(description: Description): Component {
  const { number, name, value, whole, colour, wholeColour = 'var(--line)', ...others } = description;
  const {
    picture = '',
    wholePicture = '',
    saysAll = false,
    hasDecimals = true,
    isDifference = false,
    isUpright = false,
    ...place
  } = others;
  const id = `PGB${number}`;
  const look = `position:absolute;${isUpright ? '' : 'top:0;height:100%;'}border:0;font-size:12px;font-weight:600;color:var(--text)`;
  const side = ({ language }: View, { key, name, format }: Indicator, background: string, picture: string) => {
    const filling = picture && `;background-image:url(../../${encodeURI(picture)});background-size:auto 100%`;
    return created(
      'cPBarElement',
      key,
      translated(name, language),
      format,
      `${look};background-color:${background}${filling}`,
    );
  };
  const cells = (view: View) =>
    lines([
      cellToFill(view, { id: `${id}_1`, indicator: whole }),
      cellToFill(view, { id: `${id}_2`, indicator: value }),
    ]);
  return {
    id,
    showsData: true,
    declare(view) {
      const bar = created(
        'cPBar',
        id,
        true, // visible
        side(view, whole, wholeColour, wholePicture),
        side(view, value, colour, picture),
        nameOf(view.period, view.language.texts),
        0, // width
        0, // left
        0, // top
        0, // height
        hasDecimals,
        saysAll,
        isDifference,
        !isUpright,
        false, // thermometer
        false, // as a mark on a line
        100, // full at
        -1, // operand
        '', // picture
        6, // rounded corners
      );
      return lines([script`aPBars[${id}] = ${bar};`, cells(view)]);
    },
    markup: ({ language }) => html`
<div class="bar" style="${styleOf(place)}"><div><span id="${id}_name">${translated(name, language)}</span></div>
<div id="${id}"></div></div>`,
    afterMarkup: () => script`{
  const bar = aPBars[${id}];
  const place = document.getElementById(${id});
  new ResizeObserver(([{ contentRect }]) => {
    if (!contentRect.width) return; // nobody sees the page
    Object.assign(bar, { nWidth: contentRect.width, nHeight: contentRect.height });
    if (bar.Left.bFilled && bar.Right.bFilled) bar._Paint();
  }).observe(place);
  // Paper may be narrower than the window.
  matchMedia("print").addEventListener("change", ({ matches }) => {
    place.style.zoom = matches ? Math.min(1, place.clientWidth / bar.nWidth) : "";
  });
}`,
    refill: cells,
  };
}
