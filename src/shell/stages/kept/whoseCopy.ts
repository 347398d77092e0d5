/**
 * Names of files on the device don't tell whose copy lies there, or of what. That is noted here, by the address of the
 * file: what is somebody else's is shown to nobody.
 */
import { server } from '../../addresses';
import { hasUnnoted } from '../../foundation/origins';
import { remember } from '../../remember';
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

const STORE = 'deviceCopies';

/** A copy that the signed-in person asks for just now. */
export function newCopy(request: string): Copy {
  return { server: server.XWsourceDirPath, person: repository.XWuserkey, request, askedAt: Date.now() };
}

/** The signed-in person's copy at this address. */
export function ownCopy<Kept extends Copy>(address: string): Kept | undefined {
  const copy = copies()[address];
  const isOwn = copy?.server === server.XWsourceDirPath && copy.person === repository.XWuserkey;
  return isOwn ? (copy as Kept) : undefined;
}

/**
 * Whether the copy at this address is known to be somebody else's. Phones that were in use before anything was noted may
 * have such copies without a note; elsewhere only pages put them there, which know what they do.
 */
export function isOthersCopy(address: string): boolean {
  return copies()[address] ? !ownCopy(address) : hasUnnoted();
}

/** Of several for one address the last one to be asked for counts, as it does among the files. */
export function noteCopy<Kept extends Copy>(address: string, copy: Kept): void {
  if ((copies()[address]?.askedAt ?? 0) > copy.askedAt) return;
  remember(STORE, JSON.stringify({ ...copies(), [address]: copy }));
}

export function forgetCopy(address: string): void {
  remember(STORE, JSON.stringify({ ...copies(), [address]: undefined }));
}

export function forgetCopiesIn(folder: string): void {
  const others = Object.entries(copies()).filter(([address]) => !address.startsWith(folder));
  remember(STORE, JSON.stringify(Object.fromEntries(others)));
}

function copies(): Partial<Record<string, Copy>> {
  return JSON.parse(localStorage.getItem(STORE) ?? '{}');
}
