/**
 * Two servers can have projects of one name, and clients that differ. Where the device's files came from is noted here,
 * for the client and for each project.
 */
import type { Notes } from '../../surroundings/device/device';
import { baseOf, server } from '../addresses';
import { device } from '../device';
import { signedInAt } from '../signIn/savedSignIn';

interface Origin {
  /** The base address of the client there; empty for what came with the app. */
  base: string;
  /** Of the client: the number of the last update list that arrived whole. */
  list?: number;
}

export const CLIENT = 'client';
export const projectNamed = (name: string): string => `projects/${name}`;

/** What lies on the device before the first note came with the last sign-in. */
const UNNOTED = 'others';

/** To be called when the app starts, as long as no other sign-in is kept. */
export async function noteLastOrigin(): Promise<void> {
  if (!originOf(UNNOTED)) await device.files.writeNotes(originNote(UNNOTED, { base: baseOf(signedInAt()) }));
}

/** To be written together with these files. */
export function originNote(files: string, origin: Origin = { base: server.XWsourceDirPath }): Notes {
  return new Map([[files, JSON.stringify(origin)]]);
}

/** Whether they came from another server than the one that is signed in to. */
export function areFromElsewhere(files: string): boolean {
  const { base } = originOf(files) ?? originOf(UNNOTED) ?? { base: '' };
  return base !== '' && base !== server.XWsourceDirPath;
}

/** Whether the device has files from before anything was noted of them. */
export function hasUnnoted(): boolean {
  return Boolean(originOf(UNNOTED)?.base);
}

export function originOf(files: string): Origin | undefined {
  const note = device.files.notes.get(files);
  return note === undefined ? undefined : JSON.parse(note);
}
