/*
 * Builds a toolbar of bare buttons in a frame beside the test and checks which of them can be
 * pressed as the state of the analysis changes. A test writes flags into the shared page and the
 * parent window, runs the functions that set the buttons, and reads the result back from the
 * frame. Before each test the frame is made anew and the flags that decide about the buttons are
 * put back. The tests have to run inside a frame themselves, because no toolbar is looked for when
 * the parent is the window itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { english } from '../../../common/texts/english';
import { ToolBarAction } from '../../chartMenus/tableOrChart';
import { watchCommands } from '../../requests/testCommands';
import { DisBtPerTB } from './analysisButtons';
import { DisNavPage, DisReportPending } from './reportButtons';
import { CheckTBLoading } from './toolbarButtons';

const PERIODS = ['ChangePer', 'AddBackPer', 'BackPer', 'Calendar', 'Range', 'ForePer', 'AddForePer'];
const OTHERS = ['mododeedicion', 'chartseries', 'ShowTable', 'ChartProp', 'Excel', 'Print', 'PPT', 'PDF'];

/** The test stands in a frame, like an analysis. */
let frame: HTMLIFrameElement;
const button = (name: string) => frame.contentDocument?.getElementById(`bot${name}`) as HTMLInputElement;
const usable = (names: readonly string[]) => names.filter((name) => !button(name).disabled).join(' ');
/**
 * The background comes first, and src serves when there is none. What follows images/ is taken up
 * to a quote or bracket, so url("images/toolbar_lapiz_on.png") gives toolbar_lapiz_on.png.
 */
const picture = (name: string) => /images\/([^")]*)/.exec(button(name).style.backgroundImage || button(name).src)?.[1];

beforeEach(() => {
  frame = parent.document.createElement('iframe');
  frame.id = 'frametoolbar';
  parent.document.body.append(frame);
  const buttons = [...PERIODS, ...OTHERS, 'PageIni', 'PageBack', 'PageNext'];
  const body = frame.contentDocument?.body as HTMLElement;
  body.innerHTML = buttons.map((name) => `<input type="button" id="bot${name}">`).join('');
  Object.assign(parent, { bNewTB: true, sPHP_SO: 'WIN', bXShowTree: false });
  const table = { bAllPeriod: false, bPivoteDates: false, bEditionMode: false, bGraphEASVisible: false };
  const rights = { bSeg_Excel: 1, bSeg_PDF: 1, bSeg_PPT: 1, bSep_Exp_Print: true, bColaborativeAnalisis: 1 };
  const report = { IsReport: false, bHaveOnlyConcepts: false, bHaveConceptFilterPeriod: false, bParameters: false };
  Object.assign(page, table, rights, report, { sLogginFrom: 'XYLAR', bNewEas: false, ML: english });
});
afterEach(() => {
  // The next test adds a frame with the same id. If this one stayed, the lookup by id would find
  // it first and the wrong buttons would be set.
  frame.remove();
  vi.restoreAllMocks();
});

const ALL = PERIODS.join(' ');
const STEPS = PERIODS.slice(1).join(' ');
// In the row for all periods ChangePer can be pressed only because a new button starts that way;
// the code leaves it alone there.
test.each([
  [{}, ALL],
  [{ bAllPeriod: true }, 'ChangePer'],
  [{ bPivoteDates: true }, 'ChangePer BackPer Calendar ForePer'],
  [{ IsReport: true, bHaveOnlyConcepts: true }, ''],
  [{ IsReport: true, bHaveOnlyConcepts: true, bHaveConceptFilterPeriod: true }, STEPS],
])('with %j a person can press: %s', (values, expected) => {
  Object.assign(page, values);
  DisBtPerTB();
  expect(usable(PERIODS)).toBe(expected);
  expect(picture('BackPer')).toBe(`toolbar_flecha_izquierda${expected.includes('BackPer') ? '' : '_0'}.png`);
});

test('an analysis of all periods leaves the choice of the period as it was', () => {
  button('ChangePer').disabled = true;
  page.bAllPeriod = true;
  DisBtPerTB();
  expect(button('ChangePer').disabled).toBe(true);
});

test('the buttons of charts go with the chart', () => {
  const names = ['mododeedicion', 'chartseries', 'ShowTable', 'ChartProp'];
  DisBtPerTB();
  expect(usable(names)).toBe('mododeedicion ShowTable');
  page.bGraphEASVisible = true;
  DisBtPerTB();
  // ShowTable is still usable from the call before, since showing a chart doesn't touch it.
  expect(usable(names)).toBe('chartseries ShowTable ChartProp');
  expect(button('ChartProp').src).toMatch(/toolbar_propiedadesgrafica\.png$/); // this button is a picture
  Object.assign(page, { bGraphEASVisible: false, bEditionMode: true, bSeg_Excel: 0 });
  DisBtPerTB();
  expect(usable([...names, 'Excel'])).toBe('mododeedicion');
  expect(picture('mododeedicion')).toBe('toolbar_lapiz_on.png');
});

test('a report is exported and turned page by page, but not while it asks for its parameters', () => {
  document.body.innerHTML =
    '<input id="ReportPageNo" value="1"><input id="nLastPageNo" value="3"><input id="bEndPDF" value="0">';
  const names = ['Excel', 'PDF', 'PPT', 'PageIni', 'PageBack', 'PageNext'];
  const show = () => {
    DisNavPage();
    DisReportPending();
    return usable(names);
  };
  expect(show()).toBe(names.join(' ')); // an analysis is no report
  Object.assign(page, { IsReport: true, bEditionMode: '0' });
  // Page 1 of 3 has nothing before it, so only PageNext is left of the three. On page 3 of 3 with
  // bEndPDF at 1 it is the other way round.
  expect(show()).toBe('Excel PDF PPT PageNext');
  document.body.innerHTML =
    '<input id="ReportPageNo" value="3"><input id="nLastPageNo" value="3"><input id="bEndPDF" value="1">';
  Object.assign(parent, { sPHP_SO: 'LINUX' });
  expect(show()).toBe('Excel PDF PageIni PageBack');
  expect(button('PPT').style.display).toBe('none');
  page.bParameters = true;
  expect(show()).toBe('');
});

test('the menu of table and chart asks for a chart of its kind; the toolbar tells when it is there', () => {
  // This flag is on the page of the analysis and must not count: CheckTBLoading reads the one in
  // the toolbar's own window.
  page.bLoading = 1;
  const commands = watchCommands();
  for (const choice of ['CHART,pie', 'ShowTable', '---']) ToolBarAction(choice);
  expect(commands).toEqual([
    ['CHARTGallery', 'pie'],
    ['ShowTable', ''],
  ]);
  expect(CheckTBLoading()).toBe(false);
  Object.assign(frame.contentWindow as Window, { bLoading: 1 });
  expect(CheckTBLoading()).toBe(true);
});
