import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { clickBoxes, nodeNamed, testRow, testTree, tickedNames } from '../testTree';
import { nodeRow, type TreeNodeRow } from './nodeRow';

const LOADING = nodeRow({ name: 'Loading', key: 'LOADDIM_5' });
const ALL = nodeRow({ name: 'All', type: 'CheckAll', key: 'XDBC|7|||All', dragValue: 'DimF_5_7_XWSep_XWSREMOVE' });
const EXCEPT = nodeRow({
  name: 'Except',
  type: 'CheckBox',
  key: 'XDBC|7|||Except',
  dragValue: 'DimF_5_7_XWSep_[EXCEPT]',
});
const tea = nodeRow({ name: 'Tea', type: 'CheckBox', key: 'XDBC|7|||M', dragValue: 'DimF_5_7_XWSep_M' });

function member(name: string, level: number, filter: string, children: TreeNodeRow[] = []): TreeNodeRow {
  const key = `DBC|${level}|${filter}|0|[${name}]`;
  return [1, 'CheckDrag', name, `[${name}]`, null, false, children, key];
}

function open(rows: readonly TreeNodeRow[]): TreeNodeRow[] {
  return rows.map(([, type, name, value, image, goes, children, key]) => [
    1,
    type,
    name,
    value,
    image,
    goes,
    children && open(children),
    key,
  ]);
}

/** The value that a press on the name hands to the page with the drop zones. */
function dragged(tree: ReturnType<typeof testTree>, name: string): unknown {
  const source = vi.fn();
  tree.doDrag = true;
  tree.dragAndDropDocument = {
    DragEvent: function DragEvent(...values: unknown[]) {
      source(...values);
    },
  } as never;
  nodeNamed(tree, name).label?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  return source.mock.lastCall?.[1];
}

test('"All" and the members of a list exclude each other', () => {
  const tree = testTree(
    open([
      nodeRow({
        name: 'Product',
        type: 'CheckBox',
        key: 'DIM_WC',
        dragValue: 'DIM,5,7',
        children: [LOADING, ALL, EXCEPT, tea],
      }),
    ]),
  );
  clickBoxes(tree, 'Tea', 'Except');
  expect(tickedNames(tree)).toEqual(['Product', 'Except', 'Tea']);
  tree.updateTree(nodeNamed(tree, 'Product').id); // closed: its ticks still count
  expect(tree.getCheckedNodesValues(null, nodeNamed(tree, 'Product').id)).toBe(
    'DimF_5_7_XWSep_[EXCEPT] OR DimF_5_7_XWSep_M',
  );
  tree.updateTree(nodeNamed(tree, 'Product').id);
  clickBoxes(tree, 'All');
  expect(tickedNames(tree)).toEqual(['Product', 'All']);
  clickBoxes(tree, 'Tea');
  expect(tickedNames(tree)).toEqual(['Product', 'Tea']);
  clickBoxes(tree, 'Product');
  expect(tickedNames(tree)).toEqual([]);
  expect(tree.getCheckedNodesValues(null, nodeNamed(tree, 'Product').id)).toBe('');
});

test('dragged indicators and dimensions take the ticked ones along', () => {
  const indicator = (name: string, key: number) =>
    nodeRow({ name, type: 'CheckBox', key: 'IND_', dragValue: `IND,5,${key}` });
  const dimension = (name: string, key: number) =>
    nodeRow({ name, type: 'CheckBox', key: 'DIM_WC', dragValue: `DIM,5,${key}` });
  const tree = testTree(
    open([
      testRow('Indicators', 'NoDrag', 'INDEAS', [
        indicator('Amount', 10),
        indicator('Units', 11),
        indicator('Cost', 12),
      ]),
      testRow('Dimensions', 'NoDrag', 'DIMEAS', [
        dimension('Region', 3),
        testRow('Group', 'NoDrag', 'DIMGPO', [dimension('Product', 7)]),
      ]),
    ]),
  );
  expect([dragged(tree, 'Units'), dragged(tree, 'Region')]).toEqual(['IND,5,11', 'DIM,5,3']);
  clickBoxes(tree, 'Amount', 'Cost', 'Region', 'Product');
  expect([dragged(tree, 'Units'), dragged(tree, 'Region')]).toEqual(['IND,5,10_XW_12', 'DIM,5,3_XWSep_5,7']);
  expect(dragged(tree, 'Indicators')).toBeUndefined();
});

test('what is ticked is dragged; without any tick, the dimension or member that was pressed', () => {
  const product = { name: 'Product', type: 'CheckBox', key: 'DIM_WC', dragValue: 'DIM,5,7' } as const;
  const region = nodeRow({ name: 'Region', type: 'CheckBox', key: 'DIM_WC', dragValue: 'DIM,5,3' });
  const dimensions = [nodeRow({ ...product, children: [LOADING, ALL, EXCEPT, tea] }), region];
  const members = [LOADING, member('A].[A].[1', 1, ''), member('A].[A].[2', 1, '')];
  const hierarchy = nodeRow({ name: 'Areas', key: 'DBC|0||0|', dragValue: 'DIM,5,3', children: members });
  const tree = testTree(open([testRow('Dimensions', 'NoDrag', 'DIMEAS', dimensions), hierarchy]));
  const areas = () => ['A].[A].[1', 'A].[A].[2'].map((name) => dragged(tree, name));
  expect(areas()).toEqual(['_XWSepMFilter_(([A].[A].[1]))', '_XWSepMFilter_(([A].[A].[2]))']);
  expect([dragged(tree, 'Tea'), dragged(tree, 'Region')]).toEqual(['DimF_5_7_XWSep_M', 'DIM,5,3']);
  clickBoxes(tree, 'Except', 'A].[A].[1');
  expect(areas()[1]).toBe('_XWSepMFilter_(([A].[A].[1]))');
  expect([dragged(tree, 'Tea'), dragged(tree, 'Region')]).toEqual(['DimF_5_7_XWSep_[EXCEPT]', 'DIM,5,7']);
});

test('the current period is dragged as such, whatever dates are ticked beside it', () => {
  const current = nodeRow({ name: 'Current', type: 'Drag', key: 'YEAR_PER12_5', dragValue: 'PER,Current_5' });
  const year = (name: string) =>
    nodeRow({ name, type: 'CheckBox', key: 'YEAR_PER12_5', dragValue: `PER,_XWSep_5_XWSep_${name}-01-01` });
  const tree = testTree(open([testRow('Yearly', 'NoDrag', 'PER12_5', [current, year('2025'), year('2024')])]));
  clickBoxes(tree, '2025', '2024');
  expect(dragged(tree, 'Current')).toBe('PER,Current_5');
  expect(dragged(tree, '2024')).toBe('PER,_XWSep_5_XWSep_2024-01-01_XWSep_2025-01-01_XW_2024-01-01');
});

test('of members of a hierarchy, those stand in the filter below which none is ticked', () => {
  page.aHChildsKDims = { 5: { 3: 4 } };
  const root = nodeRow({
    name: 'Geography',
    key: 'DBC|0||0|',
    dragValue: 'DIM,5,3',
    children: [
      LOADING,
      testRow('Area', 'NoDrag', 'FDBC|[A].[A]'),
      member('A].[A].[1', 1, '', [LOADING, member('T].[T].[7', 2, '[A].[A].[1]')]),
      member('A].[A].[2', 1, ''),
    ],
  });
  const tree = testTree(open([root]));
  clickBoxes(tree, 'T].[T].[7', 'A].[A].[2');
  expect(tickedNames(tree)).toEqual(['A].[A].[1', 'T].[T].[7', 'A].[A].[2']);
  expect(dragged(tree, 'A].[A].[2')).toBe('_XWSepMFilter_(([A].[A].[1] AND [T].[T].[7]) OR ([A].[A].[2]))');

  const descriptions: string[] = [];
  tree.get_nodes_checkeds(null, [], descriptions);
  expect(descriptions[1]).toBe('Area: A].[A].[2');

  clickBoxes(tree, 'A].[A].[1'); // what is ticked below a member of a hierarchy stays
  expect(tickedNames(tree)).toEqual(['T].[T].[7', 'A].[A].[2']);
});

test('"All" of a level takes the filter away, also that of members in closed branches', () => {
  const all = nodeRow({ name: 'All', type: 'CheckAll', key: 'XDBC|1|||All', dragValue: 'DimF_5_3_XWSep_XWSREMOVE' });
  const town = member('T].[T].[7', 2, '[A].[A].[1]');
  const children = [
    LOADING,
    testRow('Area', 'NoDrag', 'FDBC|[A].[A]'),
    all,
    member('A].[A].[1', 1, '', [LOADING, town]),
  ];
  const root = nodeRow({ name: 'Geography', key: 'DBC|0||0|', dragValue: 'DIM,5,3', children });
  const tree = testTree(open([root]));
  clickBoxes(tree, 'T].[T].[7');
  tree.updateTree(nodeNamed(tree, 'A].[A].[1').id); // closed
  clickBoxes(tree, 'All');
  expect(tickedNames(tree)).toEqual(['All']);
  expect(tree.getCheckedNodesValues(null, nodeNamed(tree, 'Geography').id)).toBe('_XWSepMFilter_');
});
