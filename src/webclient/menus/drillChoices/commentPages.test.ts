/*
 * Opens the dialog for a new comment three times and checks the text it offers: none at first, the
 * written one while the value's comments are unchanged, and none once they contain a key that was
 * missing when the dialog opened.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { askForComment, forgetArrived } from './commentPages';

test('what a person wrote is offered again until the value has a new comment, whatever its number', () => {
  const dialogs = watchDialogs();
  const offeredText = () => {
    forgetArrived(); // as the menu of the value does
    askForComment('', null, vi.fn());
    return dialogs.at(-1)?.given[1];
  };
  // Answering is what stores the text for the next offer.
  const write = (text: string) => dialogs.at(-1)?.answer(text);
  const earlier = { '2024-03-01_XWCOMM_Eva_XWCOMM_2024-03-05_XWCOMM_1': 'Why?' };
  Object.assign(page, { IdCell: '7_XWF_2024-03-01', EASMD: '11;0|1|4', aDesc_Comms: earlier });
  expect(offeredText()).toBe('');
  write('Too low');
  expect(offeredText(), 'the server has refused it').toBe('Too low');
  write('Too low');
  page.aDesc_Comms = { ...earlier, '2024-03-01_XWCOMM_Ana_XWCOMM_2024-03-06_XWCOMM_903': 'Too low' };
  expect(offeredText()).toBe('');
});
