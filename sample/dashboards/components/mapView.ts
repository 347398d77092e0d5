import type { Dimension, Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { html, lines, script } from '../../server/markup';
import { type Box, type Component, type Place, styleOf } from '../dashboard';
import { stored } from '../storedColour';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Description extends Box {
  number: number;
  name: string;
  /** The kind of view, such as "TreeMap". */
  effect: string;
  /** Settings of its own kind. */
  settings?: Readonly<Record<string, unknown>>;
  /** The number of the table that feeds it, … */
  table?: number;
  /** … or what its own value is split by. */
  members?: { indicator: Indicator; dimension: Dimension };
  /** A click on a member filters the other components. */
  filtersOthers?: boolean;
}

/** Members of the business and how they belong together, in one picture. */
export function mapView(description: Description): Component {
  const { number, name, effect, settings, table, members, filtersOthers = false, ...place } = description;
  const id = `MAP${number}`;
  const values = {
    index: number,
    effect,
    cube: 3,
    sync: filtersOthers,
    colorSel: stored('60A5FA'),
    bViewAlarms: false,
    colorIni: '#dbeafe',
    colorMedio: '#60a5fa',
    colorFin: '#1d4ed8',
    TableData: table ? `TD${table}` : '',
    fontD3: { name: 'Calibri', size: '12', fc: '#1f2937' },
    ...(members && { dimension: members.dimension.key, indicator: members.indicator.key }),
    ...settings,
  };
  const cell = (view: View) =>
    lines([members && cellToFill(view, { id, indicator: members.indicator, rows: [members.dimension] })]);
  return {
    id,
    showsData: true,
    ...(filtersOthers && { filters: id }),
    declare: (view) =>
      lines([
        script`oXylarMaps[${id}] = oXylarMaps[${`MapReg${number}`}] = Object.assign(new clsMapRegion(), ${values});`,
        cell(view),
      ]),
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}"><div id="${id}_name">${translated(name, language)}</div></div>
<div style="${styleOf(belowName(place))};contain:size"><div id="${id}" style="position:relative;overflow:hidden"><div id="${id}_paint"></div></div></div>`,
    // It fills its place, which follows the window. A wheel is as wide as it is high, and in the middle.
    afterMarkup: () => script`{
  const map = oXylarMaps[${id}];
  const view = document.getElementById(${id});
  const fit = () => {
    const { clientWidth, clientHeight } = view.parentElement;
    const side = ${effect === 'Wheel'} ? Math.min(clientWidth, clientHeight) : Infinity;
    const width = Math.min(clientWidth, side);
    const height = Math.min(clientHeight, side);
    if (!width) return; // nobody sees the page
    view.style.marginLeft = (clientWidth - width) / 2 + "px";
    if (map.width === width && map.height === height) return;
    Object.assign(map, { width, height });
    if (map.data) plotMapChart(map, ${id});
  };
  fit();
  let soon;
  const observer = new ResizeObserver(() => {
    clearTimeout(soon);
    soon = setTimeout(fit, 100);
  });
  for (const element of [view.parentElement, view]) observer.observe(element); // the designer makes the view itself larger
  // Paper may be narrower than the window. There is no time to draw the view anew for it.
  matchMedia("print").addEventListener("change", ({ matches }) => {
    const width = map.width + 2 * parseFloat(view.style.marginLeft);
    view.style.zoom = matches ? Math.min(1, view.parentElement.clientWidth / width) : "";
  });
}`,
    ...(members && { refill: cell }),
  };
}

/** Has room for a button beside the name. */
export function headOf({ onTablet, onPhone, ...place }: Box): Place & Partial<Box> {
  const { top, width } = place;
  return { ...place, top: top + 4, width: width - 4, ...(onTablet && { onTablet }), ...(onPhone && { onPhone }) };
}

function belowName(place: Box): Box {
  const { onTablet, onPhone } = place;
  return {
    ...(inside(place) as Box),
    ...(onTablet && { onTablet: inside(onTablet) }),
    ...(onPhone && { onPhone: inside(onPhone) }),
  };
}

function inside(place: Place & Partial<Box>): Place & Partial<Box> {
  const { left, top, width, height } = place;
  const size = { ...(width && { width: width - 24 }), ...(height && { height: height - 48 }) };
  return { ...place, ...size, left: left + 12, top: top + 36 };
}
