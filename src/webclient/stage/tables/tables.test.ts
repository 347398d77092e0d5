import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { markFailed } from '../../common/components/componentMarks';
import { LOADED, LOADING, NOT_REQUESTED } from '../../table/model/arrival';
import { NFT_Indicator } from '../../table/model/codes';
import { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { columnOf, tableOf } from '../../table/model/testTable';
import { UpdateHtml, UpdateOuterHtml, UpdateOuterHtmlJQuery } from '../replies/elementUpdates';
import { initializeJovrelTable, reStartSetTableCells } from './creating';
import { setJovrelTable2 } from './dataArrival';
import { gotoTDRF } from './rowCopies';
import { SHTableSlider } from './sliderRows';

const paint = vi.fn();
beforeEach(() => {
  Object.assign(page, { nAuxStage: 12, aMetaTD: {}, oEASJovrelTable: {}, aComponentList: { DTD1: false } });
  Object.assign(cJovrelTable.prototype, { _paintCSSTable: paint });
});
afterEach(() => {
  paint.mockReset();
  document.body.replaceChildren();
});

test('every table of the page is made from its definition, with its row copies; without data none is painted', () => {
  const definition = (columns: string) => `1|3|#TabMD#${columns}#ColsMD#`;
  const copies = Object.assign(new cJovrelTable(), { nRowsTDParent: 2 })._Save();
  const fields = { TD1Solo_12: copies, TD101Solo_: definition('1@5@1@11@Sales#ColMD#') };
  for (const [id, value] of Object.entries(fields)) {
    document.body.append(Object.assign(document.createElement('input'), { id, value }));
  }
  const startRows = vi.fn();
  Object.assign(window, { StartSetCellsTD101: startRows, sEASMoreInfoTD101: '|#TabMD#5@Net sales#ColMD##ColsMD#' });
  page.aMetaTD = { TD1: [], TD101: [], TD7: [] };
  initializeJovrelTable();
  expect(Object.keys(page.oEASJovrelTable ?? {})).toEqual(['TD1', 'TD1_R1', 'TD1_R2', 'TD101']);
  expect(tableWithId('TD1_R2')).toMatchObject({ EscId: 'TD1', EscId2: 'TD1_R2' });
  expect(tableWithId('TD101')?.aColumns[5]).toMatchObject({ sName: 'Sales', indicatorName: 'Net sales' });
  expect(startRows).toHaveBeenCalledOnce();
  expect(paint).not.toHaveBeenCalled();
});

test('a table is painted once the last of its data are in, and again when it changes', () => {
  const indicator = { nType: NFT_Indicator, nDataFromGJD: LOADING } as const;
  const table = tableOf({ ...indicator, nGroup: 1 }, { ...indicator, nGroup: 2 });
  Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADING, aColsIdsOriginal: [1, 2] });
  page.oEASJovrelTable = { TD1: table };
  setJovrelTable2('TD1_GR2');
  expect([columnOf(table, 1).nDataFromGJD, columnOf(table, 2).nDataFromGJD]).toEqual([LOADING, LOADED]);
  expect([paint.mock.calls.length, page.aComponentList.DTD1]).toEqual([0, false]);
  setJovrelTable2('TD1_GR3xw1');
  expect([paint.mock.calls.length, page.aComponentList.DTD1]).toEqual([1, true]);
  setJovrelTable2('TD1');
  expect(paint).toHaveBeenCalledTimes(2);
  setJovrelTable2('TD8');
});

test('a table painted again still says that it lacks what people have chosen, but no more that it could not be painted', () => {
  document.body.innerHTML = '<div id="DTD1"></div>';
  page.oEASJovrelTable = { TD1: Object.assign(new cJovrelTable(), { EscId: 'TD1', nDataFromGJD: LOADED }) };
  for (const [message, stays] of [
    [page.ML[785], true],
    [page.ML.tableNotUpdated, false],
  ] as const) {
    markFailed(['TD1'], message);
    setJovrelTable2('TD1');
    expect(document.getElementById('DTD1')?.dataset.failed).toBe(stays ? message : undefined);
  }
});

test('a table made anew from data of the page is painted at once, but keeps its old rows while new values are on their way', () => {
  const field = Object.assign(document.createElement('input'), { id: 'TD1Solo_12', value: new cJovrelTable()._Save() });
  document.body.append(field);
  Object.assign(page, { bOffline: true, aMetaTD: { TD1: [] }, aCells: [], aCellsIdsIndex: {} });
  page.oEASJovrelTable = { TD1: Object.assign(new cJovrelTable(), { nDataFromGJD: LOADED }) };
  initializeJovrelTable('TD1');
  expect(paint).toHaveBeenCalledOnce();
  page.aCells.push(Object.assign(Object.create(null), { sId: 'TD1Col3', nDataFromGJD: NOT_REQUESTED }));
  initializeJovrelTable('TD1');
  expect(paint).toHaveBeenCalledOnce();
  Object.assign(page, { bOffline: false, aCells: [] });
});

test('the chart of a table that the next answer has emptied stays until the new data are there', async () => {
  const draw = vi.fn();
  Object.assign(window, { easdrop_chart: draw });
  const table = Object.assign(new cJovrelTable(), { EscId: 'TD1', bChart: true });
  page.oEASJovrelTable = { TD1: table };
  for (const [stateAfterwards, times] of [
    [LOADING, 0],
    [LOADED, 1],
  ] as const) {
    table.nDataFromGJD = LOADED;
    setJovrelTable2('TD1');
    table.nDataFromGJD = stateAfterwards;
    await new Promise((done) => setTimeout(done));
    expect(draw).toHaveBeenCalledTimes(times);
  }
});

test('a table made anew keeps its ticked rows, unless the server names others', () => {
  const field = Object.assign(document.createElement('input'), { id: 'TD1Solo_12', value: new cJovrelTable()._Save() });
  document.body.append(field);
  page.aMetaTD = { TD1: [] };
  const tickedAfter = (sent: string) => {
    Object.assign(window, { sEASMoreInfoTD1: `${'|'.repeat(17)}${sent}#TabMD#` });
    initializeJovrelTable('TD1');
    return Object.keys(tableWithId('TD1')?.aMySyncFilter ?? {});
  };
  expect(tickedAfter('Tea')).toEqual(['Tea']);
  Object.assign(tableWithId('TD1') ?? {}, { aMySyncFilter: { Cocoa: 0 } }); // what people have ticked
  expect([tickedAfter('Tea'), tickedAfter('Tea_XWMul_Milk'), tickedAfter('')]).toEqual([
    ['Cocoa'],
    ['Tea', 'Milk'],
    [],
  ]);
  Reflect.deleteProperty(window, 'sEASMoreInfoTD1');
});

test("a table that a reply brings painted is the server's, until it hands over new rows", () => {
  const table = tableOf({ nType: NFT_Indicator });
  page.oEASJovrelTable = { TD1: table };
  const replies = {
    UpdateHtml: () => UpdateHtml('DTD1', 'March'),
    UpdateOuterHtml: () => UpdateOuterHtml('DTD1', '<div id="DTD1">March</div>'),
    UpdateOuterHtmlJQuery: () => UpdateOuterHtmlJQuery('DTD1', document.createElement('div'), ''),
  };
  for (const [name, write] of Object.entries(replies)) {
    document.body.innerHTML = '<div id="DTD1">February</div><div id="DTD1_3_2_0_11"></div>';
    table._resetDataFromGJD(LOADED);
    UpdateHtml('DTD1_3_2_0_11', 'a copy for another indicator');
    expect(table.nDataFromGJD).toBe(LOADED);
    write();
    expect([name, table.nDataFromGJD]).toEqual([name, NOT_REQUESTED]);
    Object.assign(table, { sCurrentParamDate: '_paramDate_1_-1', datekey: '2024-02-01' }); // people had gone there
    reStartSetTableCells('TD1');
    expect([name, table.nDataFromGJD, table.sCurrentParamDate, table.datekey]).toEqual([name, LOADING, '', '']);
  }
});

test('a link reaches the row copy with its filter', () => {
  const clicked: string[] = [];
  for (const copy of ['R1', 'R2', 'R4']) {
    const filter = Object.assign(document.createElement('span'), { id: `TD1_${copy}_Filter`, textContent: copy });
    const link = Object.assign(document.createElement('a'), {
      id: `TD1_${copy}_RF`,
      onclick: () => clicked.push(copy),
    });
    document.body.append(filter, link);
  }
  gotoTDRF('TD1_5', 'R2');
  gotoTDRF('TD1_5', 'R4'); // the copies end at the first that is missing
  expect(clicked).toEqual(['R2']);
});

test("a chart's slider leaves its rows in a table, whoever has painted it", () => {
  const rows = [2, 3, 5, 10].map((number) => `<tr trNoF="${number}"><td>${number}</td></tr>`).join('');
  document.body.innerHTML = `<table><tbody id="BTTD1">${rows}</tbody></table><table><tbody id="VQTD2">${rows}</tbody></table>`;
  for (const id of ['TD1', 'TD2']) SHTableSlider(id, '3', '5');
  const shown = Array.from(document.querySelectorAll('tr')).filter((row) => row.checkVisibility());
  expect(shown.map(({ textContent }) => textContent)).toEqual(['3', '5', '3', '5']);
});
