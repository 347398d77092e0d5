import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import type { JovrelTreeNode } from '../../mainframe/tree/node/node';
import { clickBoxes, nodeNamed, testTree } from '../../mainframe/tree/testTree';
import type { JovrelTree } from '../../mainframe/tree/widget/tree';
import { frames } from '../toolbar/pagesAround';
import { buttons } from './buttons';
import { TreeClick } from './clicks';
import { initTree } from './contents';
import { getPos, redim_onload, setPos, unsetPos } from './width';

/** The test stands in a frame itself, so the page around it is the page of frames. */
const around = frames as unknown as Window & Record<string, unknown>;
const press = new MouseEvent('click');
let analysis: Window & Record<string, unknown>;

beforeEach(() => {
  const frame = around.document.createElement('iframe');
  frame.id = 'framebody';
  around.document.body.append(frame);
  analysis = frame.contentWindow as typeof analysis;
  Object.assign(analysis, { bLoading: 1, nCube: 7, EASParams: vi.fn(), mayColPer: vi.fn(), UnCheckItems: vi.fn() });
  analysis.GetMarkedDims = () => 'a_XWDim_b';
  Object.assign(around, { bAsReport: 0, aAlarmKeys: [4], aAlarmDescs: ['Too <low>'], aAlarmImgs: ['low.png'] });
  Object.assign(around, { EASParams: vi.fn(), Redim_Tree: vi.fn(), nTreeWidth: 152 });
  Object.assign(page, {
    ML: english,
    sLogginFrom: 'XYLAR',
    gbQTM_WMode: false,
    Cube: 7,
    aDKeys: [12, 15, 99, 16, 17],
    aDimKeys: { 7: [12, 15, 16, 17] },
    aDimNames: { 7: ['Region', 'Month', 'Product', 'Size'] },
    aDimGroups: { 7: ['Sales.Places', '', ' Goods. ', 'Sales.Places'] },
    aDimIsPeriod: { 7: ['0', '1', false, false] },
    aHierarNames: { 7: ['', 'Area.Towns'] },
    aHParentKDims: { 7: [12, 16] },
    aGpoNams: ['Money', 'Empty'],
    aGpoIndK: { Money: [3, 9], Empty: [5] },
    aGpoIndN: { Money: ['Amount', 'Cost'] },
    aLanguageKeys: [901, 902],
    aLanguageDescs: ['Language', 'A', 'B'],
    aPeriodKeys: { 7: [4] },
    aPeriodDescs: { 7: ['Monthly'] },
    aPeriodInfo: { 4: [4, 1, 0, '2022-01-01'] },
  });
});
afterEach(() => analysis.frameElement?.remove());

const names = (nodes: readonly JovrelTreeNode[]) => nodes.map(({ name }) => name);
const values = (node: JovrelTreeNode | undefined) => node?.nodes.map(({ dragValue }) => dragValue);
function below(tree: JovrelTree, ...path: string[]): JovrelTreeNode {
  const [first = '', ...others] = path;
  const top = tree.nodes.find(({ name }) => name === first);
  return others.reduce((node, name) => node?.getNodeWithName(name) ?? undefined, top) as JovrelTreeNode;
}

test.each([
  ['XYLAR', 0, 'Dimensions Hierarchies Indicators Periods Duplicate Period Show As Duplicate As Charts Visibility'],
  ['appDashboards', 0, 'Dimensions Indicators'],
  ['XYLAR', 1, 'Components Properties Show As Duplicate As Language'],
  ['appDashboards', 1, 'Components Properties'],
] as const)('in %s, with reports %s, it offers %s', (sLogginFrom, bAsReport, offered) => {
  Object.assign(page, { sLogginFrom });
  around.bAsReport = bAsReport;
  expect(names(testTree(initTree()).nodes.slice(0, 9)).join(' ')).toBe(offered);
});

test('parts of the cube stand in their groups, and commands carry their values', () => {
  const tree = testTree(initTree());
  expect(names(below(tree, 'Dimensions').nodes)).toEqual(['Places', 'Month', 'Goods.']);
  expect(values(below(tree, 'Dimensions', 'Places'))).toEqual(['DIM,7,12', 'DIM,7,17']);
  expect(values(below(tree, 'Hierarchies'))).toEqual(['DIM,7,16']);
  expect(values(below(tree, 'Indicators', 'Money'))).toEqual(['IND,7,3', 'IND,7,9']);
  expect(values(below(tree, 'Indicators', 'Empty'))).toEqual([]);
  expect(below(tree, 'Visibility').nodes.at(-1)).toMatchObject({ name: 'Too &lt;low&gt;', dragValue: 'VIS,6,4' });
  expect(values(below(tree, 'Bubble Up', 'Average'))).toContain('BU_1,15');
  expect(values(below(tree, 'Bubble Up', 'Previous year'))).not.toContain('BU_3,15');
  page.aDKeys = [0];
  expect(below(testTree(initTree()), 'Dimensions').nodes).toEqual([]);
});

test('of functions, a report has those that it can calculate', () => {
  around.bAsReport = 1;
  const seeAs = below(testTree(initTree()), 'Show As');
  expect(values(seeAs)).toEqual(
    ['0', '', '2', '3', '4', '5', '6', '7', '', '12', '17', '19', '13', '18', '']
      .map((key) => key && `SEE,${key}`)
      .map((value) => value || null),
  );
});

test('ticked dimensions divide the marked rows of the analysis, if they are of its cube', () => {
  const tree = testTree(initTree());
  const { id } = below(tree, 'Dimensions');
  buttons.TreeAddDimension(press, 0, id);
  expect(analysis.EASParams).not.toHaveBeenCalled();
  tree.updateTree(id);
  tree.updateTree(below(tree, 'Dimensions', 'Places').id);
  clickBoxes(tree, 'Region', 'Month');
  for (const state of [{ bLoading: 0 }, { bLoading: 1, nCube: 8 }]) {
    Object.assign(analysis, state);
    buttons.TreeAddDimension(press, 0, id);
  }
  expect([analysis.EASParams, analysis.UnCheckItems].map((each) => vi.mocked(each as () => void).mock.calls)).toEqual([
    [],
    [],
  ]);
  analysis.nCube = 7;
  buttons.TreeAddDimension(press, 0, id);
  expect(analysis.EASParams).toHaveBeenCalledExactlyOnceWith('AddDim', '7,12_XWSep_7,15_XWS_0_XWS_a_XWDim_b');
  expect(analysis.UnCheckItems).toHaveBeenCalledExactlyOnceWith(1);
});

test('a report changes to the language that is clicked', () => {
  around.bAsReport = 1;
  const tree = testTree(initTree());
  TreeClick(nodeNamed(tree, 'Label'));
  expect(around.EASParams).not.toHaveBeenCalled();
  TreeClick(nodeNamed(tree, 'B'));
  expect(around.EASParams).toHaveBeenCalledExactlyOnceWith('LAN', '2');
});

test('its edge can be moved, and stays where it was let go', () => {
  document.body.innerHTML = '<div id="treeView"></div><div id="splitterBar"></div>';
  const widths = () => vi.mocked(around.Redim_Tree as (width: number) => void).mock.calls.flat();
  const at = (clientX: number) => new MouseEvent('mousemove', { clientX });
  redim_onload();
  setPos(at(151));
  unsetPos();
  expect(widths()).toEqual([176, 151]);
  setPos(at(151));
  getPos(at(20));
  expect([document.getElementById('treeView')?.style.width, widths().at(-1)]).toEqual(['176px', 177]);
  getPos(at(300));
  unsetPos();
  expect(widths().at(-1)).toBe(300);
});
