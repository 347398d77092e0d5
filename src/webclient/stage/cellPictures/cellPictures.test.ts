import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { initializeGraphTrend } from './asking';
import { SetPivColValues } from './pivotMembers';
import { loadGraphTrend } from './placing';

const source = (id: string) => element(id).getAttribute('src');
const element = (id: string) => document.getElementById(id) as HTMLElement;
const asked = vi.fn<typeof fetch>();
const returned = vi.fn();

/** Which kinds of pictures the table has, and its columns: what each is seen as. */
function describe(kinds: Record<number, unknown>, columns: Record<number, number>, id = 'TD1'): void {
  const ids = Object.keys(columns).map(Number);
  const settings = ids.map((id) => [`C${id}`, { 5: columns[id] }]);
  page.aMetaTD[id] = Object.assign([], { 37: ids, ...kinds }, Object.fromEntries(settings)) as never;
}

const cell = (id: string, tag = 'img') => `<td onclick="go()" style="cursor:POINTER"><${tag} id="${id}"></${tag}>`;
const chart = (id: string, total = '') => `<i id="CHART_${id}" filename="${id}_f" ${total}></i>`;
const table = (id: string, ...rows: string[]) => `<table><tbody id="BT${id}">${rows.join('')}</table>`;

beforeEach(() => {
  vi.stubGlobal(
    'fetch',
    asked.mockReset().mockImplementation(async () => new Response('receiveGraphTrend("");')),
  );
  Object.assign(page, { aMetaTD: {}, aTDColsPivsKeys: {}, arrDimsPivsK: {}, jsDir: '../../', bWaitAjax: false });
  Object.assign(page, { bExportDash: false, bIsWDScs: false });
  Object.assign(window, {
    returnExportDash: returned.mockReset().mockImplementation(() => (page.bExportDash = false)),
  });
});
afterEach(() => vi.unstubAllGlobals());

test('the server draws the pictures of a table and its copies, and each cell shows its own', async () => {
  describe({ 63: 1, 67: '1', 68: '3_2', 85: '' }, { 4: 35, 5: 37, 6: 0 });
  const row = '<tr trNoF="1">';
  document.body.innerHTML =
    chart('TD1', 'drawtotal="0"') +
    chart('TD1_3_2') +
    table('TD1', row + cell('TD1_R1_C4') + cell('TD1_R1_C5'), `<tr trNoF="2" bTotal="1">${cell('TD1_R2_C4')}`) +
    table('TD1_3_2', row + cell('TD1_3_2_R1_C4', 'div'));
  initializeGraphTrend();
  initializeGraphTrend(); // a second time for the same
  const address = new URL(String(asked.mock.lastCall?.[0]), 'http://server/a/b/');
  expect(address.pathname).toBe('/createimagecharttrend.php');
  expect(address.searchParams.get('filenameimg')).toBe(
    ['TD1_f_trend', 'TD1_f_gauge', 'TD1_3_2_f_trend', 'TD1_3_2_f_gauge'].join('_XWSep_'),
  );
  expect(source('TD1_R1_C4')).toBeNull();
  await expect.poll(() => source('TD1_R1_C4')).toBe('temp/TD1_f_trend_ColC4_R1C4.png');
  expect(element('TD1_R1_C4').style.width).toBe('115px');
  expect(source('TD1_R2_C4')).toBeNull();
  expect(source('TD1_R1_C5')).toBe('temp/TD1_f_gauge_R1C5.png');
  expect(element('TD1_3_2_R1_C4').style.backgroundImage).toContain('temp/TD1_3_2_f_trend_ColC4_R1C4.png');
  const [trend, gauge] = ['TD1_R1_C4', 'TD1_R1_C5'].map((id) => element(id).parentElement);
  expect(asked).toHaveBeenCalledOnce();
  expect([trend?.hasAttribute('onclick'), gauge?.hasAttribute('onclick'), gauge?.style.cursor]).toEqual([
    true,
    false,
    'default',
  ]);
});

test('the columns of a pivot have pictures as soon as its members are known', () => {
  describe({ 43: 2, 70: 1 }, { 4: 38 });
  const places = ['TD1_R1_C4_XWTab_a_XWTab_x', 'TD1_R1_C4_XWTab_b_XWTab_y_XWTab_'];
  document.body.innerHTML = chart('TD1') + table('TD1', `<tr trNoF="1">${places.map((id) => cell(id)).join('')}`);
  loadGraphTrend();
  page.arrDimsPivsK.TD1 = [['a', 'b'], { 0: 'x', 1: 'y' }];
  loadGraphTrend();
  const files = ['4_XWTab_a_XWTab_x', '4_XWTab_b_XWTab_y_XWTab_'].map((key) => `temp/TD1_f_bullet_ColC4_R1C${key}.png`);
  expect(places.map((id) => source(id))).toEqual(files);

  const choices: string[] = [];
  SetPivColValues(
    0,
    2,
    '',
    '-',
    [
      ['a', 'b'],
      ['x', 'y'],
    ],
    choices,
  );
  expect(choices).toEqual(['a-x', 'a-y', 'b-x', 'b-y']);
});

test('a request waits for the one before; where the server fails, the table says so', async () => {
  describe({ 63: 1 }, { 4: 35 }, 'TD2');
  document.body.innerHTML = `${chart('TD2')}<div id="DTD2">${table('TD2', `<tr trNoF="1">${cell('TD2_R1_C4')}`)}</div>`;
  asked.mockResolvedValue(new Response('', { status: 500 }));
  page.bWaitAjax = true;
  initializeGraphTrend();
  expect(asked).not.toHaveBeenCalled();
  page.bWaitAjax = false;
  await expect.poll(() => element('DTD2').dataset.failed).toBe(page.ML[785]);
  expect(asked).toHaveBeenCalledOnce();
  expect(page.bWaitAjax).toBe(false);
});

test.each([
  ['has its pictures', {}, 'receiveGraphTrend({})', /temp/],
  ['could not get them', {}, '<html>', /^$/],
  ['needs none', { 63: 0 }, '', /^$/],
])('a document is handed over once it %s', async (_, kinds, reply, picture) => {
  describe({ 63: 1, ...kinds }, { 4: 35 });
  document.body.innerHTML = chart('TD1') + table('TD1', `<tr trNoF="1">${cell('TD1_R1_C4')}`);
  asked.mockResolvedValue(new Response(reply));
  page.bExportDash = true;
  let shown: string | null = null;
  returned.mockImplementation(() => {
    shown = source('TD1_R1_C4');
    page.bExportDash = false;
  });
  initializeGraphTrend();
  await expect.poll(() => returned.mock.calls.length).toBe(1);
  expect(shown ?? '').toMatch(picture);
});
