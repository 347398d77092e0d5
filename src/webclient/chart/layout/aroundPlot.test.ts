import { expect, test } from 'vitest';
import { page } from '../../../page';
import { built, chartOf, serieOf } from '../points/testData';
import { arrangeSeries } from '../series/gallery';
import { furnishPlot, placeLegends, readAxes, readTitles, takeMargins } from './aroundPlot';

const font = 'monospace-.ttf|9|0|-1|0_F_';

function furnished(gallery: string, effects: Record<number, string>, parts = {}, chart = {}) {
  const series = [serieOf('Sales', '1@2'), serieOf('Costs', '3@4')];
  const construction = chartOf(gallery, 'a@b', series, effects, { renderTo: 'framed' });
  Object.assign(construction, parts);
  built(construction);
  Object.assign(construction.chart, chart);
  for (const step of [arrangeSeries, placeLegends, takeMargins, furnishPlot, readTitles, readAxes]) step(construction);
  return construction.chart;
}

test('bars have a legend for their series and one for their categories, pies one for their slices', () => {
  const legends = { 5: `${font}right|0|0`, 6: `${font}bottom|0|0` };
  const bars = furnished('barSide#barSide', legends);
  expect([bars.Legend?.position, bars.legendPoint?.position]).toEqual(['right', 'bottom']);
  const pie = furnished('dona#dona', legends);
  expect(pie).toMatchObject({ Legend: { position: 'bottom', enabled: true }, legendPoint: { enabled: false } });
});

test('legends are no wider than the place that the chart fills', () => {
  document.body.innerHTML = '<div id="DTD1_CHART" style="width:300px"></div>';
  expect(furnished('barSide#barSide', { 5: `${font}bottom|0|0` }).Legend?.width).toBeLessThan(300);
  const { legendPoint } = furnished('barSide#barSide', { 6: `${font}bottom|0|0` });
  expect(2 * (legendPoint?.itemWidth ?? 0)).toBeLessThan(300);
});

test('margins come from the definition, and leave half of the chart to a cloud', () => {
  const margins = (gallery: string, effects: Record<number, string>, chart = {}) => {
    const { marginTop, marginRight, marginBottom, marginLeft } = furnished(gallery, effects, {}, chart);
    return [marginTop, marginRight, marginBottom, marginLeft];
  };
  expect(margins('barSide#barSide', { 19: '40@20@30@10' })).toEqual([40, 20, 30, 10]);
  expect(margins('barSide#barSide', { 19: '40@20@30@10', 36: '1' })).toEqual([10, 5, 5, 5]);
  const size = { width: 400, height: 100 };
  expect(margins('scatter#scatter', { 5: `${font}top|0|0`, 19: '60@20@30@10' }, size)).toEqual([50, 20, 30, 10]);
  page.jsonChart = { Margenes: '1@2@3@4' };
  expect(margins('barSide#barSide', { 19: '40@20@30@10' })).toEqual([1, 2, 3, 4]);
  page.jsonChart = {};
});

test('a chart has bands, a grid, titles and a frame', () => {
  document.body.innerHTML = '<div id="framed" class="GraphicsShadow"></div>';
  page.aVariables = { '[goal]': 80 };
  const { AxisY, AxisX, AxisY2, Title } = furnished(
    'barSide#barSide',
    { 11: 'none' },
    {
      sStripe: '0|[Goal]|255',
      sGrid: '255,2,65280,0,4,1',
      aTit: `${font}Sales|TSup|${font}|TInf|${font}EUR|TIzq|${font}|TDer|`,
    },
  );
  expect(document.querySelector('.GraphicsShadow')).toBeNull();
  expect(AxisY).toMatchObject({
    plotBands: [{ from: 0, to: 80, color: '#ff0000' }],
    enabled: true,
    gridLineColor: '#ff0000',
    gridLineWidth: 2,
    gridLineDashStyle: 'Dot',
    title: { text: 'EUR', rotation: 270 },
  });
  expect(AxisX).toMatchObject({ gridLineColor: '#00ff00', gridLineWidth: 0, gridLineDashStyle: 'Dash', labelStep: 0 });
  expect(AxisY2).toMatchObject({ enabled: false, opposite: true });
  expect(Title).toMatchObject({ text: 'Sales', enabled: true, common: { style: { fontSize: '12px' } } });
});
