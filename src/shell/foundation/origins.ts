/**
 * Two servers can have projects of one name, and clients that differ. Where the device's files came from is noted here,
 * for the client and for each project.
 */
import { server } from '../addresses';
import { remember } from '../remember';
import { baseOf } from '../repository/start';
import { signedInAt } from '../signIn/savedSignIn';

const STORE = 'filesFrom';

export const CLIENT = 'client';
export const projectNamed = (name: string): string => `projects/${name}`;

/** What lies on the device before the first note came with the last sign-in. */
const UNNOTED = 'others';

/** To be called when the app starts, as long as no other sign-in is kept. */
export function noteLastOrigin(): void {
  if (localStorage.getItem(STORE) === null) noteOrigin(UNNOTED, baseOf(signedInAt()));
}

export function noteOrigin(files: string, base = server.XWsourceDirPath): void {
  remember(STORE, JSON.stringify({ ...origins(), [files]: base }));
}

/** Whether they came from another server than the one that is signed in to. */
export function areFromElsewhere(files: string): boolean {
  const { [files]: noted, [UNNOTED]: last } = origins();
  const base = noted || last;
  return Boolean(base) && base !== server.XWsourceDirPath;
}

/** Whether the device has files from before anything was noted of them. */
export function hasUnnoted(): boolean {
  return Boolean(origins()[UNNOTED]);
}

function origins(): Partial<Record<string, string>> {
  return JSON.parse(localStorage.getItem(STORE) ?? '{}');
}
