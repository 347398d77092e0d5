/** A dashboard with three values and a control of each kind, for random series. */
import { page } from '../../../page';
import { forgetData } from '../../cells/requests/earlierData';
import { forgetCells } from '../../cells/testCells';
import { GetElementWithId } from '../../common/elements';
import { withdrawPosts } from '../../common/requests/framePosts';
import { getDimFName } from '../../data/filterText/dimensions';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension } from '../../table/model/codes';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { addRow, tableOf } from '../../table/model/testTable';
import { endClickedChoice } from '../localRefill/clickedChoices';
import { settleChoices } from '../posts/partialUpdates';
import { GetTargetName } from '../posts/updateFrame';
import type { Clickable, Field } from './testExpected';
import type { Kind } from './testKinds';
import { ALL_MONTHS, type Chosen, MEMBERS, memberIn, termOf } from './testSales';
import { inTypedTable, openTypedTable } from './testTypedTable';

/** The fields of the form. */
export const FIELDS: Readonly<Record<Field, string>> = {
  region: 'paramDim_3_1',
  product: 'paramDim_3_2',
  month: 'paramDate_1',
  divisor: 'pOPD2',
  operand: 'pOPE2',
};
/** Says whether all months count. */
export const ALL_MONTHS_FIELD = 'paramDate_1_All_12';
/** Lists of members that stand on the dashboard, by the number of their filter. There may be one beside the filter of regions. */
export const LISTS = { 4: 'product', 5: 'region' } as const;

const STAGE = 12;
/** The address of the dashboard, to which the page adds what has changed. */
export const WHOLE_DASHBOARD = `JOVREL_STAGE_${STAGE}.php`;

export const VALUES = ['CELL1', 'CELL2', 'CELL3'];
/** What follows the fields and, where these don't reach all, the clicks. People type into TD2. */
export const FOLLOWERS: Readonly<Record<Field | Clickable, readonly string[]>> = {
  region: [...VALUES, 'TD2'],
  product: ['CELL1', 'CELL2', 'TD2'],
  month: [...VALUES, 'TD2'],
  divisor: VALUES,
  operand: [...VALUES, 'TD2'],
  row: ['CELL1', 'CELL2', 'TD2'],
  map: ['CELL2', 'CELL3'],
  'product row': ['CELL1', 'CELL3'],
  'row of both': ['CELL1', 'CELL2', 'TD2'],
};

/** The page's names for them. */
const SOURCES: Readonly<Record<string, Field | Clickable>> = {
  DIM1: 'region',
  DIM4: 'product',
  DIM5: 'region',
  [FIELDS.month]: 'month',
  OPD2: 'divisor',
  OPE2: 'operand',
  TD1: 'row',
  TD3: 'product row',
  TD5: 'row of both',
  MAP1: 'map',
};

export function openDashboard(kind: Kind, chosen: Chosen): void {
  forgetChoices();
  declarePage(kind);
  const { region, product } = chosen;
  const held = { ...chosen, region: termOf('region', region), product: termOf('product', product) };
  const fields = Object.entries(FIELDS).map(
    ([name, id]) => inputFor(id, held[name as Field]) + inputFor(`Desc${id}`, chosen[name as Field] || 'All'),
  );
  const months = inputFor(ALL_MONTHS_FIELD, chosen.month === ALL_MONTHS ? '1' : '0');
  const others = ['currentMF', `TD1_${STAGE}_Filter`, `TD3_${STAGE}_Filter`, `TD5_${STAGE}_Filter`].map((id) =>
    inputFor(id),
  );
  document.body.replaceChildren(...document.querySelectorAll('form:not(#ScenForm)')); // that for typed values is made once
  document.body.insertAdjacentHTML(
    'beforeend',
    `<div id="nStage">${WHOLE_DASHBOARD}</div>
    ${VALUES.map((id) => `<b id="${id}"></b>`).join('')}
    <form id="ScenForm">${[...fields, months, ...others].join('')}</form>
    <div id="DFI_1"><b id="DFI_1_LBL">${chosen.month}</b></div>
    <i id="OPD2_F">${chosen.divisor}</i><i id="OPE2_F">${chosen.operand}</i>
    ${filterOfRegions(region)}${openList(4, product)}${kind.hasListOfRegions ? openList(5, region) : ''}`,
  );
  openTables();
  if (kind.typedTable) openTypedTable(kind.typedTable);
}

/** What the series before has left in the page. */
function forgetChoices(): void {
  for (const button of document.querySelectorAll<HTMLElement>('dialog button:first-child')) button.click();
  withdrawPosts(GetTargetName());
  settleChoices(true);
  for (const source of ['TD1', 'TD3', 'TD5', 'MAP1']) endClickedChoice(source);
  forgetCells();
  forgetData();
}

function declarePage({ modes, typedTable, hasListOfRegions }: Kind): void {
  Object.assign(parent, { getDimFName }); // where data frames look for it
  page.aDimNames[3] = ['Region', 'Product', 'Shop'];
  const components = [...VALUES, ...(typedTable ? ['TD2'] : [])];
  const sources = Object.entries(SOURCES).filter(([id]) => id !== 'DIM5' || hasListOfRegions);
  const followersOf = (source: Field | Clickable) => FOLLOWERS[source].filter((id) => components.includes(id)).join();
  const usual = { bOffline: false, bMasterFilter: false, bMasterFilterSyncAut: false, bHaveMultiFilter: false };
  Object.assign(page, usual, { bApplyFilters: 0, bMaySincFilters: true, bLoading: 1, nAuxStage: STAGE }, modes, {
    aBISyncTo: Object.fromEntries(sources.map(([id, source]) => [id, followersOf(source)])),
    aBIWhoSync: null,
    aComponentList: Object.fromEntries(components.map((id) => [id, true])),
    aSyncFilterComp: Object.fromEntries(components.map((id) => [id, 1])),
    aMasterFilter: [],
    aMetaFilters: {},
    aDimColDataTableFilter: {},
    aParamDates: {},
    sParamDateActual: '',
    chartMultiSelect: '',
    bSeg_NF: true,
    oEASJovrelTable: {},
  });
}

/** The rows with a region and a product each. */
export const ROWS_OF_BOTH = MEMBERS.region.flatMap((region) => MEMBERS.product.map((product) => [region, product]));

/** In one, people click on regions, in another on products, in the third on both. The last row of each is the total. */
export function openTables(): void {
  for (const [id, dimensions, rows] of [
    ['TD1', [1], MEMBERS.region.map((region) => [region])],
    ['TD3', [2], MEMBERS.product.map((product) => [product])],
    ['TD5', [1, 2], ROWS_OF_BOTH],
  ] as const) {
    const table = tableOf(...dimensions.map((nKey) => ({ nType: NFT_Dimension, nKey })));
    for (const row of rows)
      addRow(table, { nLevel: dimensions.length, sMD: [dimensions.length, ...row].join('_XWSep_') }, ...row);
    addRow(table, { nLevel: 0, sMD: '0_XWSep_' }, ...dimensions.map(() => ''));
    setTableWithId(id, Object.assign(table, { nCubeKey: 3, EscId: id, nDataFromGJD: LOADED }));
  }
}

function inputFor(id: string, value = ''): string {
  return `<input id="${id}" name="${id}" value="${value}">`;
}

function filterOfRegions(chosen: string): string {
  const term = termOf('region', chosen);
  const settings = {
    count: 3,
    MD_C: 3,
    MD_D: 1,
    MD_I: FIELDS.region,
    MD_K: term,
    MD_E: chosen || 'All',
    MD_N: 'All',
    PC: 1,
  };
  const notes = Object.entries(settings).map(([name, value]) => `<i id="DIM1_${name}">${value}</i>`);
  const boxes = ['', ...MEMBERS.region].map((member, place) => {
    const name = place === 0 ? 'All1' : `1_${place}`;
    const label = `<b id="DataF${name}">${member || 'All'}</b>`;
    return box(`Data${name}`, member === chosen, termOf('region', member)) + label;
  });
  return `${notes.join('')}<div id="DataDiv1">${boxes.join('')}</div>`;
}

function openList(filter: keyof typeof LISTS, chosen: string): string {
  const dimension = LISTS[filter];
  const panel = `SH${FIELDS[dimension]}`;
  const keys = MEMBERS[dimension].map((member) => `_${termOf(dimension, member)}_`);
  const Name = Object.fromEntries(keys.map((key) => [key, memberIn(key, dimension)]));
  page.aMetaFilters[panel] = [3, FIELDS[dimension].slice(-1), '', '', '', '', '', filter];
  page.aDimColDataTableFilter[panel] = { Members: { Name, Data: Object.fromEntries(keys.map((key) => [key, []])) } };
  const boxes = keys.map((key) => box(`tf_${panel}_${key}_Members`, memberIn(key, dimension) === chosen));
  return `<div id="list${filter}">${box(`tf_all_${panel}_Members`, !chosen)}${boxes.join('')}</div>`;
}

function box(id: string, isTicked: boolean, value = ''): string {
  return `<input type="checkbox" id="${id}" value="${value}" ${isTicked ? 'checked' : ''}>`;
}

/** What people read: the values and, last, the table that they type into. */
export function figures(): string[] {
  return [...VALUES.map((id) => GetElementWithId(id)?.textContent ?? ''), inTypedTable() ?? 'no table'];
}
