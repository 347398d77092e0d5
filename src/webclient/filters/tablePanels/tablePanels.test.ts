import { beforeEach, describe, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { LOADED } from '../../table/model/arrival';
import { NFT_Indicator } from '../../table/model/codes';
import { addRow, columnOf, tableOf } from '../../table/model/testTable';
import { tablePanels } from './published';

const { initializeTableFilterMD } = tablePanels;
const panelAt = (id: string) => `${id},0,300,0,200`;

/** What a person sees in a panel: closed and left out items are missing. */
const items = (id: string) =>
  Array.from(document.querySelectorAll<HTMLElement>(`#${CSS.escape(id)} :is(button, label)`))
    .filter((item) => item.checkVisibility())
    .map((item) => (item.querySelector('input')?.checked ? '✓ ' : '') + item.textContent);

/** Clicks what begins with this text. */
function click(text: string): void {
  const item = Array.from(document.querySelectorAll<HTMLElement>('label, button, .list_zeros'));
  item.find(({ textContent }) => textContent?.startsWith(text))?.click();
}

beforeEach(() => {
  document.body.replaceChildren();
  Object.assign(page, { aMetaTD: {}, aMetaFilters: {}, oEASJovrelTable: {}, aDimColDataTableFilter: {}, jsDir: '' });
  page.bApplyFilters = 1; // later, all at once
});

describe('the panel of a table', () => {
  /** Region, product and amount, as painted; a slider has hidden the last row. */
  const ROWS = [
    ['North', 'Tea', 10],
    ['North', 'Cocoa', 30],
    ['South', 'Tea', 50],
    ['South', 'Tea (iced)', 70],
  ] as const;
  const shownRows = () =>
    Array.from(document.querySelectorAll<HTMLElement>('#BTTD1 tr'))
      .filter((row) => row.offsetHeight > 0)
      .map((row) => Number(row.getAttribute('trRowN')));

  function listOf(column: 0 | 1) {
    const names = [...new Set(ROWS.map((row) => row[column]))];
    const rowsOf = (name: string) => ROWS.flatMap((row, index) => (row[column] === name ? [index + 1] : []));
    return {
      Name: Object.fromEntries(names.map((name) => [`_${name}_`, name])),
      Data: Object.fromEntries(names.map((name) => [`_${name}_`, rowsOf(name)])),
    };
  }

  beforeEach(() => {
    const rules = { 7: '1_XWSep_Above 20_XWSep_{(3) Amount} > 20_XWSep_' };
    page.aMetaTD = { TD1: Object.assign([], { 65: panelAt('rows'), VIS: rules }) };
    page.aDimColDataTableFilter = { TD1: { Region: listOf(0), 'Product (all)': listOf(1) } };
    const rows = ROWS.map(
      ([, , amount], index) => `<tr trRowN="${index + 1}"><td colid="3" KeyValue="${amount}">${amount}</td></tr>`,
    );
    document.body.innerHTML = `<table><tbody id="BTTD1">${rows.join('')}</tbody></table>`;
  });

  test('ticks leave the rows of their members, and the other lists offer what stands in these', () => {
    initializeTableFilterMD(null);
    expect(items('rows').slice(4)).toEqual([
      '✓ All Region',
      'North (2)',
      'South (2)',
      'Product (all)',
      '✓ All Product (all)',
      'Tea (2)',
      'Cocoa (1)',
      'Tea (iced) (1)',
    ]);
    click('North');
    expect(shownRows()).toEqual([1, 2]);
    expect(items('rows').slice(4)).toEqual([
      'All Region',
      '✓ North (2)',
      'South (0)',
      'Product (all)',
      '✓ All Product (all)',
      'Tea (1)',
      'Cocoa (1)',
    ]);
    click('Tea');
    expect(shownRows()).toEqual([1]);
    click('South');
    expect(shownRows()).toEqual([1, 3]);
    click('All Region');
    click('All Product');
    expect(shownRows()).toEqual([1, 2, 3, 4]);
  });

  test('a rule holds beside the ticks; what a slider has hidden stays hidden', () => {
    initializeTableFilterMD('TD1');
    document.querySelector<HTMLElement>('[trRowN="4"]')?.style.setProperty('display', 'none');
    click('Above 20');
    expect(shownRows()).toEqual([2, 3]);
    click('North');
    expect(shownRows()).toEqual([2]);
    click('None');
    expect(shownRows()).toEqual([1, 2]);
    click('All Region');
    expect(shownRows()).toEqual([1, 2, 3]);
  });

  test('pages can leave rows by their numbers, and of these the ones that a formula holds for', () => {
    initializeTableFilterMD('TD1');
    tablePanels.SHTableFilter('TD1', ['1,2,3', [2, 3, 4]]);
    expect(shownRows()).toEqual([2, 3]);
    expect(items('rows')).toContain('South (1)');
    tablePanels.SHTableVisFilter('TD1', '{(3) Amount} > 40');
    expect(shownRows()).toEqual([3]);
    expect(items('rows')).not.toContain('North (0)');
  });

  test('a rule knows the values of a column that is not painted', () => {
    const table = Object.assign(tableOf({}, {}, { nType: NFT_Indicator }), { nDataFromGJD: LOADED });
    for (const row of ROWS) addRow(table, {}, ...row);
    page.oEASJovrelTable = { TD1: table };
    for (const cell of document.querySelectorAll('td')) cell.remove();
    tablePanels.SHTableVisFilter('TD1', '{(3) Amount} > 40');
    expect(document.querySelectorAll('tr:not([style*=none])')).toHaveLength(2);
  });

  test('a list closes and opens', () => {
    initializeTableFilterMD('TD1');
    click('Region');
    expect(items('rows')).not.toContain('North (2)');
    click('Region');
    expect(items('rows')).toContain('North (2)');
  });
});

test('a list on the dashboard shows its filter, member by member, and changes it', () => {
  const LIST = 'SHparamDim_3_1,2';
  const filter = 'DIC [R].[1] OR [R].[1 OR 2]_XWSep_XWSREMOVE';
  page.aMetaFilters = {
    [LIST]: Object.assign([3, '1,2'] as const, { 2: '0,300,0,200', 3: filter, 6: 'red', 7: 4 }) as never,
  };
  page.aDimColDataTableFilter = {
    [LIST]: {
      Region: {
        Name: { '_[R].[1]_': 'One', '_[R].[1 OR 2]_': 'Twelve', '_[R].[2]_': '<b>Two</b>' },
        Data: { '_[R].[1]_': [0], '_[R].[1 OR 2]_': [1], '_[R].[2]_': [2] },
      },
      Product: {
        Name: { '_[P].[5]_': 'Tea', '_[P].[6]_': '-Loading-', '_[P].[7]_': 'Never sold' },
        Data: { '_[P].[5]_': [0], '_[P].[6]_': [2], '_[P].[7]_': [] },
      },
    },
  };
  const field = LIST.slice(2);
  document.body.innerHTML = `<input id="${field}"><input id="Desc${field}">`;
  const fields = [...document.querySelectorAll('input')];
  const chosen = () => fields.map(({ value }) => value);
  initializeTableFilterMD(LIST);
  expect(items(LIST)).toEqual([
    'Region',
    'All Region',
    '✓ One',
    '✓ Twelve',
    '<b>Two</b>',
    'Product',
    '✓ All Product',
    'Tea',
    'Never sold',
  ]);
  const titles = document.querySelectorAll<HTMLElement>('.description-tag');
  expect([...titles].map(({ style }) => style.color)).toEqual(['red', '']);
  expect(document.getElementById(LIST)?.textContent).toContain('Loading...');
  click('Twelve');
  expect(chosen()).toEqual(['[R].[1]_XWSep_', 'Region: One']);
  expect(items(LIST).slice(-2)).toEqual(['✓ All Product', 'Tea']);
  click('One');
  expect(chosen()[0]).toBe('XWSREMOVE_XWSep_');
  expect(items(LIST)).toContain('Never sold');

  const { id, style } = tablePanels.getDivComponentTF(['OTHER', '10', '300', '20', '200'], LIST);
  expect([id, style.top, style.left]).toEqual(['OTHER', '10px', '20px']);
  expect([style.position, style.color, style.fontSize]).toEqual(['absolute', 'rgb(95, 94, 93)', '12px']);
});

test('a list may ask the server which members go together', async () => {
  const LIST = 'SHparamDim_3_1';
  document.body.innerHTML = '<form id="ScenForm"><input name="EASNewValue" id="EASNewValue"></form>';
  const posts: string[][] = [];
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.target, ...String(new FormData(this).get('EASNewValue')).split('_XWSepMFD_')]);
  });
  const relation = [true, 'F', '11,12', 'P', 'V', 'S', 0, 1, 0, '', 'yyyy'];
  page.aMetaFilters = { [LIST]: Object.assign([3, '1'] as const, { 2: '1,2,3,4', 7: 4, 17: relation }) as never };
  initializeTableFilterMD(null);
  await vi.waitFor(() => expect(posts.length).toBe(1));
  const [fields = []] = posts;
  expect(fields.length).toBe(35);
  expect(fields.slice(0, 15)).toEqual(
    [`frameUpdate_${LIST}`, 4, 3, 1, LIST, '', 'F', '11,12', 'P', '1,2,3,4', '', 'V', 'S', 0, 5].map(String),
  );
  expect([fields[25], fields[26], fields[30], fields[33]]).toEqual(['yyyy', '1', '-1', '1']);
  submit.mockRestore();
});

test.each([0, '0'])('a list without a search and a relation has neither, with its flags written as %j', (off) => {
  const LIST = 'SHparamDim_3_1';
  page.aMetaFilters = { [LIST]: Object.assign([3, '1'] as const, { 2: '1,2,3,4', 13: off, 17: [off] }) as never };
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  vi.useFakeTimers();
  initializeTableFilterMD(LIST);
  vi.runAllTimers();
  vi.useRealTimers();
  expect([document.querySelectorAll('input[type=text], input[type=search]').length, submit.mock.calls]).toEqual([
    0,
    [],
  ]);
  submit.mockRestore();
});

test('unticked columns disappear with their pivot clones; with none left, all come back', () => {
  const clone = { nId: '2\tTea', nOriginalId: 2, nType: NFT_Indicator };
  const table = tableOf({ sName: 'Amount', nType: NFT_Indicator }, { sName: 'Cost', nType: NFT_Indicator }, clone);
  Object.assign(table, { EscId: 'TD1', nPivots: 1 });
  Object.assign(page, {
    oEASJovrelTable: { TD1: table },
    aMetaTD: { TD1: Object.assign([], { 66: panelAt('columns') }) },
  });
  document.body.innerHTML = `<table id="TableTD1"><tr><td colid="1">1<td colid="2_XWTab_Tea">2</table>`;
  const cells = () => Array.from(document.querySelectorAll('td')).filter((cell) => cell.offsetWidth > 0).length;
  initializeTableFilterMD('TD1');
  click('Cost');
  expect([cells(), columnOf(table, '2\tTea').bVisible, columnOf(table, 2).bHiddenChart]).toEqual([1, false, true]);
  click('Amount');
  expect(items('columns')).toEqual(['Columns', 'All Columns', '✓ Amount', '✓ Cost']);
  expect(cells()).toBe(2);
});

test('a column that was hidden when the table was painted comes back, also among columns with names for groups', () => {
  const table = tableOf({ sName: 'Amount', nType: NFT_Indicator }, { sName: 'Cost', nType: NFT_Indicator });
  const paint = vi.fn();
  Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED, bShowIndGroups: true, _paintTable: paint });
  columnOf(table, 2).bVisible = false;
  const aMetaTD = { TD1: Object.assign([], { 66: panelAt('columns') }) };
  Object.assign(page, { oEASJovrelTable: { TD1: table }, aMetaTD });
  document.body.innerHTML = '<table id="TableTD1"><tr><td colid="1">1</table>';
  initializeTableFilterMD('TD1');
  expect(items('columns').slice(2)).toEqual(['✓ Amount', 'Cost']);
  click('Cost');
  expect([paint.mock.calls.length, columnOf(table, 2).bVisible]).toEqual([1, true]);
});
