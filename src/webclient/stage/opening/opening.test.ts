import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { runPageCalls } from '../../common/actions/allowedCalls';
import { readCalls } from '../../common/actions/callText';
import { formWithFields } from '../../common/requests/forms';
import { parentPage } from '../../common/windows/parentPage';
import { FilterStage, OpenFav } from './links';
import { Stage } from './stages';

/** The page around the tests stands for the main page. */
const around = parentPage();
if (!around) throw new Error('The tests run in a frame.');
const MAIN_PAGE = [
  'aLoadedClickedStage',
  'bDashEditionMode',
  'bDashSaved',
  'nStageExpand',
  'showhideToolbarG9',
  'setIFrmDashboard',
];

/** What was posted: the target, the address, the dashboard or analysis asked for, and the filter. */
let posts: string[][];
let windows: (string | undefined)[];

const FORM = `<form id="ScenForm"><input id="DestStage"><input id="FILTERS"><input id="key"></form>`;
const fieldText = (form: HTMLFormElement, id: string) => form.querySelector<HTMLInputElement>(`#${id}`)?.value ?? '';

beforeEach(() => {
  posts = [];
  windows = [];
  vi.useFakeTimers({ now: new Date(2024, 2, 1, 9, 5, 7) });
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const asked = fieldText(this, 'DestStage') || fieldText(this, 'key');
    posts.push([this.target, this.getAttribute('action') ?? '', asked, fieldText(this, 'FILTERS')]);
  });
  vi.spyOn(window, 'open').mockImplementation((_address, _name, features) => {
    windows.push(features);
    return null;
  });
  document.body.innerHTML = FORM;
  Object.assign(page, { aEscKeys: [12, '13'], aUserGroups: [4, 5], aEscKeysGP: { 5: [20] }, IsEAS: 0, proyDir: 'p/' });
  Object.assign(page, { jsDir: '../../', gbExpress: false, sLogginFrom: 'XYLAR' });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  for (const name of MAIN_PAGE) Reflect.deleteProperty(around, name);
  page.IsEAS = 0;
});

const HERE = ['_self', 'p/checkstage.php'];
const FLOATING = ['mywindowFlot957', 'p/checkstage.php?NewWindow=1'];
const BARE = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no';

test.each<[name: string, asked: Parameters<typeof Stage>, post: string[] | undefined, features?: RegExp]>([
  ['in place of this one', ['JOVREL_STAGE_12.php'], HERE],
  ["as one of the user's group", ['JOVREL_STAGE_20.php'], HERE],
  ['not without the right to it', ['JOVREL_STAGE_21.php'], undefined],
  ['here where there is no way back', ['JOVREL_STAGE_13.php', 4], HERE],
  ['in a new window', ['JOVREL_STAGE_12.php', '1', null, ',width=5'], FLOATING, /^left=100,top=100,.*=no,width=5$/],
  ['in the middle of the screen', ['JOVREL_STAGE_12.php', 5, null, '80x60'], FLOATING, /left=\d.*,width=80,height=60$/],
  ['there in its usual size', ['JOVREL_STAGE_12.php', 5], FLOATING, /top=[\d.]+$/],
])('a dashboard opens %s', (_name, asked, post, features) => {
  Stage(...asked);
  expect(posts).toEqual(post ? [[...post, asked[0], '']] : []);
  expect(windows).toEqual(features ? [expect.stringMatching(features)] : []);
});

test('a dashboard that still loads is not asked for again, and the explorer marks it', () => {
  Object.assign(around, { aLoadedClickedStage: {}, bDashEditionMode: false, nStageExpand: 12 });
  const open = (stage = 13) => FilterStage(`JOVREL_STAGE_${stage}.php`, '3_2_XWDim_7');
  open();
  open();
  expect(posts).toEqual([[...HERE, 'JOVREL_STAGE_13.php', '3_2_XWDim_7']]);
  expect([fieldText(document.forms[0] as HTMLFormElement, 'FILTERS'), around.nStageExpand]).toEqual(['', 13]);
  around.aLoadedClickedStage = { Stage_13: true };
  open();
  open(12); // which ends the loading of the other one
  open();
  expect(posts).toHaveLength(4);
});

const OF_TEA = '3_2_XWDim_7_XWDim_Tea';
test.each<[what: string, fields: Record<string, string>, link: string, sent: string]>([
  [
    'the period and the filters of each cube',
    {
      paramDate_1: '2024-03-01',
      paramDate_1_PK: '4',
      paramDim_3_1: 'DIC [R].[K].[7] OR [R].[K].[8]',
      paramDim_3_2: 'XWSREMOVE',
      'paramDim_3_4,5': '[P].[K].[1]_XWSep_XWSREMOVE',
      paramDim_5_1: '[S].[K].[2]',
    },
    OF_TEA,
    `${OF_TEA}_XWSep_Date_XWDim_2024-03-01_XWDim_2024-03-01_XWDim_4_XWSep_3_0_XWDim_[R].[K].[7] OR [R].[K].[8] AND [P].[K].[1]_XWDim__XWSep_5_0_XWDim_[S].[K].[2]_XWDim_`,
  ],
  [
    'the end of a range',
    { paramDate_2: '2024-01-01', paramDateR_2: '2024-03-01', paramDate_2_PK: '4' },
    OF_TEA,
    `${OF_TEA}_XWSep_Date_XWDim_2024-01-01_XWDim_2024-03-01_XWDim_4`,
  ],
  [
    'the rows that were clicked, where a master filter has them',
    {
      paramDim_3_1: '[R].[K].[7] OR [R].[K].[8]',
      paramDim_3_4: '[P].[K].[1]',
      paramDim_3_5: '3_XWSep2_5_XWSep2_XWSREMOVE_XWSep2_paramDim_3_5',
      MasterFilterSyncAut: '3_XWDim_1_XWDim_[R].[K].[7]_XWDim_TD1_12_Filter_XWSep_3_XWDim_4_XWDim_XWSREMOVE',
    },
    OF_TEA,
    `${OF_TEA}_XWSep_3_0_XWDim_[R].[K].[7] AND [P].[K].[1]_XWDim_`,
  ],
  ['no period that goes with today', { paramDate_1: 'Actual, 0', paramDate_1_PK: '4' }, OF_TEA, OF_TEA],
  [
    'what the link says itself, once',
    { paramDate_1: '2024-03-01', paramDim_3_1: '[R].[K].[7]', paramDim_3_2: '[P].[K].[1]' },
    'Date_XWDim_x_XWSep_3_0_XWDim_[R].[K].[7]_XWDim_',
    'Date_XWDim_x_XWSep_3_0_XWDim_[R].[K].[7] AND [P].[K].[1]_XWDim_',
  ],
])('in the phone app, which posts no form, a link takes along %s', (_what, fields, link, sent) => {
  const setIFrmDashboard = vi.fn();
  Object.assign(around, { setIFrmDashboard });
  page.sLogginFrom = 'appDashboards';
  document.forms[0]?.append(...formWithFields(Object.entries(fields)).elements);
  FilterStage('JOVREL_STAGE_12.php', link);
  expect(setIFrmDashboard.mock.lastCall?.[1]).toBe(`JOVREL_STAGE_12_FILTERS.php?FILTERS=${sent}`);
});

test.each([true, false])('changes in the designer are saved first, or dropped (%s)', (isSaved) => {
  const StgParams = vi.fn();
  Object.assign(window, { StgParams });
  Object.assign(around, { bDashEditionMode: true, bDashSaved: false, showhideToolbarG9: vi.fn() });
  const ask = vi.spyOn(ui, 'ask').mockReturnValue();
  Stage('JOVREL_STAGE_12.php');
  expect([around.bDashEditionMode, around.bDashSaved], 'nobody has answered').toEqual([true, false]);
  ask.mock.lastCall?.[0].buttons[Number(isSaved)]?.run?.();
  expect([StgParams.mock.calls.length, posts.length]).toEqual(isSaved ? [1, 0] : [0, 1]);
  expect([around.bDashEditionMode, around.bDashSaved]).toEqual([false, true]);
  Reflect.deleteProperty(window, 'StgParams');
});

test('an analysis sends its dashboard on, with its own filter', () => {
  document.body.insertAdjacentHTML('beforeend', '<iframe></iframe>');
  const stage = document.querySelector('iframe')?.contentWindow as Window;
  stage.document.body.innerHTML = FORM;
  Object.assign(stage, { proyDir: 'theirs/', aEscKeys: [30] });
  const opener = Object.getOwnPropertyDescriptor(around, 'opener');
  Object.defineProperty(around, 'opener', { value: stage, configurable: true });
  page.IsEAS = 1;
  FilterStage('JOVREL_STAGE_30.php', 'f');
  if (opener) Object.defineProperty(around, 'opener', opener);
  expect(posts).toEqual([['_self', 'theirs/checkstage.php', 'JOVREL_STAGE_30.php', 'f']]);
});

test('favourite analyses open in a window of their own, and not in express mode', () => {
  FilterStage('FAV17', 'f');
  runPageCalls(readCalls("OpenFav('18')"), {}); // the link of a value
  page.gbExpress = true;
  OpenFav(19);
  const opened = ['mywindow957', '../../openfav.php'];
  expect([posts, windows]).toEqual([
    [
      [...opened, '17', 'f'],
      [...opened, '18', ''],
    ],
    [BARE, BARE],
  ]);
});
