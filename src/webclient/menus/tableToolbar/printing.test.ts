import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { GetPrintTable, ShowInPrintFormat } from './printing';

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
