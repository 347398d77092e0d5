import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { answerRequest } from '../../data/dataPage/testFrame';
import type { TestCell } from '../../data/dataPage/testPage';
import { cBanner } from '../banners/banner';
import { AddCellCol } from '../declaration/elementOptions';
import { cPBarElement } from '../progressBars/side';
import { declareCell, forgetCells } from '../testCells';
import { setCellFill } from './setCellFill';

beforeEach(() => {
  forgetCells();
  page.bIsWDScs = false;
  page.aProperties = { 7: [7, 'Low', 'B42318', 'FEF3F2', '', '', true, false, false, 'low.png'] };
});

/** Declares the cell when there is none of that id, and shows this value in it. Below 4 it sets off an alarm. */
function paint(id: string, value: TestCell, settings: Parameters<typeof declareCell>[1] = {}): void {
  if (page.aCellsIdsIndex[id] === undefined) declareCell(id, settings).compID = 'GC1';
  const aIndAlarms = [[[7, '<', '4', '', '', true, 0] as const]];
  answerRequest('GC1', [[value]], { aDims: [], aIndKeys: [11], aIndNames: ['Amount'], aIndAlarms });
  setCellFill(page.aCellsIdsIndex[id] ?? -1);
}

test('a value is shown in its mask; a missing one leaves the element empty', () => {
  document.body.innerHTML = '<span id="CELL1"></span>';
  const element = document.getElementById('CELL1');
  page.aComponentList = { CELL1: false };
  paint('CELL1', 1234.5, { sFormat: '#,##0.00 €', sVarName: 'sales' });
  expect(element?.textContent).toBe('1,234.50 €');
  expect(page.aVariables['[sales]']).toBe(1234.5);
  expect(page.aComponentList.CELL1).toBe(true);
  paint('CELL1', null);
  expect(element?.textContent).toBe('');
  expect(page.aVariables['[sales]']).toBe(0);
});

test('the look of an alarm goes with the alarm', () => {
  document.body.innerHTML = '<span id="CELL1" style="color: green; left: 5px"></span>';
  const element = document.getElementById('CELL1') as HTMLElement;
  paint('CELL1', 3);
  expect(element.style).toMatchObject({ color: 'rgb(180, 35, 24)', backgroundColor: 'rgb(254, 243, 242)' });
  expect(element.style.backgroundImage).toBe('url("low.png")');
  paint('CELL1', 5);
  expect(element.style.cssText).toBe('color: green; left: 5px; cursor: pointer;');
});

test("the picture of an alarm lies over a block's value, which still takes the pointer", () => {
  document.body.innerHTML = '<div id="CELLP1"><table><tr><td>3</td></tr></table></div>';
  page.bIsWDScs = false;
  paint('CELLP1', 3);
  const value = document.querySelector('td');
  const { left = 0, top = 0 } = value?.getBoundingClientRect() ?? {};
  expect(document.querySelector('img')?.getAttribute('src')).toBe('low.png');
  expect(document.elementFromPoint(left + 2, top + 2)).toBe(value);
});

test('in a block of the web designer the alarm colours the cells of its table, see-through as declared', () => {
  document.body.innerHTML = '<div id="CELLP1"><table><tr><td tdtitle="1"></td><td tdvalue="1"></td></tr></table></div>';
  page.bIsWDScs = true;
  AddCellCol('CELLP1', true, true, false, 0, true, '', '', '', '', 0, 'Sales <b>');
  paint('CELLP1', 3, { sStyle: 'background-color:rgba(1, 2, 3, 0.4)' });
  const [title, value] = document.querySelectorAll('td');
  expect([title?.textContent, value?.textContent]).toEqual(['Sales <b>', '3']);
  expect(value?.style.backgroundColor).toBe('rgba(254, 243, 242, 0.4)');
});

test('the name stands where the element has its place', () => {
  const cases: [cells: number, place: number, shown: string[], title?: string][] = [
    [2, 0, ['Amount<br>&lt;b&gt;', '3'], 'Amount<BR><b>'],
    [1, 0, ['Amount 3']],
    [1, 2, ['Amount<br>3']],
    [2, 0, ['Amount', '3']],
    [2, 6, ['3', 'Amount']],
    [4, 3, ['', 'Amount', '', '3']],
    [4, 0, ['', '', '', '']],
  ];
  for (const [cells, place, shown, title] of cases) {
    forgetCells();
    document.body.innerHTML = `<div id="CELLP1"><table><tr>${'<td></td>'.repeat(cells)}</tr></table></div>`;
    AddCellCol('CELLP1', true, true, false, 0, true, '', '', '', '', place, title);
    paint('CELLP1', 3);
    expect(Array.from(document.querySelectorAll('td'), (cell) => cell.innerHTML)).toEqual(shown);
  }
});

test('the change from another value stands beside the value, whichever comes first', () => {
  const cases: [id: string, value: number, id2: string, value2: number, shown: string][] = [
    ['CELLP1', 150, 'CELLP1_C', 100, '↑50%'],
    ['CELLP1_C', 100, 'CELLP1', 50, '↓-50%'],
    ['CELLP1_C', 0, 'CELLP1', 50, '0%'],
  ];
  for (const [id, value, id2, value2, shown] of cases) {
    forgetCells();
    document.body.innerHTML = '<div id="CELLP1"><table><tr><td></td></tr></table></div><span id="CELLP1_Adv"></span>';
    AddCellCol('CELLP1', true, true, false, 0, false, '', '', '', '');
    paint(id, value);
    paint(id2, value2);
    expect(document.getElementById('CELLP1_Adv')?.textContent).toBe(shown);
  }
  paint('CELLP1_C', null); // a filter has left nothing to compare with
  expect(document.getElementById('CELLP1_Adv')?.textContent).toBe('');
});

test('a banner says what its value was changed by, also when the explorer, which knows the name, comes later', () => {
  vi.stubGlobal('parent', window);
  document.body.innerHTML = '<iframe id="treeFrame"></iframe>';
  const banner = new cBanner('BAN1', 'Arial', 12, '', '', 0, 0, 200, 50, true, 2, 'left', false, false, ':', '');
  banner.aInds.push(new cPBarElement(11, 'Amount', '', ''));
  page.aBanners = { BAN1: banner };
  const names: Record<string, string> = {};
  Object.assign(page, { getOperandName: (operand: number) => names[operand] ?? '' });
  paint('BAN1_1', 5, { Operand: 1, sFormat: '0' });
  expect(banner.Banner?.source.join()).toContain('Amount : 5');
  names[1] = '10 % more';
  document.getElementById('treeFrame')?.dispatchEvent(new Event('load'));
  expect(banner.Banner?.source.join()).toContain('Amount(10 % more) : 5');
  vi.unstubAllGlobals();
});
