import { afterEach, expect, test, vi } from 'vitest';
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
