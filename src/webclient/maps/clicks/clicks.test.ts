import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { clickCellFill } from '../../cells/clicks/clickCellFill';
import { declareCell, forgetCells } from '../../cells/testCells';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { fillBISyncTo } from '../../stage/localRefill/fillBISyncTo';
import { setMF } from '../../stage/masterFilter/selecting';
import { FilterStage } from '../../stage/opening/links';
import { clsMapRegion } from '../model/map';

vi.mock('../../cells/clicks/clickCellFill');
vi.mock('../../stage/localRefill/fillBISyncTo');
vi.mock('../../stage/masterFilter/selecting');
vi.mock('../../stage/opening/links');

const north = { id: 7, name: 'Norte', points: '0,0,9,0,9,9', color: 0, keyGpoScs: '', scsRes: '' };
const regions = { index: 1, cubeKey: 3, dimKey: 1, borderColor: 0, indexCell: 0, Rgns: [north] };
const path = document.createElementNS('http://www.w3.org/2000/svg', 'path');
path.id = '0';
path.setAttribute('fill', '#000000');
const [click, member] = [new MouseEvent('click'), '[Region].[Key].[7]'];

beforeEach(() => {
  vi.clearAllMocks();
  forgetCells();
  page.bHaveMultiFilter = false;
  declareCell('MAP1').compID = 'GC1';
  hiddenFrame('frameAppCacheGC1');
  document.body.insertAdjacentHTML('beforeend', '<div id="MAP1" style="position:absolute;left:20px;top:30px"></div>');
  return () => document.getElementById('MAP1')?.remove();
});

const mapWith = (settings: Partial<clsMapRegion>) =>
  Object.assign(new clsMapRegion(), { index: 1, cube: 3, dimension: 1, ...settings });
/** The filter, and the name of its member. */
const told = () => vi.mocked(fillBISyncTo).mock.calls.map(([source, filter, , , , name]) => [source, filter, name]);
const chosen = () => vi.mocked(setMF).mock.calls.map(([source, filter, , , , names]) => [source, filter, names]);

test('a region filters what follows its map, until the filter is taken back', () => {
  const map = mapWith({ sync: true });
  map.ExecuteClickOnXylarMap(click, path, { ...regions, Rgns: [{ ...north, tooltip: 'Amount\nNorth\nMay\n5' }] });
  map.RemoveFilterOnMap(regions);
  map.RemoveFilterOnMap();
  const removed = ['MAP1', 'XWSREMOVE', ''];
  expect(told()).toEqual([['MAP1', member, 'North'], removed, removed]);
  expect(chosen()[0]).toEqual(['MAP1', member, ['North']]);
});

test('where components filter side by side, regions only join them, and markers tell their followers too', () => {
  page.bHaveMultiFilter = true;
  mapWith({}).ExecuteClickOnXylarMap(click, path, regions);
  expect([told(), chosen()]).toEqual([[], [['MAP1', member, ['Norte']]]]);
  mapWith({}).ExecuteClickOnGoogleMap({ desc: 'North\nMay', dimKey: 7 });
  mapWith({}).ExecuteClickOnGoogleMap('7');
  mapWith({}).ExecuteClickOnGoogleMap('XWSREMOVE');
  expect(told()).toEqual([
    ['MAP1', member, 'North'],
    ['MAP1', member, '7'],
    ['MAP1', 'XWSREMOVE', ''],
  ]);
});

test('other maps open the dashboard that a region or marker links, with its member', () => {
  const filter = '3_1_XWDim_7_XWDim_7';
  const linked = (keyGpoScs: string, scsRes: string) => ({ ...regions, Rgns: [{ ...north, keyGpoScs, scsRes }] });
  for (const record of [linked('5|12|1', '800x600'), linked('5|12|1', ''), linked('5|12', '800x600')])
    mapWith({}).ExecuteClickOnXylarMap(click, path, record);
  mapWith({ sScsKey: '5|12' }).ExecuteClickOnGoogleMap('7', 'Norte');
  const here = ['JOVREL_STAGE_12.php', filter];
  expect(vi.mocked(FilterStage).mock.calls).toEqual([[...here, 1, '800x600'], here, here, here]);
});

test('in the phone app, which posts no form, the link takes the period and the filter of the map along', () => {
  const declared = Object.assign(declareCell('MAP1'), { sCurrentParamDate: '_paramDate_1_-1' });
  Object.assign(declareCell(`MAP1${declared.sCurrentParamDate}`), { InitialDate: 'a', FinalDate: 'b', sFilter: 'x' });
  page.sLogginFrom = 'appDashboards';
  mapWith({ sScsKey: '5|12' }).ExecuteClickOnGoogleMap('7');
  page.sLogginFrom = 'XYLAR';
  const filter = '3_1_XWDim_7_XWDim_7_XWSep_Date_XWDim_a_XWDim_b_XWDim_4_XWSep_3_0_XWDim_x_XWDim_';
  expect(FilterStage).toHaveBeenCalledWith('JOVREL_STAGE_12.php', filter);
});

test('without a link the menu of the value opens, for the member alone', () => {
  const during: string[] = [];
  vi.mocked(clickCellFill).mockImplementation(() => void during.push(page.sWhereMapClick));
  const card = document.createElement('div');
  card.style.cssText = 'position:absolute;left:15px;top:20px';
  document.getElementById('MAP1')?.replaceWith(card);
  card.innerHTML = '<div id="MAP1" style="position:absolute;left:5px;top:10px"></div>';
  mapWith({}).ExecuteClickOnXylarMap(click, path, regions);
  mapWith({}).ExecuteClickOnGoogleMap('7');
  expect(vi.mocked(clickCellFill).mock.calls).toEqual([
    [click, 0],
    ['googleMaps|120px|80px', 0],
  ]);
  expect([during, page.sWhereMapClick]).toEqual([[member, member], '']);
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
