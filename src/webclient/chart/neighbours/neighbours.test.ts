import { expect, test } from 'vitest';
import '../../../look/styles/charts.css';
import { drawing } from '../../../surroundings/drawing/drawing';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import { oLegend } from '../model/legend';
import { optionsOf } from '../options/chartOptions';
import { modelOf } from '../options/testModel';
import { addNeighbours } from './neighbours';

const MONTHS = 'Jan@Feb@Mar@Apr@May@Jun@Jul@Aug@Sep@Oct@Nov@Dec';

/** A chart of 500 by 400 pixels. */
function draw(model: oChart): DrawnChart {
  document.body.innerHTML = `<div id="DTD1_CHART" style="position:absolute;left:20px;top:var(--top, 10px);width:500px;height:400px">
    </div><div id="chartMasterInf"></div>`;
  return drawing.draw(optionsOf(model), addNeighbours);
}

function yearOf(): oChart {
  return modelOf('column', MONTHS, [{ name: 'Sales', data: [9, 8, 7, 6, 5, 4, 30, 2, 1, 2, 3, 4] }]);
}

test('categories are listed by their numbers, beside the legend of the series', () => {
  const model = yearOf();
  const list = Object.assign(new oLegend('legendBox'), { position: 'bottom', itemWidth: 100 });
  Object.assign(list.common, { nColsCalculated: 3, nRowsCalculated: 4, heightCalculated: 60 });
  const ofSeries = Object.assign(new oLegend('seriesBox'), { position: 'bottom' });
  Object.assign(ofSeries.common, { verticalAlign: 'bottom' });
  Object.assign(model, { legendPoint: list, Legend: ofSeries });

  const { legend } = draw(model);
  const box = document.getElementById('DTD1_CHART_legendBox') as HTMLElement;
  expect([box.style.bottom, box.offsetWidth, box.style.height]).toEqual([`${legend?.height}px`, 498, '60px']);
  const items = [...box.querySelectorAll('li')];
  expect(items.map(({ textContent }) => textContent).slice(0, 2)).toEqual(['1: Jan', '2: Feb']);

  Object.assign(list, { itemWidthMax: 240 });
  Object.assign(list.common, { bCenter: true, nColsCalculated: 12 });
  const { element } = draw(model);
  const centred = document.getElementById('DTD1_CHART_legendBox') as HTMLElement;
  expect([centred.offsetLeft, centred.offsetWidth]).toEqual([129, 240]);
  element.style.width = '200px';
  expect(centred.offsetWidth).toBe(198);

  Object.assign(list, { position: 'right', layout: 'vertical' });
  list.common.nColsCalculated = 2;
  draw(model);
  const upright = document.getElementById('DTD1_CHART_legendBox') as HTMLElement;
  expect([upright.style.right, upright.style.width]).toEqual(['0px', '200px']);
});

test('the small chart goes where the large one goes, and hides with it', async () => {
  const { element } = draw(Object.assign(yearOf(), { height: 340, oPyramid: { masterDetail: 1 } }));
  const { style } = drawing.chartIn('DTD1_CHART_master')?.element ?? {};
  Object.assign(element.style, { left: '60px', visibility: 'hidden' });
  await expect.poll(() => [style?.left, style?.visibility]).toEqual(['60px', 'hidden']);
});

test('dragging over the small chart chooses the categories of the large one, a click shows all', () => {
  const model = yearOf();
  const legend = Object.assign(new oLegend('seriesBox'), { position: 'bottom' });
  Object.assign(legend.common, { verticalAlign: 'bottom', heightCalculated: 20 });
  Object.assign(model, { height: 340, oPyramid: { masterDetail: 1 }, Legend: legend });
  const chart = draw(model);
  const overview = drawing.chartIn('DTD1_CHART_master');
  expect([chart.height, overview?.element.offsetTop, overview?.height]).toEqual([340, 350, 60]);
  expect([chart.xAxis.ticks.length, overview?.xAxis.ticks.length]).toEqual([0, 12]);

  const [from, to] = [7, 3].map((at) => overview?.xAxis.toPixels(at) ?? 0);
  for (const [type, x] of [
    ['pointerdown', from],
    ['pointermove', to],
    ['pointerup', to],
  ] as const)
    overview?.container.dispatchEvent(pointer(type, overview, x));
  expect(document.getElementById('chartMasterInf')?.textContent).toMatch(/\(4\).*Apr.*Aug/);
  expect([chart.xAxis.min, chart.xAxis.max]).toEqual([3, 7]);
  expect(chart.xAxis.ticks.map(({ text }) => text)).toEqual(['Apr', 'May', 'Jun', 'Jul', 'Aug']);
  const names = chart.xAxis.ticks[0]?.box;
  expect((names?.y ?? 0) + (names?.height ?? 0)).toBeLessThanOrEqual(chart.legend?.y ?? 0);
  document.body.style.setProperty('--top', '90px'); // the page has another size
  expect(overview?.element.offsetTop).toBe(430);
  document.body.removeAttribute('style');

  overview?.container.dispatchEvent(pointer('pointerdown', overview, to));
  overview?.container.dispatchEvent(pointer('pointerup', overview, to));
  overview?.container.dispatchEvent(pointer('click', overview, to));
  expect([chart.xAxis.min, chart.xAxis.max, chart.xAxis.ticks.length]).toEqual([0, 11, 0]);

  draw(yearOf());
  expect(document.getElementById('DTD1_CHART_master')).toBeNull();
});

/** At so many pixels from where the plot begins. */
function pointer(type: string, { container, plot }: DrawnChart, x = 0): PointerEvent {
  const { left, top } = container.getBoundingClientRect();
  return new PointerEvent(type, { clientX: left + plot.x + x, clientY: top + plot.y + 5, pointerId: 1, bubbles: true });
}
