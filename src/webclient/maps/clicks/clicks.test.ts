import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { fillBISyncTo } from '../../stage/localRefill/fillBISyncTo';
import { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { clsMapRegion } from '../model/map';

const north = { id: 7, name: 'Norte', points: '0,0,9,0,9,9', color: 0, keyGpoScs: '', scsRes: '' };
const regions = { index: 1, cubeKey: 3, dimKey: 1, borderColor: 0, indexCell: 0, Rgns: [north] };
const path = document.createElementNS('http://www.w3.org/2000/svg', 'path');
path.id = '0';
path.setAttribute('fill', '#000000');
const click = new MouseEvent('click');
const member = '[Region].[Key].[7]';
const filter = '3_1_XWDim_7_XWDim_7';

beforeEach(() => {
  forgetCells();
  declareCell('MAP1').compID = 'GC1';
  document.body.innerHTML = `<div id="MAP1" style="position:absolute;left:20px;top:30px"></div>
    <i id="TXT1"></i><i id="TXT2"></i><form id="ScenForm"><input id="DestStage"><input id="FILTERS"></form>`;
  hiddenFrame('frameAppCacheGC1');
  const table = () => Object.assign(new cJovrelTable(), { nDataFromGJD: 1, nCubeKey: 3 });
  page.oEASJovrelTable = { TD1: table(), TD2: table() };
  page.aBISyncTo = { MAP1: 'TD1,TXT1' };
  page.aComponentList = { TD2: true, TXT2: true };
  Object.assign(page, { aSyncFilterComp: { TD2: 1, TXT2: 1 }, aEscKeys: [12] });
  Object.assign(page, { bOffline: false, bMasterFilter: false, bHaveMultiFilter: false });
});

const mapWith = (settings: Partial<clsMapRegion>) =>
  Object.assign(new clsMapRegion(), { index: 1, cube: 3, dimension: 1, ...settings });
/** The filter of a table, and what the text beside it says. */
const shown = (index: number) => [
  tableWithId(`TD${index}`)?.sFilter,
  document.getElementById(`TXT${index}`)?.textContent,
];
/** What follows the map. */
const told = () => shown(1);
/** What the master filter reaches, or filters beside the map. */
const joined = () => shown(2);

test('a region filters what follows its map, until the filter is taken back', () => {
  Object.assign(page, { bOffline: true, bMasterFilter: true });
  const map = mapWith({ sync: true });
  for (const record of [regions, undefined]) {
    map.ExecuteClickOnXylarMap(click, path, { ...regions, Rgns: [{ ...north, tooltip: 'Amount\nNorth\nMay\n5' }] });
    expect([told(), joined()]).toEqual(Array(2).fill([member, 'North']));
    map.RemoveFilterOnMap(record);
    expect([told(), joined()]).toEqual(Array(2).fill(['', 'All']));
  }
});

test('a region shows as chosen until a filter takes its place', () => {
  page.aBISyncTo.paramDim_3_1 = 'TD1';
  const region = path.cloneNode() as SVGElement;
  region.classList.add('region');
  document.getElementById('MAP1')?.append(region, document.createElement('img'));
  Object.assign(region.parentElement ?? {}, { id: 'MAP1_paint' });
  const icon = Object.assign(document.querySelector('img') as HTMLImageElement, { id: 'MAP1_imgClear' });
  const map = mapWith({ sync: true, oXMF: regions });
  page.oXylarMaps = { MAP1: map };
  const isShown = () => [region.ariaPressed, icon.className];
  map.ExecuteClickOnXylarMap(click, region, regions);
  expect(isShown()).toEqual(['true', '']);
  fillBISyncTo('paramDim_3_1', '[Region].[Key].[8]', '[Region].[Key]', undefined, 1, 'South');
  expect([tableWithId('TD1')?.sFilter, ...isShown()]).toEqual(['[Region].[Key].[8]', null, 'hasNoFilter']);
});

test('values that people typed into a table stay until they have said what becomes of them', () => {
  page.aMetaTD = { TD1: Object.assign([], { 37: [1] }, { C1: Object.assign([], { 3: 4, 19: 7 }) }) };
  document.body.insertAdjacentHTML('beforeend', '<input name="TD1_inputValue" oldValue="5" value="8">');
  mapWith({ sync: true }).ExecuteClickOnXylarMap(click, path, regions);
  expect(told()).toEqual(['', '']);
  [...document.querySelectorAll('dialog button')].find(({ textContent }) => textContent === 'No')?.dispatchEvent(click);
  expect(told()).toEqual([member, 'Norte']);
});

test('where components filter side by side, regions only join them, and markers tell their followers too', () => {
  page.bHaveMultiFilter = true;
  mapWith({}).ExecuteClickOnXylarMap(click, path, regions);
  expect([told(), joined()]).toEqual([
    ['', ''],
    [member, 'Norte'],
  ]);
  const marked = [{ desc: 'North\nMay', dimKey: 7 }, '7', 'XWSREMOVE'].map((marker) => {
    mapWith({}).ExecuteClickOnGoogleMap(marker);
    return told();
  });
  expect(marked).toEqual([
    [member, 'North'],
    [member, '7'],
    ['', 'All'],
  ]);
});

test('other maps open the dashboard that a region or marker links, with its member', () => {
  const posts: string[][] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.target, ...Array.from(this.querySelectorAll('input'), ({ value }) => value)]);
  });
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const linked = (keyGpoScs: string, scsRes: string) => ({ ...regions, Rgns: [{ ...north, keyGpoScs, scsRes }] });
  for (const record of [linked('5|12|1', ',width=800'), linked('5|12|1', ''), linked('5|12', ',width=800')])
    mapWith({}).ExecuteClickOnXylarMap(click, path, record);
  mapWith({ sScsKey: '5|12' }).ExecuteClickOnGoogleMap('7', 'Norte');
  const here = ['_self', 'JOVREL_STAGE_12.php', filter];
  expect(posts).toEqual([[expect.stringContaining('mywindow'), ...here.slice(1)], here, here, here]);
  expect(open.mock.calls.map(([, , features]) => features)).toEqual([expect.stringMatching(/,width=800$/)]);
});

test('without a link the menu of the value opens, for the member alone', () => {
  const EASMenu = vi.fn();
  Object.assign(window, { EASMenu });
  const card = document.createElement('div');
  card.style.cssText = 'position:absolute;left:15px;top:20px';
  document.getElementById('MAP1')?.replaceWith(card);
  card.innerHTML = '<div id="MAP1" style="position:absolute;left:5px;top:10px"></div>';
  mapWith({}).ExecuteClickOnXylarMap(click, path, regions);
  mapWith({}).ExecuteClickOnGoogleMap('7');
  const value = [3, [[]], expect.stringMatching(/^11;.*_XWSDSS_\[Region\]\.\[Key\]\.\[7\]_XWSDSS_/)];
  expect(EASMenu.mock.calls).toEqual([
    [click, ...value],
    ['googleMaps|120px|80px', ...value],
  ]);
  expect(page.sWhereMapClick).toBe('');
});

test("the page's own animation gets a part of long outlines", () => {
  const MapRegEffects = vi.fn();
  Object.assign(window, { MapRegEffects });
  const points = Array.from({ length: 900 }, (_, corner) => `${corner},1`).join();
  const record = { ...regions, effect: 'ZoneMove', Rgns: [{ ...north, points }] };
  mapWith({ sync: true }).ExecuteClickOnXylarMap(click, path, record);
  const [x = '', , colours = '', ...others] = MapRegEffects.mock.lastCall ?? [];
  expect(x.split(',').slice(0, 3)).toEqual(['0', '11', '22']);
  expect([colours.split(',').length, others]).toEqual([5, ['Zone', '#eaf0f7', 20, 30, 0]]);
});
