/** Indicators that another system gives at the moment of asking. They belong to indicators of the cubes. */
import { page } from '../../../page';
import { choice, type MenuRow } from '../../common/menus/entries';
import { sameKey } from '../../common/sameKey';
import '../../common/valuesOfEveryPage';
import type { Key } from '../../data/catalogue/cubes';
import { positionOf } from '../../data/catalogue/keyedLists';
import type { ReadValue } from '../../data/clickedValue';

declare module '../../../page' {
  /** Of the online indicators, in parallel. */
  interface PageState {
    aILKeys?: Key[];
    aILDescs?: string[];
    /** The indicators that each one is for, "11,12". */
    aILInds?: string[];
    /** Whether it is there for every value; else the dimensions that the value must be fixed in, "1|6". */
    aILNoRes: Record<number, unknown>;
    aILLLaves: Record<number, unknown>;
    /** Those that the person may ask for; all where the page doesn't say. */
    aILKeysUser?: Key[];
  }
}
page.aILNoRes ??= {};
page.aILLLaves ??= {};

/** For a value that is fixed in all dimensions that the online indicator needs. */
export function GetOnLineInd({ indicator, levels }: ReadValue, cube: Key): MenuRow[] {
  const { aILKeys = [], aILDescs = [], aILInds = [], aILNoRes, aILLLaves } = page;
  const fixed = new Set([...numbersIn(page.ComCubeUserLevels[cube]), ...numbersIn(levels)]);
  return [...new Set(page.aILKeysUser ?? aILKeys)].flatMap((key) => {
    const place = positionOf(key, aILKeys);
    const isForIndicator = aILInds[place]?.split(',').some((each) => sameKey(each.trim(), indicator));
    const needed = aILLLaves[place];
    if (!isForIndicator || needed === undefined || aILNoRes[place] === undefined) return [];
    const isOffered = Number(aILNoRes[place]) !== 0 || numbersIn(needed).every((level) => fixed.has(level));
    return isOffered ? choice(`IL${key}`, aILDescs[place] ?? '') : [];
  });
}

/** "6|7" or "6,7" */
function numbersIn(list: unknown): number[] {
  return String(list ?? '')
    .split(/[|,]/)
    .filter((part) => part.trim() !== '')
    .map(Number);
}
