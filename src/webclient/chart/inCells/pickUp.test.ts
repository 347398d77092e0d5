import { expect, test } from 'vitest';
import { drawing } from '../../../surroundings/drawing/drawing';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { oChart } from '../model/chart';
import { pickUpThisChart } from './pickUp';

function draw(renderTo: string, parentChart: string, ...data: number[][]): DrawnChart {
  return drawing.draw({
    chart: { renderTo, type: parentChart ? 'column' : 'line' },
    model: Object.assign(new oChart(), { parentChart }),
    xAxis: { categories: parentChart ? ['January', 'February'] : ['North', 'South', 'West'] },
    yAxis: [{ min: 0, max: 9000 }],
    series: data.map((values, at) => ({ name: `S${at}`, color: parentChart ? '#112233' : '#445566', data: values })),
  });
}

test("a card's trend takes the place of what the table's chart shows", () => {
  document.body.innerHTML = `<div id="DTD1_CHART" style="width:400px;height:200px"></div>
    <table><tr><td style="background:rgb(1, 2, 3)"><div id="TD1_R1_C2" style="width:117px;height:39px"></div></td></tr></table>`;
  const table = draw('DTD1_CHART', '', [1, 2, 3], [4, 5, 6]);
  const [point] = draw('TD1_R1_C2', 'DTD1_CHART', [70, 80]).series[0]?.points ?? [];
  if (point) pickUpThisChart(point);
  expect(table.series.map(({ kind, spec, points }) => [kind, spec.color, points.map(({ y }) => y)])).toEqual([
    ['column', '#112233', [70, 80]],
  ]);
  expect(table.xAxis.ticks.map(({ text }) => text)).toEqual(['January', 'February']);
  expect(table.yAxis[0]?.max).toBeLessThan(200);
  expect(table.element.style.backgroundColor).toBe('rgb(1, 2, 3)');
});
