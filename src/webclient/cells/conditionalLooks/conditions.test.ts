import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { answerRequest } from '../../data/dataPage/testFrame';
import { CalcCellFill } from '../calculated/calculateAll';
import { AddCellCol } from '../declaration/elementOptions';
import { setCellFill } from '../painting/setCellFill';
import { declareCell, forgetCells } from '../testCells';

const OWN = '//*MySelft*//';

beforeEach(() => {
  forgetCells();
  Object.assign(page, { bIsWDScs: false, jsDir: '/', repository: 'projects/demo', aProperties: {} });
});

/** A condition with its look: bold, and these colours and image. */
const look = (condition: string, color = '', background = '', image = '') =>
  `1|x|${condition.replaceAll('|', '_XWPipe_')}||${image}|1|0|0|${color}|${background}`;

function declare(id: string, ...looks: string[]): void {
  AddCellCol(id, true, true, false, 0, false, '', '', '', looks.join('_XWSep_'));
}

test('the first condition that holds counts; one that cannot be read holds no others up', () => {
  page.aVariables = { '[goal]': 100 };
  const cases: [conditions: string[], value: number, inForce: number][] = [
    [[`${OWN} > 100`, `${OWN} > 50`], 120, 0],
    [[`${OWN} > 100`, `${OWN} > 50`], 60, 1],
    [[`${OWN} > [goal]`], 100, -1],
    [[`${OWN} = 0`], 0, 0],
    [[`${OWN} <> 0`], 0, -1],
    [[`${OWN} >= [goal] && ${OWN} <= 200`], 150, 0],
    [[`${OWN} < 0 || ${OWN} == [gone]`], 0, 0],
    [[`${OWN} => 5`, `sales > 1`, '1'], 9, 2],
  ];
  for (const [place, [conditions, value]] of cases.entries()) {
    declare(`CELL${place}`, ...conditions.map((condition) => look(condition)));
    Object.assign(page.aCellCol[`CELL${place}`] ?? {}, { nValue: value });
  }
  CalcCellFill();
  const inForce = cases.map((_, place) => page.aCellCol[`CELL${place}`]?.nEvaluatedDynProp);
  expect(inForce).toEqual(cases.map(([, , expected]) => expected));
});

test('a calculated cell takes its colours and gives them back', () => {
  document.body.innerHTML = `<div id="CELLP1" style="box-shadow: 3px 3px red"><table><tr>
    <td tdtitle="1"></td><td id="arrow_Adv"></td><td tdvalue="1"></td></tr></table></div>`;
  page.bIsWDScs = true;
  declare('CELLP1', look(`${OWN} < 0`, 'B42318', '#FF0000'));
  const sStyle = 'color:00FF00;background-color:rgba(1, 2, 3, 0.5)';
  declareCell('CELLP1', { nCube: 0, sFormula: '[profit]', sStyle });
  const [title, arrow, value] = document.querySelectorAll('td');
  const colours = [5, -5, 5].map((profit) => {
    page.aVariables = { '[profit]': profit };
    CalcCellFill();
    return [title, arrow, value].map((cell) => `${cell?.style.color} ${cell?.style.backgroundColor}`);
  });
  const declared = Array(3).fill('rgb(0, 255, 0) rgba(1, 2, 3, 0.5)');
  const red = 'rgb(180, 35, 24) rgba(255, 0, 0, 0.5)';
  expect(colours).toEqual([declared, [red, 'rgb(0, 255, 0) rgba(255, 0, 0, 0.5)', red], declared]);
});

test('a condition lies over the alarm of a value, and goes without it', () => {
  document.body.innerHTML = '<span id="CELL1"></span>';
  const element = document.getElementById('CELL1') as HTMLElement;
  page.aProperties = { 7: [7, 'Low', '111111', '222222', '', '', false, false, false, ''] };
  declare('CELL1', look(`${OWN} < [goal]`, '#333333', '#444444'));
  declareCell('CELL1').compID = 'GC1';
  answerRequest('GC1', [[3]], { aDims: [], aIndKeys: [11], aIndAlarms: [[[7, '<', '4', '', '', true, 0]]] });
  const colours = [5, 1].map((goal) => {
    page.aVariables = { '[goal]': goal };
    setCellFill(0);
    return element.style.color;
  });
  page.aVariables = { '[goal]': 5 };
  CalcCellFill();
  colours.push(element.style.color);
  page.aVariables = { '[goal]': 1 };
  CalcCellFill();
  expect([...colours, element.style.color]).toEqual(['#333333', '#111111', '#333333', '#111111'].map(rgb));
});

test('pictures stand in the place that the element has for them', () => {
  const cases: [markup: string, shown: string][] = [
    ['<span id="CELL1"></span>', 'background'],
    ['<img id="CELL1">', 'own'],
    ['<div id="CELL1"><img id="CHART_Menu_1"><img></div>', 'picture'],
    ['<div id="CELL1"><table><tr><td tdvalue="1"></td></tr></table></div>', 'value'],
    ['<div id="CELL1"><table><tr><td></td></tr></table></div>', 'picture'],
  ];
  for (const [markup, shown] of cases) {
    document.body.innerHTML = markup;
    declare('CELL1', look('1', '', '', 'sun.png'));
    CalcCellFill();
    const address = 'url("/projects/demo/images/sun.png")';
    const element = document.getElementById('CELL1');
    const places = {
      background: element?.style.backgroundImage === address,
      own: element?.getAttribute('src') === 'sun.png',
      picture: document.getElementById('CELL1_IMG')?.getAttribute('src') === '/projects/demo/images/sun.png',
      value: document.querySelector('td')?.style.backgroundImage === address,
    };
    expect(
      Object.entries(places).filter(([, isThere]) => isThere),
      markup,
    ).toEqual([[shown, true]]);
  }
});

function rgb(colour: string): string {
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  return `rgb(${red}, ${green}, ${blue})`;
}
