/**
 * Names of files on the device don't tell whose copy lies there, or of what. That is noted by the address of the
 * file: what is somebody else's is shown to nobody.
 */
import type { Notes } from '../../../surroundings/device/device';
import { server } from '../../addresses';
import { device } from '../../device';
import { hasUnnoted } from '../../foundation/origins';
import { repository } from '../../repository/repository';

export interface Copy {
  /** The web client's base on the server that it came from. */
  server: string;
  /** The key of the person it was made for. */
  person: string;
  /** What was asked for: a dashboard with its choices, or the fields of a question. */
  request: string;
  /** When that was, in milliseconds. Files that came for one opening have the same time, and only these fit together. */
  askedAt: number;
}

/** A copy that the signed-in person asks for just now. */
export function newCopy(request: string): Copy {
  return { server: server.XWsourceDirPath, person: repository.XWuserkey, request, askedAt: Date.now() };
}

/** The signed-in person's copy at this address. */
export function ownCopy<Kept extends Copy>(address: string): Kept | undefined {
  const copy = copyAt(address);
  return copy && isOfSignedIn(copy) ? (copy as Kept) : undefined;
}

/** Somebody else may have signed in since it was asked for. */
export function isOfSignedIn(copy: Copy): boolean {
  return copy.server === server.XWsourceDirPath && copy.person === repository.XWuserkey;
}

/**
 * Whether the copy at this address is known to be somebody else's. Phones that were in use before anything was noted may
 * have such copies without a note; elsewhere only pages put them there, which know what they do.
 */
export function isOthersCopy(address: string): boolean {
  return copyAt(address) ? !ownCopy(address) : hasUnnoted();
}

/** To be written together with the file at this address. */
export function copyNote(address: string, copy: Copy): [name: string, text: string] {
  return [address, JSON.stringify(copy)];
}

/** The notes on all copies in a folder, to go with them. */
export function notesIn(folder: string): Notes {
  const names = [...device.files.notes.keys()].filter((address) => address.startsWith(folder));
  return new Map(names.map((address) => [address, undefined]));
}

function copyAt(address: string): Copy | undefined {
  const note = device.files.notes.get(address);
  return note === undefined ? undefined : JSON.parse(note);
}
