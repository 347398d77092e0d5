import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { boxOf, drag, layOut, select } from '../testLayout';

const at = (id: string) => document.getElementById(id) as HTMLElement;

test.each(['mouse', 'finger'] as const)(
  'a component that the %s drags snaps to the grid, and the server learns of it',
  (by) => {
    const { commands, stage } = layOut({ '115_1': [100, 50, 200, 60], '170_1': [0, 300, 100, 100] });
    const { divBack } = select('115_1');
    drag(
      at('115_1'),
      [
        [20, 1],
        [17, 1],
      ],
      by,
    );
    expect([boxOf('115_1'), divBack?.offsetLeft]).toEqual([[130, 50, 200, 60], 123]);
    select('170_1');
    drag(at('170_1'), [[-90, 25]], by);
    expect(commands).toEqual([
      ['115_1', 'Move', '130,50,200,60,0', 0],
      ['170_1', 'MoveChart', '0,320,100,100,0', 0],
    ]);
    expect(stage.querySelector('[id^=divtempmove]')).toBeNull();
  },
);

test('a click moves nothing, even where the hand shakes and the component lies off the grid', () => {
  const { commands } = layOut({ '115_1': [133, 57, 200, 60] });
  select('115_1');
  drag(at('115_1'), [[-1, 1]]);
  expect([boxOf('115_1'), commands]).toEqual([[133, 57, 200, 60], []]);
});

test('a press that moves nothing places what is pressed in the palette, whose click the copy would keep', () => {
  layOut({ '115_1': [100, 50, 200, 60] });
  const PaintComponent = vi.fn();
  Object.assign(window, { PaintComponent });
  select('115_1');
  drag(at('115_1'), [[50, 0]]);
  expect(PaintComponent).not.toHaveBeenCalled();
  drag(at('115_1'), []);
  expect(PaintComponent).toHaveBeenCalledOnce();
});

test('in a report an element stays where it is let go, and nothing is sent', () => {
  const { commands } = layOut({ text: [100, 50, 200, 60] });
  Object.assign(window, { sWhatSource: 'report' });
  select('text');
  drag(at('text'), [[37, 2]]);
  expect([boxOf('text'), commands]).toEqual([[137, 52, 200, 60], []]);
  expect(at('text')).toMatchObject({ Rep_left: 137, Rep_top: 52 });
});

test('Escape leaves a component where it was', () => {
  const { commands, stage } = layOut({ '115_1': [100, 50, 200, 60] });
  select('115_1');
  const send = (type: string, clientX: number) =>
    at('115_1').dispatchEvent(new MouseEvent(type, { clientX, clientY: 60, bubbles: true }));
  send('mousedown', 110);
  send('mousemove', 210);
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  send('mouseup', 210);
  expect([boxOf('115_1'), commands, stage.querySelector('.layoutCopy')]).toEqual([[100, 50, 200, 60], [], null]);
});

test('several components move together; a locked one stays, none leaves the dashboard, and one command tells of all', () => {
  const places = { '115_1': [100, 100, 50, 50], '115_2': [20, 200, 50, 50], '115_3': [300, 300, 50, 50] } as const;
  const { commands } = layOut(places, { BLOCKED: { '115_3': 1 } });
  select('115_1', '115_2', '115_3');
  drag(at('115_1'), [
    [-60, 0],
    [20, 10],
  ]); // past the edge for the second one, and back
  expect(commands).toEqual([
    ['115_1_XWSep_115_2_XWSep_115_3', 'Move', '60,110,50,50_XWSep_0,210,50,50_XWSep_300,300,50,50', 0],
  ]);
  expect(boxOf('115_2')).toEqual([0, 210, 50, 50]);
});

test('a group takes its members along, and stays whole at the edge', () => {
  const { commands } = layOut({ '334_1': [100, 100, 200, 200], '115_1': [110, 110, 50, 50] });
  at('334_1').dataset.groupcomponents = '115_1,115_9';
  select('334_1');
  drag(at('334_1'), [
    [50, 20],
    [-400, 0],
  ]);
  expect([boxOf('334_1'), boxOf('115_1')]).toEqual([
    [150, 120, 200, 200],
    [160, 130, 50, 50],
  ]);
  expect(commands).toEqual([['334_1_XWSep_115_1', 'Move', '150,120,200,200_XWSep_160,130,50,50', 0]]);
});

test('what is dragged out of the dashboard is dropped at its edge', () => {
  layOut({ '115_1': [500, 50, 200, 60] });
  select('115_1');
  const element = at('115_1');
  const move = (type: string, clientX: number, relatedTarget: Element | null = null) =>
    element.dispatchEvent(new MouseEvent(type, { clientX, clientY: 60, bubbles: true, relatedTarget }));
  move('mousedown', 510);
  move('mousemove', 900);
  move('mouseout', 900, at('DivDash')); // still inside
  expect(boxOf('115_1')[0]).toBe(500);
  move('mouseout', 900, document.body);
  expect(boxOf('115_1')[0]).toBe(600);
});

test('a component held at the lower edge of the view scrolls the dashboard, and stays under the pointer', async () => {
  const { stage } = layOut({ '115_1': [100, 50, 200, 60] });
  stage.style.height = '3000px';
  const record = select('115_1');
  const height = innerHeight;
  const send = (type: string, clientY: number) =>
    at('115_1').dispatchEvent(new MouseEvent(type, { clientX: 150, clientY, bubbles: true }));
  send('mousedown', 80);
  for (let step = 1; step <= 60; step++) send('mousemove', 80 + ((height - 100) * step) / 60);
  send('mousemove', height - 21);
  send('mousemove', height - 20);
  await vi.waitFor(() => expect(scrollY).toBeGreaterThan(30));
  const copy = record.move?.main.copy.getBoundingClientRect();
  expect(copy?.top).toBeCloseTo(height - 50, 0);
  send('mouseup', height - 20);
  const scrolled = scrollY;
  expect(boxOf('115_1')[1]).toBe(Math.floor((height - 50 + scrolled) / 10) * 10);
  scrollTo(0, 0);
});

test('a press beside the selected component ends the selection', () => {
  const { stage } = layOut({ '115_1': [100, 50, 200, 60] });
  select('115_1');
  const press = (target: Element) => target.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  page.bStopPropagation = false; // what was pressed has a click of its own
  press(at('115_1'));
  expect(page.oMovingObject).not.toBeNull();
  page.bStopPropagation = true;
  press(stage);
  expect([page.oMovingObject, stage.childElementCount]).toEqual([null, 1]);
});
