/*
 * Runs the toolbar's functions in a page with real layout, against two windows: the page of frames
 * around the test, and an iframe "framebody" that stands for the analysis. Functions planted on
 * both windows note their calls in one shared list, and most tests compare that list with what a
 * press should cause. The iframe is new for every test, while the outer window and the toolbar's
 * own page state live on and have to be set back each time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import { GoEvent } from './buttons';
import { exportSendExcel } from './exportMenu';
import { analysis, frames } from './pagesAround';
import { MoveTB } from './rows';
import { GetReportMD } from './saveAndEditReport';
import { OnStart } from './starting';

const press = new MouseEvent('click');

/** The test stands in a frame itself, so the page around it is the page of frames. */
const around = frames as unknown as Window & Record<string, unknown>;
/**
 * Looked up at every use, because each test gets another iframe and with it another window.
 */
const shown = () => analysis() as unknown as Window & Record<string, unknown>;
let calls: unknown[][];

/** Notes the calls that a page gets. */
function offer(owner: Record<string, unknown>, ...names: string[]): void {
  // The list is read when the call comes, so a test may put an empty one in its place and earlier
  // offers go on noting there. The name stands first: EASPag(2) is noted as ['EASPag', 2].
  for (const name of names) owner[name] = (...values: unknown[]) => calls.push([name, ...values]);
}

beforeEach(() => {
  calls = [];
  const frame = around.document.createElement('iframe');
  frame.id = 'framebody';
  around.document.body.append(frame);
  // The outer window outlives a test: without this, a bAsReport of 1 would carry over to the next
  // one.
  Object.assign(around, { sLogginFrom: 'XYLAR', bAsReport: 0, bXShowTree: false });
  offer(around, 'resize_newTB', 'setPos_newTB', 'showTree', 'closeAppEAS', 'dcb_newEAS', 'openWindowDialog');
  // A stopMoveTB other than 0 would make the arrows ignore every press.
  Object.assign(page, { ML: english, stopMoveTB: 0, bLoading: 0 });
});
afterEach(() => {
  around.document.getElementById('framebody')?.remove();
  vi.restoreAllMocks();
});

// A row without a call is an id that must do nothing here. Plain objects inherit "constructor", so
// a bare lookup by id would find a function for it.
test.each([
  ['botBackPer', ['EASParams', 'MovePeriod', '-1']],
  ['botSumRows', ['setProperties', 'SumRows', '']],
  ['botCalendar', ['Calendar', press]],
  ['botchartaxis', ['ShowChartMenuAppDashboards', press, 'axis']],
  ['botPageNext', ['EASPag', 2]],
  ['botNewOpenTree', ['showTree', true]],
  ['botclose', ['closeAppEAS']],
  ['botAddInd', undefined],
  ['constructor', undefined],
])('%s calls %j', (id, call) => {
  offer(shown(), 'EASParams', 'setProperties', 'Calendar', 'ShowChartMenuAppDashboards', 'EASPag');
  GoEvent(press, id);
  expect(calls).toEqual(call ? [call] : []);
  // Now the button is on the page but disabled: the second press must add no call.
  document.body.innerHTML = `<input type="button" id="${id}" disabled>`;
  GoEvent(press, id);
  expect(calls).toHaveLength(call ? 1 : 0);
});

test('an analysis is exported as a file; with a report the buttons ask for its own exports', () => {
  offer(shown(), 'popUpQuickMenu', 'EASParamsNW', 'ExportExcel', 'ExportCSV');
  GoEvent(press, 'botExcel');
  // Only the name, the press, the callback and the keys are compared, not what follows them.
  expect(calls.at(-1)?.slice(0, 4)).toEqual(['popUpQuickMenu', press, exportSendExcel, [1, 2]]);
  exportSendExcel(1);
  expect(calls.at(-1)).toEqual(['EASParamsNW', 'Excel', '', 1]);
  around.bAsReport = 1;
  calls = [];
  GoEvent(press, 'botCSV');
  GoEvent(press, 'botExcel');
  // ExportCSV is offered too, yet the CSV press on a report leaves no call.
  expect(calls).toEqual([['ExportExcel']]);
});

test('a report that is being edited is saved as it is now', () => {
  const part = (text: string) => ({ oPart: { save: () => text } });
  const bands = {
    oReportHeader: part('H'),
    oReportTitle: part('T'),
    oReportSummary: part('S'),
    oReportFooter: part('F'),
  };
  const arrSections = [{ save: () => 'one' }, null, { save: () => 'two' }];
  // The analysis gets no bLoading: EditionMode turns a report away only when it is exactly 0.
  Object.assign(shown(), bands, { arrSections, bEditionMode: '1' });
  shown().document.body.innerHTML =
    '<input id="EASMD" value="4,3_#XWRep#_old"><input id="EASMDBack"><input id="editMode">';
  offer(shown(), 'SaveFav', 'EASParams');
  around.bAsReport = 1;
  // Of the old definition only "4,3", before the first separator, is kept; the empty section
  // leaves no gap.
  const report = ['4,3', 'H', 'T', 'S', 'F', 'one', 'two'].join('_#XWRep#_');
  expect(GetReportMD()).toBe(report);
  GoEvent(press, 'botSaveANF');
  GoEvent(press, 'botmododeedicion');
  const values = Array.from(shown().document.querySelectorAll('input'), ({ value }) => value);
  expect(values).toEqual([report, report, '0']);
  expect(calls).toEqual([['SaveFav'], ['EASParams', 'EditionMode', '']]);
});

test('whichever loads last, toolbar or analysis, has the buttons set', () => {
  offer(shown(), 'DisBtPerTB', 'DisNavPage', 'DisReportPending');
  OnStart();
  // The analysis has not set bLoading yet, so the toolbar leaves the buttons to it and only has
  // itself resized.
  expect(calls).toEqual([['resize_newTB']]);
  shown().bLoading = 1;
  OnStart();
  expect(calls.slice(1)).toEqual([['DisBtPerTB'], ['DisNavPage'], ['DisReportPending'], ['resize_newTB']]);
});

test('an arrow moves the buttons by one row, however often it is pressed; at the end the frame gives way', async () => {
  // 104 px of content in a height of 50 leave exactly 54 px to scroll, which is one row.
  document.body.innerHTML = `
    <div id="divNewTB" style="height: 50px; overflow: hidden"><div style="height: 104px"></div></div>
    <img id="imgUp" style="visibility: hidden"><img id="imgDown">`;
  const frame = around.document.createElement('iframe');
  Object.assign(frame, { id: 'frametoolbar', height: '50' });
  // offsetHeight includes borders, so a border would be added to the height anew at every step.
  frame.style.border = '0';
  around.document.body.append(frame);
  page.nStepMoveTB = 1;
  MoveTB(1);
  MoveTB(1);
  await expect.poll(() => page.stopMoveTB).toBe(0);
  // The second press came while stopMoveTB was not 0 and was ignored. From scrollTop 47 on the
  // last row counts as reached (47 + 54 + 4 > 104), but a move under way still scrolls to its end.
  expect(document.getElementById('divNewTB')?.scrollTop).toBe(54);
  expect(document.getElementById('imgUp')?.style.visibility).toBe('visible');
  expect(document.getElementById('imgDown')?.style.visibility).toBe('hidden'); // no bar follows here
  MoveTB(1);
  await expect.poll(() => page.stopMoveTB).toBe(0);
  // 54 steps of 1 px take the 50 px away, and the height stops at 0.
  expect(frame.style.height).toBe('0px');
  frame.remove();
});
