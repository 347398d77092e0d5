/** Bubble up: the members of a dimension that stand out in an indicator. */
import { page } from '../../../page';
import { specialhtmltochars } from '../../common/markup';
import '../../common/texts/table';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/cubes';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { entryOf } from '../../data/catalogue/keyedLists';
import { command } from '../../mainframe/tree/commands/rows';
import { nodeRow, type TreeNodeRow } from '../../mainframe/tree/node/nodeRow';
import { cubeOfTree, dimensionsOfTree } from './cube';

/** What they are compared with: alarms, the average, the period before and that of the year before. */
const TEXTS = [424, 129, 346, 347];
const FIRST_OF_PERIODS = 2;

export function bubbleUpRow(): TreeNodeRow {
  const lists: TreeNodeRow[][] = TEXTS.map(() => []);
  GetDimsList(dimensionsOfTree(), cubeOfTree(), ...lists);
  const groups = TEXTS.map((text, kind) =>
    nodeRow({ name: page.ML[text] ?? '', children: lists[kind] ?? [], key: `BU_${kind}` }),
  );
  const children = [command(193, 'BU_9', 'BU_9', 'delete-tb.gif'), ...groups];
  return nodeRow({ name: 'Bubble Up', image: 'images/bubbleup.gif', key: '', children });
}

/** Fills one list for each kind. Periods can't be compared with periods. */
export function GetDimsList(dimensions: readonly Key[], cube: Key, ...lists: TreeNodeRow[][]): void {
  for (const dimension of dimensions) {
    const name = specialhtmltochars(getDimensionName(dimension, cube));
    const isPeriod = isSet(entryOf(dimension, page.aDimKeys[cube], page.aDimIsPeriod[cube]));
    for (const [kind, list] of lists.entries())
      if (!isPeriod || kind < FIRST_OF_PERIODS)
        list.push(nodeRow({ type: 'Drag', name, dragValue: `BU_${kind},${dimension}`, key: 'BU_' }));
  }
}
