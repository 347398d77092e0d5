/*
 * Runs the explorer's functions against a real ExplorerTree in the page, with the server played by
 * the tests. Opening an item calls updateStructTree, which fills it from page state or submits
 * UpdDimForm; the submitted fields are collected in `sent`. A test then hands the reply to
 * FillDimDataTree itself and lets the frame load through answered. Items exist only once their
 * parent has been opened, so each test opens the tree from the root downwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import { type ExplorerItem, ExplorerTree } from '../workspace/explorerTree/explorerTree';
import { loadingItem } from './items';
import { getOrderModelAtts, type ModelAttribute } from './modelAttributes';
import { explorerItems } from './published';

const { FillDimDataTree, insertNewItemTree, updateStructTree } = explorerItems;
const REGION = 'DIM_XWCOMMA_3_XWCOMMA_1';
const PRODUCT = 'DIM_XWCOMMA_3_XWCOMMA_2';
const sent: Record<string, FormDataEntryValue>[] = [];
let tree: ExplorerTree;

beforeEach(() => {
  const fields = ['pIdNode', 'pFunctionTree', 'pCube', 'pDim', 'pFilter', 'pLevel', 'pNewFilter', 'pInds', 'pLike'];
  document.body.innerHTML = `<iframe name="values"></iframe><form id="UpdDimForm" action="values.php" target="values">
    ${fields.map((name) => `<input name="${name}">`).join('')}</form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    sent.push(Object.fromEntries(new FormData(this)));
  });
  // Only Date is faked, at 1 June 2025 (months count from 0), so that the lists of years are
  // fixed. Real timers go on running for the frame and the tree.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 5, 1) });
  // Keys and descriptions belong together by position, under cube 3. The key -99 is there to be
  // left out of the explorer.
  const periods = { aPeriodKeys: { 3: [5, -99, 2] }, aPeriodDescs: { 3: ['Yearly', 'All', 'Weekly'] } };
  const info = { aPeriodInfo: { 5: [5, 1, 0, ''], 2: [2, 1, 0, ''] }, EASPeriodFuture: '0', EASPeriodHistory: 1 };
  const dimensions = { aDimKeys: { 3: [1, 2] }, aDimNames: { 3: ['Region', 'Product'] }, aDimGroups: { 3: ['', ''] } };
  Object.assign(page, { ...periods, aPeriodFormats: { 3: ['yyyy', '', '"Week" ww'] }, ...info, ...dimensions });
  Object.assign(page, { ML: english, nCube: 3, jovrelTrees: [] });
  // Made anew for each test, because sorting writes the catalogue's group into the entries of
  // dimensions.
  page.aModelAttrs = [
    [PRODUCT, 'Product', ''],
    ['IND_XWCOMMA_3_XWCOMMA_11', 'Amount <b>', 'Sales.Money'],
    ['IND_XWCOMMA_3_XWCOMMA_12', 'Units', 'Sales.Pieces'],
    [REGION, 'Region', 'as the page has it'],
  ];
  // The loading item below a root gives it something to open before it is filled.
  const root = (id: string): ExplorerItem => ({ id, text: id, nocheckbox: '1', item: [loadingItem(`LOAD${id}`)] });
  tree = new ExplorerTree([root('-1'), root('PED3')]);
  page.tree = tree;
  // updateStructTree finds the tree through page.tree, so that must be set before anything is
  // opened.
  tree.widget.openFunction = ({ dragValue }) => updateStructTree(dragValue ?? '');
  document.body.append(tree.widget.div);
});
afterEach(() => {
  // Emptied in place, as the submit mock keeps pushing into this same array.
  sent.length = 0;
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/**
 * Opens the item and reads the labels as they are shown, so escaped markup appears as plain text
 * again. An item that is filled already is just read.
 */
const below = (id: string): string[] => {
  tree.open(id);
  return tree.childrenOf(id).map((child) => tree.rowOf(child)?.querySelector('.treeLabel')?.textContent ?? '');
};
/**
 * Four parts joined by |REI|: keys, descriptions and two empty ones. Both lists begin with an
 * empty entry, so ['North'] gives "|KEYS|North" and "|DESC|North".
 */
const reply = (names: readonly string[]): string =>
  [['', ...names].join('|KEYS|'), ['', ...names].join('|DESC|'), '', ''].join('|REI|');
const names = (count: number): string[] => Array.from({ length: count }, (_, index) => `Town ${index}`);
const key = (keyCode: number): KeyboardEvent =>
  new KeyboardEvent('keyup', { keyCode, bubbles: true } as KeyboardEventInit);
const field = (): HTMLInputElement => document.querySelector('input[type=search]') as HTMLInputElement;

/** The server has answered the request under way. */
async function answered(): Promise<void> {
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  // The listener is added before srcdoc changes, or the load event could be missed.
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.srcdoc = '<p>A reply';
  await loaded;
}

test('attributes stand in their groups, of which neighbours may share a folder', () => {
  // The catalogue's empty group replaces "as the page has it", so both dimensions stand without a
  // folder. Their sort texts begin with a space, which puts them before "SALES.MONEY AMOUNT <B>".
  expect(below('-1')).toEqual(['Product', 'Region', 'Sales']);
  // The shared folder takes its id from the first group in it, Sales.Money, though it holds
  // Sales.Pieces too.
  expect(below('GPOA_Sales.Money')).toEqual(['Money', 'Pieces']);
  expect(below('GPOJ_Sales.Money')).toEqual(['Amount <b>']);
  expect(below('GPOJ_Sales.Pieces')).toEqual(['Units']);
});

test('attributes that read the same change places with those that go before them', () => {
  const attributes: ModelAttribute[] = ['B', "B'", 'A'].map((id) => [id, id.charAt(0), '']);
  // B and B' have equal sort texts. Swapping the first B with A moves it behind B', where a stable
  // sort would have kept B first.
  expect(getOrderModelAtts(attributes, 3).map(([id]) => id)).toEqual(['A', "B'", 'B']);
});

test('a dimension lists its values, and a long list can be searched', async () => {
  below('-1');
  expect(below(REGION)).toEqual(['Loading...']);
  expect(sent).toMatchObject([{ pIdNode: REGION, pFunctionTree: 'FillDimDataTree', pCube: '3', pDim: '1', pLike: '' }]);
  FillDimDataTree(REGION, 0, reply(names(9)));
  expect(below(REGION)).toEqual(['All', 'Except', ...names(9)]);
  await answered();

  below(PRODUCT);
  FillDimDataTree(PRODUCT, 0, reply(names(10)));
  // Ten values bring the search box, which nine did not; the empty string is its label, which has
  // no text.
  expect(below(PRODUCT)).toEqual(['', 'All', 'Except', ...names(10)]);
  await answered();
  field().focus();
  // The quotation mark would end the value attribute early if the rebuilt box did not escape it.
  field().value = '"9';
  field().dispatchEvent(key(65));
  // Still the two requests that opened the dimensions: a letter key sends nothing, only enter
  // does.
  expect(sent).toHaveLength(2);
  field().dispatchEvent(key(13));
  expect(below(PRODUCT)).toEqual(['', 'All', 'Loading...']);
  expect(sent[2]).toMatchObject({ pIdNode: PRODUCT, pLike: '%"9%' });
  FillDimDataTree(PRODUCT, 0, reply([]));
  // Without any values found, "Except" is left out, while the box stays for another search.
  expect(below(PRODUCT)).toEqual(['', 'All']);
  expect(field().value).toBe('"9');
  await answered();
});

test('a dimension whose values did not come closes, and asks again when it is opened', async () => {
  below('-1');
  below(REGION);
  FillDimDataTree(REGION, 0, null);
  await answered();
  expect(tree.isOpen(REGION)).toBe(false);
  document.querySelector('dialog')?.querySelector('button')?.click();
  // The failed reply left the item unfilled, so opening it shows the loading item and sends the
  // second request.
  expect(below(REGION)).toEqual(['Loading...']);
  expect(sent).toHaveLength(2);
  FillDimDataTree(REGION, 0, reply(['North']));
  await answered();
  expect(below(REGION)).toEqual(['All', 'Except', 'North']);
});

test('periods are compared, or opened down to their dates', () => {
  // Four comparisons come first, and only at the root; "All" is filtered out by its key.
  expect(below('PED3')).toEqual([
    'Accumulated',
    'Previous',
    'Previous year',
    'Previous Year to Date',
    'Yearly',
    'Weekly',
  ]);
  expect(below('PED3_5')).toEqual(['Current', 'Range', '2025', '2024']);
  expect(tree.childrenOf('PED3_5').at(-1)).toBe('PED_XWCOMMA__XWSep_5_XWSep_2024-01-01');
  below('PED3_2');
  expect(below('PED3_2_W2024').slice(-2)).toEqual(['Week 2', 'Week 1']);
  // Weeks run from the latest to the first, so the last but one is week 2, which carries Sunday, 7
  // January 2024.
  expect(tree.childrenOf('PED3_2_W2024').at(-2)).toBe('PED_XWCOMMA__XWSep_2_XWSep_2024-01-07');
});

test('a page adds items of its own, closed and behind the others', () => {
  below('-1');
  insertNewItemTree(tree, '-1', 'PED3_4', 'Monthly', '../../../images/own.gif', true, true);
  expect(tree.childrenOf('-1').at(-1)).toBe('PED3_4');
  expect(tree.isOpen('PED3_4')).toBe(false);
  // The selector also demands a checkbox before the picture, which the last argument asked for.
  expect(tree.rowOf('PED3_4')?.querySelector('input ~ [src="images/own.gif"]')).toBeTruthy();
  expect(tree.childrenOf('PED3_4')).toEqual(['LOADPER_PED3_4']);
});
