import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { tickAgain, valueOfDrag } from './dragging';
import { type ExplorerItem, ExplorerTree } from './explorerTree';

const VALUES = ['DimF_3_1_XWSep_XWSREMOVE', 'DimF_3_1_XWSep_7', 'DimF_3_1_XWSep_8', 'DimF_3_1_XWSep_9'];
const REGION = 'DIM_XWCOMMA_3_XWCOMMA_1';
let tree: ExplorerTree;

beforeEach(() => {
  const item = (id: string, below?: ExplorerItem[]): ExplorerItem => ({
    id,
    text: id,
    nocheckbox: id.startsWith('DimF') ? '' : '1',
    ...(below && { item: below }),
  });
  Object.assign(page, { jovrelTrees: [], aNoDragElements: { GPO_Customers: 'GPO_Customers' } });
  const values = VALUES.map((id) => item(id));
  tree = new ExplorerTree([item('GPO_Customers', [item(REGION, values)])]);
  page.tree = tree;
  for (const id of ['GPO_Customers', REGION]) tree.open(id);
});
const box = (id: string) => tree.rowOf(id)?.querySelector('input') as HTMLInputElement;
const ticked = () => VALUES.filter((id) => box(id).checked);

test('ticked values are dragged together and lose their ticks, an unticked one goes alone', () => {
  const [, north = '', south = '', west = ''] = VALUES;
  for (const id of [north, south]) box(id).click();
  expect(valueOfDrag(north)).toBe(`${north} OR ${south}`);
  expect(ticked()).toEqual([]);
  tickAgain(); // nothing took them
  expect(ticked()).toEqual([north, south]);
  expect(valueOfDrag(west)).toBe(west);
  expect(valueOfDrag(REGION)).toBe('DIM,3,1');
});

test('a folder opens instead of being dragged', () => {
  tree.widget.updateTree(tree.widget.nodes[0]?.id ?? 0);
  expect(valueOfDrag('GPO_Customers')).toBeUndefined();
  expect(tree.isOpen('GPO_Customers')).toBe(true);
});

test('"All" and single values exclude each other', () => {
  const [all = '', north = '', south = ''] = VALUES;
  for (const id of [north, south, all]) box(id).click();
  expect(ticked()).toEqual([all]);
  box(south).click();
  expect(ticked()).toEqual([south]);
});
