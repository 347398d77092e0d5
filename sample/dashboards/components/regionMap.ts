import { amount, type Indicator, region, sales } from '../../business/cube';
import { translated } from '../../server/language';
import { html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';
import outlines from './fixtures/outlines.json';

interface Description extends Box {
  number: number;
  name: string;
  indicator?: Indicator;
  /** Of the drawing, in pixels. */
  size: number;
  /** What is chosen on it filters the others; otherwise a click opens the menu to drill into the region. */
  filtersOthers?: boolean;
  /** The colours of small and large amounts. */
  colours: readonly [string, string];
  /** The legend is a bar of colours. */
  hasBar?: boolean;
}

/** The designer takes maps without any effect for street maps. */
const NO_ANIMATION = ' ';

/** The outlines are as wide as that, and so high. */
export const outlineSize = { width: 620, height: 472 };
export const LEGEND = 44;

/** The regions of Spain, coloured by their amounts. */
export function regionMap(description: Description): Component {
  const {
    number,
    name,
    size,
    indicator = amount,
    filtersOthers = false,
    colours,
    hasBar = false,
    ...place
  } = description;
  const id = `MAP${number}`;
  const [colorIni, colorFin] = colours;
  const scale = size / outlineSize.width;
  const height = Math.round(outlineSize.height * scale + LEGEND);
  const settings = {
    index: number,
    width: size,
    height,
    cube: sales.key,
    dimension: region.key,
    indicator: indicator.key,
    effect: NO_ANIMATION,
    cuts: 5,
    bVerCortes: !hasBar,
    colorIni,
    colorFin,
    colorSel: '#f59e0b',
    sync: filtersOthers,
    font: { fontName: 'Calibri', color: '#475467', fontWeight: 'normal', fontSize: '12px' },
  };
  const Rgns = outlines.map(([key, points]) => ({
    id: Number(key),
    name: region.members.find((member) => member.key === key)?.name,
    points: scaled(String(points), scale),
    color: '#e4e7ec',
    keyGpoScs: '',
    scsRes: '',
  }));
  const regions = { index: number, cubeKey: sales.key, dimKey: region.key, borderColor: '#ffffff', Rgns };
  const cell = (view: View) => cellToFill(view, { id, indicator, rows: [region] });
  return {
    id,
    ...(filtersOthers && { filters: id }),
    showsData: true,
    declare: (view) =>
      lines([
        script`oXylarMaps[${id}] = oXylarMaps[${`MapReg${number}`}] = Object.assign(new clsMapRegion(), ${settings});
window[${`o${id}`}] = ${regions};`,
        cell(view),
      ]),
    markup: ({ language }) => html`
<div class="value map" style="${styleOf(place)}"><div>${translated(name, language)}</div>
<div id="${id}" style="position:relative;width:${size}px;height:${height}px;margin:8px auto 0"><div id="${id}_paint" style="position:absolute;inset:0"></div></div>
<img id="${id}_imgClear" src="../../images/map_clearfilter.png" alt="${language.texts[333]}" title="${language.texts[333]}" style="visibility:hidden">
<small>© Instituto Geográfico Nacional</small></div>`,
    refill: cell,
  };
}

function scaled(points: string, scale: number): string {
  return points
    .split(',')
    .map((pixels) => Math.round(Number(pixels) * scale * 10) / 10)
    .join();
}
