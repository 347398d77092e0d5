import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import '../rowFilters/tickedRows';
import { setFiltersParamDims } from './appChoices';
import { setIFramesSRC } from './loadingFrames';
import { SetFDimTemplateModalValues } from './templates';
import { addParamADims } from './touchedParameters';

let posts: string[];
const FIELDS = ['paramDim_3_8', 'DescparamDim_3_8', 'TDF1', 'EASOption', 'EASNewValue'];

beforeEach(() => {
  posts = [];
  const modes = { bMaySincFilters: true, bApplyFilters: 0, bLoading: 1, nAuxStage: null, sLogginFrom: 'XYLAR' };
  Object.assign(page, modes, { jsDir: '', bDesigner: false, bOffline: false, aBISyncTo: {}, aMetaFilters: {} });
  page.aDimKeys[3] = [2, 8];
  page.aDimNames[3] = ['Region', 'Product'];
  page.aDimFNames[3] = ['[Region].[Key]', '[Product].[Key]'];
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div>
    <form id="ScenForm">${FIELDS.map((id) => `<input id="${id}" name="${id}">`).join('')}</form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const fields = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    posts.push([this.getAttribute('action'), ...fields.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  page.sLogginFrom = 'XYLAR';
});

const click = (id: string) => document.getElementById(id)?.click();
const valueIn = (id: string) => (document.getElementById(id) as HTMLInputElement).value;

test('filters load once the dashboard has started; in the app their taps go to its own page of filters', () => {
  const getPopupFiltersContent = vi.fn();
  Object.assign(parentPage() ?? {}, { getPopupFiltersContent });
  const listed = vi.fn();
  document.body.innerHTML = `
    <iframe id="DIM1" src="" SRCAS="about:blank#list" style="position: absolute; left: 20px; width: 90px; height: 20px"></iframe>
    <iframe id="DIM2" src="about:blank#own" SRCAS="about:blank#list" hidden style="width: 80px"></iframe>`;
  page.sLogginFrom = 'appDashboards';
  page.bIsWDScs = 1;
  setIFramesSRC();
  setIFramesSRC();
  const sources = Array.from(document.querySelectorAll('iframe'), ({ src }) => src);
  expect(sources).toEqual(['about:blank#list', 'about:blank#own']);
  const layers = document.querySelectorAll<HTMLElement>('[id^="ifrmdim_"]');
  expect(Array.from(layers, ({ style }) => [style.left, style.width])).toEqual([
    ['20px', '90px'],
    ['', '80px'],
  ]);

  click('ifrmdim_DIM1');
  expect(getPopupFiltersContent).toHaveBeenCalledExactlyOnceWith('DIM1');
  page.bOffline = true;
  const button = document.createElement('button');
  button.id = 'mybutton';
  button.addEventListener('click', listed);
  document.querySelector('iframe')?.contentDocument?.body.append(button);
  click('ifrmdim_DIM1');
  expect(listed).toHaveBeenCalledOnce();
  Reflect.deleteProperty(parentPage() ?? {}, 'getPopupFiltersContent');
});

test('a filter begins anew, once, when the server says something in its place, which people read', async () => {
  const filter = URL.createObjectURL(new Blob(['<i>Locked by Ben</i>'], { type: 'text/html' }));
  document.body.innerHTML = `<iframe id="DIM1" SRCAS="${filter}"></iframe>`;
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  let loads = 0;
  frame.addEventListener('load', () => loads++);
  setIFramesSRC();
  await expect.poll(() => loads).toBe(2);
  await new Promise((resolve) => setTimeout(resolve, 100));
  const told = Array.from(document.querySelectorAll('dialog p'), ({ textContent }) => textContent);
  expect([loads, ...told]).toEqual([2, 'Locked by Ben']);
  document.querySelector('dialog')?.querySelector('button')?.click();
});

test.each([
  ['DIM_3_08_5_a_XWFDesc_Tea', '[Product].[Key].[5_a]', 'Tea'],
  ['DIM_3_08_XWSREMOVE_XWFDesc_', 'XWSREMOVE', 'All - Product'],
  ['DIM_x_8_5_XWSep_TXT_3_8_5', undefined, undefined],
])('the app chose %s', (choice, filter, description) => {
  setFiltersParamDims(`_XWSep_${choice}`);
  const fields = filter ? [`paramDim_3_8=${filter}`, `DescparamDim_3_8=${description}`] : [];
  expect(posts).toEqual([['JOVREL_STAGE_12.php', ...fields].join(' ')]);
});

test('a template that was chosen goes to the server with the component', () => {
  SetFDimTemplateModalValues('T5', ['4|3,8', 140]);
  SetFDimTemplateModalValues('', ['4|3,8', 140]);
  expect(posts).toEqual(['eas_comm.php EASOption=NewTemplate EASNewValue=T5|140|4|3,8']);
  expect(valueIn('EASOption')).toBe('');
});

test('touched filters are noted once while a master filter holds', () => {
  page.oEASJovrelTable = { TD1: { nCubeKey: 3, _getInfoWindow: () => ',2,8,' } } as never;
  page.sADims = '';
  page.bMasterFilter = false;
  addParamADims('paramDim_3_8', 3, 8);
  expect(page.sADims).toBe('');
  page.bMasterFilter = true;
  for (const id of ['paramDim_3_8', 'TD1_12_Filter', 'TD1_12_Filter']) addParamADims(id, -1, -1);
  addParamADims('MAP1', 5, '2,2');
  expect(page.sADims).toBe(',paramDim_3_8,paramDim_3_2,paramDim_5_2');
  Reflect.deleteProperty(page, 'sADims');
  page.bMasterFilter = false;
});
