import type { Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { created, html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Description extends Box {
  number: number;
  indicators: readonly Indicator[];
  /** Pixels a step. */
  speed?: number;
  /** Where the values go to: "left", "right", "top" or "bottom". */
  direction?: string;
  /** Between a name and its value. */
  separator?: string;
  hasPeriod?: boolean;
  hasAlarms?: boolean;
}

/** So that the next one comes soon. */
const TEXT_WIDTH = 292;

/** Values scroll by, one after the other. The client makes the box for them. */
export function banner({ number, indicators, ...description }: Description): Component {
  const { speed = 5, direction = 'left', separator = '', ...others } = description;
  const { hasPeriod = true, hasAlarms = true, ...place } = others;
  const id = `BAN${number}`;
  const cells = (view: View) =>
    lines(indicators.map((indicator, at) => cellToFill(view, { id: `${id}_${at + 1}`, indicator })));
  // What the style says of the place holds over the numbers, so that it can depend on the window.
  const style = `${styleOf(place)};box-sizing:border-box;border-color:var(--line);border-radius:6px;background:var(--surface)`;
  return {
    id,
    showsData: true,
    declare(view) {
      const made = created(
        'cBanner',
        id,
        'Calibri, sans-serif',
        14,
        '', // background
        '', // colour
        place.left,
        place.top,
        TEXT_WIDTH,
        place.height,
        true, // visible
        speed,
        direction,
        false, // with pictures
        hasPeriod,
        separator,
        style,
        hasAlarms,
      );
      const values = indicators.map(({ key, name, format }) =>
        created('cPBarElement', key, translated(name, view.language), format, ''),
      );
      return lines([script`aBanners[${id}] = ${made};`, script`aBanners[${id}].aInds = ${values};`, cells(view)]);
    },
    markup: () => html``,
    refill: cells,
  };
}
