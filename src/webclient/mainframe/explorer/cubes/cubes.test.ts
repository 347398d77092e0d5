import { expect, test } from 'vitest';
import { page } from '../../../../page';
import type { JovrelTreeNode } from '../../tree/node/node';
import type { JovrelTree } from '../../tree/widget/tree';
import { bodyTreeCubes } from './tree';

test('below the cubes stand the commands for tables, each with its value', () => {
  Object.assign(page, {
    aCubeIds: [3],
    aCubeTypes: [4],
    aCubeNames: ['Sales'],
    aCubeNamesUser: ['My <sales>'],
    aAlarmKeys: [7],
    aAlarmDescs: ['Too low'],
    aAlarmImgs: ['images/low.png'],
    aOpsKeys: [1],
    aOpsDescs: ['Thousands'],
  });
  page.jovrelTrees.length = 0;
  bodyTreeCubes();
  const tree = page.jovrelTrees[0] as JovrelTree;
  tree.drawTree();
  expect(tree.nodes).toHaveLength(14);
  expect(tree.nodes[0]).toMatchObject({ name: 'My &lt;sales&gt;', image: 'images/CuboSAP-BW.jpg', key: 'CUB_3' });
  const valuesBelow = (...path: string[]): (string | null)[] => {
    const found = path.reduce<{ nodes: JovrelTreeNode[] } | undefined>(
      (node, name) => node?.nodes.find((child) => child.name === name),
      tree,
    );
    return found?.nodes.map(({ dragValue }) => dragValue) ?? [];
  };
  expect(valuesBelow('Show As', 'Ranking')).toEqual(['SEE,9', 'SEE,8']);
  expect(valuesBelow('Duplicate As', 'Variation', 'Bar')).toEqual(['DUP,11,0,1', 'DUP,11,999,1']);
  expect(valuesBelow('Duplicate As', 'Variation')[0]).toBe('HELP,dup_as_variation');
  expect(valuesBelow('Show As', 'Alert formatting')).toEqual(['SEE,20,7']);
  expect(valuesBelow('Visibility').slice(-2)).toEqual(['VIS,5', 'VIS,6,7']);
  expect(valuesBelow('Column', 'Total').at(-1)).toBe('TOT,4');
  expect(valuesBelow('Operand')).toEqual(['HELP,add_operand', 'OPE,1']);
});
