import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import '../../../common/texts/BE';
import { formatNumber } from '../../../common/masks/formatNumber';
import { dashboard, openFrame } from '../frameAroundTests';
import { initializeMap } from '../startUp/initializeMap';
import { OnChangeColor } from './colour';
import { deleteSelectedShape, filterCercas, saveMap } from './commands';
import { addGeofence, objFigureData } from './geofences';
import { checkRefreshCercasPending, getCercasFilter, refreshCercas } from './loading';
import { setSelection } from './selection';
import { totalOf } from './total';

const NORTH = {
  cerca: 'North',
  points: '36,-7|41,-7|41,-3|36,-3',
  color: '00FF00',
  claAna: 7,
  claDim: 1,
  claDimElem: 5,
};
const SOUTH = { ...NORTH, cerca: '<b>South', claDimElem: 6 };
const getCercas = vi.fn();
const editCercas = vi.fn();
const deleteCercas = vi.fn();

const names = () => page.geometricFigureArrayData.map(({ cercaName }) => cercaName);
const shapes = () => document.querySelectorAll('.leaflet-overlay-pane path').length;
const first = () => page.polysArray[0] as MapPath;

function load(...list: object[]): void {
  refreshCercas();
  Object.assign(dashboard, { sGoogleMapCercas: { MAP2: list } });
  checkRefreshCercasPending();
}

beforeEach(() => {
  vi.resetAllMocks();
  vi.spyOn(window, 'confirm').mockReturnValue(true);
  openFrame(
    [
      { name: 'Sevilla', at: [37.4, -6] },
      { name: 'Madrid', at: [40.4, -3.7] },
      { name: 'Bilbao', at: [43.3, -2.9] },
      { name: 'Madrid', at: [40.4, -3.7], indicator: 12 },
    ],
    { bCercasEnabled: 1, bDrawTool: true, aCercaDimKey: [1], cercaAnalisisKey: 7 },
  );
  Object.assign(page, { polysArray: [], geometricFigureArrayData: [], selectedShape: undefined });
  Object.assign(dashboard, { getCercas, editCercas, deleteCercas, formatNumber, sGoogleMapCercas: {}, lang: 'BE' });
  initializeMap();
});

test('geofences are asked for, and a new list takes the place of the old one but for what is not saved yet', () => {
  load(NORTH, SOUTH);
  expect(getCercas).toHaveBeenLastCalledWith(7, 3, '1', '', 'MAP2');
  addGeofence(objFigureData(7, 1, '', ''), page.map?.addPolygon([], {}) as MapPath);
  setSelection(first());
  const changed = [...first().path, { lat: 38, lng: -8 }];
  first().path = changed;
  load(NORTH);
  expect([names(), shapes()]).toEqual([['North', ''], 2]);
  expect(first().path).toEqual(changed);
  load();
  expect([names(), page.selectedShape]).toEqual([[''], undefined]);
});

test('what is chosen on the dashboard filters the geofences', () => {
  const fields = ['3_XWSep2_0_XWSep2_A_XWSep2_paramDim_3_0', 'XWSREMOVE', ''].map((value, dimension) => {
    const field = document.createElement('input');
    Object.assign(field, { id: `paramDim_3_${dimension}`, value });
    parent.document.body.append(field);
    return field;
  });
  page.aCercaDimKey = [0, 1, 2, 3];
  getCercasFilter();
  for (const field of fields) field.remove();
  expect(page.sCercasFilter).toBe('A');
});

test('the second click shows the markers in a geofence with their total, the first one without the right to edit', () => {
  const text = () => document.querySelector('.markerWindow')?.textContent;
  load(SOUTH);
  setSelection(first());
  expect(text()).toBeUndefined();
  setSelection(first());
  expect(text()).toMatch(/^<b>SouthAmountSevilla March:\s1,000Madrid March:\s2,000Total:\s3,000$/);
});

test.each([
  ['BE', ['-1,234.5', '2,000.5'], '766.0'],
  ['BE', ['12 %', '3 %'], '15 %'],
  ['ES', ['1.234,5', '10,5'], '1,245.0'], // this page writes English
  ['BE', ['', '3'], '3'],
  ['BE', ['', '-'], '0'],
  ['BE', ['$ 1,234', '-$ 2,000'], '-$ 766'],
  ['BE', ['10 m2', '5 m2'], '15 m2'],
  ['BE', ['46.2k', '850'], undefined],
  ['BE', ['Q1,234', '-Q2,000'], '-Q766'],
  ['BE', ['S/.1,234', 'S/.5'], 'S/.1,239'],
  ['BE', ['.5', '.25'], '.8'],
])('the total in %s of %j is %s', (lang, values, total) => {
  Object.assign(dashboard, { lang });
  expect(totalOf(values)).toBe(total);
});

test('a geofence is saved in its colour, and its own answer reaches it, also when the next dialog opens at once', () => {
  load(NORTH, SOUTH);
  setSelection(first());
  OnChangeColor(-1, '');
  OnChangeColor('#112233', '');
  saveMap();
  expect(editCercas).toHaveBeenCalledWith(3, 1, 5, 'North', 7, '#112233', NORTH.points);
  setSelection(page.polysArray[1] as MapPath);
  Object.assign(dashboard, { sGoogleMapUpdate: '8_XWSep_2_XWSep_9_XWSep_Far north' });
  filterCercas();
  expect(names()).toEqual(['Far north', '<b>South']);
  expect(page.geometricFigureArrayData[0]).toMatchObject({ anaKey: '8', dimKey: '2', dimElemKey: '9' });
});

test('a geofence that the server does not delete stays', async () => {
  load(NORTH);
  deleteCercas.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  setSelection(first());
  await Promise.all([deleteSelectedShape(), deleteSelectedShape()]); // a double click
  expect([names(), shapes(), deleteCercas.mock.calls.length]).toEqual([['North'], 1, 1]);
  await deleteSelectedShape();
  expect([names(), shapes(), page.selectedShape]).toEqual([[], 0, undefined]);
});
