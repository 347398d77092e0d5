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
  /** Both values, and not just the percentage. */
  saysAll?: boolean;
}

/** Beside another one on a small tablet there is room for no more. */
const [LENGTH, HEIGHT] = [328, 30];

/** How far a value is on its way to another one. */
export function progressBar(description: Description): Component {
  const { number, name, value, whole, colour, saysAll = false, ...place } = description;
  const id = `PGB${number}`;
  const look = `position:absolute;top:0;height:${HEIGHT}px;font-size:12px;font-weight:600;color:var(--text)`;
  const side = ({ language }: View, { key, name, format }: Indicator, background: string) =>
    created('cPBarElement', key, translated(name, language), format, `${look};background-color:${background}`);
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
        side(view, whole, 'var(--line)'),
        side(view, value, colour),
        nameOf(view.period, view.language.texts),
        LENGTH,
        0, // left
        0, // top
        HEIGHT,
        true, // with decimals
        saysAll,
        false, // as a difference
        true, // horizontal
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
<div class="bar" style="${styleOf(place)}"><div>${translated(name, language)}</div>
<div id="${id}" style="position:relative;width:${LENGTH}px;height:${HEIGHT}px"></div></div>`,
    refill: cells,
  };
}
