import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { LOADED, LOADING } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { watchCommands } from '../requests/testCommands';
import { shownWindow } from '../workspace/propertiesPanel/showing';
import { openWorkspace } from '../workspace/testWorkspace';
import { askRangeDates } from './dateRange';
import { setProperties } from './setProperties';

const table = new cJovrelTable();
const easdrop = vi.spyOn(table, '_easdrop').mockImplementation(() => {});
let commands: ReturnType<typeof watchCommands>;

beforeEach(() => {
  easdrop.mockClear();
  commands = watchCommands();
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
  expect(commands).toEqual([[word, value]]);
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
  expect(commands).toEqual([['ShowDetail', '']]);
});

test('on a page without a panel for properties, the order of columns is asked for in a dialog', () => {
  const dialogs = watchDialogs();
  setProperties('ColsOrder');
  expect(dialogs.map(({ address }) => address)).toEqual([expect.stringContaining('order_cols.php')]);
});

test('the panel for properties opens where the order is set, and follows what is chosen in menus', () => {
  const dialogs = watchDialogs();
  openWorkspace({ bShowTotal: true });
  page.cellEasProps?.expand();
  const panel = shownWindow()?.frame?.contentDocument?.body as HTMLElement;
  panel.innerHTML = `<input type="checkbox" id="ckShowTotal">
    <details id="accAdvanced"><details id="accOrdC"></details><details id="accOrd"></details></details>`;
  setProperties('AdvOrder');
  setProperties('SumRows');
  expect(Array.from(panel.querySelectorAll('[open], :checked'), ({ id }) => id)).toEqual([
    'ckShowTotal',
    'accAdvanced',
    'accOrd',
  ]);
  expect(dialogs).toEqual([]);
});

test('another language also counts for the page that the analysis was opened from, but that of a report does not', () => {
  const MainMenu = vi.fn();
  const opener = vi.spyOn(parent, 'opener', 'get').mockReturnValue({ name: '', MainMenu });
  setProperties('LAN,12');
  Reflect.set(parent, 'bAsReport', 1);
  setProperties('LAN,3');
  opener.mockRestore();
  expect(MainMenu.mock.calls).toEqual([[912]]);
  expect(commands).toEqual([
    ['LAN', '12'],
    ['LAN', '3'],
  ]);
});

test('a range needs both of its dates', () => {
  const dialogs = watchDialogs();
  for (const answer of [
    ['20240101', ''],
    ['20240101', '20240301'],
  ]) {
    askRangeDates('20240301', '20240331', 'mmm yyyy');
    dialogs.at(-1)?.answer(answer);
  }
  expect(commands).toEqual([['RangeDates', '20240101_20240301']]);
});
