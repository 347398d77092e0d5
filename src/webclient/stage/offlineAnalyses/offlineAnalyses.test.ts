import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { getEASOfflineSelected, getMDEASOffline, setListEASTmp } from './analyses';
import { checkHaveMiniCubes, goMenuGenData, showMenuGenData } from './dataMenu';
import { fillMinicubeList, getMiniCubeSelected, setMiniCubeSel } from './dataSets';
import { showEASHTML } from './opening';
import { confirmDeleteEASItem, setEASSel, setNewMiniCubeSel } from './selectingAnalyses';

const REGIONS = '7_XWSepEAS_By_XWSpace_region';
const address = location.href;
let posts: string[];

beforeEach(() => {
  posts = [];
  page.bLoading = 1;
  page.sLogginFrom = 'appEASOffline';
  page.repository = 'projects/demo';
  page.CurrentUserKey = 5;
  page.jsDir = '';
  page.aAppCacheDataNames = { 7: 'Sales', 8: 'Stock' };
  page.aAppCacheDataMD = { '7_XWSepEAS_By region': 'REGIONS', '7_XWSepEAS_Total': 'TOTAL', '8_XWSepEAS_All': 'ALL' };
  document.body.innerHTML = `<form id="ScenForm"></form><form id="scenFormAppCache" target="GC1" action="data"></form>
    <b id="lbl_eas_title"></b><ul></ul>`;
  const addItem = (id: string, name: string) => {
    document.querySelector('ul')?.insertAdjacentHTML('beforeend', `<li id="${id}">${name}</li>`);
  };
  Object.assign(page, { appEAS_addCube: addItem, addNewEAS: addItem });
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.target} ${this.getAttribute('action')}`);
  });
  vi.spyOn(window, 'fetch').mockImplementation(async (sent) => {
    posts.push(String(sent));
    return new Response('');
  });
  setListEASTmp();
  fillMinicubeList();
});
afterEach(() => {
  setMiniCubeSel(null);
  vi.restoreAllMocks();
  history.replaceState(null, '', address);
});

const item = (id: string) => document.getElementById(id);
const listed = () => Array.from(document.querySelectorAll('li'), ({ textContent }) => textContent);
const select = (dataSet: string) => setMiniCubeSel(item(dataSet));

test('a data set lists its analyses', () => {
  select('7');
  expect(listed()).toEqual(['Sales', 'Stock', 'By region', 'Total']);
  expect(page.aAppCacheDataMDTmp).toEqual({ 7: { By_XWSpace_region: 'By region', Total: 'Total' }, 8: { All: 'All' } });
  expect(getMDEASOffline(REGIONS)).toBe('REGIONS');
  select('8');
  expect(listed()).toEqual(['Sales', 'Stock', 'All']);
  expect(getMiniCubeSelected()).toBe('8');
  expect([item('7'), item('8')].map((each) => each?.style.backgroundImage)).toEqual([
    'url("images/minicube_list.gif")',
    'url("images/minicube_list_over.gif")',
  ]);
});

test('an analysis opens once its data set has loaded', () => {
  select('7');
  showEASHTML();
  setEASSel('7', REGIONS);
  setEASSel('7', REGIONS);
  expect(posts).toEqual(['frameAppCacheLoadTable projects/demo/offline/data_user_5/appcache_data_7.html']);
  expect([getEASOfflineSelected(), item('lbl_eas_title')?.textContent]).toEqual([REGIONS, 'By region']);
  showEASHTML();
  showEASHTML();
  expect(posts.slice(1)).toEqual([expect.stringMatching(/^frameUpdate\d* easmain\.html$/)]);
  expect(item('scenFormAppCache')?.getAttribute('action')).toBe('data');

  const analysis = document.querySelector<HTMLElement>('[id^=frameUpdate]');
  expect(analysis?.style.visibility).toBe('visible');
  goMenuGenData(null, 'opn_7');
  select('8');
  showEASHTML(); // too late
  expect([analysis?.style.visibility, posts.length]).toEqual(['hidden', 3]);
});

test('what was selected before the list loaded again is selected', () => {
  const remembered: unknown[] = [];
  const setXylarMainAppInfo = (info: unknown) => remembered.push(info);
  Object.assign(parent, { setXylarMainAppInfo, sMiniCubeIdActual: '7', sEASIdActual: REGIONS });
  setNewMiniCubeSel();
  expect([getMiniCubeSelected(), getEASOfflineSelected()]).toEqual(['7', REGIONS]);
  expect(remembered).toEqual([{ minicube: null, easid: null }]);
});

test('a deleted analysis stays away', () => {
  select('7');
  const answer = (label: string) => {
    confirmDeleteEASItem(new MouseEvent('click'), REGIONS);
    const question = Array.from(document.querySelectorAll('dialog')).at(-1);
    expect(question?.textContent).toContain('Delete By region ?');
    for (const button of question?.querySelectorAll<HTMLElement>('footer button') ?? []) {
      if (button.textContent === label) button.click();
    }
  };
  answer('No');
  expect(listed()).toContain('By region');
  answer('Yes');
  expect(posts).toEqual([expect.stringContaining(`del_easoffline.php?easid=${REGIONS}`)]);
  select('8');
  select('7');
  expect(listed()).toEqual(['Sales', 'Stock', 'Total']);
});

test.each([
  ['on the device', '?list.html', ['Sales', 'Stock']],
  ['online', '?appeasoffline.php', ['New', 'Update', 'Load', 'Delete']],
])('the menu of data sets %s', (_where, query, labels) => {
  history.replaceState(null, '', query);
  showMenuGenData(new MouseEvent('click'));
  expect(Array.from(document.querySelectorAll('[id^=menuDiv_] tr'), ({ textContent }) => textContent?.trim())).toEqual(
    labels,
  );
  page.jovrelRootMenu?.close();
});

test('a data set whose name begins with a star is not ticked in the menu', () => {
  page.aAppCacheDataNames = { 7: '*Sales' };
  history.replaceState(null, '', '?list.html');
  showMenuGenData(new MouseEvent('click'));
  const row = document.querySelector('[id^=menuDiv_] tr');
  expect([row?.textContent?.trim(), row?.querySelector('img')]).toEqual(['*Sales', null]);
  page.jovrelRootMenu?.close();
});

test('an empty list begins with making a data set', () => {
  checkHaveMiniCubes();
  page.aAppCacheDataNames = {};
  checkHaveMiniCubes();
  expect(posts).toEqual([]);
  history.replaceState(null, '', '?appeasoffline.php');
  checkHaveMiniCubes();
  expect(posts).toEqual([expect.stringContaining('new_ent_ana_1.php?bGenData=1')]);
});
