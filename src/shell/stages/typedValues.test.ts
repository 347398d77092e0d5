import { afterEach, expect, test, vi } from 'vitest';
import { coverWith, waiting } from '../messages/wait';
import { activePage, showPage } from '../pages';
import { openTestApp } from './testApp';
import { mayLeaveStage } from './typedValues';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['people stay', false, 'favspage'],
  ['the values can not be saved', true, 'xylarf'],
])('a dashboard that is not left: %s', async (_, hasFailed, shown) => {
  const app = openTestApp();
  const askToSaveTyped = (_goOn: () => void, stay: (reason: string, hasFailed: boolean) => void) => stay('', hasFailed);
  Object.assign(app.stage, { hasTypedValues: () => true, askToSaveTyped });
  showPage('favspage');
  expect([await mayLeaveStage(), activePage()]).toEqual([false, shown]);
});

test('nothing hides the question', async () => {
  const app = openTestApp();
  const closeAppEAS = vi.fn();
  Object.assign(app.mainPage, { closeAppEAS });
  const askToSaveTyped = (goOn: () => void) => {
    expect([activePage(), waiting.mobileTxtMsg, closeAppEAS.mock.calls.length]).toEqual(['xylarf', '', 1]);
    goOn();
  };
  Object.assign(app.stage, { hasTypedValues: () => true, askToSaveTyped, hidePogressPage() {} });
  showPage('favspage');
  coverWith('Waiting');
  expect(await mayLeaveStage()).toBe(true);
});
