import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { fieldWithId } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { answerRequest } from '../../data/dataPage/testFrame';
import { removerMasterFilterElement } from '../../data/masterFilter/removal';
import { openChoices, settle } from '../../stage/choices/openChoices';
import { setMF } from '../../stage/masterFilter/selecting';
import { SaveDataDivEsc } from './applyTicked';
import { checkDimList, setMarkAllOptionDim } from './dependentLists';
import { hideAllAutomaticDims } from './shownMembers';

const DIMENSIONS = ['Country', 'Region', 'City'];
/** Which cities lie in which region, and these in which country. "Vigo, port" has a comma in its key. */
const CITIES: Record<string, [region: string, country: string]> = {
  'Vigo, port': ['Galicia', 'Spain'],
  Sevilla: ['Andalucía', 'Spain'],
  Faro: ['Algarve', 'Portugal'],
  Bremen: ['Weser', 'Germany'],
};
const membersOf = (level: number) => [
  ...new Set(Object.entries(CITIES).map(([city, [region, country]]) => [country, region, city][level] ?? '')),
];
const applied = vi.fn();

beforeEach(() => {
  applied.mockReset();
  page.aDimKeys[3] = [1, 2, 3];
  page.aDimFNames[3] = DIMENSIONS.map((name) => `[${name}].[Key]`);
  const below: Record<string, Record<string, Record<string, string>>> = { 1: { 2: {}, 3: {} }, 2: { 3: {} } };
  const add = (wide: number, narrow: number, key: string, member: string) => {
    const lists = below[wide]?.[narrow] ?? {};
    const members = new Set([...(lists[key]?.split(',') ?? []), member.replace(',', '_XWComa_')]);
    lists[key] = [...members].join();
  };
  for (const [city, [region, country]] of Object.entries(CITIES)) {
    add(1, 2, country, region);
    add(1, 3, country, city);
    add(2, 3, region, city);
  }
  Object.assign(page, { FDimSync: [1, 2, 3], FDimSons: below, FDimDesc: { 2: 'Region' } });
  document.body.innerHTML = DIMENSIONS.map(listMarkup).join('');
  for (const apply of document.querySelectorAll<HTMLElement>('[id^=IAFD]')) apply.onclick = () => applied(apply.id);
});

function listMarkup(name: string, level: number): string {
  const n = level + 1;
  const rows = ['', ...membersOf(level)].map((key, index) => {
    const id = index === 0 ? `DataAll${n}` : `Data${n}_${index}`;
    const value = escapeMarkup(key === '' ? 'XWSREMOVE' : `[${name}].[Key].[${key}]`);
    return `<tr sDimV="${key}"><td><input type="checkbox" hidden id="${id}" value="${value}" ${key ? '' : 'checked'}>
      <img id="I${id}"><label id="${id.replace('Data', 'DataF')}">${key || 'All'}</label></td></tr>`;
  });
  return `<i id="DIM${n}_count">${rows.length - 1}</i><input id="paramDim_3_${n}"><input id="DescparamDim_3_${n}">
    <img id="IAFD_${n}" cubeK="3" dimK="${n}" automatic="1"><table id="DDFD_${n}">${rows.join('')}</table>`;
}

const labelsIn = (list: Element, filter: string) =>
  Array.from(list.querySelectorAll<HTMLElement>('tr'))
    .filter((row) => row.offsetHeight > 0 && row.querySelector(filter))
    .map(({ textContent }) => textContent?.trim());
const shown = () => Array.from(document.querySelectorAll('table'), (list) => labelsIn(list, 'label').slice(1));
const ticked = () => Array.from(document.querySelectorAll('table'), (list) => labelsIn(list, 'input:checked'));
const click = (name: string, list = 0) => {
  const labels = Array.from(document.querySelectorAll('label')).filter(({ textContent }) => textContent === name);
  checkDimList(labels[list]?.id.replace('DataF', 'Data') ?? '');
};

test('a click leaves in the other filters what goes with it', () => {
  click('Spain');
  expect(shown()).toEqual([membersOf(0), ['Galicia', 'Andalucía'], ['Vigo, port', 'Sevilla']]);
  click('Portugal');
  expect(shown()[2], 'of either country').toEqual(['Vigo, port', 'Sevilla', 'Faro']);
  const countries = fieldWithId('paramDim_3_1');
  if (countries) countries.value = 'Spain OR Portugal';
  click('Galicia');
  expect(shown()).toEqual([['Spain'], ['Galicia', 'Andalucía', 'Algarve'], ['Vigo, port']]);
  click('Vigo, port');
  expect([shown()[0], shown()[1]]).toEqual([['Spain'], ['Galicia']]);
  expect(ticked()).toEqual([['Spain'], ['Galicia'], ['Vigo, port']]);
  expect(applied.mock.calls.flat()).toEqual(['IAFD_1', 'IAFD_1', 'IAFD_2', 'IAFD_3']);
});

test('a list that goes back to all members leaves the master filter, too', () => {
  const faro = '[City].[Key].[Faro]';
  Object.assign(page, { bOffline: true, bMasterFilter: true });
  page.aMasterFilter = [[3, '3', faro, 'paramDim_3_3', 'City (Faro)']];
  fieldWithId('paramDim_3_3')?.setAttribute('value', faro);
  click('Spain');
  Object.assign(page, { bOffline: false, bMasterFilter: false });
  expect(page.aMasterFilter.map(([, , term]) => term)).toEqual(['XWSREMOVE']);
});

test('members that are left out let the others count', () => {
  document.body.insertAdjacentHTML('beforeend', '<input type="checkbox" id="ckNOT1" checked>');
  click('Spain');
  expect(shown()).toEqual([membersOf(0), ['Algarve', 'Weser'], ['Faro', 'Bremen']]);
});

test('all members of one bring back those of the others', () => {
  click('Spain');
  click('Galicia');
  click('All', 1);
  expect(shown()).toEqual([0, 1, 2].map(membersOf));
  expect(ticked()).toEqual([['All'], ['All'], ['All']]);
  expect(['paramDim_3_1', 'DescparamDim_3_2'].map((id) => fieldWithId(id)?.value)).toEqual(['XWSREMOVE', 'All Region']);
});

test('in a row of cells, the ends stay', () => {
  const cells = ['', 'Galicia', 'Algarve', ''].map(
    (key, at) => `<td ${at % 3 ? `sDimV="${key}"` : 'sDimV="end"'}>${key}</td>`,
  );
  document.body.innerHTML += `<img id="IAFD_9" cubeK="3" dimK="9"><table id="DDFD_9"><tr>${cells.join('')}</tr></table>`;
  hideAllAutomaticDims(9);
  const row = document.querySelector<HTMLTableRowElement>('#DDFD_9 tr');
  expect(Array.from(row?.cells ?? [], ({ style }) => style.display)).toEqual(['', 'none', 'none', '']);
});

test('when all members of one take back the choice in another, the data in the page are still those of that choice', () => {
  const spain = '[Country].[Key].[Spain]';
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {});
  Object.assign(page, { bMaySincFilters: true, bApplyFilters: 0, bOffline: false, bLoading: 1 });
  page.aBISyncTo = { DIM1: 'CELL1', DIM2: 'CELL1' };
  document.body.insertAdjacentHTML('beforeend', '<div id="nStage">JOVREL_STAGE_12.php</div><span id="CELL1"></span>');
  const form = Object.assign(document.createElement('form'), { id: 'ScenForm' });
  form.append(...document.querySelectorAll('[id*=paramDim_]'));
  document.body.append(form);
  for (const apply of document.querySelectorAll<HTMLElement>('[id^=IAFD]')) {
    const number = apply.id.slice('IAFD_'.length);
    apply.onclick = () => SaveDataDivEsc(number, `paramDim_3_${number}`);
  }
  forgetCells();
  Object.assign(declareCell('CELL1', { sFilter: spain, Levels: '1' }), { compID: 'GC1', nDataFromGJD: 1 });
  answerRequest('GC1', [['Spain Spain', 'Galicia Galicia', 100, 1]]);
  Object.assign(dataFrame('GC1') ?? {}, { sFilter: spain });
  click('Spain');
  document.getElementById('frameUpdate')?.remove();
  settle(openChoices()); // its answer is there
  submit.mockClear();
  click('All', 1);
  expect(submit).toHaveBeenCalledOnce();
  Object.assign(page, { bMaySincFilters: false, aBISyncTo: {} });
  vi.restoreAllMocks();
});

test('taken back in the master filter, a choice leaves its list, too', () => {
  Object.assign(page, { bMaySincFilters: true, bApplyFilters: 0, bOffline: true, bMasterFilter: true, bLoading: 1 });
  Object.assign(page, { aMasterFilter: [], aBISyncTo: { DIM1: 'TXT1' }, aComponentList: { TXT1: true } });
  page.aSyncFilterComp = { TXT1: 1 };
  Object.assign(window, { setMF, setMarkAllOptionDim });
  document.body.insertAdjacentHTML('beforeend', '<p id="TXT1"></p><i id="DIM1_PC">1</i>');
  const apply = document.getElementById('IAFD_1');
  if (apply) apply.onclick = () => SaveDataDivEsc(1, 'paramDim_3_1');
  const said = () => [document.getElementById('TXT1')?.textContent, ticked()[0]?.join()];
  click('Spain');
  expect(said()).toEqual(['Spain', 'Spain']);
  removerMasterFilterElement(3, 1, 'XWSREMOVE', 'All');
  const left = said();
  Object.assign(page, {
    bMaySincFilters: false,
    bOffline: false,
    bMasterFilter: false,
    aBISyncTo: {},
    aComponentList: {},
  });
  expect(left).toEqual(['All', 'All']);
});
