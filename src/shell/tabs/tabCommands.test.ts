import { afterEach, expect, test, vi } from 'vitest';
import { appText } from '../messages/texts';
import { stageInfo } from '../stages/opened';
import { openTestApp } from '../stages/testApp';
import { doMenuAction } from './commands';
import { provideTabCommands } from './tabCommands';

afterEach(() => {
  vi.restoreAllMocks();
});

const ONLINE = { 'transparent.gif': {} };

test.each([
  ['filtersUsedOnline', {}, { bIsWDScs: 0 }],
  ['filtersUsedWDStages', ONLINE, { bIsWDScs: 0, bOffline: 1 }],
  ['unavailableFiltersStage', ONLINE, { bIsWDScs: 1, bOffline: 1 }],
] as const)('where filters can not be used the app says why: %s', async (text, answers, info) => {
  const app = openTestApp();
  app.answers = answers;
  Object.assign(stageInfo, info);
  provideTabCommands();
  doMenuAction('popupfilters');
  await vi.waitFor(() => expect(app.alerts).toEqual([appText(text)]));
});
