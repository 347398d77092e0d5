/** The server's page may bring newer lists of dashboards along. */
import { page } from '../../../../page';
import { copy } from '../../../common/values/deepCopy';
import { mainPage } from '../neighbours';

const LISTS = ['EscKeys', 'EscGroupKeys', 'EscGroupUserKeys', 'EscNames', 'EscGroupNames', 'EscTypes'];
const GROUP_LISTS = ['EscGroupKeysGS', 'EscGroupNamesGS'];

export function setDashVars(): void {
  replaceAll(LISTS, page);
  replaceAll(GROUP_LISTS, mainPage());
}

/** All of them or none, as their entries belong together. */
function replaceAll(names: readonly string[], owner: object | undefined): void {
  const pairs = names.map((name) => [Reflect.get(page, `ta${name}`), Reflect.get(owner ?? {}, `a${name}`)]);
  if (!pairs.every(([from, to]) => from && to)) return;
  for (const [from, to] of pairs) {
    if (Array.isArray(to)) to.length = 0;
    copy(from, to);
  }
}
