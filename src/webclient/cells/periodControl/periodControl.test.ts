import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddParamDateMove, type cParamDate } from './periodControl';

const SetDataDate = vi.fn();
const DFMenu = vi.fn();

beforeEach(() => {
  page.aParamDates = {};
  page.gaPeriodKeys = [4];
  page.gaPeriodDescs = ['Monthly'];
  Object.assign(window, { SetDataDate, DFMenu });
  SetDataDate.mockClear();
  document.body.innerHTML = `<div id="DFI_1" dfparamdatedesc="Mar 2024" dfparamdateinitial="2024-03-01">
    <i id="DFI_1_LB"></i><i id="DFI_1_LBL" onclick="DFMenu(event,'2024-03-01',7,'paramDate_1')">Mar 2024</i>
    <i id="DFI_1_RB"></i></div>`;
});

/** January to April, April only with the server's help. */
function months(): cParamDate {
  AddParamDateMove(1, -2, '2024-01-01', 'Jan 2024', 4, false, '2024-01-31');
  AddParamDateMove(1, -1, '2024-02-01', 'Feb 2024', 4, false, '2024-02-29');
  AddParamDateMove(1, 0, '2024-03-01', 'Mar 2024', 4, false, '2024-03-31');
  AddParamDateMove(1, 1, '2024-04-01', 'Apr 2024', 4, true, '2024-04-30');
  return page.aParamDates[1] as cParamDate;
}

const stateOf = (control: cParamDate) => [
  control._getParamDateActual(),
  control._getDateKeyActual(),
  control._getDateDescActual(),
  control._gotoServer(),
];

test('a date leads to the step that holds it, and others to the server', () => {
  const control = months();
  expect(stateOf(control)).toEqual(['paramDate_1', '2024-03-01', 'Mar 2024', false]);
  const cases: [date: string, move: number | null, state: unknown[]][] = [
    ['2024-02-15', -1, ['paramDate_1_-1', '2024-02-01', 'Feb 2024', false]],
    ['2024-04-30', 1, ['paramDate_1_1', '2024-04-01', 'Apr 2024', true]],
    ['2023-12-24', -99, ['paramDate_1_-99', '2023-12-24', '2023-12-24', true]],
    ['2025-12-24', -99, ['paramDate_1_-99', '2025-12-24', '2025-12-24', true]],
    ['2023-12-24', null, ['paramDate_1_-99', '2025-12-24', '2025-12-24', true]],
  ];
  for (const [date, move, state] of cases) {
    expect(control._searchDate(date), date).toBe(move);
    expect(stateOf(control)).toEqual(state);
  }
});

test('an answer may count the steps from the period that it shows', () => {
  const control = months();
  control._searchDate('2024-02-01');
  AddParamDateMove(1, -1, '2024-01-01', 'Jan 2024', 4, false, '2024-01-31');
  AddParamDateMove(1, 0, '2024-02-01', 'Feb 2024', 4, false, '2024-02-29');
  AddParamDateMove(1, 1, '2024-03-01', 'Mar 2024', 4, true, '2024-03-31');
  expect(stateOf(control)).toEqual(['paramDate_1', '2024-02-01', 'Feb 2024', false]);
  expect(control._searchDate('2024-04-01'), 'April is no step any more').toBe(-99);
  control._searchDate('2024-02-29');
  expect(stateOf(control)).toEqual(['paramDate_1', '2024-02-01', 'Feb 2024', false]);
  for (const year of [2025, 2026]) AddParamDateMove(1, 0, `${year}-01-01`, `Jan ${year}`, 4, false, `${year}-01-31`);
  expect(control._getDateKeyActual(), 'February 2024 is no step any more').toBeNull();
});

test('a strip that names no period counts from the one that the page gives to its control', () => {
  document.body.innerHTML = '<div id="DFI_1" dftype="1"></div>';
  const control = Object.assign(months(), { sDateKeyInitial: '2024-03-01' });
  expect(control.stepOfItem('-1')).toBe(-1);
});

test('steps may be declared ahead of the markup of their control', () => {
  const markup = document.body.innerHTML;
  document.body.innerHTML = '';
  vi.spyOn(document, 'readyState', 'get').mockReturnValueOnce('loading');
  const control = months();
  document.body.innerHTML = markup.replaceAll('Mar 2024', 'March');
  document.dispatchEvent(new Event('DOMContentLoaded'));
  expect(stateOf(control)).toEqual(['paramDate_1', '2024-03-01', 'March', false]);
});

test('name, buttons and menu follow the step', () => {
  const control = months();
  const [back, name, forward] = document.querySelectorAll('i');
  control._searchDate('2024-02-01');
  control._setParamDateLBL();
  expect(name?.textContent).toBe('Feb 2024');
  expect(document.getElementById('DFI_1')?.title).toBe('Period Monthly (Feb 2024)');
  back?.click();
  forward?.click();
  name?.click();
  expect(SetDataDate.mock.calls).toEqual([
    ['2024-01-01', 'paramDate_1'],
    ['2024-03-01', 'paramDate_1'],
  ]);
  expect(DFMenu).toHaveBeenCalledWith(expect.any(Event), '2024-02-01', 7, 'paramDate_1');

  control._setnMove(-1);
  control._setParamDateLBL();
  expect([back?.ariaDisabled, forward?.ariaDisabled], 'nothing is declared before January').toEqual(['true', null]);
});

test('a strip marks the chosen period and takes its date over into the form', () => {
  document.body.innerHTML = `<div id="DFI_1" dftype="1" sstyletextcolor="#111111" sstylebckgcolor="#eeeeee"><table><tr>
    <td moveperiod="-1" mperiodkey="4" mperioddate="2024-02-01"></td>
    <td moveperiod="0" mperiodkey="4" mperioddate="2024-03-01"></td>
    <td moveperiod="0" mperiodkey="5" mperioddate="2024-01-01"></td></tr></table></div>
    <input id="paramDate_1">`;
  const control = months();
  control._setnMove('2024-02-01', true);
  control._setParamDateLBL();
  const colours = Array.from(document.querySelectorAll('td'), ({ style }) => style.color);
  expect(colours).toEqual(['rgb(238, 238, 238)', 'rgb(17, 17, 17)', '']);
  expect(document.querySelector('input')?.value).toBe('2024-02-01');
});
