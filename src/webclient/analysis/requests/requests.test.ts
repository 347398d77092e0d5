import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { columnOf, tableOf } from '../../table/model/testTable';
import { EASParamsNW } from './newWindow';
import { EASParams, requestFailed } from './sameWindow';

let posts: string[];

beforeEach(() => {
  posts = [];
  const modes = { bLoading: 1, bClicked: false, bCellDrillDown: true, IsReport: false, bSeg_Excel: 1, nCube: 3 };
  Object.assign(page, modes, { ap_showWaitMessage: vi.fn(), DestPage: 'eas.php', sNameNav: '' });
  const names = ['EASMD', 'EASOption', 'EASNewValue', 'RealCellDD', 'sNameNav'];
  document.body.innerHTML = `
    <form id="ScenForm">${names.map((name) => `<input id="${name}" name="${name}">`).join('')}</form>
    <input id="EASMDBack" value="changed">`;
  vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const fields = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    const target = this.target.replace(/^mywindow\d+$/, 'window');
    posts.push([target, this.getAttribute('action'), ...fields.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('one command goes at a time, with the analysis as it is now', () => {
  page.bLoading = 0;
  EASParams('SumCols', '');
  expect(posts).toEqual([]);
  page.bLoading = 1;
  EASParams('AddInd', 12);
  EASParams('AddInd', 13);
  expect(posts).toEqual(['_self eas.php EASMD=changed EASOption=AddInd EASNewValue=12 RealCellDD=true']);
  expect(page.ap_showWaitMessage).toHaveBeenLastCalledWith('waitDiv', 3);
  requestFailed();
  expect(page.ap_showWaitMessage).toHaveBeenLastCalledWith('waitDiv', 0);
  EASParams('', '');
  expect(posts[1]).toBe('_self eas.php EASMD=changed RealCellDD=true');
});

test('a rule for the rows that the server could not carry out is gone, and what has changed since stays', () => {
  const table = tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Indicator, nKey: 11 });
  Object.assign(table, { aColsIdsOriginal: [1, 2], bEAS: true, bStartSetCells: 2, nDataFromGJD: 1 });
  page.oEASJovrelTable = table;
  const definition = table._Save();
  const kept = () => (document.getElementById('EASMDBack') as HTMLInputElement).value;
  Object.assign(window, { EASParams });
  table._easdrop('Visibility', '2,4');
  expect([posts.length, kept() === definition]).toEqual([1, false]);
  requestFailed();
  expect([columnOf(table, 2).nVisibility, kept()]).toEqual([0, definition]);
  table._easdrop('Visibility', '2,4');
  table._easdrop('GrafCol', '2');
  requestFailed();
  expect(columnOf(table, 2)).toMatchObject({ nVisibility: 0, bPlotted: false });
  page.oEASJovrelTable = null;
});

test('a report that is being edited goes along as the toolbar has it, without what a dialog still asks about', () => {
  const bar = parent.document.createElement('iframe');
  bar.id = 'frametoolbar';
  parent.document.body.append(bar);
  let report = 'report with an empty chart';
  Object.assign(bar.contentWindow ?? {}, { GetReportMD: () => report });
  const dialog = { closed: false, close: () => Object.assign(dialog, { closed: true }) };
  vi.mocked(window.open).mockReturnValue(dialog as never);
  openWindowDialog('elements.php', [], null, 600, 320, null, () => (report = 'report'));
  Object.assign(parent, { bAsReport: 1 });
  page.bEditionMode = true;
  EASParams('PageSize', 'A4');
  Object.assign(parent, { bAsReport: 0 });
  page.bEditionMode = false;
  bar.remove();
  expect(posts).toEqual(['_self eas.php EASMD=report EASOption=PageSize EASNewValue=A4 RealCellDD=true']);
});

test('in a window of its own opens an export or an analysis that goes on; this page works on, and its form is as it was', () => {
  (document.getElementById('EASMD') as HTMLInputElement).value = 'sent';
  page.bClicked = true;
  EASParamsNW('RowNavEAS', '2_XWSep_1_XWSep_7');
  EASParamsNW('Excel', '');
  expect(posts).toEqual([
    'window easmain.php EASMD=2,3,changed EASOption=RowNavEAS EASNewValue=2_XWSep_1_XWSep_7',
    'window eas.php EASMD=changed EASOption=Excel',
  ]);
  expect(Object.fromEntries(new FormData(document.forms[0]))).toMatchObject({ EASMD: 'sent', EASOption: '' });
  Object.assign(page, { bSeg_Excel: '0' });
  EASParamsNW('Excel', '');
  expect([posts.length, vi.mocked(window.open).mock.calls.length]).toEqual([2, 2]);
});

test('two files that are asked for within the same second come in a window each', () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 1, 9, 30, 15, 200), toFake: ['Date'] });
  EASParamsNW('Excel', '');
  EASParamsNW('CSV', '');
  vi.useRealTimers();
  const windows = vi.mocked(window.open).mock.calls.map(([, name]) => name);
  expect(windows).toEqual(['mywindow93015', 'mywindow93015200']);
});
