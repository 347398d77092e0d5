/** The user's own servers, by the base address of the web client there, as typed. The first one is the default. */

const STORE = 'VQservers';

export function readServers(): string[] {
  const stored = localStorage.getItem(STORE);
  return stored ? JSON.parse(stored).items : [];
}

/** Answers with the place of the new one; undefined for a blank text, which changes nothing. */
export function addServer(typed: string): number | undefined {
  const address = asBase(typed);
  if (!address) return undefined;
  const servers = readServers();
  store([...servers, address]);
  return servers.length;
}

export function changeServer(at: number, typed: string): void {
  const address = asBase(typed);
  if (address) store(readServers().with(at, address));
}

export function removeServer(at: number): void {
  store(readServers().toSpliced(at, 1));
}

/** It changes places with the default one. */
export function makeDefault(at: number): void {
  const servers = readServers();
  const [first, chosen] = [servers[0], servers[at]];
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

function store(items: readonly string[]): void {
  localStorage.setItem(STORE, JSON.stringify({ items }));
}
