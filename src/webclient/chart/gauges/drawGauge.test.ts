import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import type { ChartSpec } from '../../../surroundings/drawing/surface';
import { EASParamsJS } from '../requests/requests';
import { checkDinamicDiv } from './drawGauge';
import { oGauge } from './gauge';
import { writeNeedle } from './needle';

const LAYERS = ['gaugeImg_', 'gaugeAlarms_', 'gaugeScale_'];

function gauge(values: Partial<oGauge>): oGauge {
  const made = Object.assign(new oGauge(), {
    index: 2,
    height: 200,
    Style: 180,
    bgColor: 255,
    bMedidor: true,
    ...values,
  });
  made.setNeedles(writeNeedle({ name: '', tooltip: '', color: 255, value: 40, id: 'Needle1', isVisible: true }), true);
  return made;
}

const heights = (index: number | string) => LAYERS.map((layer) => document.getElementById(layer + index)?.style.height);

beforeEach(() => {
  const layers = LAYERS.map((layer) => `<${layer === 'gaugeImg_' ? 'img' : 'div'} id="${layer}2" style="width:200px">`);
  document.body.innerHTML = `<div id="GAU2" class="GraphicsShadow">${layers.join('</div>')}</div></div>`;
  Object.assign(page, { sImgVels: 'steel.png', repository: 'projects/demo', myRootDir: 'http://bi/' });
});

test('the layers of a half circle are drawn whole, over half a picture', () => {
  page.oGauges = { GAU2: gauge({ backimage: 'steel.png' }) };
  expect(EASParamsJS('Gauge', 'GAU2')).toBe(true);
  expect(heights(2)).toEqual(['100px', '200px', '200px']);
  const home = document.getElementById('GAU2');
  expect([home?.style.background, home?.className]).toEqual(['rgb(255, 0, 0)', '']);
  expect(document.querySelector('img')?.src).toBe('http://bi/images/templates/gauge/steel.png');
  const [first, last] = [0, -1].map((at) => drawing.chartIn('gaugeScale_2')?.yAxis[0]?.ticks.at(at));
  expect([first?.y, last?.y]).toEqual([88, 88]);
});

test.each([
  ['brings no layers', () => ''],
  ['brings only the scale', () => '<div id="gaugeScale_2"></div>'],
  ['leaves their size open', () => LAYERS.map((layer) => `<div id="${layer}2" style="position:absolute"></div>`)],
  [
    'makes them fill the gauge',
    () => LAYERS.map((layer) => `<div id="${layer}2" style="width:100%;height:100%"></div>`),
  ],
])('a gauge has its own size where the page %s', (_, markup) => {
  document.body.innerHTML = `<div id="GAU2" style="width:300px;height:80px">${[markup()].flat().join('')}</div>`;
  page.oGauges = { GAU2: gauge({ width: 240, height: 240 }) };
  expect(EASParamsJS('Gauge', 'GAU2')).toBe(true);
  const [home, ...layers] = document.querySelectorAll('#GAU2, #GAU2 > *');
  expect(layers.map(({ id }) => id)).toEqual(LAYERS.map((layer) => `${layer}2`)); // the needles take the clicks
  const { left, top } = home?.getBoundingClientRect() ?? {};
  for (const layer of layers.slice(1))
    expect(layer.getBoundingClientRect()).toMatchObject({ left, top, width: 240, height: 240 });
});

test("what the repository's picture or the designer asks for", () => {
  page.oGauges = { GAU2: gauge({ backimage: 'own.png', chartEngine: 1, bTransparent: true }) };
  EASParamsJS('Gauge', 'GAU2');
  expect(heights(2)).toEqual(['100px', '200px', '200px']);
  expect(document.getElementById('GAU2')?.offsetHeight).toBe(100); // what stands below is not covered
  expect(document.querySelector('img')?.src).toBe('http://bi/projects/demo/images/own.png');
  expect(document.getElementById('GAU2')?.style.background).toBe('');
});

test('a gauge in the cell of a table has its layers made, once, and leaves the next row its clicks', () => {
  document.body.innerHTML = '<table><tr><td><div id="TD1_R5_C3"></div></td></tr><tr><td>Next</td></tr></table>';
  page.oGauges = { GAUGE_TD1_R5_C3: gauge({ height: 60 }) };
  for (const _ of [1, 2]) expect(EASParamsJS('Gauge', 'GAUGE_TD1_R5_C3')).toBe(true);
  expect(document.getElementById('TD1_R5_C3')?.children.length).toBe(2);
  expect(heights('R5_C3')).toEqual([undefined, '60px', '60px']);
  expect(document.getElementById('TD1_R5_C3')?.offsetHeight).toBe(30);
  const next = document.querySelectorAll('td')[1]?.getBoundingClientRect();
  expect(document.elementFromPoint(30, (next?.top ?? 0) + 3)?.textContent).toBe('Next');
});

test('a preview is drawn out of sight, and what no gauge is is not drawn', () => {
  document.body.innerHTML = '';
  page.oGauges = { GAU2: gauge({ width: 150, height: 150, Style: 360 }) };
  expect([EASParamsJS('GAUGE_DYNAMIC', 'GAU2'), EASParamsJS('Gauge', 'GAU9')]).toEqual([true, false]);
  expect(document.getElementById('ktmpl_GAU2')?.getBoundingClientRect().right).toBeLessThan(0);
  const edge = { offsetLeft: 2, offsetTop: 2, offsetWidth: 150, offsetHeight: 150 };
  for (const layer of LAYERS) expect(document.getElementById(`${layer}2`)).toMatchObject(edge);
});

test('a page that draws a preview itself gets the element for it', () => {
  document.body.innerHTML = '';
  page.oGauges = { GAU2: gauge({ height: 200, backimage: 'steel.png' }) };
  checkDinamicDiv({ srcChartGUI: '0,0,400,300|POS|' }, 'CHART_DYNAMIC', 'one');
  const first = page.divChart;
  first?.append('a chart');
  checkDinamicDiv({ srcChartGUI: '0,0,150,200', gauge_id: 'GAU2' }, 'GAUGE_DYNAMIC', 'other');
  expect([page.divChart, first?.id, first?.style.width]).toEqual([first, 'other', '150px']);
  expect(first?.textContent).toBe('');
  expect(heights(2)).toEqual(['100px', '150px', '150px']);
});

test('boxes and maps are asked for in the same way', () => {
  document.body.innerHTML = '<div id="box"></div><div id="map" style="width:200px;height:100px"></div>';
  expect(EASParamsJS('DivSemiTrans', '', { id: 'box', color: '#FF0000', Transparencia: '80' })).toBe(true);
  expect(document.getElementById('box')?.style.backgroundColor).toBe('rgba(255, 0, 0, 0.5)');

  const legends: unknown[] = [];
  const map = {
    getImage: (title: string): ChartSpec => ({ chart: { renderTo: 'map' }, title: { text: title } }),
    cutsLegend: (data: unknown) => legends.push(data),
  };
  expect(EASParamsJS('XMF', map, 'Regions' as unknown as object)).toBe(true);
  expect([drawing.chartIn('map')?.title?.text, legends]).toEqual(['Regions', ['Regions']]);
});
