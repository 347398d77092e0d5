import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '../../../look/styles/kit.css';
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { withdrawPosts } from '../../common/requests/framePosts';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import { getFavsInfo } from './appBridge';
import { setIFrmDashboard } from './appNavigation';
import { setDivDesHeaderDashName } from './designedStageName';
import { appAddress } from './destinations';
import { CloseExplorer, showHideTree } from './explorerPanel';
import { hideLayoutsBorder, showhideToolbarG9 } from './layoutParts';
import { watchArrivals } from './stageArrival';
import { animateChangingStage, hideanimatedMainFrame } from './stageChange';
import { Get_UpdateUsageStats, Parent_UpdateUsageStats } from './stageQuestions';
import { checkLoadedStage, GoStageNotExported, Stage } from './stageRelays';

const element = <Kind extends HTMLElement>(id: string) => document.getElementById(id) as Kind;
const stage = () => element<HTMLIFrameElement>('mainFrame').contentWindow as Window;

beforeEach(() => {
  document.body.innerHTML = `<img id="menucollapse"><div id="layout" style="width: 1000px; height: 300px"></div>
    <iframe id="treeFrame"></iframe><iframe id="mainFrame"></iframe><iframe id="easFrame"></iframe>`;
  const layout = ui.layout(element('layout'), { row: ['a', 'b'] });
  layout.cells('a').mount(element('treeFrame'));
  layout.cells('b').mount(element('mainFrame'));
  Object.assign(page, { objMainLayout: layout, sLogginFrom: 'XYLAR', bDashEditionMode: false, nTreeWidth: 0 });
  Object.assign(page, { repository: 'projects/demo', bWebDesigner: false, bAttachGroupsDashCell: false });
  CloseExplorer();
});
afterEach(() => {
  vi.restoreAllMocks();
  withdrawPosts('mainFrame');
  page.objMainLayout = null;
  page.sLogginFrom = 'XYLAR';
});

test('the explorer shows with the view that is asked for, keeps its width, and goes when that shows', () => {
  const widths = () => ['a', 'b'].map((id) => page.objMainLayout?.cells(id).width);
  expect(widths()).toEqual([0, 1000]);
  const explorer = element<HTMLIFrameElement>('treeFrame').contentWindow as Window;
  explorer.document.body.innerHTML = '<p hidden><i id="jovrel_tree_div_2"></i></p>';
  const open = vi.fn();
  const attachGroupsDashCell = vi.fn();
  Object.assign(explorer, {
    attachGroupsDashCell,
    objAccordionMenu: { cells: (id: string) => ({ open: () => open(id) }) },
  });
  showHideTree(true);
  expect(widths()).toEqual([230, 764]);
  expect(attachGroupsDashCell).toHaveBeenCalledOnce();
  showHideTree(3);
  expect(widths()).toEqual([230, 764]);
  expect(open).toHaveBeenCalledExactlyOnceWith('scorecards');
  page.nTreeWidth = 300;
  showHideTree(true);
  expect(widths()).toEqual([0, 1000]);
  showHideTree(true);
  expect(widths()).toEqual([300, 694]);
});

test('the explorer also opens for the first time with its scorecards', () => {
  const explorer = element<HTMLIFrameElement>('treeFrame').contentWindow as Window;
  const open = vi.fn();
  const attachGroupsDashCell = () => Object.assign(explorer, { objAccordionMenu: { cells: () => ({ open }) } });
  Object.assign(explorer, { attachGroupsDashCell });
  showHideTree(3);
  expect(open).toHaveBeenCalledOnce();
});

test('an explorer that has not come with the main page is asked for again when it opens', () => {
  const tree = element<HTMLIFrameElement>('treeFrame');
  tree.setAttribute('src', 'data:text/html,Error');
  const load = vi.spyOn(tree, 'setAttribute').mockReturnValue();
  showHideTree(true);
  expect(load).toHaveBeenCalledWith('src', 'stagetree.php');
});

test('while a dashboard is saved, and in the app, the explorer stays as it is', () => {
  page.obj_ly_toolbar_mainFrame = { isEnabled: () => false, enableItem() {}, disableItem() {} };
  showHideTree(true);
  page.obj_ly_toolbar_mainFrame = null;
  page.sLogginFrom = 'appDashboards';
  showHideTree(true);
  expect(element('treeFrame').offsetWidth).toBe(0);
  const window_onresize = vi.fn(CloseExplorer); // as the explorer does
  Object.assign(element<HTMLIFrameElement>('treeFrame').contentWindow as Window, { window_onresize });
  CloseExplorer();
  expect(window_onresize).toHaveBeenCalledOnce();
});

test('without its bars the dashboard has a border only beside the explorer', () => {
  const border = () => page.objMainLayout?.cells('b').border;
  showHideTree(true);
  showhideToolbarG9(false);
  expect(border()).toBe(true);
  showHideTree(true);
  expect(border()).toBe(false);
  showhideToolbarG9(true);
  expect(border()).toBe(true);
  hideLayoutsBorder();
});

test('a new name stands over the dashboard, in its definition and in the lists', () => {
  document.body.insertAdjacentHTML('beforeend', '<b id="divDesHeaderDashName"></b>');
  const definition: string[] = [];
  Object.assign(stage(), { nAuxStage: 12, aCompsInfo: { INFO: { Stage: definition } } });
  Object.assign(page, { aEscKeys: ['11', '12'], aEscNames: ['Costs', 'Sales'] });
  setDivDesHeaderDashName('Sales & more');
  expect(element('divDesHeaderDashName').textContent).toBe('Sales & more');
  expect([definition[15], page.aEscNames[1]]).toEqual(['Sales & more', 'Sales & more']);
});

test('usage statistics are passed on where the server records them, and only whole', () => {
  const UpdateUsageStats = vi.fn();
  document.body.insertAdjacentHTML('beforeend', '<iframe id="frameUsageStat"></iframe>');
  Object.assign(element<HTMLIFrameElement>('frameUsageStat').contentWindow as Window, { UpdateUsageStats });
  Object.assign(stage(), { dateUsageStat: '2024-03-01', hourUsageStat: 9, timeIUsageStat: 0 });
  for (const isRecorded of [true, false]) {
    page.CF_ENABLE_USAGE_STATISTICS_IN_MD = isRecorded;
    Parent_UpdateUsageStats('2024-03-01', 9, 0);
    Parent_UpdateUsageStats('2024-03-01', 9, undefined);
    expect(Get_UpdateUsageStats()).toBe(isRecorded ? '?inpUsageStat=2024-03-01|9|0' : '');
  }
  expect(UpdateUsageStats).toHaveBeenCalledExactlyOnceWith('2024-03-01', 9, 0);
});

test('a dashboard that was clicked can be clicked again once it has started', () => {
  Object.assign(page, { aLoadedClickedStage: { Stage_12: false, Stage_13: false }, currentStageClicked: 'Stage_13' });
  for (const started of [12, 7, -1]) checkLoadedStage(started);
  expect(page.aLoadedClickedStage).toEqual({ Stage_12: true, Stage_13: true });
});

test('after an error page or half a dashboard the main page works, and opens the next one afresh', async () => {
  const frame = element<HTMLIFrameElement>('mainFrame');
  watchArrivals();
  for (const [arrived, isTold] of [
    ['<h1>Out of memory</h1>', false], // which the user reads there
    ['<script>var bLoading = 0; function Stage() {}</script>Half a dash', true],
  ] as const) {
    page.aLoadedClickedStage = { Stage_13: false };
    page.objMainLayout?.cells('b').progressOn();
    hideanimatedMainFrame();
    const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
    frame.srcdoc = arrived;
    await loaded;
    expect(document.querySelector('.ui-busy:not([hidden])')).toBeNull();
    expect([frame.style.opacity, page.aLoadedClickedStage.Stage_13]).toEqual(['', true]);
    const message = document.querySelector('dialog');
    expect(message !== null).toBe(isTold);
    message?.querySelector('button')?.click();
  }
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  Stage('JOVREL_STAGE_13.php');
  expect(asked(submit)).toEqual(['mainFrame projects/demo/JOVREL_STAGE_13.php']);
});

test('the main page shows that it is at work until its first page has come', async () => {
  const errorPage = new Blob(['<h1>Out of memory</h1>'], { type: 'text/html' });
  element<HTMLIFrameElement>('mainFrame').src = URL.createObjectURL(errorPage);
  watchArrivals();
  const sign = () => document.querySelector('.ui-busy:not([hidden])');
  expect(sign()).not.toBeNull();
  await expect.poll(sign).toBeNull();
});

/** What was posted, and into which frame. */
function asked({ mock }: { mock: { contexts: unknown[] } }): string[] {
  return (mock.contexts as HTMLFormElement[]).map((form) => `${form.target} ${form.getAttribute('action')}`);
}

test('a dashboard that is clicked while another one still loads opens at once', () => {
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  const notYet = vi.fn();
  Object.assign(stage(), { Stage: notYet, bLoading: 0 });
  stage().document.body.innerHTML = '<form name="ScenForm"></form>';
  Stage('JOVREL_STAGE_13.php');
  expect([asked(submit), notYet.mock.calls]).toEqual([['mainFrame projects/demo/JOVREL_STAGE_13.php'], []]);
});

test('an open dashboard opens the next one itself', () => {
  const open = vi.fn();
  Object.assign(stage(), { Stage: open });
  Stage('JOVREL_STAGE_13.php');
  expect(open).toHaveBeenCalledExactlyOnceWith('JOVREL_STAGE_13.php', null, null, null, true);
});

test('a dashboard that breaks off on its way is given up after a long silence, and the person learns it', () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'performance'] });
  watchArrivals();
  const arriving = element<HTMLIFrameElement>('mainFrame').contentDocument;
  arriving?.open();
  for (const message of [false, false, true]) {
    if (!message) arriving?.write('<p>More of it'); // slow isn't silent
    vi.advanceTimersByTime(message ? LONGEST_SILENCE + 10_000 : LONGEST_SILENCE - 10_000);
    expect(document.querySelector('dialog')?.textContent.includes(page.ML[785]) ?? false).toBe(message);
  }
  document.querySelector('dialog button')?.dispatchEvent(new MouseEvent('click'));
  vi.clearAllTimers();
  vi.useRealTimers();
});

test('the next dashboard comes into sight, with an effect if one is chosen', () => {
  const frame = element('mainFrame');
  for (const [transitionOptions, classes] of [
    ['', ''],
    ['zoomIn', 'animated zoomIn'],
  ] as const) {
    page.transitionOptions = transitionOptions;
    hideanimatedMainFrame();
    expect(frame.style.opacity).toBe('0');
    animateChangingStage();
    expect([frame.style.opacity, frame.className]).toEqual(['', classes]);
  }
  frame.dispatchEvent(new Event('animationend'));
  expect(frame.className).toBe('');
});

test.each<[destination: string, isOffline: boolean, hasNewFilters: boolean, request: string]>([
  ['12', false, false, 'JOVREL_STAGE_12.php'],
  ['JOVREL_STAGE_12_paramDim_3.php?a=1', false, false, 'JOVREL_STAGE_12_paramDim_3.php?a=1&sactstg=dim'],
  ['JOVREL_STAGE_12_paramDate_1.php?a=1', false, false, 'JOVREL_STAGE_12_paramDate_1.php?a=1&sactstg=dat'],
  ['JOVREL_STAGE_12_paramDate_1.php?a=1', true, false, 'JOVREL_STAGE_12.php?a=1&sactstg=datOffline'],
  ['JOVREL_STAGE_12_FILTERS.php?FILTERS=a b', false, false, 'JOVREL_STAGE_12.php?FILTERS=a b&sactstg=filters'],
  ['JOVREL_STAGE_12.php?a=1', false, true, 'JOVREL_STAGE_12.php?a=1&sactstg=popupfilters'],
  ['JOVREL_STAGE_12.php?OPE99=5', false, false, 'JOVREL_STAGE_12.php?OPE99=5&sactstg=popupfilters'],
  ['dimension.php?pDim=4', false, false, 'dimension.php?pDim=4'],
])('the app is asked for %s', (destination, isOffline, hasNewFilters, request) => {
  expect(appAddress(destination, isOffline, hasNewFilters)).toBe(`app://summonXWstage?${request}`);
});

test('what the app has ready shows from the device', () => {
  const { document: shown } = stage();
  shown.body.innerHTML = `<form id="ScenForm" target="frameUpdate12" action="/x/projects/demo/JOVREL_STAGE_12.php?v=1"></form>
    <iframe id="DIM1"></iframe>`;
  const form = shown.forms[0] as HTMLFormElement;
  const posts: string[] = [];
  const tell = (target: string, address: string | null) =>
    posts.push(`${target} ${address?.replace(/^.*\/x|\d+$/g, '')}`);
  Object.assign(stage(), { postIntoUpdateFrame: (address: string) => tell('update', address) });
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {
    tell(form.target, form.getAttribute('action'));
  });
  const open = (destination: string | number) => setIFrmDashboard(12, destination, form, 7, true, false);
  open(13);
  open('JOVREL_STAGE_12_TD1.php?123456789');
  open('JOVREL_STAGE_12.php?123456789');
  open('dimension.php?pParentName=DIM1&nAuxStage=12');
  submit.mockRestore();
  expect(posts).toEqual([
    '_self /projects/demo/appcache_13_7.html?v=',
    'update /projects/demo/appcache_12_3421780262_7.html?v=',
    '_self /projects/demo/appcache_12_3421780262_7.html?v=',
  ]);
  expect(shown.getElementById('DIM1')?.getAttribute('src')).toMatch(/\/x\/appcache_DIM1_demo_12_7\.html$/);
});

test("the app's favourites are listed and leave the page's own menus alone", () => {
  const own = [['FAV_OPEN_1'], ['FAV_DEL_1']];
  Object.assign(page, { aKeysFAVS: own, aKeysFAVSxUSR: [12], aNamsFAVSxUSR: ['Sales'] });
  const listed = () => getFavsInfo().map(({ type, urlAssigned, textLabel }) => [type, urlAssigned, textLabel]);
  expect(listed()).toEqual([
    [0, 4, 'New'],
    [1, 12, 'Sales'],
  ]);
  getFavsInfo({ aKeysFAVS: { 3: 'FAV_OPEN_17' }, aNamsFAVS: { 3: 'Costs' }, aKeysFAVSxUSR: null, aNamsFAVSxUSR: null });
  expect(listed()).toEqual([
    [0, 4, 'New'],
    [2, 17, 'Costs'],
  ]);
  expect(page.aKeysFAVS).toBe(own);
});

test('what a dashboard asks before another one is edited is not behind its details', () => {
  const steps: unknown[] = [];
  Object.assign(window, { doChangeTab: (tab: string) => steps.push(tab) });
  Object.assign(stage(), { GoStageNotExported: (next: number) => steps.push(next) });
  page.bWebDesigner = true;
  GoStageNotExported(12);
  expect(steps).toEqual(['design', 12]);
  Object.assign(window, { doChangeTab: undefined });
});
