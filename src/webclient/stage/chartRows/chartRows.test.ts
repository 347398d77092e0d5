import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import '../../chart/data/tableChart';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { addRow, tableOf } from '../../table/model/testTable';
import { fSyncCompJS } from './chosenRow';
import { genImageSlider } from './rowRange';
import { SHTableTooltip, SHTableTooltipMap } from './tableTooltip';

/** The files of hot points that the server was asked for. */
let asked: string[];

const element = (id: string) => document.getElementById(id) as HTMLImageElement;
const click = (row: number) => fSyncCompJS(element(`row${row}`));
const picture = (id = 'CHART_TD1') => element(id).getAttribute('src');

/** Totals stand at the end, behind the details and their subtotals. */
const LEVELS = [2, 2, 1, 2, 2, 1, 0];

beforeEach(() => {
  vi.useFakeTimers();
  asked = [];
  vi.spyOn(XMLHttpRequest.prototype, 'open').mockImplementation((_method: string, address: string | URL) => {
    asked.push(String(address).replace('../../getChartMetadata.php?File=', ''));
  });
  vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    this.dispatchEvent(new Event('load'));
  });
  vi.spyOn(XMLHttpRequest.prototype, 'responseText', 'get').mockImplementation(() => `<b>${asked.at(-1)}</b>`);
  vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(true);
  vi.spyOn(console, 'log').mockReturnValue();
  const rows = LEVELS.map((level, at) => `<tr id="row${at + 1}" trNoF="${at + 1}" trLevel="${level}"><td></td></tr>`);
  document.body.innerHTML = `
    <img id="CHART_TD1" filename="sales"><span id="CHART_TD1_metadata"></span>
    <div id="CHARTTD1" style="z-index:5"></div>
    <div id="DTD1" style="position:absolute"><table id="TableTD1"><tbody id="BTTD1">${rows.join('')}</tbody></table></div>`;
  const kept = ['aChartsTablesRowsGenerated', 'aChartsTablesRowsGeneratedMeta', 'oEASJovrelTable', 'aMetaTD'];
  Object.assign(page, Object.fromEntries(kept.map((name) => [name, {}])));
  Object.assign(page, { bLoading: 1, iCancelled_Call_fSyncCompJS: 0, timerChartUpDateHotPoints: 0 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a row is drawn anew once an answer has brought the picture of other figures', async () => {
  for (const name of ['march', 'april']) {
    element('CHART_TD1').setAttribute('filename', name);
    for (const [row, shown] of [
      [1, `../../getimagecharttablerow.php?filenameimg=${name}&trNoF=1`],
      [7, `temp/${name}.png`],
    ] as const) {
      click(row);
      expect(picture()).toBe(shown);
      await vi.advanceTimersByTimeAsync(500);
    }
    expect(element('CHART_TD1_metadata').textContent).toBe(`temp/${name}.inf`);
  }
});

test('the server draws the clicked row once, and its hot points come with the picture', async () => {
  click(1);
  expect(picture()).toBe('../../getimagecharttablerow.php?filenameimg=sales&trNoF=1');
  await vi.advanceTimersByTimeAsync(500);
  click(7);
  expect(picture()).toBe('temp/sales.png');
  await vi.advanceTimersByTimeAsync(500);
  click(1);
  expect(picture()).toBe('temp/sales_R1.png');
  expect(element('CHART_TD1_metadata').textContent).toBe('temp/sales_R1.inf');
  click(7);
  expect(element('CHART_TD1_metadata').textContent).toBe('temp/sales.inf');
  expect(asked).toEqual(['temp/sales_R1.inf', 'temp/sales.inf']);
});

test('clicks are lost while the server draws; who goes on clicking ends the waiting', async () => {
  for (const row of [1, 2, 2, 2]) click(row);
  expect(picture()).toMatch(/trNoF=1$/);
  click(2);
  expect(picture()).toMatch(/trNoF=2$/);
  await vi.advanceTimersByTimeAsync(500);
  expect(asked).toEqual(['temp/sales_R2.inf']);
});

test('a table that has its data draws the row itself', () => {
  const table = Object.assign(tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator }), { nDataFromGJD: LOADED });
  addRow(table, { nLevel: 1 }, 'North', 1200);
  addRow(table, { nLevel: 1 }, 'South', 700);
  setTableWithId('TD1', Object.assign(table, { EscId: 'TD1' }));
  document.body.insertAdjacentHTML('beforeend', '<div id="DTD1_CHART" style="width:300px;height:200px"></div>');
  click(2);
  expect(page.aChartsHC.DTD1_CHART?.series.map(({ points }) => points.map(({ y }) => y))).toEqual([[700]]);
  expect(picture()).toBeNull();
});

test('a range of rows has hot points once its picture is there', () => {
  const complete = vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(false);
  genImageSlider('TD1', 3, 5, true);
  expect(picture()).toMatch(/filenameimg=sales&rowIni=3&rowEnd=5&bSlider=1$/);
  expect(shownRows()).toEqual([3, 4, 5]);
  vi.advanceTimersByTime(600); // at once, before the browser finds no picture there
  expect(asked).toEqual([]);
  complete.mockReturnValue(true);
  element('CHART_TD1').dispatchEvent(new Event('load'));
  expect(asked).toEqual(['temp/sales_slider_RI3_RE5.inf']);
});

test('each of two pictures gets its own hot points, and of one that changes twice only the last ones', async () => {
  document.body.insertAdjacentHTML('beforeend', '<img id="CHART_TD2" filename="cost"><p id="CHART_TD2_metadata"></p>');
  genImageSlider('TD1', 1, 2);
  genImageSlider('TD1', 2, 3);
  genImageSlider('TD2', 1, 4);
  await vi.advanceTimersByTimeAsync(500);
  expect(asked).toEqual(['temp/sales_slider_RI2_RE3.inf', 'temp/cost_slider_RI1_RE4.inf']);
  expect(element('CHART_TD1_metadata').textContent).toBe('temp/sales_slider_RI2_RE3.inf');
  expect(page.timerChartUpDateHotPoints).toBe(0);
});

const shownRows = () => LEVELS.flatMap((_, at) => (element(`row${at + 1}`).style.display === 'none' ? [] : at + 1));

test('a table comes up beside the pointer with the rows of one group, and stays while that is near', async () => {
  const pointer = new MouseEvent('mousemove', { clientX: 30, clientY: 40 });
  SHTableTooltip(pointer, 'TD1', 6, true);
  expect(shownRows()).toEqual([4, 5, 6]);
  const { style } = element('DTD1');
  expect([style.left, style.top, style.zIndex, style.visibility]).toEqual(['30px', '40px', '6', 'visible']);
  SHTableTooltip(pointer, 'TD1', 6, false);
  await vi.advanceTimersByTimeAsync(1000);
  SHTableTooltip(pointer, 'TD1', 3, true);
  await vi.advanceTimersByTimeAsync(1000);
  expect([shownRows(), style.visibility]).toEqual([[1, 2, 3], 'visible']);
  SHTableTooltip(pointer, 'TD1', 3, false);
  await vi.advanceTimersByTimeAsync(1500);
  expect(style.visibility).toBe('hidden');

  SHTableTooltip(pointer, 'TD1', 3, true);
  SHTableTooltip(pointer, 'TD1', 3, false);
  SHTableTooltip(pointer, 'TD2', 1, true); // the pointer goes on to another chart
  expect(style.visibility).toBe('hidden');

  page.oSliderDatesSaved = { TD1: { Madrid: 6 } };
  SHTableTooltipMap(pointer, 'TD1', 'Sevilla', true, 'MapReg1');
  expect(style.visibility).toBe('hidden');
  document.body.insertAdjacentHTML('beforeend', '<div id="MAP1" style="left:100px;top:200px"></div>');
  SHTableTooltipMap(pointer, 'TD1', 'Madrid', true, 'MapReg1');
  expect([shownRows(), style.left, style.top]).toEqual([[4, 5, 6], '130px', '240px']);
});
