/*
 * Goes through both halves of printing in the order they run: ShowInPrintFormat opens a window,
 * here a mock, and GetPrintTable then hands that window its table. Each test writes the elements
 * under the ids that the code looks up and checks what reaches the mock. The tests set
 * page.bSep_Exp_Print, since without it an alert comes instead of the window.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { endWaiting, markFailed, markWaiting } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { GetPrintTable, ShowInPrintFormat } from './printing';

afterEach(() => vi.restoreAllMocks());

// The word 'Table' is cut from the id, so both spellings lead to TD3.
test.each(['TD3', 'TableTD3'])('the page that prints gets the table and its style, asked for as %s', (id) => {
  document.body.innerHTML = '<style id="idStyleGrid_TD3"></style><div id="TD3"><table id="TableTD3"></table></div>';
  const printing = { setCSS: vi.fn(), CT: vi.fn() };
  vi.spyOn(window, 'open').mockReturnValue(printing as unknown as Window);
  page.bSep_Exp_Print = true;
  ShowInPrintFormat(id);
  GetPrintTable();
  expect(printing.setCSS).toHaveBeenCalledWith(GetElementWithId('idStyleGrid_TD3'), expect.any(Number));
  expect(printing.CT).toHaveBeenCalledWith(GetElementWithId('TableTD3'));
});

test('old values are not printed as if they were the chosen ones', () => {
  document.body.innerHTML = '<div id="DTD3"><table id="TableTD3"><tr><td>7</td></tr></table></div>';
  const printing = { CT: vi.fn() };
  const opened = vi.spyOn(window, 'open').mockReturnValue(printing as unknown as Window);
  const said = vi.spyOn(window, 'alert').mockReturnValue();
  page.bSep_Exp_Print = true;
  // While this wait lasts, an alert takes the place of the window.
  markWaiting('month', ['TD3']);
  ShowInPrintFormat('TD3');
  expect(opened).not.toHaveBeenCalled();
  expect(said).toHaveBeenCalledWith('Loading data');

  // A failed table may be printed, but its notice has to come before the old value 7.
  endWaiting('month');
  markFailed(['TD3'], 'No answer');
  ShowInPrintFormat('TD3');
  GetPrintTable();
  expect(printing.CT.mock.lastCall?.[0].textContent).toMatch(/No answer\s*7/);
});

test('a table that shows another dimension is printed with that', () => {
  // Of the two variants, 3_1_0_11 has no table here, so 3_2_0_11 is taken. It has no style of its
  // own and gets that of TD3.
  document.body.innerHTML = `<i id="TD3_CDI" hidden>3_1_0_11,3_2_0_11</i><style id="idStyleGrid_TD3"></style>
    <table id="TableTD3" style="visibility:hidden"></table><table id="TableTD3_3_2_0_11"><tr><td>Tea</td></tr></table>`;
  const printing = { setCSS: vi.fn(), CT: vi.fn() };
  vi.spyOn(window, 'open').mockReturnValue(printing as unknown as Window);
  page.bSep_Exp_Print = true;
  ShowInPrintFormat('TD3');
  GetPrintTable();
  expect(printing.setCSS.mock.lastCall?.[0]).toBe(GetElementWithId('idStyleGrid_TD3'));
  expect(printing.CT.mock.lastCall?.[0].textContent).toBe('Tea');
});
