import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import { clickTextOf } from '../../chart/model/clickTexts';
import '../../stage/published';
import { AddCellCol } from '../declaration/elementOptions';
import { declareCell, forgetCells } from '../testCells';
import { paintCellsCharts } from './trendCharts';

beforeEach(() => {
  forgetCells();
  Object.assign(page, { bDesigner: false, bJSLog: true });
  document.body.innerHTML = `<div id="CELLP1"><b id="CELLP1_VId" style="background-color:rgb(1, 2, 3)">9</b>
    <div id="CELLP1_Trend" style="position:relative;width:200px;height:40px"></div></div>`;
});

function gather(look: string, ...points: [date: string, value: number | null][]): void {
  declareCell('CELLP1');
  AddCellCol('CELLP1', false, false, false, 0, false, '', '', '', '', 0, 'Sales', look);
  for (const [date, value] of points) {
    page.aCellCol.CELLP1?.aTrendValues.push(value);
    page.aCellCol.CELLP1?.aTrendValuesFmt.push(value === null ? value : `${value} €`);
    page.aCellCol.CELLP1?.aTrendDates.push(date);
    page.aCellCol.CELLP1?.aTrendDatesFmt.push(`Month ${date}`);
  }
}

const chart = (id = 'CELLP1_Trend') => {
  const drawn = drawing.chartIn(`div${id}`);
  if (!drawn?.spec.model) throw new Error(`No chart in ${id}`);
  return { drawn, model: drawn.spec.model, points: drawn.series[0]?.points ?? [] };
};

test('the values of an element show in the order of their dates, each date once, with their own texts', () => {
  gather('lineCurve_CTSep_#ff0000', ['2024-03-01', 7], ['2024-01-01', 3], ['2024-03-01', 99], ['2024-02-01', 5]);
  paintCellsCharts('CELLP1Trend2');
  const { drawn, model, points } = chart();
  expect(points.map(({ y }) => y)).toEqual([3, 5, 7]);
  expect([drawn.series[0]?.spec.name, drawn.width, drawn.height]).toEqual(['Sales', 200, 40]);
  const [first] = points;
  if (!first) throw new Error('No point');
  expect(drawn.spec.tooltip?.text?.(first)).toMatch(/Sales.*Month 2024-01-01.*3 €/);
  expect(clickTextOf(model, first)).toContain("clickCellFill(event,0,0,'2024-01-01','2024-01-01')");
  expect(drawn.container.style.backgroundColor).toBe('rgb(1, 2, 3)');
});

test('a trend that was drawn out of sight fills its place once that shows', async () => {
  gather('', ['2024-01-01', 3], ['2024-02-01', 5]);
  const value = document.getElementById('CELLP1') as HTMLElement;
  value.style.display = 'none';
  paintCellsCharts('CELLP1Trend1');
  value.style.display = '';
  await expect.poll(() => chart().drawn.width).toBe(200);
});

test('cells of the page bring their points; one that cannot be read leaves the others alone', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const point = (value: number) => ({ descrip: `M${value}`, formated_value: `${value}`, value, eas: 'DDRow()' });
  const cell = (id: string, values: string, look = '') =>
    `<tr><td>Units<td id="${id}" style="width:120px;height:40px" data-values='${values}' data-ChartGUI='${look}'>Madrid`;
  document.body.innerHTML = `<table>${cell('CELLP7_Trend', '[{')}
    ${cell('CELLP8_Trend', JSON.stringify([point(4), point(6)]), '{"Gallery":"barSide","SeriesColor":"#ff0000,#00ff00"}')}</table>`;
  paintCellsCharts();
  expect(log).toHaveBeenCalledWith(expect.stringContaining('paintCellsCharts'));
  const { drawn, points } = chart('CELLP8_Trend');
  expect(points.map(({ y }) => y)).toEqual([4, 6]);
  expect([drawn.series[0]?.spec.name, drawn.series[0]?.kind]).toEqual(['Units', 'column']);
  expect(document.body.textContent).not.toMatch(/Madrid.*Madrid/s);
});
