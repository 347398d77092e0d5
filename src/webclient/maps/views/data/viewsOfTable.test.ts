import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import * as codes from '../../../table/model/codes';
import { addRow, tableOf } from '../../../table/model/testTable';
import { clsMapRegion } from '../../model/map';
import type { MapViewData } from './items';
import { MakeMultiDimensionCharts } from './viewsOfTable';

const NAME = window.name;
const packet = () => ({ srcPoints: 'Tea', srcChartData: 'Sales_XWSSep_#,##0_XWS_7_XWSSep__XWSSep_7', bRead: 0 });

function mapOf(number: number, settings: Partial<clsMapRegion> = {}): clsMapRegion {
  const map = Object.assign(new clsMapRegion(), { index: number, effect: 'Venn', TableData: 'TD5' }, settings);
  document.body.insertAdjacentHTML('beforeend', `<div id="MAP${number}"><div id="MAP${number}_paint"></div></div>`);
  return map;
}

const circles = (id: string) => document.querySelectorAll(`#${id} circle`).length;

beforeEach(() => {
  document.body.innerHTML = '';
  Object.assign(page, { gMAX_POINTS: 0, gMAX_SERIES: 0, aProperties: {}, bSeg_TBDrillDown: false, jsDir: '' });
  const table = tableOf({ nType: codes.NFT_Dimension }, { nType: codes.NFT_Indicator, sName: 'Sales' });
  addRow(table, { nLevel: 1 }, 'Tea', 7);
  page.oEASJovrelTable = { TD5: Object.assign(table, { EscId: 'TD5' }) };
});
afterEach(() => {
  window.name = NAME;
});

test('a table draws the map that it feeds, which may go by two names', () => {
  const map = mapOf(4);
  page.oXylarMaps = { MapReg4: map, MAP4: map, MAP5: mapOf(5, { TableData: 'TD6' }) };
  page.aComponentList = { MAP4: false, MAP5: false };
  expect([MakeMultiDimensionCharts('TD5'), MakeMultiDimensionCharts('MAP4')]).toEqual([true, false]);
  expect([circles('MAP4'), circles('MAP5')]).toEqual([1, 0]);
  expect(page.aComponentList).toEqual({ MAP4: true, MAP5: false });
});

test('another indicator shows the copy made for it, in the place of the map and with its settings', () => {
  const map = mapOf(4, { data: packet() });
  const copy = { data: packet() } as unknown as clsMapRegion;
  page.oXylarMaps = { MAP4: map, MAP4_XWSep_TD5_3_2_0_11: copy };
  window.name = 'mainFrame';
  MakeMultiDimensionCharts('TD5', true);
  expect(copy).toMatchObject({ effect: 'Venn', index: 4, visible: false });
  Object.assign(map, { visible: false });
  Object.assign(copy, { visible: true });
  expect(MakeMultiDimensionCharts('TD5_3_2_0_1', true)).toBe(false);
  expect(MakeMultiDimensionCharts('TD5_3_2_0_11', true)).toBe(true);
  expect((copy.data as MapViewData).sets?.[0]).toMatchObject({ label: 'Sales', size: 1 });
});

test.each([
  ['in another window they wait', 'other', undefined, false],
  ['the dashboard takes them', 'mainFrame', undefined, true],
  ['the designer takes them anywhere', 'other', false, true],
])('data of the server: %s, and draws them again once they are built', (_, windowName, isForced, isDrawn) => {
  const map = mapOf(4, { data: packet() });
  page.oXylarMaps = { MAP4: map };
  window.name = windowName;
  expect(MakeMultiDimensionCharts('TD5', true, isForced)).toBe(isDrawn);
  expect(circles('MAP4')).toBe(Number(isDrawn));
  const built = map.data;
  expect([MakeMultiDimensionCharts('TD5', true, isForced), map.data]).toEqual([isDrawn, built]);
});
