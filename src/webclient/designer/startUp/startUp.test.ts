import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { checkCubes } from '../channel/pageUpdates';
import { watchCommands } from '../channel/testCommands';
import { boxOf, drag, layOut, select } from '../layout/testLayout';
import { mapMove } from '../maps/repainting';
import { body_keydown, body_keyup } from './keyboard';
import { RegObjects } from './registration';

const at = (id: string) => document.getElementById(id) as HTMLElement;

beforeEach(() => {
  Object.assign(page, { aMovingObject: {}, oMovingObject: null, jovrelRootMenu: null });
  page.aCompsInfo = { INFO: {}, SYNC: {}, FILTER: {}, BLOCKED: {} };
});
afterEach(() => {
  vi.restoreAllMocks();
  document.body.innerHTML = '';
  page.aCompsStg = [];
});

test.each<[string, string[], string[]]>([
  ['155_1', ['155_1', 'DTD1_CHART'], ['155_1', 'DTD1_CHART']],
  ['82_5', ['82_5', 'DTD105_CHART'], ['82_5', 'DTD105_CHART']],
  ['115_2', ['115_2', 'CHARTCELLP2'], ['115_2', 'CHARTCELLP2']],
  ['140_3', ['FDIM3', 'HFD_3'], ['HFD_3']],
  ['140_3', ['140_3', 'HFD_3'], ['140_3']],
  ['176_1', ['LINE1'], ['LINE1']],
  ['161_1', [], []],
])('%s, shown by %s, is selected by presses on %s', (component, elements, expected) => {
  layOut(Object.fromEntries(elements.map((id) => [id, [0, 0, 9, 9]])));
  page.aCompsStg = [component];
  RegObjects();
  const selecting = elements.filter((id) => {
    drag(at(id), []);
    return page.oMovingObject?.divOrig === at(id);
  });
  expect(selecting).toEqual(expected);
});

test('an embedded report opens at once only when it follows the filters', () => {
  const link = [12, 'R5', '', '', '', '', '', '', 'F'];
  page.aCompsInfo.INFO = { '110_1': link, '110_2': link };
  page.aCompsInfo.SYNC = { '110_1': '1', '110_2': '0' };
  page.aCompsStg = ['110_1', '110_2'];
  document.body.innerHTML = '<form id="ScenForm"><input id="key" name="key"><input id="FILTERS" name="FILTERS"></form>';
  const opened: string[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    opened.push([this.target, ...new FormData(this).values()].join(' '));
  });
  RegObjects();
  expect(opened).toEqual(['ENL1 R5 F']);
});

test('Delete and arrows act on what is selected, but not where somebody types or a window or a menu is open', () => {
  const { stage, commands: moves } = layOut({ '155_1': [50, 0, 90, 90] });
  const commands = watchCommands();
  select('155_1');
  stage.insertAdjacentHTML('afterend', '<input><div role="dialog"></div>');
  const press = (keyCode: number, target: Element = document.body) => {
    const event = new KeyboardEvent('keydown', { keyCode, bubbles: true, cancelable: true });
    target.addEventListener('keydown', (pressed) => body_keydown(pressed as KeyboardEvent), { once: true });
    target.dispatchEvent(event);
    return event.defaultPrevented;
  };
  for (const inside of document.querySelectorAll('input, [role=dialog]'))
    expect([press(46, inside), press(37, inside)]).toEqual([false, false]);
  Object.assign(page, { jovrelRootMenu: { isOpen: true } });
  expect([press(46), press(37)]).toEqual([false, false]);
  expect([moves, commands()]).toEqual([[], []]);

  page.jovrelRootMenu = null;
  expect(press(37)).toBe(true);
  expect([boxOf('155_1'), commands()]).toEqual([[40, 0, 90, 90], []]);
  press(46);
  expect([at('155_1'), commands()]).toEqual([null, [['155_1', 'Delete', '', 1]]]);
  press(17);
  expect(page.bCtrlPressed).toBe(true);
  body_keyup(new KeyboardEvent('keyup', { keyCode: 17 }));
  expect(page.bCtrlPressed).toBe(false);
});

test('a map that is resized is drawn for its new size; one with markers is not when it only moves', () => {
  document.body.innerHTML =
    '<div id="box"><div id="MAP1"></div></div><div id="MapReg1"></div><div id="DivDash"><i id="MAP3"></i></div>';
  const plotMapChart = vi.fn();
  const googleMaps_MapReg2 = vi.fn();
  Object.assign(window, { plotMapChart, googleMaps_MapReg2 });
  const regions = { index: 1, effect: 'XMF', width: 300, height: 200 };
  const markers = { index: 2, effect: 'Markers_Pin', width: 300, height: 200 };
  Object.assign(page, { oXylarMaps: { MapReg1: regions, MapReg2: markers, MapReg3: { ...regions, index: 3 } } });
  mapMove('180_1', '20,30,400,200,1');
  expect(plotMapChart).toHaveBeenCalledExactlyOnceWith(regions, 'MapReg1');
  expect(document.getElementById('MapReg1')?.style.width).toBe('400px');
  const placed = 'width: 400px; height: 200px; left: 20px; top: 30px;';
  expect(document.getElementById('box')?.style.cssText).toBe(placed);
  mapMove('180_3', '20,30,400,200'); // with the dashboard around it
  expect(['MAP3', 'DivDash'].map((id) => document.getElementById(id)?.style.cssText)).toEqual([placed, '']);
  mapMove('180_2', '20,30,300,200');
  expect(googleMaps_MapReg2).not.toHaveBeenCalled();
  mapMove('180_2', '20,30,300,250');
  expect(googleMaps_MapReg2).toHaveBeenCalledOnce();
});

test('the page comes anew for a cube that it does not know', () => {
  document.body.innerHTML = '<form id="ScenForm"></form>';
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue(undefined);
  page.aCubeNames = { 5: 'Sales' };
  checkCubes('0,5');
  checkCubes(5); // pages write a single key as a number
  expect(submit).not.toHaveBeenCalled();
  checkCubes('5,7');
  expect(submit).toHaveBeenCalledOnce();
});
