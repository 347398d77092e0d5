/** Whom each dashboard was given to. */
import { author, type Person } from '../business/people';
import { call } from '../server/markup';
import { type PageRequest, pageReply, type Reply } from '../server/request';
import { savedWith } from './design';

type Keys = readonly string[];

interface Guests {
  users: Keys;
  groups: Keys;
}

const NOBODY: Guests = { users: [], groups: [] };
const invited = new Map<number, Guests>();

export function guestsOf(dashboard: number): Guests {
  return invited.get(dashboard) ?? NOBODY;
}

/** What people have designed is theirs and their guests'. The other dashboards are everybody's. */
export function maySee({ key, groups }: Person, dashboard: number): boolean {
  const guests = guestsOf(dashboard);
  const isInvited = guests.users.includes(String(key)) || groups.some((group) => guests.groups.includes(String(group)));
  return key === author.key || isInvited || !savedWith(dashboard);
}

export function forgetGuests(): void {
  invited.clear();
}

/** The next dashboard may get the number of one that is deleted. */
export function forgetGuestsOf(dashboard: number): void {
  invited.delete(dashboard);
}

/** Each change comes with the whole list. */
export function saveGuests({ form }: PageRequest): Reply {
  const dashboard = Number(form.get('clafilter'));
  const keys = (form.get('keysupdate') ?? '').split('|').filter(Boolean);
  const list = form.get('typeupdate') === 'publish_rol' ? 'groups' : 'users';
  invited.set(dashboard, { ...guestsOf(dashboard), [list]: keys });
  return pageReply(call('retrievePURequest', { error: false }));
}
