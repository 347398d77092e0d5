/** Where a value or a row can be drilled into, as the server wrote it: "[[3,5,9]]_XWSep_1,2". */
import { logFailure } from '../../common/log';

export interface DrillLevels {
  /** The first list holds the keys of the dimensions that the menu offers. */
  offered: number[][];
  /** The keys of the dimensions that are fixed already, "1,2". */
  fixed: string;
}

export function readDrillLevels(text = ''): DrillLevels {
  const [offered = '', fixed = ''] = text.split('_XWSep_');
  return { offered: readLists(offered), fixed };
}

function readLists(text: string): number[][] {
  if (text === '') return [[]];
  try {
    return JSON.parse(text) as number[][];
  } catch (error) {
    logFailure('readDrillLevels', error);
    return [[]];
  }
}
