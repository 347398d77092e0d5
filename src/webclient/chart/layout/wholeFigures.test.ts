import { expect, test } from 'vitest';
import { drawing } from '../../../surroundings/drawing/drawing';
import { spoiltTexts } from '../../../surroundings/drawing/testChart';
import type { ChartPacket } from '../data/packet';
import { oCG_SerieData } from '../data/seriesData';
import { oChartGeneric } from '../definition/chartDefinition';
import { getChartDefault } from '../definition/defaults';
import { makeHighChart } from '../options/chartOptions';

const KINDS = [
  'barSide',
  'barDepth',
  'barStack',
  'barStack100',
  'line',
  'area',
  'areaStack',
  'areaStack100',
  'pareto',
  'gantt',
  'ganttDepth',
  'ganttStack',
  'ganttStack100',
  'pie',
  'dona',
  'pyramid',
  'scatter',
];
const SIZES = [
  { width: 320, height: 200 },
  { width: 560, height: 260 },
];
const NAMES = ['Comunidad de Madrid', 'Ceuta', 'Castilla y León', 'Galicia'];

/** Two series that show their gains and losses, of up to so many digits. */
function packetOf(kind: string, size: object, digits: number, format: string): ChartPacket {
  const look = new oChartGeneric(getChartDefault());
  Object.assign(look.objPos, size);
  Object.assign(look.objEffects, { MainGallery: kind, aGallery: [kind, kind], showTotalStacked: '3' });
  for (const axis of Object.values(look.objAxis)) axis.format_per = '';
  for (const settings of look.objSeries) settings.showLabels = '1';
  const series = [-1, 1].map((sign) => {
    const dataValues = [0.92, 0.31, -0.004, -0.87].map((share) => String(Math.round(share * sign * 10 ** digits)));
    return Object.assign(new oCG_SerieData(), { name: 'Profit', format, dataValues })._strSave();
  });
  const srcPoints = NAMES.join('_XWSSep_');
  return { srcChartGUI: look._strSave(), srcChartData: series.join('&XWSSep&'), srcPoints };
}

test.each(KINDS)('every figure of a chart is whole, and off the texts of its axes: %s', (kind) => {
  for (const size of SIZES)
    for (const digits of [2, 6, 8])
      for (const format of ['#,##0', '$ #,##0.0']) {
        document.body.innerHTML = `<div id="D1" style="width:${size.width}px;height:${size.height}px"></div>`;
        const chart = drawing.draw(makeHighChart(packetOf(kind, size, digits, format), 'D1'));
        expect(spoiltTexts(chart), `${size.width} pixels, ${digits} digits, ${format}`).toEqual([]);
      }
});
