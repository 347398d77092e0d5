import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { askForComment, forgetArrived } from './commentPages';

vi.mock('../../common/dialogs/opening', () => ({ openWindowDialog: vi.fn() }));

test('what a person wrote is offered again until the value has a new comment, whatever its number', () => {
  const offeredText = () => {
    forgetArrived(); // as the menu of the value does
    askForComment('', null, vi.fn());
    return vi.mocked(openWindowDialog).mock.lastCall?.[1][1];
  };
  const write = (text: string) => vi.mocked(openWindowDialog).mock.lastCall?.[5]?.(text, null);
  const earlier = { '2024-03-01_XWCOMM_Eva_XWCOMM_2024-03-05_XWCOMM_1': 'Why?' };
  Object.assign(page, { IdCell: '7_XWF_2024-03-01', EASMD: '11;0|1|4', aDesc_Comms: earlier });
  expect(offeredText()).toBe('');
  write('Too low');
  expect(offeredText(), 'the server has refused it').toBe('Too low');
  write('Too low');
  page.aDesc_Comms = { ...earlier, '2024-03-01_XWCOMM_Ana_XWCOMM_2024-03-06_XWCOMM_903': 'Too low' };
  expect(offeredText()).toBe('');
});
