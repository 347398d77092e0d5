/** Who gets the template: users, or groups of users. */
import { page } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import '../../common/pageContext';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { usersOfPage } from '../../data/catalogue/users';
import { formField, isTicked, show } from './template';

declare module '../../../page' {
  interface PageState {
    /** The person has signed in to the hosted service, where everybody's templates are their own. */
    gbsumbra?: boolean | 0 | 1;
  }
}
takeSwitchesAsTexts('gbsumbra');

const TO_GROUPS = '1';
const TO_USERS = '2';

export function Load_Users(currentUser: Key): void {
  const list = formField<HTMLSelectElement>('users');
  if (!list) return;
  const isCurrent = (user: Key) => sameKey(user, currentUser);
  const isOffered = (user: Key) => {
    if (page.gbsumbra) return isCurrent(user);
    return !(page.gbQTM_WMode && Number(currentUser) !== 0 && Number(user) === 0);
  };
  for (const [user, name] of usersOfPage()) {
    if (!isOffered(user)) continue;
    const isChosen = isCurrent(user) || page.users_selected.some((selected) => sameKey(selected, user));
    list.add(new Option(name, String(user), isChosen, isChosen));
  }
  list.name = 'users[]';
}

/** Shows the list of users (1) or that of groups. */
export function Habilita_Usr_Gpo(choice: number | string): void {
  const toUsers = Number(choice) === 1;
  show('table_users', toUsers);
  show('table_groups', !toUsers);
}

/** "2|5|7": to the users 5 and 7. */
export function chosenReceivers(): string {
  const toUsers = isTicked('r_Usr');
  const list = formField<HTMLSelectElement>(toUsers ? 'users' : 'groups');
  const keys = Array.from(list?.selectedOptions ?? [], ({ value }) => value);
  return [toUsers ? TO_USERS : TO_GROUPS, ...keys].join('|');
}
