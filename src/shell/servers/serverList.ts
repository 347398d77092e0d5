/** The user's own servers, by the base address of the web client there, as typed. The first one is the default. */
import { shareValues } from '../../page';
import { logFailure } from '../../webclient/common/log';
import { tellFull } from '../messages/alerts';
import { remember } from '../remember';

const STORE = 'VQservers';

/** Throws where the storage has something else than a list. */
export function storedServers(): string[] {
  const { items } = JSON.parse(localStorage.getItem(STORE) ?? '{"items":[]}');
  if (!Array.isArray(items)) throw new Error(`${STORE} is no list`);
  return items.map(String);
}

export function readServers(): string[] {
  try {
    return storedServers();
  } catch (error) {
    logFailure('readServers', error);
    return [];
  }
}

/** What pages may look at and change. */
export const serverList = {
  get VQservers(): string[] {
    return readServers();
  },
  set VQservers(servers) {
    store(servers);
  },
  /** The place of the one that is chosen on the page of servers; -1 for none. */
  VQserverSelected: -1,
};
shareValues(serverList, 'VQservers', 'VQserverSelected');

/** Answers with the place of the new one; undefined for a blank text, or without room for it, which change nothing. */
export function addServer(typed: string): number | undefined {
  const address = asBase(typed);
  if (!address) return undefined;
  const servers = readServers();
  return store([...servers, address]) ? servers.length : undefined;
}

/** Answers with what the list has now; undefined where nothing has changed, as with a blank text. */
export function changeServer(at: number, typed: string): string | undefined {
  const address = asBase(typed);
  const servers = readServers();
  if (!address || !(at in servers)) return undefined;
  return store(servers.with(at, address)) ? address : undefined;
}

export function removeServer(at: number): void {
  store(readServers().filter((_, place) => place !== at));
}

/** It changes places with the default one. */
export function makeDefault(at: number): void {
  const servers = readServers();
  const first = servers[0];
  const chosen = servers[at];
  if (first !== undefined && chosen !== undefined) store(servers.with(0, chosen).with(at, first));
}

/** Where the server is asked. Without a scheme the address would lead into the app itself. */
export function addressOf(entry: string): string {
  return /^https?:\/\//i.test(entry) ? entry : `http://${entry}`;
}

function asBase(typed: string): string {
  const text = typed.trim();
  return !text || text.endsWith('/') ? text : `${text}/`;
}

function store(items: readonly string[]): boolean {
  const isStored = remember(STORE, JSON.stringify({ items }));
  if (!isStored) tellFull();
  return isStored;
}
