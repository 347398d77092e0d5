/** Indicators that another system gives at the moment of asking. They belong to indicators of the cubes. */
import { page } from '../../../page';
import { choice, keysOf, labelsOf, type MenuRow } from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { sameKey } from '../../common/values/sameKey';
import '../../common/valuesOfEveryPage';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { positionOf } from '../../data/catalogue/keyedLists';
import { readClickedValue } from '../../data/clickedValue';
import '../clickState';

declare module '../../../page' {
  /** Of the online indicators, in parallel. */
  interface PageState {
    aILKeys?: Key[];
    aILDescs?: string[];
    /** The indicators that each one is for, "11,12". */
    aILInds?: Key[];
    /** Whether it is there for every value; else the dimensions that the value must be fixed in, "1|6". */
    aILNoRes: Record<number, unknown>;
    aILLLaves: Record<number, unknown>;
    /** Those that the person may ask for; all where the page doesn't say. */
    aILKeysUser?: Key[];
    /** Those for the clicked value: keys, and labels with a title. */
    K_onlineInd: MenuKeys;
    D_onlineInd: MenuLabels;
  }
}
page.K_onlineInd ??= [];
page.D_onlineInd ??= [];
page.aILNoRes ??= {};
page.aILLLaves ??= {};

/** For a clicked value that is fixed in all dimensions that the online indicator needs. */
export function GetOnLineInd(): void {
  const { EASMD, EASCube, ML } = page;
  const entries = EASMD ? entriesFor(EASMD, EASCube) : [];
  page.K_onlineInd = [...keysOf(entries)];
  page.D_onlineInd = [...labelsOf(withIcon(ML[387], 'onlineindicators.gif'), entries)];
}

function entriesFor(value: string, cube: Key): MenuRow[] {
  const { aILKeys = [], aILDescs = [], aILInds = [], aILNoRes, aILLLaves } = page;
  const { indicator, levels } = readClickedValue(value);
  const fixed = [...numbersIn(page.ComCubeUserLevels[cube]), ...numbersIn(levels)].join();
  return [...new Set(page.aILKeysUser ?? aILKeys)].flatMap((key) => {
    const place = positionOf(key, aILKeys);
    const isForIndicator = String(aILInds[place] ?? '')
      .split(',')
      .some((each) => sameKey(each.trim(), indicator));
    const needed = aILLLaves[place];
    if (!isForIndicator || needed === undefined || aILNoRes[place] === undefined) return [];
    const isOffered = Number(aILNoRes[place]) !== 0 || CheckLlavesOnLineInd(fixed, needed);
    return isOffered ? choice(`IL${key}`, aILDescs[place] ?? '') : [];
  });
}

/** Whether the dimensions, "6,7", have all that are needed, "6|7". */
export function CheckLlavesOnLineInd(levels: string, needed: unknown): boolean {
  const fixed = new Set(numbersIn(levels));
  return numbersIn(needed).every((level) => fixed.has(level));
}

/** "6|7" or "6,7" */
function numbersIn(list: unknown): number[] {
  return String(list ?? '')
    .split(/[|,]/)
    .filter((part) => part.trim() !== '')
    .map(Number);
}
