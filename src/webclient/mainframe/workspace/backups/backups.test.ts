import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { confirmRestoreDash, restoreCheckDashSaved } from './restoring';
import { genDashThumbnail } from './thumbnail';

const StgParams = vi.fn();
const doChangeTab = vi.fn();
const save = vi.fn();
const asked = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  document.body.innerHTML = '<iframe id="mainFrame"></iframe><div id="details"></div>';
  showStage(70);
  Object.assign(window, { doChangeTab, saveNewStage: save, bDashEditionMode: true, bDashSaved: false });
  page.detailTabbar = ui.tabs(document.getElementById('details') as HTMLElement);
  vi.spyOn(page.detailTabbar.add('details_restore', 'Restore'), 'load').mockImplementation(asked);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

function showStage(nAuxStage: number): void {
  const operations = { StgParams, MainMenu: save, Stage: () => {} };
  Object.assign(document.querySelector('iframe')?.contentWindow ?? {}, { ...operations, nAuxStage });
}
const answer = (name: string) => {
  const buttons = Array.from(document.querySelectorAll('dialog footer button'));
  (buttons.find(({ textContent }) => textContent === name) as HTMLElement | undefined)?.click();
};

test('a version comes back after a question, and then the design shows', () => {
  vi.useFakeTimers();
  confirmRestoreDash('2024-03-01');
  answer('No');
  expect(StgParams).not.toHaveBeenCalled();
  confirmRestoreDash('2024-03-01');
  answer('Yes');
  expect(StgParams).toHaveBeenCalledExactlyOnceWith('Stage', 'RestoreStage', '2024-03-01');
  vi.advanceTimersByTime(1249);
  expect(doChangeTab).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(doChangeTab).toHaveBeenCalledExactlyOnceWith('design');
});

test.each([
  ['with changes', 70, {}, 1],
  ['as it was saved', 70, { bDashSaved: true }, 0],
  ['that nobody edits', 70, { bDashEditionMode: false }, 0],
  ['that was never saved', -1, {}, 0],
])('a dashboard %s', (_which, number, state, saves) => {
  showStage(number);
  Object.assign(page, state);
  restoreCheckDashSaved();
  answer('Yes');
  expect(save).toHaveBeenCalledTimes(saves);
});

test('the list of versions comes anew with a picture of the dashboard, and stays when there is none', async () => {
  const fetched = vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response('', { status: 500 }));
  await genDashThumbnail(70);
  expect(asked).not.toHaveBeenCalled();
  fetched.mockImplementation(async () => new Response('retrieveDashThumbnail({});'));
  await genDashThumbnail(70, 'a.txt');
  expect(String(fetched.mock.lastCall?.[1]?.body)).toBe('nStageKey=70&nameFileFillStageMD=a.txt');
  expect(asked).toHaveBeenCalledExactlyOnceWith('restorestagewiz.php', { nAuxStage: 70 });
});
