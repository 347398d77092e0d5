import { beforeEach, expect, test, vi } from 'vitest';

// The page around the frame is the frame itself, so that one document has all elements.
vi.hoisted(() => Object.assign(window, { name: 'DIM1', parent: window }));

import { page } from '../../../page';
import { answerRequest } from '../../data/dataPage/testFrame';
import { UpdateHtml } from '../../stage/replies/elementUpdates';
import { Is_TD } from '../../table/model/ids';
import { comboPage } from './published';

const { ButtonClick, ButtonLikeClick, DataClick, fillData, goOnWithoutData, setLoadedGJD } = comboPage;

const FIELDS = `pProject pCube pDim pFilters pParentName pDesc pKey pValid pPeriod pOne pInds pCapDesc pOnClick pObyK
  pKeyTmpl pType pEAS pLike pReload pDimI pfontname pfontsize pDATEFMT pMaxWidth pMaxHeight`.split(/\s+/);
const SETTINGS = { _MD_P: 'demo', _MD_C: '3', _MD_D: '2', _MD_F: '', _MD_E: 'Tea &amp; mugs', _MD_K: 'XWSREMOVE' };

let posts: string[];

/** The settings are markup. */
function open(settings: Readonly<Record<string, string>> = {}): void {
  const elements = Object.entries({ ...SETTINGS, ...settings }).map(
    ([name, text]) => `<i id="DIM1${name}">${text}</i>`,
  );
  document.body.innerHTML = `
    <form id="ScenForm">${FIELDS.map((name) => `<input type="hidden" name="${name}">`).join('')}</form>
    <img id="myleft" alt=""><span id="myselect"></span><img id="myfilter" alt=""><img id="mybutton" alt="">
    <div id="DIM1" style="width: 120px; height: 30px"></div>${elements.join('')}<i id="DIM1_count"></i>
    <input id="paramDim_3_1" value="XWSREMOVE"><input id="paramDim_3_4" value=" [Group].[Key].[1] ">
    <div id="DataDiv1" style="position: absolute; top: 20px; display: none; visibility: hidden">
      <div id="InputDiv1" style="position: absolute; overflow: auto"></div><i id="DIMOk1" style="position: absolute"></i></div>`;
}

const HideDataDiv = () =>
  Object.assign(document.getElementById('DataDiv1')?.style ?? {}, { visibility: 'hidden', display: 'none' });

beforeEach(() => {
  posts = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(String(new FormData(this).get('pFilters')));
  });
  Object.assign(window, {
    nDataFromGJD: 0,
    bLoadingDim: false,
    IsEAS: 0,
    bOffline: false,
    sDesignTemplateMD: '',
    sLogginFrom: 'XYLAR',
    getDimFName: () => '[Product].[Key]',
    getDimensionName: () => 'Product',
    Is_TD,
    UpdateHtml,
    HideDataDiv,
  });
});

const styleOf = (id: string) => document.getElementById(id)?.style ?? document.body.style;
const isOpen = () => styleOf('DataDiv1').visibility === 'visible';

test.each([
  ['', {}, '\u00a0Tea & mugs', '92px', 'dimfilterright.png'],
  ['99', {}, '\u00a0Tea & mugs', '100px', 'dimfilterright.png'],
  ['3|0', { _keyTmpl: '-1|1' }, '\u00a0Tea & mugs', '92px', 'dimfilterright_3.png'],
  ['3|0', { _keyTmpl: '4|1' }, '\u00a0Tea & mugs', '92px', 'dimfilterright_4.gif'],
  [
    '',
    { _MD_K: '[P].[K].[a]_XWSP_OR_XWSP_[P].[K].[b]', _MD_LM: 'Top' },
    '\u00a0(Customized) - Top',
    '92px',
    'dimfilterright.png',
  ],
  ['', { _MD_K: '[EXCEPT]_XWSP_a' }, '\u00a0Except Tea & mugs', '92px', 'dimfilterright.png'],
  ['', { _MD_K: '[P].[K].[a] OR [P].[K].[b]' }, '\u00a0(Customized)', '92px', 'dimfilterright.png'],
  ['', { _MD_K: '[P].[K].[a_XWSP_OR_XWSP_b]' }, '\u00a0Tea & mugs', '92px', 'dimfilterright.png'],
])('with the template "%s" and %o the caption is "%s"', (template, settings, caption, width, button) => {
  open(settings);
  page.sDesignTemplateMD = template;
  fillData();
  expect(document.getElementById('myselect')?.textContent).toBe(caption);
  expect(document.getElementById('mybutton')?.getAttribute('src')).toBe(`images/${button}`);
  expect(styleOf('myselect').width).toBe(width);
});

test('a click on the caption is one on the button, unless the server has given it an action', () => {
  const press = vi.fn();
  const executeDrillDown = vi.fn();
  Object.assign(window, { executeDrillDown });
  for (const _OnClick of ['', 'parent.Stage(12)']) {
    open({ _OnClick });
    document.getElementById('mybutton')?.addEventListener('click', press);
    DataClick();
  }
  expect(press).toHaveBeenCalledOnce();
  expect(executeDrillDown).toHaveBeenCalledExactlyOnceWith('Stage(12)');
});

test('the caption stays halfway up in a filter that is made higher', () => {
  open({});
  page.sDesignTemplateMD = '99';
  fillData();
  styleOf('DIM1').height = '50px';
  window.dispatchEvent(new Event('resize'));
  expect(styleOf('myselect').lineHeight).toBe('50px');
});

test.each([
  [{ _MD_F: '[Group].[Key].[7]' }, ['[Group].[Key].[7]']],
  [{ _MD_F: 'paramDim_3_1,paramDim_3_4' }, ['[Group].[Key].[1]']],
  [{ _MD_F: 'paramDim_3_1,paramDim_3_4', _MD_FD: 'paramDim_3_1' }, []],
  [{ _MD_F: 'x', _MD_CF: 'paramDim_3_4,missing' }, ['[Group].[Key].[1]']],
  [{ _MD_FDE: 'missing,DIM1_MD_F' }, []],
])('the server is asked once for what other filters leave over: %o', (settings, expected) => {
  open(settings);
  ButtonClick();
  expect(posts).toEqual(expected);
});

test('a choice that waits for the server, or that the master filter has recorded, narrows the list like any other', () => {
  const rows = [
    ['1 North', '10 Tea', 5],
    ['2 South', '20 Honey', 5],
  ];
  const north = '[Region].[Key].[1]';
  const both = ['Honey', 'Tea'];
  const cases: [chosen: string, offered: string[]][] = [
    [`3_XWSep2_1_XWSep2_${north}_XWSep2_paramDim_3_1`, ['Tea']],
    [`3_XWSep2_1_XWSep2_[EXCEPT] ${north}_XWSep2_paramDim_3_1`, ['Honey']],
    [`DIC [EXCEPT] ${north}`, ['Honey']],
    ['3_XWSep2_1_XWSep2_XWSREMOVE_XWSep2_paramDim_3_1', both],
  ];
  for (const [chosen, offered] of cases) {
    open({ _MD_F: 'paramDim_3_1' });
    Object.assign(document.getElementById('paramDim_3_1') ?? {}, { value: chosen });
    const getDimFName = (_cube: string, key: string) => (Number(key) === 1 ? '[Region].[Key]' : '[Product].[Key]');
    Object.assign(window, { nDataFromGJD: 1, sParentDims: '1', getDimFName });
    answerRequest('DIM1', rows, { aDims: ['1', '2'], aIndKeys: ['11'] });
    ButtonClick();
    const members = () => list().flatMap(([name, term]) => (term === 'XWSREMOVE' ? [] : name));
    expect(members(), chosen).toEqual(offered);
    HideDataDiv();
    Object.assign(document.getElementById('paramDim_3_1') ?? {}, { value: '[Region].[Key].[2]' });
    document.getElementById('mybutton')?.click();
    expect([isOpen(), members()], 'a map has changed the choice').toEqual([true, ['Honey']]);
  }
  page.sParentDims = '';
  open({ _MD_F: 'paramDim_3_1', _MD_FD: 'paramDim_3_1' });
  Object.assign(document.getElementById('paramDim_3_1') ?? {}, { value: 'DIC XWSREMOVE' });
  page.nDataFromGJD = 0;
  ButtonClick();
  expect(posts, 'the filter still waits for that choice').toEqual([]);
});

test('in the phone app the request is an address, and no value can end in the middle of it', () => {
  open({ _MD_D: 'R&amp;D 100%', _keyTmpl: '-1|#fff' });
  const submitAppCache = vi.fn();
  Object.assign(window, { submitAppCache, sLogginFrom: 'appDashboards' });
  ButtonLikeClick('C#+%');
  const [address = ''] = submitAppCache.mock.calls[0] ?? [];
  expect(address).toMatch(/^dimension\.php\?pProject=demo&pCube=3&/);
  expect(new URL(address, location.href).searchParams.get('pCapDesc')).toBe('C#+%');
  expect(address).toContain('pKeyTmpl=-1|_XWHT_fff');
});

const ROWS = ['10 Tea', '9 Mugs<br>& "cups"', '100 <b>Honey</b>', '7&8 Rum'].map((member) => [member, 5]);

/** What a person sees, with what each row stands for. */
function list() {
  return Array.from(document.querySelectorAll<HTMLInputElement>('#InputDiv1 input'), (box) => {
    const [label] = box.labels ?? [];
    return [label?.title, box.value, box.checked];
  });
}

test('members that the dashboard has data of are listed without a request', () => {
  const terms = ['10', '9', '100'].map((key) => `[Product].[Key].[${key}]`);
  open({ _valid: terms.join('|'), _MD_K: '[Product].[Key].[9]_XWSP_OR_XWSP_[Product].[Key].[10]', _ObyK: '1' });
  page.bOffline = true;
  page.backColorDataAll = 'background-color:#eee;';
  page.aBISyncTo = { DIM1: 'CELL1,TD101' };
  answerRequest('TD101_GR1xw1', ROWS, { aDims: ['2'], aIndKeys: ['11'], aDimsDTK: [1] });
  ButtonClick();
  expect([posts, isOpen(), page.nDataFromGJD]).toEqual([[], true, 3]);
  expect(list()).toEqual([
    ['All - Product', 'XWSREMOVE', false],
    ['Mugs\n& "cups"', terms[1], true],
    ['Tea', terms[0], true],
    ['<b>Honey</b>', terms[2], false],
  ]);
  const grounds = ['DataFAll1', 'DataAll1'].map((id) => styleOf(id).backgroundColor);
  expect(grounds, 'a tick stays in sight').toEqual(['rgb(238, 238, 238)', '']);
  const rows = document.querySelector<HTMLElement>('.memberRows > div');
  expect([document.getElementById('DIM1_count')?.textContent, rows?.style.height]).toEqual(['3', `${5 * 26}px`]);
  document.getElementById('mybutton')?.click();
  expect(isOpen()).toBe(false);
});

test('while its own data are on their way the filter waits, and then opens what was searched for', () => {
  open({ _one: '1', _MD_K: '[Product].[Key].[7&amp;8]' });
  page.nDataFromGJD = 2;
  answerRequest('DIM1', ROWS, { aDims: ['2'], aIndKeys: ['11'] });
  ButtonClick();
  ButtonLikeClick('%u%', false);
  expect([isOpen(), document.getElementById('mybutton')?.getAttribute('src')]).toEqual([
    false,
    expect.stringContaining('loading.gif'),
  ]);
  setLoadedGJD();
  const found = list().map(([name, , isTicked]) => [name, isTicked]);
  expect([isOpen(), ...found]).toEqual([true, ['Mugs\n& "cups"', false], ['Rum', true]]);

  const button = document.getElementById('mybutton');
  button?.click();
  button?.click();
  expect([isOpen(), list().length], 'then all are offered again').toEqual([true, ROWS.length]);
});

test('when its own data fail, the server is asked for the list that a person waits for', () => {
  open({ _MD_F: '[Group].[Key].[7]' });
  page.nDataFromGJD = 2;
  ButtonClick();
  expect(posts).toEqual([]);
  goOnWithoutData();
  expect(posts).toHaveLength(1);
});

test('at the edge of the window, the whole list can be reached', () => {
  open();
  page.nDataFromGJD = 1;
  answerRequest('DIM1', ROWS, { aDims: ['2'], aIndKeys: ['11'] });
  styleOf('DataDiv1').left = `${innerWidth - 60}px`;
  ButtonClick();
  const { right } = document.getElementById('DataDiv1')?.getBoundingClientRect() ?? {};
  expect(right).toBeLessThan(innerWidth);
});

test.each([
  [0, 170, 70],
  [40, 170, 360],
])('with %i members the list is %i wide and %i high', (count, width, height) => {
  open();
  page.nDataFromGJD = 1;
  answerRequest(
    'DIM1',
    Array.from({ length: count }, (_, index) => [`${index} M`, 1]),
    { aDims: ['2'], aIndKeys: ['11'] },
  );
  ButtonClick();
  const { offsetWidth, offsetHeight } = document.getElementById('DataDiv1') ?? document.body;
  expect([offsetWidth, offsetHeight, styleOf('DIMOk1').left]).toEqual([width, height, `${width - 42}px`]);
});
