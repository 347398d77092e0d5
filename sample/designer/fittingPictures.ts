/** Gauges and maps of designed dashboards are as large as people make them. */
import type { Dimension, Indicator } from '../business/cube';
import { gauge } from '../dashboards/components/gauge';
import { mapView } from '../dashboards/components/mapView';
import { LEGEND, outlineSize, regionMap } from '../dashboards/components/regionMap';
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { unstored } from '../dashboards/storedColour';
import { translated } from '../server/language';
import { html, script } from '../server/markup';
import { numberOf } from './componentIds';
import type { DesignedBox } from './design';
import { colourOfNeedle, dialOf, heightOfGauge } from './gauges';
import { indicatorsOf } from './indicators';

/** The client gives the elements inside it their sizes, so that the names stand beside them. */
export function fittingGauge(component: DesignedBox, place: Box): Component {
  const number = numberOf(component);
  const dial = dialOf(component);
  // Colours go by position: a needle without a chosen colour takes one of four in turn, so the
  // sixth (`at` 5) gets the second.
  const needles = indicatorsOf(component).map((indicator, at) => ({
    indicator,
    colour: unstored(colourOfNeedle(dial, at)),
  }));
  const { width } = place;
  // The height in `place` gives way to one that follows from the width: 200 wide makes 110 for
  // half a circle (200 * 0.55) and 200 for a dial of 270 degrees.
  const box = styleOf({ ...place, height: heightOfGauge(component, width) });
  const layer = `position:absolute;top:0;left:0;width:${width}px`;
  const look = dial.angle === 180 ? 'gaugeBox half' : 'gaugeBox';
  // All that `gauge` returns is kept except its markup, which the later property replaces.
  return {
    ...gauge({ ...place, number, name: '', needles, angle: dial.angle, end: dial.end, size: width }),
    markup: ({ language }) => html`
<section class="value" style="${box}"></section><div id="GAU${number}" class="${look}" style="${box}" title="${needles.map(({ indicator }) => translated(indicator.name, language)).join(', ')}">\
<img id="gaugeImg_${number}" alt="" style="${layer}"><div id="gaugeAlarms_${number}" style="${layer}"></div><div id="gaugeScale_${number}" style="${layer}"></div>\
<ul class="needleNames">${needles.map(({ indicator, colour }) => html`<li style="color:#${colour}">${translated(indicator.name, language)}</li>`)}</ul></div>`,
  };
}

interface MapDescription extends Box {
  number: number;
  name: string;
  /** Without one, the regions have the colours of their values. */
  kind: string | undefined;
  members: { indicator: Indicator; dimension: Dimension };
}

export function fittingMap({ kind, ...description }: MapDescription): Component {
  // With a kind, the rest goes to `mapView` and nothing below runs; an empty text counts as no
  // kind.
  if (kind) return mapView({ ...description, effect: kind });
  const { number, name, members, ...place } = description;
  const { indicator } = members;
  const id = `MAP${number}`;
  const { left, top, width, height } = place;
  // Leaves 12 pixels free at the left, right and bottom and 36 at the top: a box of 400 by 300
  // holds a map of 376 by 252.
  const inside = { ...place, left: left + 12, top: top + 36, width: width - 24, height: height - 48 };
  return {
    ...regionMap({
      ...place,
      number,
      name,
      indicator,
      size: outlineSize.width,
      colours: ['#dbeafe', '#1d4ed8'],
      hasBar: true,
    }),
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}"><div id="${id}_name">${translated(name, language)}</div></div>
<div id="${id}" style="${styleOf(inside)}"><div id="${id}_paint" style="position:absolute;inset:0"></div></div>`,
    // The outlines are read once, before anything is scaled, so each new size starts from the
    // original numbers and rounding doesn't add up. The smaller ratio keeps the whole outline in
    // view, with `LEGEND` taken off the height first. In `points`, even places are x and get the
    // margin that centres the map; odd ones are y. The observer also reports when it begins to
    // watch, which makes the first fit.
    afterMarkup: () => script`{
  const map = oXylarMaps[${id}];
  const record = window[${`o${id}`}];
  const place = document.getElementById(${id});
  const outlines = record.Rgns.map(({ points }) => points.split(",").map(Number));
  const fit = () => {
    const { clientWidth: width, clientHeight: height } = place;
    if (!width) return; // nobody sees the page
    const scale = Math.min(width / ${outlineSize.width}, (height - ${LEGEND}) / ${outlineSize.height});
    const left = (width - scale * ${outlineSize.width}) / 2;
    outlines.forEach((points, at) => {
      record.Rgns[at].points = points.map((pixels, corner) => (pixels * scale + (corner % 2 ? 0 : left)).toFixed(1)).join();
    });
    Object.assign(map, { width, height });
    if (record.format) EASParamsJS("XMF", map, record);
  };
  new ResizeObserver(fit).observe(place);
}`,
  };
}
