import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { fieldWithId } from '../../common/elements';
import { NFT_Dimension } from '../../table/model/codes';
import { isAllFillBISyncTo } from './followersData';
import { updateLevelWheel } from './levelWheel';
import { setMFAutDim } from './masterFilterChoice';
import { getAllFiltersDimsSync } from './parentChoices';

const REGION = '[Region].[Key]';
const PRODUCT = '[Product].[Key]';
const GROUP = '[Group].[Key]';
const north = `${REGION}.[1]`;
const tea = `${PRODUCT}.[10]`;

beforeEach(() => {
  forgetCells();
  document.body.innerHTML = '';
  Object.assign(page, { FDimSync: undefined, aDimsReverseBISyncTo: {}, nAuxStage: 12, bLoading: 1, bOffline: false });
});

test('whether the page has the data of all followers', () => {
  Object.assign(declareCell('GAU12_Needle1'), { nDataFromGJD: 1 });
  declareCell('GAU1_Needle1');
  Object.assign(window, { oEASJovrelTable: { TD1: { nDataFromGJD: 1 }, TD2: { nDataFromGJD: 2 } } });
  page.aBISyncTo = { DIM2: 'TD1,DIM3', DIM3: 'DIM2' };
  const cases: [followers: string, areLoaded: boolean][] = [
    ['TD1Col3,GAU12', true],
    ['TD1,GAU1', false],
    ['TXT1', false],
    ['TD1, DIM2', true],
    ['TD2,DIM2', false],
    ['DIM9', false],
  ];
  for (const [followers, areLoaded] of cases) {
    page.aBISyncTo.DIM1 = followers;
    expect(isAllFillBISyncTo('DIM1'), followers).toBe(areLoaded);
  }
  expect(isAllFillBISyncTo('DIM8')).toBe(false);
});

test('a choice goes with those of the filters that it depends on', () => {
  document.body.innerHTML = `<i id="DIM2_MD_F">paramDim_3_1,paramDim_3_3</i>
    <input id="paramDim_3_1" value="3_XWSep2_1_XWSep2_${north}_XWSep2_TD1_12_Filter"><input id="paramDim_3_3"
      value="3_XWSep2_3_XWSep2_${GROUP}.[7]_XWSep2_MAP1">`; // a map's, which the filter there doesn't show
  const widened = (filter: string) => getAllFiltersDimsSync('DIM2', filter, PRODUCT, '2');
  expect(widened(tea)).toEqual([`${tea}_XWSep_${north}_XWSep_`, [PRODUCT, REGION, GROUP], '2,1,3']);
  expect(widened('XWSREMOVE')).toEqual([`${north}_XWSep__XWSep_`, [REGION, PRODUCT, GROUP], '1,2,3']);
  expect(getAllFiltersDimsSync('DIM2', tea, [PRODUCT], '2')).toEqual([tea, [PRODUCT], '2']);
  expect(getAllFiltersDimsSync('DIM1', north, REGION, '1')).toEqual([north, REGION, '1']);
});

test('lists on the dashboard depend on their chain, or on what took their choice back', () => {
  document.body.innerHTML = [1, 2, 3]
    .map((key) => `<img id="IAFD_${key}" cubeK="3" dimK="${key}"><input id="paramDim_3_${key}">`)
    .join('');
  const levels = () => getAllFiltersDimsSync('DIM2', tea, PRODUCT, '2')[2];
  page.aDimsReverseBISyncTo = { DIM2: 'DIM3', DIM3: 'DIM2' };
  expect(levels()).toBe('2,3');
  page.FDimSync = [1, 2, 3];
  expect(levels()).toBe('2,1,3');
  expect(getAllFiltersDimsSync('MAP2', north, REGION, '1'), 'a map with the same number').toEqual([north, REGION, '1']);
});

test('a dimension of the master filter changes where it was chosen', () => {
  const posts: string[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(String(this.getAttribute('action')));
  });
  const entry = (...fields: string[]) => fields.join('_XWDim_');
  const ofTable = entry('3', '1', north, 'TD1_5_Filter');
  const here = entry('3', '1', north, 'TD1_12_Filter');
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div><form id="ScenForm">
    <input id="MasterFilter"><input id="TD1_12_Filter"><input id="paramDim_3_2"></form>`;
  const filter = fieldWithId('MasterFilter') as HTMLInputElement;

  filter.value = [entry('13', '1', 'x'), ofTable, here].join('_XWSep_');
  setMFAutDim(3, 1, 'XWSREMOVE', 'All', false, true);
  expect(filter.value.split('_XWSep_')).toEqual([
    entry('13', '1', 'x'),
    entry('3', '1', 'XWSREMOVE', 'TD1_12_Filter'),
    entry('3', '1', 'XWSREMOVE', 'TD1_12_Filter'),
  ]);
  expect([fieldWithId('TD1_12_Filter')?.value, posts]).toEqual(['3_XWSep2_1_XWSep2_XWSREMOVE', []]);

  setMFAutDim('3', '2', tea, 'Tea');
  expect(filter.value.split('_XWSep_').at(-1)).toBe(entry('3', '2', tea));
  expect([fieldWithId('paramDim_3_2')?.value, posts]).toEqual([`DIC ${tea}`, ['JOVREL_STAGE_12.php']]);
  vi.restoreAllMocks();
});

test('a wheel goes out with the choice of its table', () => {
  const root = {};
  const region = { i: 4, parent: root };
  const product = { i: 7, parent: region };
  const clickWheel = vi.fn();
  const column = (nKey: number) => ({ nType: NFT_Dimension, nKey });
  const table = { sMAP_ID: 'MapReg1', aColsIdsOriginal: [1, 2], aColumns: { 1: column(1), 2: column(2) } };
  const nodes = { '-1': root, 4: region, 7: product };
  const wheel = { oXylarMaps: { MAP1: { effect: 'Wheel' } }, aNodesWheel: { MAP1: nodes }, clickWheel };
  Object.assign(window, wheel, { oEASJovrelTable: { TD1: table }, lastWheelNodeSelected: 7 });
  updateLevelWheel('TD1', '2');
  expect([clickWheel.mock.lastCall, Reflect.get(window, 'lastWheelNodeSelected')]).toEqual([[region], 4]);
  updateLevelWheel('TD1', 1);
  updateLevelWheel('TD1', 1);
  expect([clickWheel.mock.calls, Reflect.get(window, 'lastWheelNodeSelected')]).toEqual([[[region], [root]], -1]);
});
