import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { StagePage } from '../../../page';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { withdrawPosts } from '../../common/requests/framePosts';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { openChoices, settle } from '../choices/openChoices';
import { fillBISyncTo } from '../localRefill/fillBISyncTo';
import { execOperand } from '../posts/operands';
import { UpdateAttribute, UpdateHtml, UpdateW_Div } from '../replies/elementUpdates';
import { replacedCharts } from './charts';
import { checkTableCreated } from './copies';
import { showHideEnlTableFilter } from './filterPanels';
import { getMapForTableID, MapChangeInd } from './maps';
import { changeDimsIndsTables } from './refreshing';
import { ChangeIndEASSOLO, setChangeInd } from './requests';
import { ChangeInd } from './switching';

const OWN = '3_1_0_11';
const COSTS = '3_1_0_12';
const PRODUCTS = '3_2_0_11';
const posts: string[] = [];

const element = (id: string) => document.getElementById(id) as HTMLElement;
const visible = () =>
  ['DTD1', 'DTD1_CHART', ...[OWN, COSTS, PRODUCTS].flatMap((key) => [`DTD1_${key}`, `DTD1_${key}_CHART`])].filter(
    (id) => element(id)?.checkVisibility({ visibilityProperty: true }),
  );

beforeEach(() => {
  document.body.innerHTML = `
    <form id="ScenForm"><input name="EASTD" id="EASTD"><input name="TD1Option" id="TD1Option">
    <input name="TD1Value" id="TD1Value"><input id="TD1Solo_12"></form>
    <p id="TD1_CDI" hidden>${OWN},${COSTS},${PRODUCTS}</p>
    <div id="DTD1" style="left:40px">Amounts by region</div><div id="DTD1_CHART" style="left:400px">bars</div>`;
  const columns = [
    { nType: NFT_Dimension, nKey: 1 },
    { nType: NFT_Indicator, nKey: 11 },
  ];
  const table = Object.assign(tableOf(...columns), { EscId: 'TD1', nCubeKey: 3 });
  const state = { oEASJovrelTable: { TD1: table }, aDimsChangeLoaded: {}, nAuxStage: 12, jsDir: '', bOffline: false };
  Object.assign(page, state, { changeInd_aComps: null, changeInd_nInd: null });
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.getAttribute('action')} ${[...new FormData(this).values()].join(' ')}`);
  });
});
afterEach(() => {
  posts.length = 0;
  vi.restoreAllMocks();
});

/** What a reply does: it fills the copy, and sets the table up. */
async function reply(variant: string): Promise<void> {
  checkTableCreated(`DTD1_${variant}`, 'DTD1');
  UpdateHtml(`DTD1_${variant}`, `<b>${variant}</b>`);
  ChangeIndEASSOLO('TD1');
  await answer();
}

async function answer(): Promise<void> {
  const frame = element('frameUpdate12') as HTMLIFrameElement;
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.srcdoc = '<p>A reply';
  await loaded;
}

test('the server paints what a table shows instead, once; its chart goes with it', async () => {
  ChangeInd(12, ['TD1']);
  expect(posts).toEqual([`eassolo.php TD1 ChangeDimInd ${COSTS}`]);
  expect(visible()).toEqual([`DTD1_${COSTS}`, `DTD1_${COSTS}_CHART`]);
  expect([element(`DTD1_${COSTS}`).textContent, element(`DTD1_${COSTS}`).style.left]).toEqual(['Loading...', '40px']);
  await reply(COSTS);
  expect(visible()).toEqual([`DTD1_${COSTS}`, `DTD1_${COSTS}_CHART`]);

  ChangeInd(12, ['TD1']); // it shows that already
  ChangeInd(11, ['TD1']);
  await reply(OWN);
  ChangeInd(12, ['TD1']);
  expect(posts.length).toBe(2);
  expect(visible()).toEqual([`DTD1_${COSTS}`, `DTD1_${COSTS}_CHART`]);
});

test('on a slide the chart of a copy stands where the own one did, also after a choice while another slide shows', async () => {
  const own = element('DTD1_CHART');
  const slide = document.createElement('section');
  own.replaceWith(slide);
  slide.append(own);
  own.setAttribute('data-slide', '335_1');
  own.style.visibility = 'hidden';
  ChangeInd(12, ['TD1']);
  await reply(COSTS);
  const { parentElement, style } = element(`DTD1_${COSTS}_CHART`);
  expect([parentElement, style.position, style.left]).toEqual([slide, 'absolute', '400px']);
  expect(visible()).toEqual([`DTD1_${COSTS}`, `DTD1_${COSTS}_CHART`]);
  expect([...replacedCharts()]).toEqual([own]);
});

test('a late reply does not take the place of what was chosen since', async () => {
  ChangeInd('3_2_0', ['TD1']);
  ChangeInd(12, ['TD1']);
  for (const variant of [PRODUCTS, '3_2_0_12']) await reply(variant);
  expect(element(`DTD1_${PRODUCTS}`).checkVisibility({ visibilityProperty: true })).toBe(false);
  expect(element('DTD1_3_2_0_12').textContent).toBe('3_2_0_12');
  expect(element('DTD1_3_2_0_12').checkVisibility({ visibilityProperty: true })).toBe(true);
});

test('when it does not come, the person learns it, the table has its last rows, and the same press asks again', async () => {
  const fail = async (request: string | number) => {
    ChangeInd(request, ['TD1']);
    await answer();
    await expect.poll(() => document.querySelector('dialog')?.textContent).toContain('A reply');
    document.querySelector<HTMLElement>('dialog button')?.click();
  };
  await fail('3_2_0');
  expect([visible(), tableWithId('TD1')?._getExecOrigDimInd()]).toEqual([['DTD1', 'DTD1_CHART'], OWN]);
  ChangeInd('3_2_0', ['TD1']);
  await reply(PRODUCTS);
  await fail(12);
  expect(visible()).toEqual([`DTD1_${PRODUCTS}`, `DTD1_${PRODUCTS}_CHART`]);
  ChangeInd(12, ['TD1']);
  expect(posts.map((post) => post.split(' ').at(-1))).toEqual([PRODUCTS, PRODUCTS, '3_2_0_12', '3_2_0_12']);
});

test('what is asked for comes without a choice that is to be applied later, or gets no answer', async () => {
  element('ScenForm').insertAdjacentHTML('beforeend', '<input id="pOPE2" name="pOPE2" value="5">');
  Object.assign(page, { bLoading: 1, bMaySincFilters: true, bApplyFilters: 1, aBISyncTo: {} });
  execOperand('pOPE2', '6', 'Mean');
  ChangeInd('3_2_0', ['TD1']);
  expect(posts).toEqual([`eassolo.php TD1 ChangeDimInd ${PRODUCTS} 5`]);
  await reply(PRODUCTS);
  execOperand('pOPE2', '5', 'Sum');
  settle(openChoices());
  page.bApplyFilters = 0;
  execOperand('pOPE2', '7', 'Mean');
  ChangeInd(12, ['TD1']);
  await answer();
  await expect.poll(() => posts.at(-1)).toBe(`eassolo.php TD1 ChangeDimInd 3_2_0_12 5`);
  document.querySelector<HTMLElement>('dialog button')?.click();
  withdrawPosts('frameUpdate12');
});

test('each table waits for its own reply, whatever is chosen in others meanwhile', () => {
  element('ScenForm').insertAdjacentHTML('beforeend', '<input id="TD2Solo_12">');
  setChangeInd([COSTS], ['TD1']);
  setChangeInd([PRODUCTS], ['TD2']);
  const draw = vi.fn();
  Object.assign(tableWithId('TD1') ?? {}, { bHaveGraphTrend: true, _SparklingCols: draw });
  ChangeIndEASSOLO('TD1');
  expect([draw.mock.calls.length, page.changeInd_aComps, page.changeInd_nInd]).toEqual([1, ['TD2'], [PRODUCTS]]);
});

test('a table on a closed tab stays hidden', async () => {
  for (const id of ['DTD1', 'DTD1_CHART']) element(id).style.visibility = 'hidden';
  ChangeInd(12, ['TD1']);
  await reply(COSTS);
  expect(visible()).toEqual([]);
});

test('tables with their data in the page fill themselves, but not before an answer that may bring them anew', async () => {
  const paint = vi.fn();
  const stubs = { _paintCSSTable: paint, _restoreFromMD: vi.fn() };
  const filled = Object.assign(tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Indicator, nKey: 11 }), {
    EscId: 'TD2',
    nCubeKey: 3,
    nDataFromGJD: LOADED,
    ...stubs,
  });
  expect(filled).toBeInstanceOf(cJovrelTable);
  page.oEASJovrelTable = { TD2: filled, TD1: tableWithId('TD1') };
  ChangeInd('3_2_0', ['TD2', 'TD1']);
  expect([paint.mock.calls.length, filled._getindexTableID()]).toEqual([1, 'TD2_3_2_0']);
  expect(posts).toEqual([`eassolo.php TD1 ChangeDimInd ${PRODUCTS}`]);
  ChangeInd(12, ['TD2']);
  expect(filled._getFirstInd()).toBe(11);
  await answer();
  await expect.poll(() => filled._getFirstInd()).toBe(12);
});

test('what was chosen in a row no longer filters once the table shows another dimension', () => {
  const REGION = '[Region].[Key]';
  forgetCells();
  page.aBISyncTo = { TD1: 'CELL1' };
  const cell = Object.assign(declareCell('CELL1'), { nDataFromGJD: LOADED });
  fillBISyncTo('TD1', `${REGION}.[7]`, REGION, null, 1, 'North', true, false, 3);
  ChangeInd(12, ['TD1']);
  expect(cell.sFilter).toBe(`${REGION}.[7]`);
  ChangeInd('3_2_0', ['TD1']);
  expect(cell.sFilter).toBe('');
});

test('after a reply with all tables, what shows is asked for again, and the rest when it is chosen', async () => {
  ChangeInd(12, ['TD1']);
  await reply(COSTS);
  page.aDimsChangeLoaded[`TD1_${PRODUCTS}`] = 1;
  posts.length = 0;
  const { document } = window;
  const update = { checkTableCreated, UpdateHtml, UpdateW_Div, UpdateAttribute, setChangeInd };
  changeDimsIndsTables({ ...page, document, ...update } as unknown as StagePage);
  expect(posts).toEqual([`eassolo.php TD1 ChangeDimInd ${COSTS}`]);
  expect(Object.keys(page.aDimsChangeLoaded)).toEqual([`TD1_${COSTS}`]);
});

test('maps follow the table that feeds them', () => {
  const own: { TableData: string; visible?: boolean } = { TableData: 'TD1' };
  const ofProducts: typeof own = { TableData: 'TD1' };
  const draw = vi.fn();
  const maps = { MAP2: Object.assign(own, { index: 2 }), [`MAP2_XWSep_TD1_${PRODUCTS}`]: ofProducts };
  Object.assign(window, { oXylarMaps: maps, MAP2_data_12: { bRead: true }, doMap2_D3: draw });
  const others = [COSTS, PRODUCTS.slice(0, -1)].map((variant) => getMapForTableID(`TD1_${variant}`));
  expect([getMapForTableID('TD1'), ...others]).toEqual([own, null, null]);
  ChangeInd('3_2_0', ['TD1']);
  expect([own.visible, ofProducts.visible]).toEqual([false, true]);
  ChangeInd('3_1_0', ['TD1']);
  expect([own.visible, ofProducts.visible]).toEqual([true, false]);
  MapChangeInd('MAP2', 'MAP2_12');
  expect(draw).toHaveBeenCalled();
  expect(own).toMatchObject({ data: { bRead: false } });
});

test('a table shows the filter panel of what it shows', () => {
  const panels = ['LNK5', `LNK5_TD1_${COSTS}`];
  document.body.innerHTML = panels.map((id) => `<div id="${id}">x</div>`).join('');
  page.aMetaTD.TD1 = Object.assign([], { 65: 'LNK5,10,20', 68: `${COSTS},`, 77: OWN });
  for (const [place, shown] of [OWN, COSTS].entries()) {
    showHideEnlTableFilter('TD1', shown);
    expect(panels.filter((id) => element(id).checkVisibility())).toEqual([panels[place]]);
  }
});
