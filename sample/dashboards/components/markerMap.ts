import { amount, type Dimension, type Indicator, region, sales } from '../../business/cube';
import { latitude, longitude } from '../../business/places';
import { type Language, translated } from '../../server/language';
import { type Finished, html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Description extends Box {
  number: number;
  name: string;
  /** What stands for a region: "Markers_Bar", "Bubbles" … */
  looks: string;
  dimension?: Dimension;
  indicator?: Indicator;
  /** What is chosen on it filters the others; otherwise a click opens a window with the values. */
  filtersOthers?: boolean;
  /** Other fields of the map. */
  settings?: Readonly<Record<string, unknown>>;
}

/** A street map with a marker for each region, in a frame of its own. */
export function markerMap(description: Description): Component {
  const { number, name, looks, dimension = region, indicator = amount, filtersOthers = false, ...others } = description;
  const { settings: more, ...place } = others;
  const id = `MAP${number}`;
  const settings = {
    index: number,
    bMapReader: false,
    effect: looks,
    sMarkerEffect: looks,
    cube: sales.key,
    dimension: dimension.key,
    indicator: indicator.key,
    longitud_ID: longitude,
    latitud_ID: latitude,
    sync: filtersOthers,
    bDrilldown: !filtersOthers,
    bViewAlarms: false,
    colorSel: '#2563eb',
    ...more,
  };
  const cell = (view: View) =>
    cellToFill(view, { id, indicator, rows: [dimension], attributes: [longitude, latitude] });
  return {
    id,
    ...(filtersOthers && { filters: id }),
    showsData: true,
    isStreetMap: true,
    afterMarkup: () =>
      script`if (sLogginFrom === "appDashboards" && !isAppOnline().is_online) document.getElementById(${id}).src = ${`offline/data_user_7/gmXylarOffline_${id}.html`};`,
    declare: (view) =>
      lines([
        script`oXylarMaps[${id}] = oXylarMaps[${`MapReg${number}`}] = Object.assign(new clsMapRegion(), ${settings});`,
        cell(view),
      ]),
    markup: ({ language }) => html`
<div class="value map" style="${styleOf(place)};display:flex;flex-direction:column"><div>${translated(name, language)}</div>
<iframe id="${id}" name="${id}" title="${translated(name, language)}" style="flex:1;width:100%;margin-top:8px;border:0"></iframe>${filtersOthers ? clearFilter(id, language) : ''}</div>`,
    refill: cell,
  };
}

/** Takes back what was chosen on the map: its frame, which has the map's name, does that for "_". */
function clearFilter(id: string, { texts }: Language): Finished {
  const text = texts[333];
  return html`<img id="${id}_imgClear" src="../../images/map_clearfilter.png" alt="${text}" title="${text}" onclick="${id}.DrillDown('_')">`;
}
