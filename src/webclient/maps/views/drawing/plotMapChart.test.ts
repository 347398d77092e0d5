import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { NFT_Dimension, NFT_Indicator } from '../../../table/model/codes';
import { addRow, tableOf } from '../../../table/model/testTable';
import { clsMapRegion } from '../../model/map';
import { listViews, tableViews, treeViews } from './effects';
import { plotMapChart } from './plotMapChart';

const items = [
  { i: 0, title: 'Tea', val: -3, color: '#0000FF', colorBC: '#00FF00', colorFC: '#FF0000' },
  { i: 1, title: 'Milk', val: 5, color: '#123456', colorBC: '#00FF00', colorFC: '#FF0000' },
];
const tree = {
  nodes: [
    { i: -1, title: 'root' },
    { i: 0, title: 'Tea' },
  ],
  links: [{ source: 0, target: 1 }],
};

beforeEach(() => {
  document.body.innerHTML = '<div id="MAP4"><div id="MAP4_paint"></div></div>';
  Object.assign(page, { jsDir: '', repository: '', bOffline: false });
  for (const views of [listViews, treeViews, tableViews])
    for (const effect of Object.keys(views)) vi.spyOn(views, effect).mockImplementation(() => {});
});

const mapOf = (settings: Partial<clsMapRegion>) => {
  const map = Object.assign(new clsMapRegion(), { index: 4, width: 400, height: 300, colorSel: '#0000FF' }, settings);
  plotMapChart(map, 'MAP4_XWSep_TD5_3_2_0_11');
  return map;
};

test('a wheel gets a square, and the map keeps its size', () => {
  const map = mapOf({ effect: 'Wheel', data: tree });
  expect(treeViews.Wheel).toHaveBeenCalledWith(
    expect.objectContaining({ containerId: 'MAP4_paint', width: 400, height: 400, background: -1 }),
    [{ i: 0, title: 'Tea' }],
  );
  expect([map.width, map.height, document.getElementById('MAP4')?.style.height]).toEqual([400, 300, '400px']);
});

test('the middle of a wheel takes back what its table filters, also where only the page says what follows that', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator });
  addRow(table, { nLevel: 0 }, '', 7);
  page.oEASJovrelTable = { TD5: Object.assign(table, { EscId: 'TD5', nTotalRow: 1, aColsIdsOriginal: [1, 2] }) };
  const settings = (aBISyncTo: typeof page.aBISyncTo) => {
    Object.assign(page, { aBISyncTo });
    mapOf({ effect: 'Wheel', data: tree, TableData: 'TD5' });
    return page.fontD3.MAP4_paint;
  };
  expect(settings({})).toMatchObject({ resetFilterD3: '', bSyncComps: false });
  expect(settings({ TD5: 'CELL1' })).toMatchObject({ resetFilterD3: 'DDRow(event,"TD5",1,0)', bSyncComps: true });
});

test.each([
  ['nothing where it filters nothing', { sync: false }, true, ''],
  ['its own filter without the server', { sync: true }, true, "oXylarMaps['MAP4'].RemoveFilterOnMap()"],
  ['the filter of its dimension', { sync: true }, false, "setDimFilter('paramDim_3_2', 'XWSREMOVE', 'Todos', '')"],
])('its icon takes back %s', (_, settings, bOffline, clearFilter) => {
  page.bOffline = bOffline;
  mapOf({ effect: 'WordCloud', cube: 3, dimension: 2, data: items, ...settings });
  expect(listViews.WordCloud).toHaveBeenCalledWith(expect.objectContaining({ clearFilter }), expect.anything());
});

test('lists of the server have the colours of their alarms where the map shows them, and no negative sizes', () => {
  mapOf({ effect: 'BubblePack', data: items, bAlarmForeColor: true });
  mapOf({ effect: 'BubblePack', data: items, bViewAlarms: false });
  const shown = vi.mocked(listViews.BubblePack as NonNullable<typeof listViews.BubblePack>).mock.calls;
  expect(shown.map(([, list]) => list.map(({ val, color }) => [val, color]))).toEqual([
    [
      [0, '#0000FF'],
      [5, '#FF0000'],
    ],
    [
      [0, '#0000FF'],
      [5, '#0000FF'],
    ],
  ]);
});

test('what must not be drawn shows as no data, and what has not come yet as nothing', () => {
  mapOf({ effect: 'Venn', data: { ...tree, bNoPlot: 1 } });
  mapOf({ effect: 'Tree' });
  expect(tableViews.Venn).toHaveBeenCalledWith(expect.anything(), null);
  expect(treeViews.Tree).not.toHaveBeenCalled();
});

test('the font that the map has stored is completed in place', () => {
  const fontD3 = { name: 'Arial', bold: '0', italic: '1' } as clsMapRegion['fontD3'];
  mapOf({ effect: 'Venn', fontD3 });
  expect(page.fontD3.MAP4_paint).toBe(fontD3);
  expect(fontD3).toMatchObject({ size: 10, fontSize: '10px', bold: 0, fontStyle: 'italic', fc: '#000000' });
});
