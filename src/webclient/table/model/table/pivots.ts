import type { DataPage } from '../../../../page';
import { NFColTotal } from '../codes';
import { keysIn } from '../keyList';
import type { cJovrelTable } from '../table';
import { columnsOf } from './columns';

/** How the keys of a pivot's members compare. */
const PERIODS = 2;
const NUMBERS = 1;

/** The dimensions whose members make columns. */
export const pivots = {
  /** Asks the data for the kinds of the members' keys. */
  _setPivotsDTK(this: cJovrelTable, data?: Partial<DataPage>): void {
    const kinds: (boolean | typeof PERIODS)[] = [];
    this.filled.aPivotsDTK = kinds;
    if (!data) return;
    const dimensions = (data.aDims ?? []).map(String);
    for (const [pivot, key] of keysIn(this.sPivots).entries()) {
      const place = dimensions.indexOf(key);
      if (key === '-1') kinds[pivot] = PERIODS;
      else if (place >= 0) kinds[pivot] = data.aDimsDTK?.[place] === NUMBERS;
    }
  },

  /** For each pivot the keys of its members and their names, in the order in which columns show them. */
  _getDimsPivsNames(this: cJovrelTable): [keys: string[][], names: string[][]] {
    const members: Map<string, string>[] = [];
    for (const column of columnsOf(this)) {
      const { aPivotDesc, sPivotKey, nOriginalId } = column;
      if (nOriginalId === -1 || sPivotKey.includes(NFColTotal) || column._IsDimensionDesc()) continue;
      const keys = sPivotKey.split('\t');
      for (const [pivot, name] of [aPivotDesc].flat().entries()) {
        members[pivot] ??= new Map();
        const key = keys[pivot] ?? name;
        if (!members[pivot].has(key)) members[pivot].set(key, name);
      }
    }
    return [members.map((names) => [...names.keys()]), members.map((names) => [...names.values()])];
  },
};
