import { expect, test } from 'vitest';
import { page } from '../../../page';
import { DragComponent, OutComponent } from './pressedItem';

test('one item at a time is pressed, and a second press lets it go', () => {
  document.body.innerHTML = '<img id="line" src="line.png"><img id="table" src="table.png">';
  const shown = () => [...document.images].map((image) => image.getAttribute('src'));
  DragComponent('line', 'LINE', 'line.png');
  DragComponent('table', 'TD', 'table.png');
  expect([page.sValComponentPress, shown()]).toEqual(['TD', ['line.png', 'table_press.png']]);
  DragComponent('table', 'TD', 'table.png');
  expect([page.sValComponentPress, shown()]).toEqual([null, ['line.png', 'table.png']]);
  OutComponent();
});
