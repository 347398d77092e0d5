import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { closeWDDialog_ } from '../../common/windows/designerWindow';
import '../../common/texts/BE';
import { getDistanceFromLatLonInKm } from './distance';
import { deleteCercas, getCercas } from './geofenceRequests';
import { getMapCategoryName } from './mapKinds';
import { setMapCellInfo } from './namedCells';
import { radioInfluencia } from './radiusDialog';
import { upDateInfluencia } from './radiusRequest';

/** What the server is asked, and what it answers. */
const asked: Record<string, string>[] = [];
let answer: object | undefined;

beforeEach(() => {
  asked.length = 0;
  page.bWaitAjax = false;
  vi.stubGlobal('alert', vi.fn());
  vi.stubGlobal('fetch', async (address: string, { body }: { body: URLSearchParams }) => {
    asked.push(Object.fromEntries(body));
    const callback = new URL(address, location.href).searchParams.get('jsonpCallback');
    return answer ? new Response(`${callback}(${JSON.stringify(answer)})`) : new Response('', { status: 500 });
  });
});

test('the geofences of a map wait for another request, and its frame finds them', async () => {
  answer = { mapID: 'MAP2', cercas: [{ cerca: 'North' }] };
  page.bWaitAjax = true;
  const loaded = getCercas(7, 3, '1|2', 'F', 'MAP2');
  expect([asked, Array.isArray(page.sGoogleMapCercas.MAP2)]).toEqual([[], false]);
  page.bWaitAjax = false;
  await loaded;
  expect(asked).toEqual([{ pAnaKey: '7', pCube: '3', pDim: '1|2', pFilter: 'F', pSaveGet: 'get', pMapID: 'MAP2' }]);
  expect([page.sGoogleMapCercas.MAP2, page.bWaitAjax]).toEqual([[{ cerca: 'North' }], false]);
});

test('a map that asks again gets the geofences of its latest filter alone', async () => {
  const answers: ((cercas: object[]) => void)[] = [];
  vi.stubGlobal('fetch', async () => {
    const cercas = await new Promise<object[]>((resolve) => answers.push(resolve));
    return new Response(`afterGetCercas(${JSON.stringify({ mapID: 'MAP2', cercas })})`);
  });
  const loaded = ['North', 'South'].map((filter) => getCercas(7, 3, '1', filter, 'MAP2'));
  answers[0]?.([{ cerca: 'North' }]);
  await loaded[0];
  expect(Array.isArray(page.sGoogleMapCercas.MAP2)).toBe(false);
  await expect.poll(() => answers.length).toBe(2);
  answers[1]?.([{ cerca: 'South' }]);
  await loaded[1];
  expect(page.sGoogleMapCercas.MAP2).toEqual([{ cerca: 'South' }]);
});

test('a map learns whether the server has deleted a geofence', async () => {
  const results: boolean[] = [];
  for (answer of [{ error: false }, { error: '0' }, { error: 'true', errorDesc: 'In use' }, { error: '1' }, undefined])
    results.push(await deleteCercas(3, 1, 17, 'North', 7));
  const isDeleted = [true, true, false, false, false];
  const alerts = 3;
  expect([results, vi.mocked(alert).mock.calls.length, page.bWaitAjax]).toEqual([isDeleted, alerts, false]);
});

test('a radius is looked up for the indicator that its map shows', async () => {
  page.aGoogleMapConfig = { MapReg2: { CurrentInd: 12 } };
  const radius = { nRadio: 50, optCenter: 'auto', paramDim: 'P', lat: 37.4, lng: -6, bEnableSearch: true };
  answer = { info: { lat: 0, lng: 0, img: 'pin.png', inf: 'Sevilla' } };
  expect(upDateInfluencia(2, '', JSON.stringify(radius), true)).toBe(true);
  expect(upDateInfluencia(2, '{sFilter:a:b _XWComa_lat_ID:101}', JSON.stringify(radius), true)).toBe(false);
  await expect.poll(() => page.bAjaxCompleted).toBe(true);
  expect(asked).toMatchObject([
    {
      paramDim: '-1',
      paramDimBack: 'P',
      sFilter: 'a:b',
      lat_ID: '101',
      lat_Origen: '37.4',
      bEnableSearch: '1',
      currentInd: '12',
    },
  ]);
  expect(JSON.parse(page.sGoogleMapUpdate)).toMatchObject({
    ...radius,
    bEnableSearch: 1,
    img: 'pin.png',
    inf: 'Sevilla',
  });
  page.sGoogleMapUpdate = '';
  upDateInfluencia(2, '{}', JSON.stringify(radius), true);
  page.aGoogleMapConfig = { MapReg2: { CurrentInd: 11 } }; // the map looks for that one by itself
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([asked.length, page.sGoogleMapUpdate]).toEqual([2, '']);
});

test('a map no longer waits for a dialog that was closed', () => {
  for (const [answer, left] of [
    ['!', '*'],
    ['{"lat":1}', '{"lat":1}'],
  ] as const) {
    radioInfluencia({ mapID: 'MAP2' });
    page.sGoogleMapUpdate = answer;
    closeWDDialog_();
    expect([page.sGoogleMapUpdate, page.objWDDialog]).toEqual([left, null]);
  }
});

test('a value goes to the element with that name, also to empty it', () => {
  page.nAuxStage = 12;
  document.body.innerHTML = `<span id="CELL1"></span><input id="CELL1_12"><table id="CELLP2"><td>1</td></table>`;
  Object.assign(page.aCellCol, { CELL0: {} }); // a component without a name
  for (const [id, name] of Object.entries({ CELL1: 'map2_radio', CELLP2: 'MAP2_Inside' })) {
    AddCellCol(id, true, true, false, 0, false, '', '', '', '');
    Object.assign(page.aCellCol[id] ?? {}, { componentName: name });
  }
  expect(setMapCellInfo(50, 'MAP2_Radio')).toBe(document.querySelector('input'));
  setMapCellInfo('', 'MAP2_Inside');
  setMapCellInfo(undefined, 'MAP2_Radio');
  setMapCellInfo(1, '');
  expect([document.body.textContent, document.querySelector('input')?.value]).toEqual(['50', '50']);
});

test('distances and kinds of maps', () => {
  expect([getDistanceFromLatLonInKm(1, 2, 1, 2), getDistanceFromLatLonInKm(0, 0, 0, 1)]).toEqual([
    0,
    expect.closeTo(111.19, 1),
  ]);
  expect(['Venn', 'Bubble', '', 'ZoneMove'].map(getMapCategoryName)).toEqual(['Venn', 'Map', 'Map', 'MapZoneMove']);
});
