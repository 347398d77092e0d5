import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from './cubes';
import { positionOf } from './keyedLists';

declare module '../../../page' {
  interface PageState {
    /** The users, on pages whose server lists them. The descriptions begin with a title. */
    aUserKeys?: Key[];
    aUserDescs?: string[];
    /** By cube, the hierarchy that this person is restricted to; nothing or 0 for none. */
    aComCubeUserHier?: Record<Key, unknown>;
  }
}

/** Their keys and names, in the order of the page's list. */
export function usersOfPage(): (readonly [key: Key, name: string])[] {
  const { aUserKeys = [], aUserDescs = [] } = page;
  return Object.entries(aUserKeys).map(([at, key]) => [key, aUserDescs[Number(at) + 1] ?? '']); // either may be a plain object
}

/** The description of a user. The page around this one knows best. */
export function getUserLongName(user: Key): string {
  const around = parentPage();
  const { aUserKeys, aUserDescs } = around?.aUserKeys && around.aUserDescs ? around : page;
  const position = positionOf(user, aUserKeys);
  return (position >= 0 && aUserDescs?.[position + 1]) || '_#NOTFOUND#_';
}
