import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { answerRequest } from '../../data/dataPage/testFrame';
import { LOADED } from '../../table/model/arrival';
import { NFT_Indicator } from '../../table/model/codes';
import { tableOf } from '../../table/model/testTable';
import { AddCellCol } from '../declaration/elementOptions';
import type { Painting } from '../painting/painting';
import { addPainter } from '../painting/setCellFill';
import { declareCell, forgetCells } from '../testCells';
import { clickCellFill } from './clickCellFill';
import { setEvtCellFill } from './elementClicks';

const EASMenu = vi.fn();
const openReport = vi.fn();
const ChangeInd = vi.fn();
addActions({ openReport });
Object.assign(window, { EASMenu, ChangeInd, clickCellFill, sWhereMapClick: '' });

beforeEach(() => {
  forgetCells();
  vi.clearAllMocks();
});

const options = (id: string, link = '') => AddCellCol(id, true, true, false, 0, false, '', '', link, '');

test('the menu gets what was clicked', () => {
  const click = new MouseEvent('click');
  declareCell('CELL1', { sFilter: 'F', aVDims: '1,2,3', nAttDate: 5 });
  clickCellFill(click, 0);
  clickCellFill(click, 0, 0, '2024-01-01', '2024-01-31', '2', 'W');
  const cell = '11;0||4|2024-03-01|2024-03-01';
  const day = '11;0|2|4|2024-01-01|2024-01-31';
  expect(EASMenu.mock.calls).toEqual([
    [click, 3, [[1, 2, 3]], `${cell}|-1|1|1_1||5_XWSDSS_F_XWSDSS__XWSDSS_`],
    [click, 3, [[1, 3]], `${day}|-1|1|1_1||5_XWSDSS_F AND W_XWSDSS__XWSDSS_`],
  ]);
});

test('where a period control has moved an element on, the menu is for the period that it shows', () => {
  declareCell('CELL1').sCurrentParamDate = '_paramDate_1_1';
  declareCell('CELL1_paramDate_1_1', { InitialDate: '2024-04-01', FinalDate: '2024-04-01' });
  clickCellFill(null, 0);
  expect(EASMenu.mock.calls[0]?.[3]).toContain('|2024-04-01|2024-04-01|');
});

test('there is nothing to drill into in a calculated value, nor without data', () => {
  for (const id of ['CELL1', 'CELL2']) options(id);
  declareCell('CELL1', { aVDims: '1' });
  declareCell('CELL2', { nCube: 0, aVDims: '1' });
  clickCellFill(null, 0);
  clickCellFill(null, 0, 1);
  Object.assign(page.aCellCol.CELL1 ?? {}, { bData: true });
  clickCellFill(null, 0);
  expect(EASMenu.mock.calls.map(([, , dimensions]) => dimensions)).toEqual([[[]], [[]], [[1]]]);
});

test('a link comes before the menu, unless there is no such action', () => {
  options('CELL1', `openReport(event, 'a')`);
  options('CELL2', 'alert(1)');
  for (const id of ['CELL1', 'CELL2']) declareCell(id);
  const click = new MouseEvent('click');
  clickCellFill(click, 0);
  expect([openReport.mock.calls, EASMenu.mock.calls.length]).toEqual([[[click, 'a']], 0]);
  clickCellFill(click, 1);
  expect(EASMenu).toHaveBeenCalledTimes(1);
});

test('tables and maps switch to the indicator, before all else', () => {
  const table = tableOf({ nType: NFT_Indicator, nKey: 12 });
  Object.assign(table, { nDataFromGJD: LOADED, EscId: 'TD3' });
  const [regions, markers] = [true, false].map((bMapReader) => ({ indicator: 12, current_CI: '', bMapReader }));
  Object.assign(window, { oEASJovrelTable: { TD3: table }, oXylarMaps: { MAP1: regions, MAP2: markers } });
  page.aGoogleMapConfig = { MapReg2: {} };
  options('CELL1', 'openReport()');
  declareCell('CELL1', { sSyncComps: 'TD3,180_2,MAP1,TD4' });
  for (const id of ['MAP1', 'MAP1_11']) declareCell(id);
  declareCell('MAP2', { nIndicator: 12 });
  clickCellFill(null, 0);
  clickCellFill(null, 0);
  expect([regions?.current_CI, markers?.current_CI]).toEqual(['_11', '']);
  expect(page.aGoogleMapConfig.MapReg2?.CurrentInd).toBe(12); // it has no cell for the other
  expect(page.bExecutingIndChangeOnMap).toBe(true);
  expect(ChangeInd.mock.calls.slice(0, 2)).toEqual(['TD3', 'TD4'].map((id) => [11, [id]]));
  expect(openReport.mock.calls.length + EASMenu.mock.calls.length).toBe(0);
});

test('a map switches within the period that a period control has moved it on to', () => {
  const paint = vi.fn(({ cell }: Painting) => cell.InitialDate);
  addPainter(/^MAP/, paint);
  answerRequest('GC1', [['1 North', 5]], { aDims: ['1'] });
  declareCell('CELL1', { sSyncComps: 'MAP1' });
  for (const [id, InitialDate] of Object.entries({ MAP1: '2024-03-01', 'MAP1_paramDate_1_-1': '2024-02-01' })) {
    Object.assign(declareCell(id, { InitialDate }), { compID: 'GC1', sCurrentParamDate: '_paramDate_1_-1' });
  }
  clickCellFill(null, 0);
  expect(paint.mock.results).toMatchObject([{ value: '2024-02-01' }]);
});

test('an element answers once, also when its cell is declared anew', () => {
  document.body.innerHTML = '<span id="CELL1"></span>';
  for (let times = 0; times < 2; times++) setEvtCellFill(0, declareCell('CELL1'), 0);
  document.getElementById('CELL1')?.click();
  expect(EASMenu).toHaveBeenCalledTimes(1);
});
