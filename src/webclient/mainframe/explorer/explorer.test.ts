import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { runClickOf } from '../../common/actions/painted';
import { nodeRow } from '../tree/node/nodeRow';
import { JovrelTree } from '../tree/widget/tree';
import { TreeClick } from './clicks';
import './cubes/tickedCommands';
import { JovrelTreeNode } from '../tree/node/node';
import { bodyTreeARS, bodyTreeEAS, InitTreeInfo } from './analysesAndReports';
import { callbackChangeFavImage, favouritesList } from './favourites/list';
import { updateTreeNode } from './favourites/star';
import { window_onload } from './start';
import '../mainPage/sharedValues';

/** In these tests one page is the explorer, the main page around it and the dashboard. */
const stage = {
  EASParams: vi.fn(),
  MainMenu: vi.fn(),
  Stage: vi.fn(),
  mayColPer: vi.fn(),
  postIntoUpdateFrame: vi.fn(),
};

beforeEach(() => {
  vi.stubGlobal('parent', window);
  for (const operation of Object.values(stage)) operation.mockReset();
  Object.assign(page, stage, { mainFrame: window, bLoading: true, jsDir: '../../', bWebDesigner: false });
  page.jovrelTrees.length = 0;
});

function click(dragValue: string, key = ''): void {
  TreeClick(new JovrelTreeNode(nodeRow({ name: '', dragValue, key })));
}

test('the page may name its template late, and choose a look of its own', () => {
  const look = () => [page.nLeftTree, page.nLeftTreeItem, page.colorNodeSel];
  expect(look()).toEqual([0, undefined, undefined]);
  page.nTemplate = '2';
  expect(look()).toEqual([0, 15, '#FFFFFF']);
  Object.assign(page, { nLeftTree: 5, colorNodeSel: 'red' });
  expect(look()).toEqual([5, 15, 'red']);
  Object.assign(page, { nTemplate: '', nLeftTree: undefined, colorNodeSel: undefined });
});

test('a dashboard that still loads is not opened twice, another one is', () => {
  Object.assign(page, { aLoadedClickedStage: {}, currentStageClicked: -1 });
  for (const number of [1, 1, 12, 1]) click(`STA,JOVREL_STAGE_${number}.php`, 'STG,0');
  expect(stage.Stage.mock.calls).toEqual([['JOVREL_STAGE_1.php'], ['JOVREL_STAGE_12.php'], ['JOVREL_STAGE_1.php']]);
  click('EAS_21');
  click('ARS_31');
  expect(stage.MainMenu.mock.calls).toEqual([['FAV_OPEN_21'], ['REP_OPEN_31']]);
});

test('a dashboard that the person may not open leaves the open one in sight, and the person learns why', () => {
  const hideanimatedMainFrame = vi.fn();
  const told = vi.spyOn(window, 'alert').mockReturnValue();
  Object.assign(page, { aLoadedClickedStage: {}, hideanimatedMainFrame, haveDashAccess: () => false });
  click('STA,JOVREL_STAGE_7.php', 'STG,0');
  Object.assign(page, { haveDashAccess: undefined });
  expect([hideanimatedMainFrame, stage.Stage].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  expect(told).toHaveBeenCalledExactlyOnceWith(page.ML[410]);
  expect(page.aLoadedClickedStage).toEqual({});
});

test('a favourite has its new picture also after the explorer has loaded again', () => {
  Object.assign(page, { sPathFavImages: 'pictures/', aKeysFAVSxUSREAS: ['20', '21'] });
  Object.assign(page, { aNamsFAVSxUSREAS: ['Costs', 'Margins'], aImgsFAVSxUSREAS: [2, 'old.png'] });
  favouritesList();
  callbackChangeFavImage(['EAS_21', '', 'pictures/new.png'], ['Margins', 2]);
  const pictures = Array.from(favouritesList().querySelectorAll('img'), (picture) => picture.getAttribute('src'));
  expect(pictures).toEqual(['images/fav_default_eas.png', expect.stringContaining('pictures/new.png?v=')]);
});

test('analyses and reports share folders; their stars ask for a change and show it', () => {
  Object.assign(page, {
    aKeysREPS: [[], ['REP_OPEN_-5', 'REP_OPEN_31', 'REP_OPEN_32', 'REP_OPEN_33']],
    aParentREPS: [[], [0, 5, 0, 9]],
    aNamsREPS: ['', [], ['', 'Monthly', 'Sales', '<b>Stock</b>', 'Without a folder']],
    aKeysFAVS: [['FAV_OPEN_21']],
    aParentFAVS: [[5]],
    aNamsFAVS: ['', ['', 'Margins']],
    aKeysFAVSxUSREAS: [],
    aKeysFAVSxUSRARS: [32],
  });
  InitTreeInfo();
  bodyTreeEAS();
  bodyTreeARS();
  for (const tree of page.jovrelTrees) tree.drawTree();
  const [analyses, reports] = page.jovrelTrees as [JovrelTree, JovrelTree];
  const names = ({ nodes }: { nodes: JovrelTreeNode[] }): unknown[] =>
    nodes.map((node) => [node.name.replaceAll('&nbsp;', ''), names(node)]);
  expect(names(analyses)).toEqual([['Monthly', [['Margins', []]]]]);
  expect(names(reports)).toEqual([
    ['Monthly', [['Sales', []]]],
    ['&lt;b&gt;Stock&lt;/b&gt;', []],
  ]);

  const stock = reports.nodes[1] as JovrelTreeNode;
  const star = stock.table?.querySelector('img[role=button]') as HTMLImageElement;
  runClickOf(star);
  const item = `itemtype=1&stagekey=-32&TreeId=1&NodeId=${stock.id}`;
  expect(stage.postIntoUpdateFrame).toHaveBeenCalledWith(`../../toggleFav.php?${item}`, { expects: 'change' });
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  Object.assign(page, { postIntoUpdateFrame: undefined });
  runClickOf(star); // beside another page than a dashboard
  const { action } = submit.mock.contexts[0] as HTMLFormElement;
  expect(action).toMatch(/toggleFav\.php\?itemtype=1&stagekey=-32&/);
  updateTreeNode('1', String(stock.id), false);
  expect([star.getAttribute('src'), star.title]).toEqual(['images/starempty.png', 'Add to list of Favorites']);
});

test('what is ticked below a part of a cube goes to the table that the tree was opened for', () => {
  const tick = (name: string, dragValue: string, key: string) => nodeRow({ type: 'CheckBox', name, dragValue, key });
  const part = (action: string, key: string, children: ReturnType<typeof tick>[]) =>
    nodeRow({ name: action, image: `images/agregar.gif|39|${action}`, key, children });
  const dimensions = [tick('Region', 'DIM,2,1', 'DIM_WC'), tick('Product', 'DIM,2,4', 'DIM_WC')];
  const indicators = [tick('Amount', 'IND,2,3', 'IND_'), tick('Units', 'IND,2,5', 'IND_')];
  const tree = new JovrelTree('cubes', 0, 0, 200, 200, false, () => [
    part('TreeAddDimension', 'DIMEAS', dimensions),
    part('TreeAddIndicator', 'INDEAS', indicators),
  ]);
  tree.drawTree();
  for (const { id } of tree.nodes) tree.updateTree(id);
  for (const node of tree.allNodes) if (node?.isTickable()) node.checked_value = true;
  const press = (position: number) =>
    runClickOf(tree.nodes[position]?.table?.querySelector('img[role=button]') as HTMLElement);

  Object.assign(page, { LastTableEASTree: 'TD1', aMetaTD: { TD1: Object.assign([], { 44: 8 }) } });
  press(0);
  expect(stage.EASParams, 'the table has another cube').not.toHaveBeenCalled();
  Object.assign(page, { aMetaTD: { TD1: Object.assign([], { 44: 2 }) } });
  press(0);
  press(1);
  expect(stage.EASParams.mock.calls).toEqual([
    ['AddDim', '2,1_XWSep_2,4_XWS_0_XWS_'],
    ['AddInd', '3_XW_5'],
  ]);
  expect(Reflect.get(page, 'TDOption')).toBe('TD1Option');
});

test("a scorecard's page that has asked for a change starts again when the explorer has loaded", () => {
  const scorecard = { name: 'mainFrame', bJustRequestedAnAction: true, Start: vi.fn() };
  Object.assign(page, { mainFrame: scorecard, sc_expand_to_node: '' });
  window_onload();
  expect(scorecard.Start).toHaveBeenCalledOnce();
});
