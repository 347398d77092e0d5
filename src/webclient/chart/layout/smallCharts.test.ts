import { expect, test } from 'vitest';
import { drawing } from '../../../surroundings/drawing/drawing';
import { constructChart } from '../construction/steps';
import type { ChartPacket } from '../data/packet';
import { oCG_SerieData } from '../data/seriesData';
import { oChartGeneric } from '../definition/chartDefinition';
import { getChartDefault } from '../definition/defaults';
import { makeHighChart } from '../options/chartOptions';

const REGIONS = ['Andalucía', 'Comunidad de Madrid', 'Castilla y León', 'Galicia', 'Canarias', 'País Vasco'];

/** Free room between slices and the edges of the plot. */
const AROUND = 8;

/** With a title and turned names. */
function packetOf(kind: string, series: number, legend: string, points = REGIONS): ChartPacket {
  const look = new oChartGeneric(getChartDefault());
  Object.assign(look.objEffects, { MainGallery: kind, aGallery: [kind] });
  look.objEffects[kind === 'pie' ? 'objLegendBox' : 'objSeriesBox'].pos = legend;
  look.objTitles.objTSup.Titulo = 'Sales by region';
  look.objAxis.objAxisX.objFont.rot = '45';
  const data = Array.from({ length: series }, (_, at) =>
    Object.assign(new oCG_SerieData(), { name: `Product ${at}`, dataValues: points.map(() => '5') })._strSave(),
  );
  const srcPoints = points.join('_XWSSep_');
  return { srcChartGUI: look._strSave(), srcChartData: data.join('&XWSSep&'), srcPoints };
}

test.each([
  ['barSide', 24, 'top', 400, 160],
  ['barSide', 24, 'bottom', 400, 160],
  ['barSide', 24, 'top', 400, 100],
  ['gantt', 8, 'right', 220, 250],
  ['gantt', 24, 'top', 220, 160],
  ['pie', 1, 'bottom', 300, 160],
] as const)(
  '%s of %i series, with a legend at the %s, keep a third of %i × %i pixels',
  (kind, series, side, width, height) => {
    document.body.innerHTML = `<div id="D1" style="width:${width}px;height:${height}px"></div>`;
    const { plot, legend, title } = drawing.draw(makeHighChart(packetOf(kind, series, side), 'D1'));
    expect(plot.width).toBeGreaterThan(width * 0.33);
    expect(plot.height).toBeGreaterThan(height * 0.33);
    const { x = 0, y = 0, width: across = 0, height: high = 0 } = legend ?? {};
    const isBeside =
      side === 'right' ? x > plot.x + plot.width - 1 : y > plot.y + plot.height - AROUND || y + high < plot.y;
    expect([across > 0, isBeside]).toEqual([true, true]);
    if (side === 'top') expect(title?.letters.y).toBeGreaterThan(y + high - 4);
  },
);

test('room that somebody chose stays free, unless names need it', () => {
  document.body.innerHTML = '<div id="D1" style="width:400px;height:300px"></div>';
  const marginsAround = (chosen: string, points?: string[]) => {
    const packet = packetOf('barSide', 1, 'none', points);
    const srcChartGUI = packet.srcChartGUI.replace('40@20@30@10', chosen);
    const { marginTop, marginBottom } = constructChart({ ...packet, srcChartGUI }, 'D1');
    return [marginTop, marginBottom];
  };
  expect(marginsAround('250@20@40@10', ['1', '2'])).toEqual([225, 40]); // three quarters at most
  expect(marginsAround('200@20@200@10', ['1', '2'])).toEqual([70, 200]); // a plot is left
  document.body.innerHTML = '<div id="D1" style="width:400px;height:160px"></div>';
  expect(marginsAround('40@20@120@10')).toEqual(marginsAround('40@20@30@10')); // as a larger chart was saved
});

test('short names beside lying bars stay whole: the room that they leave goes first', () => {
  document.body.innerHTML = '<div id="D1" style="width:200px;height:200px"></div>';
  const { plot, xAxis } = drawing.draw(makeHighChart(packetOf('gantt', 2, 'right', ['Madrid', 'Navarra']), 'D1'));
  expect(xAxis.spec.categories?.toSorted()).toEqual(['Madrid', 'Navarra']);
  expect(plot.width).toBeGreaterThan(200 * 0.33);
});
