import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { answerRequest } from '../../data/dataPage/testFrame';
import type { TestCell } from '../../data/dataPage/testPage';
import { getDimFName } from '../../data/filterText/dimensions';
import '../clicks/clickCellFill';
import { fillTogether, resetCellFilled } from '../filledState';
import { setCellFill } from '../painting/setCellFill';
import { declareCell, forgetCells } from '../testCells';

const clicks: unknown[][] = [];
Object.assign(window, { EASMenu: (_: Event, ...values: unknown[]) => clicks.push(values) });
// Data frames look for the colours of alarms in the page around them.
const aProperties = { 7: [7, 'Low', 'B42318', 'FEF3F2', '', '', false, false, false, ''] };
Object.assign(parent, { getDimFName, aProperties });

beforeEach(() => {
  forgetCells();
  page.aVariables = { '[all]': 2000, '[note]': '<i>' };
  clicks.length = 0;
  document.body.innerHTML = '<div id="ENL1_td"></div>';
});

/** A text over regions with their amount (11) and units (12), written from these rows. */
function write(template: string, rows: readonly (readonly TestCell[])[], colours = '1_XWSep_0'): string {
  const sFormula = `1_Region,11,12_XWSep_${template}_XWSep_${colours}`;
  const settings = { sFormula, sDims: '1', aVDims: '1,2', sFormat: '' };
  for (const [id, nIndicator] of [
    ['ENL1', 11],
    ['ENL1_12', 12],
  ] as const)
    declareCell(id, { ...settings, nIndicator }).compID = 'GC1';
  answerRequest('GC1', rows, { aDims: ['1'], aIndAlarms: [[[7, '<', '4', '', '', true, 0]]] });
  for (const place of [0, 1]) setCellFill(place);
  return document.getElementById('ENL1_td')?.textContent ?? '';
}

const REGIONS = [
  ['2 South <b>', 1500, 6],
  ['1 North', 500, 4],
];

test('the text is written for each row, in the order of the names', () => {
  const cases: [template: string, rows: typeof REGIONS, text: string][] = [
    ['@[(1_Region) Region]@: @[(11) Amount]@, ', REGIONS, 'North: 500, South <b>: 1,500, '],
    ['@[(1_Region)]@@[(11)]@ of [all] [gone]', [], '0 of 2,000 [gone]'],
    ['{= @[(11) Amount]@ / [All] * 100}% ', REGIONS, '25% 75% '],
    ['{= @[(11)]@ / 1000 } ', REGIONS, '0.50 1.50 '],
    ['{= @[(11)]@ &gt; 1000} {=} {= what} ', REGIONS.slice(0, 1), 'true #error() #error( what) '],
    ['@[(99) Gone]@[note]', REGIONS.slice(0, 1), '<i>'],
    ['<table><tr><td>Region</td></tr><tr><td><p>@[(1_Region)]@</p></td></tr></table>', REGIONS, 'RegionNorthSouth <b>'],
  ];
  for (const [template, rows, text] of cases) {
    forgetCells();
    page.aVariables = { '[all]': 2000, '[note]': '<i>' };
    expect(write(template, rows), template).toBe(text);
  }
});

test('a value opens the menu to drill into it, in its row, and nothing runs that stands beside it', () => {
  write('<img src="data:," onerror="alert()">@[(12) Units]@', REGIONS);
  expect(document.querySelector('[onerror]')).toBeNull();
  document.querySelectorAll('span')[1]?.click();
  const member = '[%#XylarCube3#%].[1].[2]';
  const value = `12;0|1|4|2024-03-01|2024-03-01|-1|1|1_1||-1_XWSDSS_${member}_XWSDSS__XWSDSS_`;
  expect(clicks).toEqual([[3, [[2]], value]]);
});

test('values in alarm take its colours, as far as the text wants them', () => {
  const colours = ['0_XWSep_0', '1_XWSep_0', '1_XWSep_1'].map((wanted) => {
    forgetCells();
    write('@[(11)]@', [['1 North', 3, 1]], wanted);
    const { color, backgroundColor } = (document.querySelector('span') as HTMLElement).style;
    return [color, backgroundColor];
  });
  const red = 'rgb(180, 35, 24)';
  const pale = 'rgb(254, 243, 242)';
  expect(colours).toEqual([
    ['', ''],
    [red, ''],
    [red, pale],
  ]);
});

test('a text waits for all of its values, each time anew', () => {
  write('@[(11)]@/@[(12)]@', [['1 North', 5, 1]]);
  answerRequest('GC1', [['1 North', 6, 2]], { aDims: ['1'] });
  setCellFill(0);
  expect(document.body.textContent).toBe('5/1');
  setCellFill(1);
  expect(document.body.textContent).toBe('6/2');
  resetCellFilled();
  answerRequest('GC1', [['2 South', 7, 3]], { aDims: ['1'] });
  for (const place of [0, 1]) setCellFill(place);
  expect(document.body.textContent).toBe('7/3');
});

test('of values that come together, the text takes in also those behind it', () => {
  write('@[(11)]@/[sales]', [['1 North', 5, 1]]);
  declareCell('CELL2', { sVarName: 'Sales' }).compID = 'GC1';
  fillTogether(() => {
    for (const place of [0, 1, 2]) setCellFill(place);
  });
  expect(document.body.textContent).toBe('5/5');
});
