import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import type { Painting } from '../../cells/painting/painting';
import { setCellFill } from '../../cells/painting/setCellFill';
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import { clsMapRegion } from '../model/map';
import type { RegionItem } from '../regions/regionData';
import { nameBubbles } from './bubblePictures';
import './mapPainter';
import { lookOfMarkers } from './markerSizes';
import { showMarkers } from './markers';

const points = '0,0,9,0,9,9';
const region = (id: number, keyGpoScs = '') => ({ id, name: `R${id}`, points, color: 0, keyGpoScs, scsRes: '' });

beforeEach(() => {
  forgetCells();
  document.body.innerHTML = '<div id="MAP1"><div id="MAP1_paint"></div></div>';
  page.aComponentList = { MAP1: false };
  Object.assign(window, { oMAP1: undefined });
});

/** The cell brings a row for each of these members. */
function fill(settings: Partial<clsMapRegion>, members: readonly (readonly [string, number])[], id = 'MAP1') {
  const map = Object.assign(new clsMapRegion(), { index: 1, indicator: 11 }, settings);
  page.oXylarMaps = { MAP1: map };
  const indicator = Number(id.split('_')[1] ?? 11);
  declareCell(id, { sDims: '1', nIndicator: indicator }).compID = 'GC1';
  const data = { aDims: ['1'], aIndKeys: [indicator], aIndNames: ['Amount'], aIndFormats: ['#,##0.0'] };
  answerRequest('GC1', members, data);
  setCellFill(page.aCellsIdsIndex[id] ?? -1);
  return map;
}

test('regions take over the values of their members, and lose them again', () => {
  Object.assign(page, { aEscKeys: [12], aEscGroupKeys: [5], aEscNames: ['Detail'], aEscGroupNames: ['Sales'] });
  const record = { index: 1, cubeKey: 3, dimKey: 1, borderColor: 0, Rgns: [region(1, '5|12'), region(2), region(2)] };
  Object.assign(window, { oMAP1: record });
  const map = fill({ cuts: 2 }, [
    ['1 North', 0],
    ['2 South', 5],
    ['3 West', -3],
  ]);
  expect([map.dMaxVal, page.aComponentList.MAP1]).toEqual([5, true]);
  expect(record).toMatchObject({ format: '#,##0.0', indexCell: 0, Rgns: [{ val: 0 }, { val: 5 }, { val: 5 }] });
  const { tooltip = '' }: RegionItem = record.Rgns[0] ?? region(1);
  expect(tooltip.split('\n')).toEqual(['Amount', 'North', expect.stringContaining('2024'), '0.0', 'Go to Detail']);
  fill({ cuts: 2 }, [['2 South', 5]]);
  expect(record.Rgns).toMatchObject([{ val: null, tooltip: '' }, { val: 5 }, { val: 5 }]);
});

test('a region without a value has its own colour again, whatever the page sent to keep it in', () => {
  const Rgns = ['', 0].map((colorBack, at) => ({ ...region(at + 1), color: at * 255, colorBack }));
  Object.assign(window, { oMAP1: { index: 1, cubeKey: 3, dimKey: 1, borderColor: 0, Rgns } });
  for (const color of [0, 255, 7]) {
    fill({}, []);
    expect(Rgns.map((region) => region.color)).toEqual([0, 255]);
    for (const region of Rgns) region.color = color; // as an alarm does
  }
});

test('bubbles and words show the members that have more than 0', async () => {
  const map = fill({ effect: 'WordCloud', colorSel: 255 }, [
    ['1 North', 0],
    ['2 <South>', 5],
  ]);
  const item = { i: 0, sDimKey: '2', val: 5, desc: '<South>', color: '#ff0000' };
  expect(map.data).toEqual([expect.objectContaining({ ...item, title: expect.stringContaining('&lt;South&gt;') })]);
  const words = () => Array.from(document.querySelectorAll('#MAP1_paint text'), ({ textContent }) => textContent);
  await expect.poll(words).toEqual(['<South>']);
});

test('the value of a map whose options the page declares can be drilled into once it has come', () => {
  AddCellCol('MAP1', true, true, false, 0, true, '', '', '', '');
  fill({ effect: 'WordCloud' }, []);
  expect(page.aCellCol.MAP1?.bData).toBe(false);
  fill({ effect: 'WordCloud' }, [['1 North', 5]]);
  expect(page.aCellCol.MAP1?.bData).toBe(true);
});

test('a map shows another indicator only once it was switched to that', () => {
  const members = [['1 North', 5]] as const;
  const other = { effect: 'WordCloud' };
  expect(fill(other, members, 'MAP1_12').data).toBeUndefined();
  page.bExecutingIndChangeOnMap = true; // for the frame of a map of markers
  expect(fill({ ...other, current_CI: '_12' }, members, 'MAP1_12').data).toHaveLength(1);
  expect(fill({ ...other, current_CI: '_12' }, members).data).toBeUndefined();
  expect(page.bExecutingIndChangeOnMap).toBe(true);
});

test('the size of a marker is its share of the largest value of its sign, or of all', () => {
  const sizes = (settings: object) => {
    const look = lookOfMarkers(Object.assign(new clsMapRegion(), settings), [-10, 0, 20]);
    return [-10, 0, 20].map((value) => look(value));
  };
  expect(sizes({ sMarkerEffect: 'Bubbles' }).map(({ size }) => size)).toEqual([48, 5, 48]);
  expect(sizes({ sMarkerEffect: 'Bubbles', bMaxAbsolute: true }).map(({ size }) => size)).toEqual([5, 22, 48]);
  expect(sizes({ sMarkerEffect: 'Markers_Bar' })[2]).toEqual({ size: 48, picture: 'images/pin_bar_red_50.png' });
  expect(sizes({})[2]?.picture).toBe('');
});

test('markers keep their bubbles where others have no place, and wait for them until the server has answered', async () => {
  const asked: URLSearchParams[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: URLSearchParams }) => {
    asked.push(body);
    return new Response("endMakingBubbles('MAP2')");
  });
  const members = [
    [95, 0],
    [-6, 37.4],
    [0, 0],
    [2.2, 41.4],
  ].map(([lng, lat], at) => ({
    key: String(at),
    name: `M${at}`,
    value: at,
    text: String(at),
    lines: [],
    alarm: undefined,
    attributes: [
      [101, lng],
      [102, at === 0 ? 95 : lat],
    ] as const,
  }));
  const settings = { index: 2, bMapReader: false, sMarkerEffect: 'Bubbles', longitud_ID: 101, latitud_ID: 102 };
  const map = Object.assign(new clsMapRegion(), settings);
  const painting = { cell: declareCell('MAP2', { sFilter: 'F' }), periodText: 'May', indicatorName: 'Amount' };
  showMarkers(map, 'MAP2', { format: '', members }, painting as Painting);
  const markers = map.sMarkerInf.split('_XWSepMkr_').map((marker) => marker.split('_XWSep_'));
  expect(markers.map(([name, lng, lat, , picture]) => [name, lng, lat, picture?.at(-5)])).toEqual([
    ['M1\nMay', '-6', '37.4', '1'],
    ['M3\nMay', '2.2', '41.4', '3'],
  ]);
  expect([map.sColors, map.sDataDesc, map.sCercasFilter]).toEqual(['#000000,#000000', 'Amount', 'F']);
  expect(page.aMapsBubblesMarkers.MAP2).not.toBe(-1);
  await expect.poll(() => page.aMapsBubblesMarkers.MAP2).toBe(-1);
  expect(asked[0]?.get('val')?.split(',')).toHaveLength(4);
  vi.stubGlobal('fetch', async () => new Response('', { status: 500 }));
  showMarkers(map, 'MAP2', { format: '', members }, painting as Painting);
  await expect.poll(() => page.aMapsBubblesMarkers.MAP2).toBe(-1);
  const pictures = map.sMarkerInf.split('_XWSepMkr_').map((marker) => marker.split('_XWSep_')[4]);
  expect(pictures).toEqual(['', '']); // pins take their place
});

test('in the phone app, each map of a dashboard has bubbles of its own', () => {
  const bubbles = (index: number) => Object.assign(new clsMapRegion(), { index, sMarkerEffect: 'Bubbles' });
  const [one, other] = [bubbles(1), bubbles(2)] as const;
  Object.assign(page, { sLogginFrom: 'appDashboards', nAuxStage: 12, oXylarMaps: { MAP1: one, MapReg1: one } });
  const alone = nameBubbles(one);
  page.oXylarMaps.MAP2 = other;
  expect([alone, nameBubbles(one), nameBubbles(other)]).toEqual([
    'js_marker_12',
    'js_marker_12_MapReg1',
    'js_marker_12_MapReg2',
  ]);
  page.sLogginFrom = '';
});
