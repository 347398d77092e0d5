import { beforeEach, expect, test } from 'vitest';
import { CalcCellFill } from '../../cells/calculated/calculateAll';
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
  for (const cell of cells) cell.nDataFromGJD = LOADED;
  declareCell('CELL3', { nCube: 0, sFormula: '1 + 1' });
  const elements = ['CELL1', 'CELLP1_VId', 'GAU1', 'banner_parent_0', 'CELL10_name', 'CELL3'];
  document.body.innerHTML = elements.map((id) => `<table id="${id}"></table>`).join('');
  for (const id of elements) UpdateHtml(id, '<tr><td>9</td></tr>');
  expect(cells.flatMap(({ sId, nDataFromGJD }) => (nDataFromGJD === LOADED ? sId : []))).toEqual(['CELL10']);
  CalcCellFill();
  expect(document.getElementById('CELL3')?.textContent, 'nor is it calculated').toBe('9');
});

test('a cell runs its own action, but no drill menu', () => {
  expect(['menu', 'link', 'missing'].map(DoCellExecute)).toEqual([false, true, false]);
  expect(document.getElementById('link')?.title).toBe('clicked');
});
