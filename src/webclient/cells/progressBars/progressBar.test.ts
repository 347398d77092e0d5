import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cPBar, setPBarData } from './progressBar';
import { cPBarElement } from './side';
import { removeCSSText } from './styleText';

type Bar = Partial<Omit<cPBar, '_Paint' | '_reset'>>;

beforeEach(() => {
  document.body.innerHTML = '<div id="PGB1"></div>';
});

/** 200 by 24 pixels at 10, 5. */
function declareBar(settings: Bar = {}): cPBar {
  const target = new cPBarElement(14, "Year's<BR>target", '#,##0', 'position:absolute;background-image:url(a.png)');
  const amount = new cPBarElement(11, 'Amount', '#,##0', 'position:absolute;color:red');
  const bar = new cPBar('PGB1', true, target, amount, 'May', 200, 10, 5, 24, ...FLAGS, 100, -1, '');
  page.aPBars = { PGB1: Object.assign(bar, settings) };
  return bar;
}
const FLAGS = [false, false, false, true, false, false] as const;

function fill(amount: number, target: number, periods: [string, string] = ['', '']): void {
  setPBarData('PGB1_1', target, '#,##0', '', 4, periods[1]);
  setPBarData('PGB1_2', amount, '#,##0.0', '', 5, periods[0]);
}

/** Each part by the end of its id, with its left, top, width and height, and its text. */
const drawn = () =>
  Array.from(document.querySelectorAll<HTMLElement>('#PGB1 > table'), ({ id, style, textContent }) => {
    const place = [style.left, style.top, style.width, style.height].map((length) => length.replace('px', ''));
    return `${id.slice(4)} ${place.join()} ${textContent?.trim()}`.trim();
  });

test('a bar fills as far as the share goes; what it says and where a click leads belongs to each side', () => {
  declareBar();
  page.aComponentList = { PGB1: false };
  setPBarData('PGB1_1', 1000, '#,##0', '', 4);
  expect([drawn(), page.aComponentList.PGB1]).toEqual([[], false]);
  setPBarData('PGB1_2', 750, '#,##0.0', '', 5);
  expect(page.aComponentList.PGB1).toBe(true);
  expect(drawn()).toEqual(['_1 160,,50,', '_2 10,,150,', '_1_0 10,,200, 75 %', '_1_1 160,,50,', '_2_2 10,,150,']);
  const [, , , rest, progress] = document.querySelectorAll<HTMLElement>('#PGB1 > table');
  expect(progress?.title).toBe("Amount ( 750.0 )  Vs Year's target ( 1,000) May - 75 %");
  expect([rest?.dataset.onclick, progress?.dataset.onclick]).toEqual([
    'clickCellFill(event,4)',
    'clickCellFill(event,5)',
  ]);
  expect(rest?.style.backgroundImage).not.toContain('a.png');
});

test('each form has its parts in their places', () => {
  const cases: [settings: Bar, amount: number, parts: string[]][] = [
    [{}, 1500, ['_2 10,,200, 150 %']],
    [{}, 10, ['_1 10,,200, 1 %']],
    [{ bShowImprove: true }, 750, ['_1 10,,200, -25 %']],
    [
      { nMax: 200, bShowDecimals: true },
      750,
      ['_1 85,,125,', '_2 10,,75,', '_1_0 10,,200, 75.00 %', '_1_1 85,,125,', '_2_2 10,,75,'],
    ],
    [{ bTermometer: true, sTitle: 'Sales' }, 1500, ['_2 10,5,200,24']],
    [{ bTermometer: true, bShowText: true, sTitle: 'Sales' }, 1500, ['_2 10,5,200,24 Sales 150 %']],
    [{ bLine: true }, 1500, ['_1 10,5,200,24', '_2 187,5,23,24']],
    [{ bLine: true }, 500, ['_1 10,,200,', '_2 87,,23,', '_1_0 10,,200, 50 %', '_1_1 10,,200,', '_2_2 87,,23,']],
    [
      { bHorizontal: false },
      750,
      ['_1 10,5,200,6', '_2 10,11,200,18', '_1_0 10,,200, 75 %', '_1_1 10,5,200,6', '_2_2 10,11,200,18'],
    ],
    [
      { bHorizontal: false, bLine: true, bTermometer: true, bShowText: true },
      0,
      ['_1 10,5,200,24 0 %', '_2 10,6,200,23'],
    ],
    [{ bEditionMode: true }, 1500, ['_2 0,,200, 150 %']],
  ];
  for (const [settings, amount, parts] of cases) {
    declareBar(settings);
    fill(amount, 1000);
    expect(drawn(), JSON.stringify(settings)).toEqual(parts);
  }
  declareBar().Right.nIndicator = 0;
  fill(750, 1000);
  expect([drawn()[2], document.querySelector('#PGB1 [title]')]).toEqual(['_1_0 10,,200,', null]);
});

test('a full bar shows its end; where an empty one begins, its own style decides', () => {
  const { Left, Right } = declareBar();
  Left.sStyle = 'border:0';
  Right.sStyle = 'border:0';
  const border = () => document.querySelector<HTMLElement>('#PGB1 > table')?.style;
  fill(1500, 1000);
  expect(border()?.borderRight).toBe('1px solid black');
  fill(0, 1000);
  expect(border()?.borderLeftWidth).toBe('0px');
});

test('a small part is as small on the screen', () => {
  for (const bHorizontal of [true, false]) {
    declareBar({ bHorizontal, nHeight: 200 });
    fill(15, 1000);
    const part = document.getElementById('PGB1_2');
    expect(bHorizontal ? part?.offsetWidth : part?.offsetHeight).toBe(3);
  }
});

test('periods are those of the values, and the left one is named where it differs', () => {
  const cases: [declared: string, periods: [string, string], title: string][] = [
    ['2019|2020', ['', ''], ') 2019 Vs Target ( 0) 2020 - 0 %'],
    ['2020|2020', ['', ''], ')  Vs Target ( 0) 2020 - 0 %'],
    ['May', ['June', 'June'], ')  Vs Target ( 0) June - 0 %'],
    ['', ['June', 'June'], ')  Vs Target ( 0)  - 0 %'],
  ];
  for (const [declared, periods, title] of cases) {
    declareBar({ sDateDesc: declared }).Right.sName = 'Target';
    fill(5, 0, periods);
    expect(document.querySelector<HTMLElement>('#PGB1_1')?.title).toContain(title);
  }
});

test('a bar that waits for new values keeps its drawing until both are there', () => {
  const bar = declareBar();
  fill(750, 1000);
  bar._reset();
  setPBarData('PGB1_2', 500, '#,##0', '', 5);
  expect(drawn()[2]).toContain('75 %');
  setPBarData('PGB1_1', 1000, '#,##0', '', 4);
  expect(drawn()[2]).toContain('50 %');
});

test('a property goes from a style, the others stay', () => {
  const style = 'Color:red; BACKGROUND-Image : url(https://a/b.png);; ;left:1px;x';
  expect(removeCSSText(style, 'Background-image')).toBe('color: red; left: 1px');
  expect(removeCSSText(style, 'left')).toBe('color: red; background-image: url(https://a/b.png)');
});
