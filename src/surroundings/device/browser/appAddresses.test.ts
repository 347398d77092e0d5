/*
 * Checks that "app:" addresses, with or without slashes, call the matching event with their
 * request text.
 */
import { expect, test, vi } from 'vitest';
import { openAppAddress } from './appAddresses';

test('app addresses reach the app with what they ask for', async () => {
  const events = { openStage: vi.fn(), openAnalysis: vi.fn(), logout: vi.fn(), refreshStage: vi.fn() };
  const warning = vi.spyOn(console, 'warn').mockReturnValue();
  const filter = 'JOVREL_STAGE_1.php?FILTERS=[A].[B].[1]%20AND+x&sactstg=filters';
  openAppAddress(`app://summonXWstage?${filter}`, events);
  openAppAddress('app://summonXWeas?openfav.php?key=4', events);
  openAppAddress('app:logout', events);
  openAppAddress('app:autorefreshstage', events);
  // `toString` exists on every plain object, so this shows that inherited names are not taken for
  // actions.
  openAppAddress('app://toString?password=secret', events);
  // Actions run in timers; this one was set last, so the others have run by then.
  await vi.waitFor(() => expect(events.refreshStage).toHaveBeenCalledOnce());
  expect(events.openStage).toHaveBeenCalledWith(filter.replace('%20', ' '));
  expect(events.openAnalysis).toHaveBeenCalledWith('openfav.php?key=4');
  expect(events.logout).toHaveBeenCalledOnce();
  expect(warning.mock.calls.join()).not.toContain('secret');
});
