import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { LOADED, LOADING } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { EASParams } from '../requests/sameWindow';
import { updatePropValues } from '../workspace/propertiesPanel/mirroring';
import { expandPropsLayout } from '../workspace/propertiesPanel/sections';
import { askRangeDates } from './dateRange';
import { setProperties } from './setProperties';

vi.mock('../requests/sameWindow', () => ({ EASParams: vi.fn(), takeReportDefinition: vi.fn() }));
vi.mock('../../common/dialogs/opening');
vi.mock('../workspace/propertiesPanel/mirroring');
vi.mock('../workspace/propertiesPanel/sections');

const table = new cJovrelTable();
const easdrop = vi.spyOn(table, '_easdrop').mockImplementation(() => {});

beforeEach(() => {
  vi.clearAllMocks();
  for (const shown of [expandPropsLayout, updatePropValues]) vi.mocked(shown).mockReturnValue();
  Object.assign(table, { nDataFromGJD: LOADED, bEAS: true });
  Object.assign(page, { oEASJovrelTable: table, bLoading: 1, bNewEas: false, IsReport: false });
});
afterEach(() => {
  Reflect.deleteProperty(parent, 'bAsReport');
});

test.each([
  ['GrpR2', 'GrpR', '2'],
  ['SrtS2', 'SrtS', '2'],
  ['OPD,1000', 'OPD', '1000'],
  ['TEM,7', 'Template', '7'],
  ['ShowRowSubtotal', 'ShowRowSubtotal', ''],
  ['CHARTSeriesItem', 'CHARTSeriesItem', '0,labels,not', '0,labels,not'],
])('%s asks the server for %s, also when the table has its data', (choice, word, value, given = '') => {
  setProperties(choice, given);
  expect(vi.mocked(EASParams).mock.calls).toEqual([[word, value]]);
  expect(easdrop).not.toHaveBeenCalled();
});

test('a table with its data folds its details itself; what describes its filter it always shows itself', () => {
  setProperties('ShowDetail');
  table.nDataFromGJD = LOADING;
  setProperties('ShowDetail');
  setProperties('ShowFilter');
  expect(easdrop.mock.calls).toEqual([
    ['ShowDetail', ''],
    ['ShowFilter', ''],
  ]);
  expect(vi.mocked(EASParams).mock.calls).toEqual([['ShowDetail', '']]);
});

test('the order of columns is set in the panel for properties, or on a page without that, in a dialog', () => {
  setProperties('ColsOrder');
  expect(vi.mocked(openWindowDialog).mock.lastCall?.[0]).toContain('order_cols.php');
  page.bNewEas = true;
  setProperties('AdvOrder');
  expect(vi.mocked(expandPropsLayout).mock.calls).toEqual([[9]]);
  expect(vi.mocked(updatePropValues).mock.calls).toEqual([['ColsOrder'], ['AdvOrder']]);
});

test('another language also counts for the page that the analysis was opened from, but that of a report does not', () => {
  const MainMenu = vi.fn();
  const opener = vi.spyOn(parent, 'opener', 'get').mockReturnValue({ name: '', MainMenu });
  setProperties('LAN,12');
  Reflect.set(parent, 'bAsReport', 1);
  setProperties('LAN,3');
  opener.mockRestore();
  expect(MainMenu.mock.calls).toEqual([[912]]);
  expect(vi.mocked(EASParams).mock.calls).toEqual([
    ['LAN', '12'],
    ['LAN', '3'],
  ]);
});

test('a range needs both of its dates', () => {
  askRangeDates('20240301', '20240331', 'mmm yyyy');
  const [, , kept, , , answer] = vi.mocked(openWindowDialog<null, string[]>).mock.lastCall ?? [];
  answer?.(['20240101'], kept ?? null);
  expect(EASParams).not.toHaveBeenCalled();
  answer?.(['20240101', '20240301'], kept ?? null);
  expect(vi.mocked(EASParams).mock.calls).toEqual([['RangeDates', '20240101_20240301']]);
});
