/** The dashboard that a start without the server begins with. People who share a phone have different ones. */
import { logFailure } from '../../webclient/common/log';
import { baseOf } from '../addresses';
import { device } from '../device';
import { forget, remember } from '../remember';
import { modeKey } from '../signIn/mode';
import type { Repository } from '../signIn/savedSignIn';
import { mainPageAddress } from '../stages/kept/cacheAddresses';
import { copyNote, newCopy, ownCopy } from '../stages/kept/whoseCopy';

const STORE = 'defaultStage';

export function keptFirstStage(): string {
  return stored(STORE);
}

/** It is noted with the person's main page, too: the storage has only that of the last sign-in. */
export function keepFirstStage(stage: string): void {
  remember(modeKey(STORE), stage);
  const note = new Map([copyNote(mainPageAddress(), newCopy(stage))]);
  device.files.writeNotes(note).catch((error) => logFailure('keepFirstStage', error));
}

export function forgetFirstStage(): void {
  forget(modeKey(STORE));
}

/** To be called before the sign-in is kept: by that, the storage tells whose first dashboard it has. */
export function takeUpFirstStage({ userKey, name, fullCheckURL }: Repository): void {
  const last = stored('userKey');
  const isSame = last === userKey && stored('repositoryName') === name;
  if (!last || (isSame && baseOf(stored('fullCheckURL')) === baseOf(fullCheckURL))) return;
  const own = ownCopy(mainPageAddress())?.request;
  if (own) remember(modeKey(STORE), own);
  else forgetFirstStage();
}

function stored(name: string): string {
  return localStorage.getItem(modeKey(name)) ?? '';
}
