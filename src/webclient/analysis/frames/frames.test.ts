/*
 * Runs the frames' operations against real iframes in the test page and checks what they post,
 * paint and resize. Submitting a form merely adds a line to `posts`, so nothing answers by itself:
 * a test plays the server by loading a page into a frame. Functions set on the window of
 * `framebody` stand for those that the analysis page offers. Setup renews the page's lists and the
 * frames, but the last analysis remembered in path.ts outlives a test, so tests that need one call
 * `AddNav` first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import { saveAnalysis } from './besideAnalysis';
import { appDashboardsBackfireSignal } from './insideApp';
import { Start } from './opening';
import { AddNav, ExecuteNav, setNavs } from './path';
import { setFavRepJs } from './savedAnalyses';
import { Redim_Tree, showTree } from './sideTree';
import { window_onresize } from './sizes';

const frame = (name: string) => document.getElementById(name) as HTMLIFrameElement;
const analysis = () => frame('framebody').contentWindow as Window & Record<string, unknown>;
const crumbs = () => Array.from(analysis().document.querySelectorAll('.Navstyle'), ({ textContent }) => textContent);

let posts: string[];
beforeEach(() => {
  posts = [];
  const lists = { aOrigNavs: [], aNavs: [], aNamesNavs: [], aTooltipsNavs: [], aEASOptionNavs: [] };
  const settings = { sLogginFrom: 'XYLAR', bNewTB: true, bAsReport: 0, bInStage: 0, bInitTree: 0 };
  Object.assign(page, lists, settings, { ML: english, bXShowTree: false, bTree: 0, nTreeWidth: 0 });
  // The widths expected of tree and analysis rest on this: they add up to 795, five less than 800.
  vi.spyOn(document.body, 'clientWidth', 'get').mockReturnValue(800);
  document.body.innerHTML = `
    ${['frametoolbar', 'frameeastoolbar', 'frametree', 'framebody', 'frameUpdate'].map((name) => `<iframe id="${name}" name="${name}"></iframe>`).join('')}
    <form id="ScenForm" method="post"><input name="EASMD" value="asked"><input name="EASCube" value="3"></form>
    <form id="treeForm" method="post" action="eastree.php"><input name="Cube" value="3"><input name="bAsReport" value="0"></form>`;
  // Without this element `setNavs` returns before painting anything.
  analysis().document.body.innerHTML = '<div id="backtool"></div>';
  vi.spyOn(window, 'moveTo').mockReturnValue();
  vi.spyOn(window, 'resizeTo').mockReturnValue();
  // It has to be a `function`, since `this` is the submitted form. The attribute gives the address
  // as written, where the property would give it resolved against the page.
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.target} ${this.getAttribute('action')} ${new URLSearchParams(new FormData(this) as never)}`);
  });
});
afterEach(() => vi.restoreAllMocks());

test('a click on the path leads back; the analyses behind it are gone', () => {
  const GoNav = vi.fn();
  analysis().GoNav = GoNav;
  AddNav('_XWHome_', 'first', '_XWOption_');
  AddNav('Tea', 'second', 'NavHistory_XWOption_');
  AddNav('Green tea', 'third', '');
  // A known name keeps its place: entry 0 gets the new definition, and the path still has three
  // entries.
  AddNav('_XWHome_', 'first, changed', '_XWOption_');
  setNavs();
  expect(crumbs()).toEqual(['Start', 'Tea', 'Green tea']);
  analysis().document.querySelectorAll<HTMLElement>('.Navstyle')[1]?.click();
  expect(GoNav.mock.calls).toEqual([['second', 'NavHistory_XWOption_', 'Tea']]);
  expect([page.aOrigNavs, page.aNavs]).toEqual([['_XWHome_'], ['first, changed']]);
  // The click has cut the lists to one entry, so place 1 is empty and `ExecuteNav` returns before
  // it calls `GoNav`.
  ExecuteNav(1);
  expect(GoNav).toHaveBeenCalledOnce();
  // The entry is renewed before it is read, so `GoNav` gets the newest definition, with the empty
  // option that `AddNav` assumes.
  analysis().renewPathEntry = () => AddNav('_XWHome_', 'first, changed again');
  ExecuteNav(0);
  expect(GoNav.mock.lastCall).toEqual(['first, changed again', '', '_XWHome_']);
});

test('the start asks for the analysis and loads the bars; in the phone app only the analysis', () => {
  // The text "0" is truthy in JavaScript: a plain truth test would open the tree here and add
  // posts.
  Object.assign(page, { bAsReport: '0', bInitTree: '0' }); // as some pages write flags
  Start('eas.php');
  expect(posts).toEqual(['framebody eas.php EASMD=asked&EASCube=3']);
  expect(frame('frametoolbar').getAttribute('src')).toBe('xylartoolbarN.php?bAsReport=0');
  expect(frame('frameeastoolbar').getAttribute('src')).toBe('eastoolbar.php?Cube=3&bAsReport=0');
  // Taken away so that the next check shows whether `Start` sets it again.
  frame('frametoolbar').removeAttribute('src');
  page.sLogginFrom = 'appDashboards';
  Start('eas.php');
  expect(frame('frametoolbar').hasAttribute('src')).toBe(false);
  Start('');
  expect(frame('frametoolbar').getAttribute('src')).toBe('xylartoolbarN.html');
});

test('the tree takes its place from the analysis, keeps its width, and is loaded once', () => {
  const boxes = () => ['frametree', 'framebody'].map((name) => [frame(name).style.left, frame(name).style.width]);
  showTree();
  expect(boxes()).toEqual([
    ['', '152px'],
    ['152px', '643px'],
  ]);
  expect(posts).toEqual([
    'frametree eastree.php Cube=3&bAsReport=0',
    'frameUpdate update_data.php?bShowDIP=1 EASMD=asked&EASCube=3',
  ]);
  // The width outlasts hiding: the first `showTree(false)` closes the tree, the second opens it at
  // 300, which leaves 800 - 300 - 5 = 495.
  Redim_Tree(300);
  showTree(false);
  expect(boxes()).toEqual([
    ['', '0px'],
    ['0px', '795px'],
  ]);
  showTree(false);
  expect(boxes()).toEqual([
    ['', '300px'],
    ['300px', '495px'],
  ]);
  expect(posts).toHaveLength(2);
});

// Outside the stage 50 pixels go to the bars, 600 - 50 = 550. A window of 40 would come out
// negative, so 10 is the least.
test.each([
  { windowHeight: 600, inStage: 0, height: '550px' },
  { windowHeight: 600, inStage: 1, height: '600px' },
  { windowHeight: 40, inStage: 0, height: '10px' },
])(
  'of $windowHeight px the analysis gets $height, also where the body has no height',
  ({ windowHeight, inStage, height }) => {
    Object.assign(page, { bInStage: inStage });
    vi.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(windowHeight);
    vi.spyOn(document.body, 'clientHeight', 'get').mockReturnValue(0);
    window_onresize();
    expect(frame('framebody').style.height).toBe(height);
  },
);

test('without the next analysis, the last one can be had again as it was, at its place in the path', async () => {
  AddNav('_XWHome_', 'first', '_XWOption_');
  AddNav('Tea', 'second', 'RowNav_XWOption_2_XWOption_look');
  // `AddNav` has kept copies of the lists, so emptying this one leaves the remembered path whole.
  page.aOrigNavs.length = 0; // the way back has been cut off
  Start('eas.php');
  posts = [];
  frame('framebody').srcdoc = '<input type="password">';
  await expect.poll(() => document.querySelector('dialog p')?.textContent).toContain(english[467]);
  document.querySelector<HTMLElement>('dialog button:not([aria-label])')?.click();
  await expect.poll(() => posts).toHaveLength(1);
  expect(page.aOrigNavs).toEqual(['_XWHome_', 'Tea']);
  // The option splits at its separator into RowNav, 2 and look. EASMD is overwritten where it
  // stands and EASCube stays; the four fields that the form lacks are appended, which gives this
  // order.
  expect(posts[0]).toBe(
    'framebody eas.php EASMD=second&EASCube=3&EASOption=RowNav&EASNewValue=2&EASColors=look&sNameNav=Tea',
  );
});

test.each([
  ['Fatal error in line 3', 'text/html'],
  ['{"error":"Cube is locked"}', 'application/json'],
])('where the server says %s instead, the last analysis can be had again', async (text, type) => {
  AddNav('_XWHome_', 'first', '_XWOption_');
  Start('eas.php');
  posts = [];
  // A blob address carries the content type and has the origin of this page, so the frame's
  // document can be read.
  frame('framebody').src = URL.createObjectURL(new Blob([text], { type }));
  await expect.poll(() => document.querySelector('dialog')).not.toBeNull();
  document.querySelector<HTMLElement>('dialog button:not([aria-label])')?.click();
  await expect.poll(() => posts).toEqual([expect.stringMatching(/^framebody eas.php EASMD=first&/)]);
});

test('a page to wait leads on to the analysis: then nothing is asked any more', async () => {
  AddNav('_XWHome_', 'first', '_XWOption_');
  AddNav('Tea', 'second', '');
  page.aOrigNavs.length = 1; // on the way back
  Start('eas.php');
  frame('framebody').srcdoc = '<h1>Please wait</h1>';
  await expect.poll(() => document.querySelector('dialog')).not.toBeNull();
  // This second page comes without another post. Its form marks it as an analysis, which withdraws
  // the offer without restoring the path.
  frame('framebody').srcdoc = '<form id="ScenForm"></form>';
  await expect.poll(() => document.querySelector('dialog')).toBeNull();
  expect(page.aOrigNavs, 'the way back has been gone').toEqual(['_XWHome_']);
});

test.each([
  ['Sales', ['Every month']],
  ['Costs', []],
])('an analysis that is saved while %s is on its way gives only itself the new name', async (name, given) => {
  // It must be there before `Start`, which posts a copy of the form: the name in that copy is
  // compared with the one the next page gives.
  document.getElementById('ScenForm')?.insertAdjacentHTML('beforeend', '<input name="sNameFav" value="Sales">');
  Start('eas.php');
  // Saving has to follow `Start`, which notes the latest saving when it posts. Savings are
  // compared as objects, so the second case counts as new although the name is the same.
  saveAnalysis(document.forms[0] as HTMLFormElement, 'saveas2.php', 'Every month');
  frame('frameUpdate').srcdoc = '';
  await expect.poll(() => page.sNameFav).toBe('Every month');
  const named: string[] = [];
  Object.assign(window, { named });
  frame('framebody').srcdoc = `<form id="ScenForm"></form>
    <script>getEASName = () => '${name}'; setEASName = (name) => parent.named.push(name)</script>`;
  // The busy mark goes in the same run that renames, just before it. Without this wait the empty
  // list expected for Costs would pass too early.
  await expect.poll(() => frame('framebody').ariaBusy).toBeNull();
  expect(named).toEqual(given);
});

test('an answer that leaves the analysis in place lets it go on', async () => {
  const requestFailed = vi.fn();
  Start('eas.php');
  // The page offers `requestFailed`, so it is told to go on instead of the last analysis being
  // offered.
  frame('framebody').srcdoc = '<input type="password"><script>requestFailed = () => parent.wentOn()</script>';
  Object.assign(window, { wentOn: requestFailed });
  await expect.poll(() => requestFailed.mock.calls.length).toBe(1);
});

test('pages get the saved analyses and reports; the app learns once that all is ready', () => {
  Object.assign(page, { aFavorites: [], aReports: [], bAllDashCompsLoaded: true });
  // Names run one place ahead of keys at both levels, as a heading comes first: key [1][2] belongs
  // to name [2][3], giving 31 and "Monthly sales". The minus sign is dropped, and the empty key
  // yields no entry.
  page.aKeysREPS = [[], ['REP_OPEN_-5', '', 'REP_OPEN_31']];
  page.aNamsREPS = ['Reports', [], ['Open', 'Every month', '', 'Monthly sales']];
  page.aKeysFAVS = [['FAV_OPEN_21', 'FAV_OPEN_22']];
  page.aNamsFAVS = ['Favourites', ['Open', 'By region']];
  setFavRepJs();
  expect(page.aReports).toEqual([
    [5, 'Every month'],
    [31, 'Monthly sales'],
  ]);
  expect(page.aFavorites).toEqual([
    [21, 'By region'],
    [22, 'No name'],
  ]);
  // The first call clears the flag, so the second gets an empty answer.
  expect([appDashboardsBackfireSignal(), appDashboardsBackfireSignal()]).toEqual(['z', '']);
});
