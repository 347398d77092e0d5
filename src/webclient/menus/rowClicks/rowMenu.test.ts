import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { executeDrillDown } from '../../common/actions/drillDown';
import { chooseInMenu } from '../../common/menus/testMenus';
import { TCClick, TCMenu, TCMenuEvent } from './definedRows';
import { checkPreLoadedRows } from './preloadedRows';
import { TDOthers, TDRow, TDRowEAS, TDRowGraph } from './rowMenu';

/** Each command, "word value", with a mark for those that open an analysis. */
let sent: string[];

beforeEach(() => {
  sent = [];
  Object.assign(page, { aMetaTD: {}, bDesigner: false, bMultipleWindows: false, bLoading: 1 });
  page.aDimKeys[3] = [5, 6];
  Object.assign(page.aDimNames, { 3: ['Product', 'Region'] });
  Object.assign(page.aDimGroups, { 3: ['', ''] });
  const note = (mark: string) => (word: string, value: string) => sent.push(`${mark}${word} ${value}`);
  Object.assign(window, { TDRowEAS, TDRowGraph, EASParams: note(''), EASParamsNW: note('new: ') });
});
afterEach(() => Object.assign(page, { IsEAS: 0 }));

const press = new MouseEvent('click');
const row = [3, [[5, 6], [1]], 'TD1', '1_XWSep_7', 'North'] as const;

test.each([
  ['in place', {}, 'RowNav'],
  ['in the designer', { bDesigner: true }, 'new: RowNavEAS'],
  ['with a window for each drill', { bMultipleWindows: true }, 'new: RowNavEAS'],
  ['in place all the same', { bMultipleWindows: true, aMetaTD: { TD1: { 14: 1 } } }, 'RowNav'],
  ['with dimensions to exchange', { aMetaTD: { TD1: { 68: '5,6' } } }, 'new: RowNavEAS'],
])('a row drills %s', (_, settings, command) => {
  Object.assign(page, settings);
  TDRow(press, ...row, 0);
  chooseInMenu(6);
  expect(sent).toEqual([`${command} 6_XWSep_1_XWSep_7`]);
});

test('a table that drills in a fixed order asks nothing', () => {
  TDRow(null, ...row, 1);
  expect(sent).toEqual(['RowNav 5_XWSep_1_XWSep_7']);
});

test('a point of a chart opens a chart, the next row a table', () => {
  executeDrillDown(`TDRowEAS(event,3,[[5,6],[1]],'TD1','1_XWSep_7','North',0)`, press);
  chooseInMenu(5);
  TDRowEAS(press, ...row, 0);
  chooseInMenu(5);
  TDOthers(null, 'TD1', 'others');
  expect(sent.map((command) => command.split(' ')[1])).toEqual(['RowNavEASChart', 'RowNavEAS', 'OthersNav']);
});

test('in an analysis the ticked rows count, whichever was clicked', () => {
  const rows = [1, 2, 3].map((at) => `<tr MD="1_XWSep_${at}"><td><input type="checkbox" id="ck${at}"></td></tr>`);
  document.body.innerHTML = `<table>${rows.join('')}</table>`.repeat(2); // its columns that stay in view, and all
  for (const tick of document.querySelectorAll<HTMLElement>('#ck1, #ck3')) tick.click();
  page.IsEAS = 1;
  TDRow(null, ...row, 1);
  expect(sent).toEqual(['RowNav 5_XWSep_1_XWSep_1_XWDim_1_XWSep_3']);
});

test('in a chronological table members open by a choice and close at once', () => {
  TCMenu(press, 3, [[5, 6], []], '4_XWSep_', 'TD101', '', 1);
  chooseInMenu(6);
  TCMenu(null, 3, [[5], []], '4_XWSep_', 'TD101', '', 1);
  TCClick(null, 'TD101', 'Colapse', 8);
  expect(sent).toEqual(['DrillDown 6_XWSep_4_XWSep_', 'DrillDown 5_XWSep_4_XWSep_', 'Colapse 8']);
  Object.assign(page, { sOption: 'Expand', sNewValue: '9' });
  TCMenuEvent(1);
  expect(sent.at(-1), 'what the page itself has noted').toBe('Expand 9');
});

test('preloaded rows open one level at a time, in both halves of a table', () => {
  const halves = ['', '_FreezeDims'].map((half) => {
    const lines = [1, 2, 3, 2, 1].map((level) => {
      const closed = level > 1 ? ' style="display:none"' : '';
      return `<tr nPreLoadedLevel="${level}"${closed}><td><img src="img_arrowclose.gif"></td></tr>`;
    });
    return `<table><tbody id="BTTD12${half}">${lines.join('')}</tbody></table>`;
  });
  document.body.innerHTML = halves.join('');
  const rows = [...document.querySelectorAll('tr')];
  /** The arrows of the rows that show: v for an open one. */
  const shown = () => {
    const texts = rows.map((line) => (line.style.display === 'none' ? '' : arrow(line)));
    return [texts.slice(0, 5).join(''), texts.slice(5).join('')];
  };
  const arrow = (line: Element) => (line.querySelector('img')?.src.includes('open') ? 'v' : '>');
  const click = (place: number) => {
    const event = new MouseEvent('click', { bubbles: true });
    const results: boolean[] = [];
    const check = (press: Event) => results.push(checkPreLoadedRows(press));
    rows[place]?.addEventListener('click', check, { once: true });
    rows[place]?.querySelector('img')?.dispatchEvent(event);
    return results[0];
  };
  expect(click(5)).toBe(false);
  expect(shown()).toEqual(['v>>>', 'v>>>']);
  click(1);
  expect(shown()).toEqual(['vv>>>', 'vv>>>']);
  click(0);
  expect(shown()).toEqual(['>>', '>>']);
  click(0);
  expect(shown()).toEqual(['v>>>', 'v>>>']);
  expect(click(4)).toBe(true);
});
