import { expect, test } from 'vitest';
import { getDivParentChart, getRealPosition, scrolltable } from './geometry';

test('scroll buttons move a painted table and stop at its ends', () => {
  document.body.innerHTML = `
    <div id="DTD1" style="width:100px;overflow:auto"><div id="DivScrollHTD1" style="width:350px;height:100px;overflow:auto">
    <p style="height:450px;margin:0"></p></div></div>`;
  const rows = document.getElementById('DivScrollHTD1') as HTMLElement;
  const columns = document.getElementById('DTD1') as HTMLElement;
  const after = (...directions: string[]) => {
    for (const direction of directions) scrolltable('TD1', direction);
    return [columns.scrollLeft, rows.scrollTop];
  };
  expect(after('down', 'right')).toEqual([200, 200]);
  expect(after('down', 'right')).toEqual([250, 350]);
  expect(after('up', 'up', 'left', 'sideways')).toEqual([50, 0]);
});

test('the pointer is where the page would be at its own size', () => {
  expect(getRealPosition(new MouseEvent('click', { clientX: 101, clientY: 59 }), 2)).toEqual({ x: 51, y: 30 });
});

test('finds the element around a chart, else the page', () => {
  document.body.innerHTML = '<div id="DTD1_CHART"><p><b></b></p></div><i></i>';
  expect(getDivParentChart(document.querySelector('b') as Element)?.id).toBe('DTD1_CHART');
  expect(getDivParentChart(document.querySelector('i') as Element)).toBe(document.documentElement);
});
