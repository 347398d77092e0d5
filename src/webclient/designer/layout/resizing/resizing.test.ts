import { expect, test, vi } from 'vitest';
import type { HandleField } from '../selectionFrame/handles';
import { boxOf, drag, layOut, select } from '../testLayout';

type Box = ReturnType<typeof boxOf>;

function resize(id: string, handle: HandleField, by: [number, number], pointer?: 'finger'): Box {
  const { divBack } = select(id);
  drag(divBack?.[handle] as HTMLElement, [by], pointer);
  return boxOf(id);
}

test.each<[HandleField, [number, number], Box]>([
  ['divLR', [23, 39], [100, 50, 220, 90]],
  ['divUL', [20, 10], [120, 60, 180, 50]],
  ['divMR', [-400, 30], [100, 50, 10, 60]], // not less than one step of the grid
  ['divLM', [0, 900], [100, 50, 200, 550]], // not out of the dashboard
  ['divUR', [900, -900], [100, 0, 700, 110]],
])('the handle %s moves its edges', (handle, by, expected) => {
  const { commands } = layOut({ '115_1': [100, 50, 200, 60] });
  expect(resize('115_1', handle, by)).toEqual(expected);
  const [left, top, width, height] = expected;
  const record = JSON.stringify([{ compID: '115_1', left, top, width, height }]);
  expect(commands).toEqual([['115_1', 'multiselwizaction', record, 0]]);
});

test('a handle takes the press where text hangs over it; elsewhere the text moves its element', () => {
  layOut({ '10_1': [100, 50, 200, 20] });
  const title = document.getElementById('10_1') as HTMLElement;
  title.innerHTML = '<div style="position:absolute;width:200px;height:40px">A long title</div>';
  const { divBack } = select('10_1');
  const text = title.firstElementChild as HTMLElement;
  const { left, top } = divBack?.divLM.getBoundingClientRect() ?? new DOMRect();
  const press = (clientX: number, clientY: number) => {
    const send = (name: string, down: number) =>
      text.dispatchEvent(new MouseEvent(name, { clientX, clientY: clientY + down, bubbles: true, cancelable: true }));
    send('mousedown', 0);
    send('mousemove', 40);
    send('mouseup', 40);
    return boxOf('10_1');
  };
  expect(press(left + 3, top + 3)).toEqual([100, 50, 200, 60]);
  expect(press(150, 60)).toEqual([100, 90, 200, 60]);
});

test('a finger resizes too; while the server is busy, on a shaky click and with a group nothing happens', () => {
  const { commands } = layOut({ '115_1': [100, 50, 200, 60], '334_1': [0, 200, 100, 100] });
  expect(resize('115_1', 'divMR', [50, 0], 'finger')).toEqual([100, 50, 250, 60]);
  expect(resize('115_1', 'divMR', [-1, 1])).toEqual([100, 50, 250, 60]);
  expect(resize('334_1', 'divMR', [50, 0])).toEqual([0, 200, 100, 100]);
  Object.assign(window, { bLoading: 0 });
  expect(resize('115_1', 'divMR', [50, 0])).toEqual([100, 50, 250, 60]);
  expect(commands).toHaveLength(1);
});

test('a line in a report becomes longer, not thicker, and hears of it', () => {
  const { commands } = layOut({ line: [100, 50, 200, 1] });
  const afterResize = vi.fn();
  Object.assign(window, { sWhatSource: 'report' });
  Object.assign(document.getElementById('line') ?? {}, { afterResize });
  expect(resize('line', 'divMR', [33, 0])).toEqual([100, 50, 233, 1]);
  expect([afterResize.mock.calls.length, commands]).toEqual([1, []]);
});
