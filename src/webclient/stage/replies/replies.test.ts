import { beforeEach, expect, test } from 'vitest';
import { CalcCellFill } from '../../cells/calculated/calculateAll';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { declareCell, forgetCells } from '../../cells/testCells';
import { LOADED } from '../../table/model/arrival';
import { ShowHide, UpdateHtml, UpdateValue } from './elementUpdates';
import { DoCellExecute } from './valueComponents';

beforeEach(() => {
  document.body.innerHTML = `
    <div id="DTD1_CHART">drawn</div><input id="Stage" value="JOVREL_STAGE_12.php">
    <span id="menu" data-onclick="EASMenu(event,3)"></span><span id="link" onclick="this.title='clicked'"></span>`;
});

const content = () => document.getElementById('DTD1_CHART')?.textContent;

test('a reply changes what the dashboard has, and leaves a chart that shows', () => {
  UpdateValue('missing', '1');
  UpdateHtml('CHARTTD1', 'new', true);
  expect(content()).toBe('drawn');
  ShowHide('DTD1_CHART');
  UpdateHtml('CHARTTD1', 'new', true);
  expect(content()).toBe('new');
});

test('the data of a value are out of date once a reply has painted it', () => {
  forgetCells();
  const cells = ['CELL1', 'CELLP1Trend2', 'GAU1_Needle1', 'BAN1_11', 'CELL10'].map((id) => declareCell(id));
  for (const cell of cells) Object.assign(cell, { nDataFromGJD: LOADED, bFilled: true });
  AddCellCol('CELL1', true, true, false, 0, false, '', '', '', '1|x|//*MySelft*// = 0|||0|0|0|B42318|');
  declareCell('CELL3', { nCube: 0, sFormula: '1 + 1' });
  const elements = ['CELL1', 'CELLP1_VId', 'GAU1', 'banner_parent_0', 'CELL10_name', 'CELL3'];
  document.body.innerHTML = elements.map((id) => `<table id="${id}" style="color: green"></table>`).join('');
  const colour = () => document.getElementById('CELL1')?.style.color;
  CalcCellFill();
  expect(colour()).toBe('rgb(180, 35, 24)');
  for (const id of elements) UpdateHtml(id, '<tr><td>9</td></tr>');
  expect(cells.flatMap(({ sId, nDataFromGJD }) => (nDataFromGJD === LOADED ? sId : []))).toEqual(['CELL10']);
  CalcCellFill();
  expect(colour(), 'the condition held for the old figure').toBe('green');
  const calculated = () => document.getElementById('CELL3')?.textContent;
  expect(calculated(), 'nor is it calculated').toBe('9');
  declareCell('CELL3', { nCube: 0, sFormula: '1 + 1' });
  UpdateHtml('CELL3', '<tr><td></td></tr>');
  CalcCellFill();
  expect(calculated(), 'declared anew ahead of its markup').toBe('2');
});

test('a cell runs its own action, but no drill menu', () => {
  expect(['menu', 'link', 'missing'].map(DoCellExecute)).toEqual([false, true, false]);
  expect(document.getElementById('link')?.title).toBe('clicked');
});
