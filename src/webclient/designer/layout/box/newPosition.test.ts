/*
 * Puts single components at new places with setNewPos and checks the box they end up with and the
 * commands the server gets. The helper lays out one component, gives the page a wheel map and a
 * half gauge, and selects the component before it is moved. The last test goes on with the frame
 * that this has left in page.oMovingObject.
 */
import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { oGauge } from '../../../chart/gauges/gauge';
import { boxOf, layOut, select } from '../testLayout';

type Box = ReturnType<typeof boxOf>;

const panel = (border: number) => ({ '331_1': [0, 0, 9, 9, ...Array(10).fill(0), border].join('_') });
const cellFilter = { '140_1': [0, 0, 0, 2, ''] };

/** Where one of these lands that was at 100, 50 and 200 pixels wide and high. */
function placed(id: string, to: Box, INFO = {}) {
  const { commands } = layOut({ [id]: [100, 50, 200, 200] }, { INFO });
  Object.assign(window, { oXylarMaps: { MapReg1: { effect: 'Wheel' } } });
  Object.assign(window, { oGauges: { GAU1: Object.assign(new oGauge(), { Style: 180 }) } });
  select(id).setNewPos(...to);
  return { box: boxOf(id), commands };
}

// The wheels start at 200 by 200: a width of 150 differs and decides, while an unchanged width
// leaves it to the height of 180. A panel's border of 3 is taken off on both sides, 100 to 94; a
// border of 1 counts as 0.
test.each<[string, Box, Box, object?]>([
  ['115_1', [137, 52, 25, 9], [130, 50, 20, 10]],
  ['115_1', [137, 52, 4, 25], [130, 50, 10, 20]],
  ['180_1', [100, 50, 150, 180], [100, 50, 150, 150]], // a wheel
  ['180_1', [100, 50, 200, 180], [100, 50, 180, 180]],
  ['331_1', [700, 50, 100, 200], [700, 50, 94, 194], panel(3)], // its border must fit into the dashboard
  ['331_1', [100, 50, 200, 550], [100, 50, 194, 544], panel(3)],
  ['331_1', [100, 50, 200, 100], [100, 50, 200, 100], panel(1)],
  ['140_1', [100, 50, 150, 90], [100, 50, 150, 200], cellFilter], // as high as a line of text
])('the component %s that is put at %j comes to %j', (id, to, expected, INFO) => {
  expect(placed(id, to, INFO).box).toEqual(expected);
});

test('the server learns whether a map was resized, and of half a gauge its width alone', () => {
  expect(placed('180_1', [100, 50, 150, 150]).commands).toEqual([['180_1', 'Move', '100,50,150,150,1', 1]]);
  expect(placed('175_1', [120, 50, -1, -1]).commands).toEqual([['175_1', 'Move', '120,50,200,200,0', 0]]);
  expect(placed('115_1', [100, 50, -1, -1]).commands).toEqual([]);
});

test('half a gauge grows when its lower edge is pulled down', () => {
  placed('175_1', [100, 50, 200, 200]);
  expect(boxOf('175_1')).toEqual([100, 50, 200, 110]);
  // Half a gauge now measures 200 by 110, so a height of 165 means a width of 165 * 200 / 110 =
  // 300.
  page.oMovingObject?.setNewPos(100, 50, 200, 165);
  expect(boxOf('175_1')).toEqual([100, 50, 300, 165]);
});
