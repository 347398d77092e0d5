/*
 * Checks the stacking order and the overflow that both functions leave on small pages built by
 * hand. The counter in the page state goes on from call to call, so the numbers in the first test
 * hold only while nothing has raised a box before it.
 */
import { expect, test } from 'vitest';
import { showChartTooltipBox, showOnTopChartTooltipBox } from './raising';

test('of all charts, the one that was looked at last lies on top with its tooltip box', () => {
  document.body.innerHTML = `
    <div id="third"><div id="second"><div><span id="chartTooltipBox"></span></div></div></div>
    <div id="TD1_R1_C2"><p id="one"></p></div><div id="TD1_R2_C2"><p id="other"></p></div>`;
  const orders = () =>
    ['chartTooltipBox', 'second', 'third', 'one', 'other'].map((id) => document.getElementById(id)?.style.zIndex);
  showOnTopChartTooltipBox('TD1_R1_C2');
  expect(orders()).toEqual(['9998', '10000', '2', '1', '']);
  // The counter goes up by two with each call: 9998 + 0 and 9999 + 1 before, 9998 + 2 and 9999 + 3
  // now.
  showOnTopChartTooltipBox('TD1_R2_C2');
  expect(orders()).toEqual(['10000', '10002', '2', '0', '1']);
});

test('a chart that its tooltip box reached over cuts off again, with the value cell around it', () => {
  const ids = ['CELLP3_Trend', 'CELLP3', 'TD1', 'DTD1_CHART'];
  document.body.innerHTML = `${ids.map((id) => `<div id="${id}"></div>`).join('')}
    <table><tr><td id="TD1_R1_C2" data-values="1,2"></td></tr></table>`;
  showChartTooltipBox('CELLP3_Trend');
  expect(ids.map((id) => document.getElementById(id)?.style.overflow)).toEqual(['hidden', 'hidden', 'hidden', '']);
});
