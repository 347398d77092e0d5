import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { JovrelMenu } from '../../common/menus/menu';
import { getChartDefault } from '../definition/defaults';
import { drawModel, modelOf } from '../options/testModel';

const calls: unknown[][] = [];
for (const name of ['DDCell', 'EASMenu', 'UpdStage'])
  Reflect.set(window, name, (_: unknown, ...values: unknown[]) =>
    calls.push([name, ...values, page.sExecutingClickOnChart]),
  );

function click({ spec, series }: DrawnChart, index: number): void {
  const point = series[0]?.points[index];
  if (point) spec.on?.pointClick?.(point, new MouseEvent('click'));
}

test('a click on a point does what its cell says, and tells what opens how the series looks', () => {
  const eas = [
    `"DDCell(event,'TD1',3,5)" `,
    `onclick=EASMenu(event,3,[[1]],'Tea','TD1')`,
    ` onclick="UpdStage(event,'f')"`,
    '',
  ];
  const sales = { name: 'Sales', data: [1, 2, 3, 4], eas, iSerDesplazaLabel: 1 }; // the second, drawn first in a stack
  const chart = drawModel(modelOf('column', 'a@b@c@d', [sales]));
  const definition = document.createElement('span');
  const textContent = getChartDefault().replace('#barSide@', '#line@');
  Object.assign(definition, { id: 'CHART_DTD1_CHART_MD', textContent });
  document.body.append(definition);
  for (const index of [0, 1, 2, 3]) click(chart, index);

  const ofOneSeries = expect.stringMatching(/barSide#barSide,.*\|CHARTGUI\|$/);
  const withMenu = expect.stringMatching(/^TD1_CompSep_.*barSide#barSide,.*\|CHARTGUI\|$/);
  expect(calls).toEqual([
    ['DDCell', 'TD1', 3, 5, ofOneSeries, 'DTD1_CHART'],
    ['EASMenu', 3, [[1]], 'Tea', withMenu, 'DTD1_CHART'],
    ['UpdStage', 'f', 'DTD1_CHART'],
  ]);
  expect(page.sExecutingClickOnChart).toBe('');
});

test('a finger has time to read the tooltip, but not while that covers a menu', () => {
  const opensMenu = { name: 'Sales', data: [1, 2], eas: [`EASMenu(event,3,[[1]],'Tea','TD1')`, `UpdStage(event,'f')`] };
  const chart = drawModel(modelOf('column', 'a@b', [opensMenu]));
  const hideTooltip = vi.spyOn(chart, 'hideTooltip');
  const menu = new JovrelMenu(() => undefined);
  menu.appendItem('Customer group', 1);
  Reflect.set(window, 'EASMenu', () => menu.popUp(0, 0));
  const tap = new PointerEvent('click', { pointerType: 'touch' });
  for (const point of chart.series[0]?.points ?? []) {
    chart.spec.on?.pointClick?.(point, tap);
    menu.close();
  }
  expect(hideTooltip.mock.calls).toEqual([[0], [expect.any(Number)]]);
  expect(hideTooltip.mock.lastCall?.[0]).toBeGreaterThan(0);
});
