/*
 * Runs drill texts in the forms in which an item may carry them, and compares the calls that
 * arrive with the expected ones. Recorders take the place of the drill functions on window, where
 * runCalls looks up drill names that have no entry of their own in the table of actions. They all
 * push to one shared list, which is emptied before each test. The last tests cover texts that
 * fail, the states in which drills are off, and the click of a variable's table.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { StagePage } from '../../../page';
import { executeDrillDown, executeHTMLClick } from './drillDown';

const stage = window as unknown as StagePage;
const calls: unknown[][] = [];
for (const name of ['DDRow', 'DDCell', 'EASMenu', 'TDRow', 'UpdStage', 'UpdStageSync', 'cleanInput', 'setFilterMap2'])
  Reflect.set(window, name, (...values: unknown[]) => calls.push([name, ...values]));

const click = new MouseEvent('click');
beforeEach(() => {
  calls.length = 0;
});

// Where a text holds one of the main calls, only that one runs, so cleanInput in front of
// UpdStageSync leaves no trace in the expected calls. UpdStage is not a main call, so there the
// whole text runs and cleanInput is expected first.
test.each<[form: string, text: string, ...expected: unknown[][]]>([
  ['a call', `DDCell(event,'TD1',3,'5\t12')`, ['DDCell', click, 'TD1', 3, '5\t12']],
  [
    'a call among other script',
    ` onclick="event.cancelBubble=true;DDRow(event,'TD1',3,2);return false;"`,
    ['DDRow', click, 'TD1', 3, 2],
  ],
  ['an attribute', ` onclick="DDRow(event,'TD1',3,2)" `, ['DDRow', click, 'TD1', 3, 2]],
  ['an attribute with bare quotes', ` onclick="DDRow(event,"TD1",0,1)"`, ['DDRow', click, 'TD1', 0, 1]],
  ['an escaped attribute', ` onclick=&quot;DDRow(event,&quot;TD1&quot;,0,1)&quot;`, ['DDRow', click, 'TD1', 0, 1]],
  ['a chart that puts the name in front', `onclick=DDCell(event,'TD1',3,5)`, ['DDCell', click, 'TD1', 3, 5]],
  [
    'a chart that names the attribute twice',
    `onclick= onclick="DDRow(event,'TD1',3,2)"`,
    ['DDRow', click, 'TD1', 3, 2],
  ],
  [
    'a chart that dropped the name',
    ` syncf='3_XWSep2_1_XWSep2_L'Oréal' "cleanInput('TD1;TD2');UpdStageSync('TD1','f',this.getAttribute('syncf'))"`,
    ['UpdStageSync', 'TD1', 'f', "3_XWSep2_1_XWSep2_L'Oréal"],
  ],
  [
    'calls that belong together',
    `cleanInput('TD1');UpdStage('f', 'x');`,
    ['cleanInput', 'TD1'],
    ['UpdStage', 'f', 'x'],
  ],
  [
    'a region of a map',
    `javascript:setFilterMap2('p','XWSREMOVE','All','');`,
    ['setFilterMap2', 'p', 'XWSREMOVE', 'All', ''],
  ],
  [
    "a member's apostrophe on a region map",
    `EASMenu(event,3,[[1]],'[Region].[Region].[Côte d'Or]_XWSDSS_x','MapReg1')`,
    ['EASMenu', click, 3, [[1]], "[Region].[Region].[Côte d'Or]_XWSDSS_x", 'MapReg1'],
  ],
  [
    'a row escaped as a whole',
    String.raw`TDRow(event,3,[[]],\'TD1\',\'L\\'Oréal\',\'\')`,
    ['TDRow', click, 3, [[]], 'TD1', "L'Oréal", ''],
  ],
])('runs the drill of %s', (_form, text, ...expected) => {
  executeDrillDown(text, click);
  expect(calls).toEqual(expected);
});

test('a drill that cannot run is logged and nothing else happens', () => {
  stage.bJSLog = true;
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // FilterStage is a permitted drill name but has no recorder on window, so it counts as missing.
  // The UpdStage text brings no syncf attribute for its argument to read.
  for (const text of ['alert(1)', `FilterStage('x')`, `UpdStage('f', this.getAttribute('syncf'))`])
    executeDrillDown(text);
  expect(log).toHaveBeenCalledTimes(3);
  log.mockRestore();
});

test('the designer and the full-screen chart of the app run no drills', () => {
  stage.sWhatOpt = 'webdesigner';
  executeDrillDown(`DDRow(event,'TD1',3,2)`);
  // Both values live on window and outlast the test, so each is reset by hand; the first must be,
  // or the second drill would be stopped for the wrong reason.
  stage.sWhatOpt = '';
  stage.sExecutingClickOnChart = 'graphCont_1';
  executeDrillDown(`DDRow(event,'TD1',3,2)`);
  stage.sExecutingClickOnChart = '';
  expect(calls).toEqual([]);
});

test("a variable's click is that of the table that shows it, painted or made by the server", () => {
  document.body.innerHTML = `
    <div id="V1"><table data-onclick="UpdStage('f','1')"></table></div>
    <div id="V2"><table onclick="UpdStage('f','2')"></table></div>`;
  // The position of the bracketed name picks the id: Target is found as [Target] at 0, which gives
  // V1. Unknown is found nowhere, so it has no id and nothing is clicked.
  stage.ccVariables = ['[Target]', '[Limit]'];
  stage.aCoM = ['V1', 'V2'];
  for (const name of ['Target', 'Limit', 'Unknown']) executeHTMLClick(name);
  expect(calls).toEqual([
    ['UpdStage', 'f', '1'],
    ['UpdStage', 'f', '2'],
  ]);
});
