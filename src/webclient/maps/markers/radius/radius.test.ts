import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import '../../../common/texts/BE';
import { dashboard, fillMap, map, openFrame } from '../frameAroundTests';
import { setMarkers } from '../placing/setMarkers';
import { initializeMap } from '../startUp/initializeMap';
import { radioInfluencia } from './dialog';
import { getKeyOLAP } from './memberKeys';
import { doRefreshTableRI } from './tables';
import { checkUpdateRadioInfluencia, RefreshingChangeInd_ForRadio } from './takeSettings';

const MADRID = { name: 'Madrid', at: [40.42, -3.7] } as const;
const TOLEDO = { name: 'Toledo', at: [39.86, -4.02] } as const; // 68 km from Madrid
const SEVILLA = { name: 'Sevilla', at: [37.39, -5.99] } as const; // 390 km
const AROUND_MADRID = { nRadio: 100, optCenter: 'auto', lat: '40.42', lng: '-3.7', nCube: 3 };

const refreshTableRI = vi.fn();
const ExecWhatIf = vi.fn();
const openDialog = vi.fn();
let cells: Record<string, unknown>;
let field: object | undefined;

const shown = () => page.markersArray.flatMap(({ visible, title }) => (visible ? title.split('\n')[0] : []));
const filtered = () => refreshTableRI.mock.lastCall?.[3];

/** As the dialog answers. */
async function choose(settings: object): Promise<void> {
  radioInfluencia();
  Object.assign(dashboard, { sGoogleMapUpdate: JSON.stringify(settings) });
  checkUpdateRadioInfluencia();
  await vi.waitFor(() => expect(page.sGeoCode).toBe(''));
}

beforeEach(() => {
  vi.clearAllMocks();
  cells = {};
  field = undefined;
  openFrame([MADRID, TOLEDO, SEVILLA, { ...MADRID, indicator: 12 }], { bRadioEnabled: 1 });
  Object.assign(map, { bRadioEnabled: true, objJovrelDataInf: "{sIndicators:11 _XWComa_TDs:'TD1','TD2'}" });
  Object.assign(dashboard, { refreshTableRI, ExecWhatIf, radioInfluencia: openDialog, MapStatus: '' });
  Object.assign(dashboard, {
    aMapRegEAS2: ['menu_XWSDSS_[1]_XWSDSS_more'],
    setMapCellInfo: (value: unknown, name: string) => {
      if (value !== undefined) cells[name.replace('MAP2_', '')] = value;
      return name === 'MAP2_Radio' ? field : null;
    },
  });
  Object.assign(page, { objRadioInfluencia: undefined, sGeoCode: '', sRadioStartInf: '', geocoder: undefined });
  initializeMap();
});

test('a radius shows what lies inside, fills its elements and filters the tables; the next one counts anew', async () => {
  await choose(AROUND_MADRID);
  expect(openDialog).toHaveBeenCalledWith(
    expect.objectContaining({ mapID: 'MAP2', currentInd: 11, sIndicators: '11' }),
  );
  expect(shown()).toEqual(['Madrid', 'Toledo']);
  expect(cells).toMatchObject({ Radio: 100, Inside: 2, NearestDesc: 'Madrid', CenterLat: 40.42, City: '' });
  expect(refreshTableRI.mock.calls).toEqual(['TD1', 'TD2'].map((id) => [id, 3, 1, 'key0_XWSepD_key1']));
  await choose({ ...AROUND_MADRID, lat: 37.4, lng: -6 });
  expect([shown(), cells.Inside, filtered()]).toEqual([['Sevilla'], 1, 'key2_XWSepD_']);
  await choose({ ...AROUND_MADRID, nRadio: 0 });
  expect([shown().length, cells.Inside]).toEqual([3, 3]);
});

test('a place whose name comes late does not give it to the next one', async () => {
  const answers: ((address: { line: string }) => void)[] = [];
  const lookUp = () => new Promise<{ line: string }>((resolve) => answers.push(resolve));
  Object.assign(page, { geocoder: { lookUp } });
  for (const lat of [40.42, 39.86]) {
    radioInfluencia();
    Object.assign(dashboard, { sGoogleMapUpdate: JSON.stringify({ ...AROUND_MADRID, lat }) });
    checkUpdateRadioInfluencia();
  }
  answers[1]?.({ line: 'Plaza 1,Toledo,La Mancha,Spain' });
  await vi.waitFor(() => expect(cells.City).toBe('Toledo'));
  answers[0]?.({ line: 'Sol 1,Madrid,Madrid,Spain' });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([cells.CenterLat, cells.City]).toEqual([39.86, 'Toledo']);
});

test('the radius stays around its place when the markers are new, and comes anew for another indicator', async () => {
  await choose(AROUND_MADRID);
  fillMap([SEVILLA, TOLEDO]);
  initializeMap();
  expect([shown(), cells.Inside]).toEqual([['Toledo'], 1]);
  const upDateInfluencia = vi.fn();
  Object.assign(dashboard, { upDateInfluencia });
  setMarkers(11);
  expect(upDateInfluencia).toHaveBeenCalledWith(2, map.objJovrelDataInf, JSON.stringify(AROUND_MADRID), true);
  Object.assign(dashboard, { sGoogleMapUpdate: JSON.stringify({ ...AROUND_MADRID, nRadio: 500 }) });
  RefreshingChangeInd_ForRadio();
  expect(shown()).toEqual(['Sevilla', 'Toledo']);
});

test('what was searched for shows beyond the radius too, with a marker of its own that drills', async () => {
  const search_marker = ['Bilbao', -2.93, 43.26, '9', 'images/a.png', 40, '', 11, 'B', ''].join('_XWSep_');
  await choose({
    ...AROUND_MADRID,
    search_marker,
    search_eas: '[B]',
    search_distance: '323 km',
    inf: 'Amount_XWSep_March',
  });
  expect([shown(), cells.Inside]).toEqual([['Madrid', 'Toledo', 'Bilbao'], 2]);
  expect(cells).toMatchObject({ SearchDesc: 'Bilbao', SearchKey: 'B', SearchDistance: '323 km' });
  expect(filtered()).toBe('key0_XWSepD_key1_XWSepD_B');
  expect((dashboard.aMapRegEAS2 as string[])[4]).toBe('menu_XWSDSS_[B]_XWSDSS_more');
  await choose({ ...AROUND_MADRID, search_marker });
  expect(page.aMarkersInf).toHaveLength(5);
});

test('formulas that use the place have the dashboard posted, once', async () => {
  field = {};
  await choose(AROUND_MADRID);
  expect([ExecWhatIf.mock.calls, dashboard.MapStatus, refreshTableRI.mock.calls]).toEqual([
    [[null, field]],
    'MAP2',
    [],
  ]);
  page.sRadioStartInf = JSON.stringify(AROUND_MADRID).replaceAll('"', '&quot;'); // on its next page
  page.bMustRefresh_RI = false;
  initializeMap();
  await vi.waitFor(() => expect(cells.Inside).toBe(2));
  radioInfluencia();
  Object.assign(dashboard, { sGoogleMapUpdate: '*' }); // people have thought better of it
  checkUpdateRadioInfluencia();
  initializeMap();
  expect([ExecWhatIf.mock.calls.length, dashboard.MapStatus]).toEqual([1, '']);
});

test.each([
  ['auto', '', ''],
  ['filter', -1, -1],
])('without a place (%s) the usual one counts, and the equator is a place', async (optCenter, lat, lng) => {
  await choose({ ...AROUND_MADRID, optCenter, lat, lng });
  expect(cells).toMatchObject({ CenterLat: 22.249183, CenterLng: -97.868183 });
  await choose({ ...AROUND_MADRID, lat: 0, lng: 0 });
  expect(cells).toMatchObject({ CenterLat: 0, CenterLng: 0, NearestDesc: '' });
});

test('tables show everything when nothing lies there, if the map wants that', () => {
  map.bRI_LoadFullTable = '0' as unknown as 0; // as pages may write it
  doRefreshTableRI('');
  expect(refreshTableRI).not.toHaveBeenCalled();
  map.bRI_LoadFullTable = 1;
  doRefreshTableRI('');
  expect(filtered()).toBe('XWSREMOVE');
});

test.each([
  ['«Store».«17».«Caption».«Downtown»', '17'],
  ['».«Caption».«x', '».«Caption».«x'],
  [17, '17'],
])('the key in %s is %s', (key, plain) => {
  expect(getKeyOLAP(key)).toBe(plain);
});
