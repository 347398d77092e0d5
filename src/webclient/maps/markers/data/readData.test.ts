import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import { readData } from './readData';

const around = parent as unknown as Record<string, unknown>;
const map = new clsMapRegion();

const marker = (name: string, indicator = '11', member = name, picture = 'images/a.png') =>
  [`${name}_EnterSep_March`, '-5.99', '37.39', '1,200*7', picture, '40', '', indicator, member, '5|12'].join('_XWSep_');

function read(markers: string[], sDataDesc = 'Amount'): void {
  Object.assign(map, { sMarkerInf: markers.join('_XWSepMkr_'), sDataDesc });
  readData();
}

beforeEach(() => {
  window.name = 'MAP2';
  Object.assign(around, { oXylarMaps: { MAP2: map }, iGoogleMapMaxMarkers: 1000, rootDir: () => '/bi/', FDimSons: {} });
  Object.assign(page, {
    sEffect: 'Markers_Bar',
    iMarkerWidth: 60,
    iMarkerHeight: 50,
    bRadioEnabled: false,
    iDim: 1,
    iDimAgr: 0,
    aMarkersInf: [],
    aMarkersDataDesc: {},
    aDimParent: {},
    jsImage: '',
  });
});

test('each marker has its values, its picture, and the name of its indicator', () => {
  read(
    [marker('Sevilla'), marker('Cádiz'), marker('Huelva', '12'), marker('Jaén'), ''],
    'Amount_XWSep_Units_XWSep_Sum',
  );
  expect(page.aMarkersInf).toHaveLength(4);
  expect(page.aMarkersInf[2]).toMatchObject({
    index: 2,
    desc: 'Huelva\nMarch',
    datas: ['1,200', '7'],
    indKey: '12',
    dimKey: 'Huelva',
    scsKey: '5|12',
  });
  expect(page.aBubbles[2]).toEqual({ address: '/bi/images/a.png', size: [60, 50], anchor: [10, 50] });
  expect(page.aMarkersDataDesc).toEqual({ 11: 'Sum', 12: 'Units' });
  expect(page.jsImage).toBe('');
});

test('while the dashboard has no new markers, the old ones stay', () => {
  page.sMarkerInf = '-1';
  read(['-1']);
  expect(page.aMarkersInf).toEqual([]);
  read([marker('Sevilla')]);
  read(['-1']);
  expect(page.aMarkersInf).toMatchObject([{ dimKey: 'Sevilla' }]);
  read([]);
  expect(page.aMarkersInf).toEqual([]);
});

test('markers beyond the most that a map shows are left out, and people read so', () => {
  around.iGoogleMapMaxMarkers = 2;
  read(['a', 'b', 'c'].map((name) => marker(name)));
  expect(page.aMarkersInf.map(({ dimKey }) => dimKey)).toEqual(['a', 'b']);
  expect(document.body.textContent).toMatch(/first 2\./);
  read([marker('a')]);
  expect(document.body.textContent).not.toMatch(/first 2\./);
});

test('a bubble takes the clicks on it, and a small one those around it', () => {
  page.sEffect = 'Bubbles';
  read([marker('Sevilla'), marker('Cádiz').replace('_XWSep_40_', '_XWSep_5_')]);
  expect(page.aBubblesHotPoint).toEqual([{ circle: [30, 32, 20] }, { circle: [30, 32, 8] }]);
});

test('a bar takes the clicks on it, not those above it', () => {
  read([marker('Sevilla'), marker('Cádiz').replace('_XWSep_40_', '_XWSep_5_')]);
  const [tall, small] = page.aBubblesHotPoint.map((area) => ('rectangle' in area ? area.rectangle : []));
  expect([tall, small]).toEqual([
    [expect.closeTo(2.4), 0, 18, 50],
    [expect.closeTo(2.4), 35, 18, 50],
  ]);
});

test('near a place, markers are small bars', () => {
  Object.assign(page, { bRadioEnabled: true, sEffect: 'Markers_Pin' });
  read([marker('Sevilla')]);
  expect(page.aBubbles[0]).toEqual({ address: 'images/a.png', size: [16, 16], anchor: [8, 16] });
});

test('a pin has the colour and the dashboard of the member above its own', () => {
  const above = { Sevilla: 'South', Bilbao: 'North', Lugo: 'Sales».«West', Ceuta: undefined };
  around.FDimSons = { 1: { 4: above } };
  const aDimParent = { '4!South': 'Green@5|20', '4![Shops].[Sales».«West]': 'Blue@' };
  Object.assign(page, { sEffect: 'Markers_Pin', iDimAgr: 4, aDimParent });
  read(Object.keys(above).map((name) => marker(name)));
  expect(page.aMarkersInf.map(({ img, scsKey }) => [img.replace(/.*Needle_/, ''), scsKey])).toEqual([
    ['Green.png', '5|20'],
    ['ParentNotFound.png', '5|12'],
    ['Blue.png', ''],
    ['ParentNotFound.png', '5|12'],
  ]);
  around.FDimSons = {}; // the dashboard doesn't know which members are above
  read([marker('Sevilla')]);
  expect(page.aMarkersInf[0]?.img).toMatch(/Needle_Red\.png$/);
});
