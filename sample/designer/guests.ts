/** Whom each dashboard was given to. */
import { user } from '../pages/catalogue';
import { call } from '../server/markup';
import { type PageRequest, pageReply, type Reply } from '../server/request';

type Keys = readonly string[];

interface Guests {
  users: Keys;
  groups: Keys;
}

export const people = {
  aUserKeys: [user.key, 8, 9, 10, 11],
  aUserDescs: ['', user.name, 'Luis', 'Ana', 'Noor', 'Mia'],
};
export const groupsOfPeople = { 1: 'Sales', 2: 'Purchasing', 3: 'R&D <lab>' };

const NOBODY: Guests = { users: [], groups: [] };
const invited = new Map<number, Guests>();

export function guestsOf(dashboard: number): Guests {
  return invited.get(dashboard) ?? NOBODY;
}

export function forgetGuests(): void {
  invited.clear();
}

/** Each change comes with the whole list. */
export function saveGuests({ form }: PageRequest): Reply {
  const dashboard = Number(form.get('clafilter'));
  const keys = (form.get('keysupdate') ?? '').split('|').filter(Boolean);
  const list = form.get('typeupdate') === 'publish_rol' ? 'groups' : 'users';
  invited.set(dashboard, { ...guestsOf(dashboard), [list]: keys });
  return pageReply(call('retrievePURequest', { error: false }));
}
