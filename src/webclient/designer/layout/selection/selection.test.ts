import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { parentPage } from '../../../common/windows/parentPage';
import { boxOf, drag, layOut } from '../testLayout';
import { selComponentUpdated, selectForMenu, selectSeveralAgain, selMovingObject } from './again';
import { selComponentHint } from './hint';
import { registerMovingObject } from './registration';
import { isAMovingObjectEmpty } from './releasing';

const showPropsLayout = vi.fn();
const at = (id: string) => document.getElementById(id) as HTMLElement;

/** Three values, a table, a group and a locked value. */
function openDesigner() {
  const components = ['115_1', '115_2', '115_3', '155_1', '334_1', '115_9'];
  const places = components.map((id, index): [string, [number, number, number, number]] => [
    id,
    [0, 100 * index, 80, 80],
  ]);
  const BLOCKED = Object.fromEntries(components.map((id): [string, 0 | 1] => [id, id === '115_9' ? 1 : 0]));
  const { commands } = layOut(Object.fromEntries(places), { BLOCKED });
  for (const id of components) registerMovingObject(at(id));
  Object.assign(window, { showPropsLayout, bCtrlPressed: false });
  return commands;
}

beforeEach(() => {
  showPropsLayout.mockReset();
  Object.assign(parentPage() ?? {}, { objWDDialog: null });
});

/** "+" in front: with Ctrl. */
function press(...presses: string[]): void {
  for (const id of presses) {
    page.bCtrlPressed = id.startsWith('+');
    drag(at(id.replace('+', '')), []);
  }
}

function selected(): string {
  const others = Object.values(page.aMovingObject).flatMap((frame) => frame?.divOrig?.id ?? []);
  return [page.oMovingObject?.divOrig?.id ?? 'nothing', ...others].join(' ');
}

test.each([
  [['115_1', '115_2'], '115_2', '115_2'],
  [['+115_1'], '115_1', '115_1'],
  [['115_1', '+115_2', '+115_3'], '115_1 115_2 115_3', 'multi_sel'],
  [['115_1', '+115_2', '+115_3', '+115_1'], '115_2 115_3', 'multi_sel'], // the next one takes its place
  [['115_1', '+115_2', '+115_2'], '115_1', '115_1'],
  [['115_1', '+115_1'], '115_1', '115_1'],
  [['115_1', '+115_2', '115_2'], '115_2 115_1', 'multi_sel'], // the others are aligned by the last one pressed
  [['115_1', '+115_2', '115_1'], '115_1 115_2', 'multi_sel'],
  [['115_1', '+115_2', '115_3'], '115_3', '115_3'],
  [['115_1', '+115_2', '+334_1'], '334_1', '334_1'], // groups are selected alone
])('presses on %s select %s', (presses, expected, properties) => {
  openDesigner();
  press(...presses);
  expect([selected(), showPropsLayout.mock.lastCall?.[0]]).toEqual([expected, properties]);
  expect(document.querySelectorAll('.selectionFrame')).toHaveLength(expected.split(' ').length);
});

test('Ctrl adds a table by its head, whose click waits, and moves nothing, though the panel takes the keyboard', () => {
  const commands = openDesigner();
  at('155_1').innerHTML = '<table><tr><th id="head">Sales</th></tr></table>';
  const clicked = vi.fn();
  at('head').onclick = clicked;
  press('115_1');
  showPropsLayout.mockImplementation(() => {
    page.bCtrlPressed = false;
  });
  page.bCtrlPressed = true;
  drag(at('head'), [[50, 0]]);
  at('head').click();
  expect([selected(), clicked.mock.calls, commands]).toEqual(['115_1 155_1', [], []]);
});

test('what is selected together moves together; a locked component only shows its properties', () => {
  const commands = openDesigner();
  press('115_1', '+115_2');
  page.bCtrlPressed = false;
  drag(at('115_2'), [[100, 0]]);
  expect([boxOf('115_1')[0], boxOf('115_2')[0], commands.length]).toEqual([100, 100, 1]);
  drag(at('115_9'), [[100, 0]]);
  expect([boxOf('115_9')[0], selected(), commands.length]).toEqual([0, '115_9', 1]);
  expect(showPropsLayout).toHaveBeenLastCalledWith('115_9', []);
});

test('a menu selects what it is for, unless that is selected already', () => {
  openDesigner();
  press('115_1', '+115_2');
  selectForMenu(at('115_2'));
  expect(selected()).toBe('115_1 115_2');
  at('115_3').focus();
  showPropsLayout.mockImplementationOnce(() => at('115_3').blur()); // the panel takes the keyboard
  selectForMenu(at('115_3'));
  expect([selected(), document.activeElement]).toEqual(['115_3', at('115_3')]);
});

test('menus and keys select an element of another name than its component; a closed menu holds no properties back', () => {
  openDesigner();
  at('115_3').id = 'PGB1';
  press('115_1');
  selectForMenu(at('PGB1'));
  expect(selected()).toBe('PGB1');
  selMovingObject('115_1', true);
  expect(page.bRightClick).toBe(false);
  at('PGB1').dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  expect([selected(), showPropsLayout.mock.lastCall]).toEqual(['PGB1', ['100_1', []]]);
  at('115_1').id = 'HFD_4';
  at('115_2').id = 'DDFD_4';
  selectForMenu(at('DDFD_4')); // the list below the head of a filter
  expect(selected()).toBe('HFD_4');
});

test('a component is found by the other names of its element, and commands name the component', () => {
  const commands = openDesigner();
  at('115_1').id = 'PGB1';
  at('115_2').id = 'LINE1';
  selMovingObject('100_1');
  expect(selected()).toBe('PGB1');
  drag(at('LINE1'), [[50, 0]]);
  expect(commands.map(([component]) => component)).toEqual(['176_1']);
});

test('a press that selects takes the keyboard from fields; one on a scroll bar begins no move', () => {
  openDesigner();
  const field = document.createElement('input');
  document.body.append(field);
  field.focus();
  press('115_1');
  expect(document.activeElement).toBe(document.body);
  at('115_1').innerHTML = '<div id="bar" attScroll="1">scroll bar</div>';
  const reached = vi.fn();
  at('bar').addEventListener('mousedown', reached);
  press('bar');
  expect([selected(), reached.mock.calls.length]).toEqual(['115_1', 1]);
});

test('a cell with a click of its own gets the press, and the head of a selected table shows its column', () => {
  openDesigner();
  at('155_1').innerHTML = '<table><tr><th id="head">Sales</th></tr><tr><td id="cell">1</td></tr></table>';
  const clicked = vi.fn();
  for (const id of ['cell', 'head']) at(id).onclick = () => clicked(id);
  const reached = vi.fn();
  at('cell').addEventListener('mousedown', reached);
  press('cell');
  expect([selected(), reached.mock.calls.length, showPropsLayout.mock.calls]).toEqual(['155_1', 1, []]);

  const sWDComp = ['155_1', 1, 2, 'TD1', 'nCol=2&nInd=11'].join('_XWColInfo_');
  Object.assign(parentPage() ?? {}, { objWDDialog: { close() {} }, sWDComp });
  press('+115_1');
  press('head');
  const PaintComponent = vi.fn(); // places what waits in the palette
  Object.assign(window, { PaintComponent });
  at('head').click(); // that of the press comes after it
  expect([clicked.mock.calls, selected()]).toEqual([[['head']], '155_1']);
  expect(PaintComponent).toHaveBeenCalledOnce();
  press('155_1', '+115_1', '155_1'); // from the column back to the table
  expect(showPropsLayout).toHaveBeenLastCalledWith('155_1', []);
});

test('in a report Ctrl adds elements, and the last one pressed is the main selection', () => {
  const commands = openDesigner();
  page.sWhatSource = 'report';
  press('115_1', '+115_2', '+115_1');
  expect([selected(), page.oMovingObject?.divOrig?.id]).toEqual(['115_1 115_1 115_2', '115_1']);
  expect(document.querySelectorAll('.selectionFrame')).toHaveLength(2);
  page.bCtrlPressed = false;
  drag(at('115_1'), [[50, 0]]); // several don't follow the pointer there
  expect([boxOf('115_1')[0], commands]).toEqual([0, []]);
  press('115_3');
  expect([selected(), document.querySelectorAll('.selectionFrame').length]).toEqual(['115_3 115_3', 1]);
  press('+115_1', '+DivDash');
  expect([selected(), document.querySelectorAll('.selectionFrame').length]).toEqual(['nothing 115_3 115_1', 2]);
  press('DivDash');
  expect([selected(), document.querySelectorAll('.selectionFrame').length]).toEqual(['nothing', 0]);
});

test('a hint shows a component beside the selection, but is no part of it', () => {
  openDesigner();
  at('115_2').id = 'PGB2';
  press('115_1');
  selComponentHint('115_7');
  expect(isAMovingObjectEmpty()).toBe(true);
  selComponentHint('100_2');
  expect([selected(), isAMovingObjectEmpty(), isAMovingObjectEmpty(true)]).toEqual(['115_1 PGB2', false, true]);
  const handle = () => Object.values(page.aMovingObject)[0]?.divBack?.divUL.style.backgroundColor;
  expect(handle()).toBe('rgb(249, 223, 160)');
  press('+115_3');
  expect(handle()).toBe('rgb(243, 243, 243)');
  press('PGB2');
  expect(selected()).toBe('PGB2');
});

test('a component whose size has changed gets a new frame, unless the panel is about one of its columns', () => {
  openDesigner();
  const show = (sWDComp: string, close: (() => void) | null = () => undefined) =>
    Object.assign(parentPage() ?? {}, { objWDDialog: { close, fields: { compID: '155_1', sWDComp } } });
  show('155_1_XWColInfo_1');
  selComponentUpdated();
  expect(selected()).toBe('nothing');
  show('155_1', null); // it has closed
  selComponentUpdated();
  expect(selected()).toBe('nothing');
  show('155_1');
  selComponentUpdated();
  expect([selected(), showPropsLayout.mock.calls]).toEqual(['155_1', []]);
  at('115_1').id = 'DDFD_4';
  selMovingObject('140_4', true);
  expect([selected(), showPropsLayout.mock.calls]).toEqual(['DDFD_4', [['140_4', []]]]);
  at('115_2').id = 'SH140_4'; // shown as a table, it has its list inside
  selMovingObject('140_4');
  expect(selected()).toBe('SH140_4');
});

test('several stay selected when their page loads again, as long as the panel is about them', () => {
  openDesigner();
  const panel: { close: (() => void) | null } = { close: () => undefined };
  Object.assign(parentPage() ?? {}, { objWDDialog: panel });
  at('115_1').id = 'HFD_4';
  at('115_3').id = 'DTD1_CHART';
  press('115_2', '+HFD_4', '+DTD1_CHART');
  const before = selected();
  openDesigner();
  at('115_1').id = 'SH140_4'; // the filter shows as a table now
  at('115_3').id = 'DTD1_CHART';
  selectSeveralAgain();
  expect([selected(), before]).toEqual(['115_2 SH140_4 DTD1_CHART', '115_2 HFD_4 DTD1_CHART']);
  openDesigner();
  panel.close = null;
  selectSeveralAgain();
  expect(selected()).toBe('nothing');
});
