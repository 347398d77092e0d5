import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { nodeRow } from '../node/nodeRow';
import { trees } from '../published';
import { clickBoxes, nodeNamed, shownNames, testTree, tickedNames } from '../testTree';
import { loadingRow } from './placeholders';

const sent: Record<string, string>[] = [];

beforeEach(() => {
  const fields = [
    'pIdNode',
    'pFunctionTree',
    'p2FunctionTree',
    'pCube',
    'pDim',
    'pFilter',
    'pLevel',
    'pNewFilter',
    'pLike',
  ];
  document.body.innerHTML = `<iframe name="members"></iframe>
    <form id="UpdDimForm" action="members.php" target="members">${fields.map((name) => `<input name="${name}">`).join('')}</form>
    <form id="UpdForm" action="cube.php" target="cube"><input name="nCubeUpd" value="0"></form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    sent.push(Object.fromEntries(new FormData(this)) as Record<string, string>);
  });
  Object.assign(page, { nCubeKey: null, nDimensions: [], nfilters: '', nDims_showed: -1 });
  page.aHChildsKDims = { 5: { 1: 2, 2: 3 } };
});
afterEach(() => {
  sent.length = 0;
  vi.restoreAllMocks();
});

const dimension = (name: string, key: number) =>
  nodeRow({ type: 'CheckBox', name, dragValue: `DIM,5,${key}`, children: [loadingRow('LOADDIM_', 5)], key: 'DIM_WC' });
const hierarchy = nodeRow({
  name: 'Geography',
  dragValue: 'DIM,5,1',
  children: [loadingRow('LOADDIM_', 5)],
  key: 'DBC|0||0|',
});

function reply(levelKey: string, title: string, members: Readonly<Record<string, string>> = {}, filter = ''): string {
  const keys = [levelKey, ...Object.keys(members)].join('|KEYS|');
  return [keys, [title, ...Object.values(members)].join('|DESC|'), filter, '1'].join('|REI|');
}

/** The server has answered the request under way. */
async function answered(answer = '<p>A reply'): Promise<void> {
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.srcdoc = answer;
  await loaded;
}

test('branches that are opened together both get their members; of two requests for one, the later counts', async () => {
  const tree = testTree([dimension('Region', 1), dimension('Product', 2)]);
  const region = nodeNamed(tree, 'Region');
  const product = nodeNamed(tree, 'Product');
  tree.updateTree(region.id);
  tree.updateTree(product.id);
  trees.FillDimLikeData(region.id, 0, 'nor');
  expect(sent.map(({ pDim }) => pDim)).toEqual(['1']);

  trees.FillDimData(region.id, 0, reply('', '', { '[R].[R].[1]': 'South' })); // of the request without the text
  expect(region.full).toBe(0);
  await answered();
  trees.FillDimData(product.id, 0, reply('', '', { '[P].[P].[1]': 'Tea <b>' }));
  await answered();
  expect(sent.slice(1)).toMatchObject([
    { pDim: '2', pLike: '' },
    { pDim: '1', pLike: 'nor' },
  ]);
  trees.FillDimData(region.id, 0, reply('', '', { '[R].[R].[2]': 'North' }));
  expect(shownNames(tree)).toEqual(['Region', 'All', 'Except', 'North', 'Product', 'All', 'Except', 'Tea <b>']);
});

test('a branch that did not come closes with a word, and is asked for when it opens again', async () => {
  const tree = testTree([dimension('Region', 1)]);
  tree.updateTree(1);
  expect(shownNames(tree)).toHaveLength(2);
  await answered();
  expect(shownNames(tree)).toEqual(['Region']);
  document.querySelector('dialog')?.querySelector('button')?.click();
  tree.updateTree(1);
  expect(sent).toHaveLength(2);
});

test('a branch that is opened twice gets its members, also when they take more than a second', async () => {
  const tree = testTree([dimension('Region', 1)]);
  for (const _click of [1, 2]) tree.updateTree(1);
  await answered('<script>const asked = parent</script>');
  await new Promise((resolve) => setTimeout(resolve, 1100));
  expect(document.querySelector('dialog')).toBeNull();
  trees.FillDimData(1, 0, reply('', '', { '[R].[R].[1]': 'South' }));
  expect(shownNames(tree)).toContain('South');
});

test('a hierarchy opens level by level, past hidden ones, until nothing is below', async () => {
  const tree = testTree([hierarchy]);
  const [root] = tree.nodes;
  tree.updateTree(1);
  trees.FillDimFilterData(1, 0, reply('NOVISIBLE', 'NOVISIBLE'));
  await answered();
  expect(sent).toMatchObject([{ pDim: '1' }, { pDim: '2' }]);
  trees.FillDimFilterData(1, 0, reply('[A].[A]', 'Area', { '[A].[A].[x|y&z]': 'North' }));
  expect(shownNames(tree)).toEqual(['Geography', 'Area', 'All', 'North']);
  await answered();

  const north = nodeNamed(tree, 'North');
  tree.updateTree(north.id);
  expect(sent[2]).toMatchObject({ pDim: '3', pNewFilter: '[A].[A].[x_XWSPIPE_y_XWAM_z]' });
  trees.FillDimFilterData(north.id, 0, reply('[T].[T]', 'Town'));
  expect(north.table?.querySelector('.treeExpander')).toBeNull();
  clickBoxes(tree, 'All', 'North');
  expect(tickedNames(tree)).toEqual(['North']);
  expect(tree.getCheckedNodesValues(null, root?.id ?? 0)).toBe('_XWSepMFilter_(([A].[A].[x|y&z]))');
});

test('a stored filter is ticked again while its levels arrive', async () => {
  Object.assign(page, {
    nCubeKey: 5,
    nDimensions: [1, 2],
    nfilters: '(([A].[A].[1]_XWSP_AND [T].[T].[7]) OR ([A].[A].[2]))',
  });
  const tree = testTree([hierarchy]);
  trees.Set_Checkeds();
  expect(sent[0]).toMatchObject({ pDim: '1', p2FunctionTree: 'Set_Checkeds' });
  const stored = 'DIC (([A].[A].[1] AND [T].[T].[7]) OR ([A].[A].[2]))';
  expect(trees.Get_Checkeds()[0], 'nothing has come yet').toBe(stored);
  trees.FillDimFilterData(1, 0, reply('[A].[A]', 'Area', { '[A].[A].[1]': 'North', '[A].[A].[2]': 'South' }));
  trees.Set_Checkeds();
  expect(trees.Get_Checkeds()[0], 'the towns are missing').toBe(stored);
  await answered();
  trees.FillDimFilterData(
    nodeNamed(tree, 'North').id,
    0,
    reply('[T].[T]', 'Town', { '[T].[T].[7]': 'York' }, '[A].[A].[1]'),
  );
  trees.Set_Checkeds();
  expect(tickedNames(tree)).toEqual(['North', 'South', 'York']);
  expect(trees.Get_Checkeds()).toEqual([stored, 'Area: North<BR>Town: York<BR><BR>Area: South']);
  trees.UnCheck_All(0);
  expect(trees.Get_Checkeds()).toEqual(['DIC ', 'All']);
});

test('a cube opens into its parts, whose names are no markup', () => {
  page.aDimKeys = { 5: [1, 2] };
  page.aDimNames = { 5: ['Region', 'Tea & <b>more'] };
  page.aDimGroups = { 5: ['', 'Sold.Goods'] };
  Object.assign(window, { aIndKeys: { 5: [11] }, aIndNames: { 5: ['<img>'] } });
  const tree = testTree([nodeRow({ name: 'Sales', key: 'CUB_5', children: [loadingRow('LOADCUBE_', 5)] })]);
  trees.ExpandCube(5, 0);
  expect(sent).toEqual([{ nCubeUpd: '5' }]);
  trees.FillCubeData('5', 0, '');
  expect(shownNames(tree)).toEqual(['Sales', 'Dimensions', 'Hierarchies', 'Indicators', 'Periods', 'Duplicate Period']);
  for (const name of ['Dimensions', 'Goods', 'Indicators']) tree.updateTree(nodeNamed(tree, name).id);
  expect(shownNames(tree)).toEqual(expect.arrayContaining(['Help', 'Region', 'Goods', 'Tea & <b>more', '<img>']));
});
