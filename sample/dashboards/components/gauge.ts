import { amount, type Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import { stored } from '../storedColour';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Needle {
  indicator: Indicator;
  colour: string;
}

interface Description extends Box {
  number: number;
  name: string;
  needles: readonly Needle[];
  /** How far the scale goes round. */
  angle: 180 | 270;
  /** Where the scale ends; without it, behind the largest value. */
  end?: number | undefined;
  /** In pixels; of half a circle half of it is seen. */
  size: number;
  /** The first needle is 100 %, and the others show how much of that they are. */
  inPercent?: boolean;
}

const TEXT = '475467';
const LINE = '98A2B3';
const LIGHT_LINE = 'D0D5DD';
/** Where no alarm colours a ring. */
const PLAIN_ARC = { iArcWidth: 8, arcColor: stored(LIGHT_LINE), bShowTick: false, bShowMinorTick: false };

/** Needles over a round scale. The alarms of the amount colour the ring around it. */
export function gauge(description: Description): Component {
  const { number, name, needles, angle, end, size, inPercent = false, ...place } = description;
  const id = `GAU${number}`;
  const seen = angle === 180 ? size / 2 + 8 : size * 0.9; // the scale is open below
  const layer = `position:absolute;top:0;left:0;width:${size}px`;
  const settings = {
    index: number,
    width: size,
    height: size,
    Style: angle,
    bMedidor: !inPercent,
    bTransparent: true,
    font: `Calibri|11|${stored(TEXT)}|-1|0|F|`,
    iArcWidth: 1,
    arcColor: stored(LINE),
    bAlarmBackColor: false,
    factorAlarm: 7.5,
    factorSize: 'outside',
    ...(end && { max: end, bMaxCalculado: false }),
    aNeedlesColor: needles.map(({ colour }) => Number(stored(colour))),
    ...(inPercent ? PLAIN_ARC : { iNeedleAlarm: needles.findIndex(({ indicator }) => indicator.key === amount.key) }),
  };
  // In the app dashboards are the designer's: their gauges name the indicator, not the needle.
  const settingsInApp = inPercent ? {} : { iNeedleAlarm: amount.key };
  const cells = (view: View) =>
    lines(needles.map(({ indicator }, at) => cellToFill(view, { id: `${id}_Needle${at + 1}`, indicator })));
  return {
    id,
    showsData: true,
    declare: (view) =>
      lines([
        script`oGauges[${id}] = new oGauge();
window[${`Init${id}`}] = () => Object.assign(oGauges[${id}], ${settings}, bIsWDScs ? ${settingsInApp} : {});
window[${`Init${id}`}]();`,
        cells(view),
      ]),
    markup: ({ language }) => html`
<div class="value gauge" style="${styleOf(place)}"><div>${translated(name, language)}</div>
<div class="needles">${needles.map(({ indicator, colour }) => html`<i style="color:#${colour}">${translated(indicator.name, language)}</i>`)}</div>
<div id="gauge_${number}" style="position:relative;width:${size}px;height:${seen}px;margin:auto;overflow:hidden"><div id="${id}" style="position:relative;width:${size}px">\
<img id="gaugeImg_${number}" alt="" style="${layer}"><div id="gaugeAlarms_${number}" style="${layer}"></div><div id="gaugeScale_${number}" style="${layer}"></div></div></div></div>`,
    refill: cells,
  };
}
