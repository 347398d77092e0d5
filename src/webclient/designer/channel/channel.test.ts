import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type MainPage, page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import '../components/metadata';
import { StgParams } from './commands';
import { goOnWithCommands, leaveCommandsBehind, queueLeaving } from './leaving';
import { type CommandCall, enqueue, isDesignSettled, isSavingDesign } from './queue';

const FIELDS = ['CompId', 'CompOption', 'CompNewValue', 'bReload', 'dashsgroupkey', 'scrollAtAddComp'];
const main = parentPage() as MainPage;
const toolbar = { enableItem: vi.fn(), disableItem: vi.fn(), isEnabled: () => true };
/** What the forms send: where, and what in the command's own fields. */
let posts: string[];
/** What is sent in the background. */
let moves: string[];
let answerMove: (answer: Response | Promise<Response>) => void;

beforeEach(() => {
  posts = [];
  moves = [];
  Object.assign(window, { bLoading: 1, jsDir: '' });
  Object.assign(main, { bDashSaved: true, obj_ly_toolbar_mainFrame: toolbar });
  vi.clearAllMocks();
  document.body.innerHTML = `<iframe id="frameUpdate" name="frameUpdate"></iframe><form id="ScenForm">
    <input id="nStage" value="70">${FIELDS.map((id) => `<input id="${id}" name="${id}">`).join('')}</form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const values = Array.from(new FormData(this).values()).join('|');
    posts.push([this.target, this.getAttribute('action'), values].join(' '));
  });
  vi.spyOn(window, 'fetch').mockImplementation((_, request) => {
    moves.push(`${new URLSearchParams(String(request?.body)).get('CompId')} ${request?.body}`);
    return new Promise((resolve) => {
      answerMove = resolve;
    });
  });
});
afterEach(() => vi.restoreAllMocks());

/** The server's page for the command that is under way. */
async function answer(text = '<script>var objUpd = parent</script>'): Promise<void> {
  const { length } = posts;
  (document.getElementById('frameUpdate') as HTMLIFrameElement).srcdoc = text;
  await expect.poll(() => page.bLoading === 1 || posts.length > length).toBe(true);
}

const NEW_PAGE = '_self loadeditstage.php';
const UPDATE = 'frameUpdate loadeditstage.php?update=1';
const NOTE = 'frameUpdate loadeditstage.php';

test.each<[string, string, string, number | boolean, string]>([
  ['Stage', 'Res', '800x600', 1, NEW_PAGE],
  ['140_1', 'BorderType', '1', 1, NEW_PAGE],
  ['140_1', 'Delete', '', 1, UPDATE],
  ['155_1', 'CHARTCOLGalleryScs', 'bar_XWSep_2', 0, NEW_PAGE],
  ['155_1', 'HIDE', '4', true, UPDATE],
  ['115_1', 'multiselwizaction', '[]', 0, NOTE],
  ['', 'NewComp', '115,10,10,200,90', 1, UPDATE],
  ['', 'NewComp', '332,10,10,200,90', 1, NEW_PAGE],
  ['', 'NewComp', '180,10,10,200,90,{"effect":"Markers_Pin"}', 1, NEW_PAGE],
  ['110_2', 'LINK', '12,5,1', 1, NEW_PAGE],
  ['110_2', 'LINK', '12,5,0', 1, UPDATE],
])('%s %s %s is answered by the right kind of page', (target, option, value, flag, way) => {
  StgParams(target, option, value, flag);
  const sentFlag = option === 'CHARTCOLGalleryScs' ? 1 : flag;
  expect(posts).toEqual([`${way} ${target}|${option}|${value}|${sentFlag}||`]);
  expect(FIELDS.map((id) => document.querySelector<HTMLInputElement>(`#${id}`)?.value)).toEqual([
    '',
    '',
    '',
    '1',
    '',
    '',
  ]);
});

test('commands and moves go one after the other, and none is lost', async () => {
  StgParams('155_1', 'HIDE', '4', 1);
  StgParams('155_1', 'Move', '20,80,460,240,0', 0);
  StgParams('115_1', 'Delete', '', 1);
  expect([posts.length, moves.length, page.bLoading]).toEqual([1, 0, 0]);
  await answer();
  StgParams('155_1', 'HIDE', '5', 1);
  expect([posts.length, moves.length], 'the move is still under way').toEqual([1, 1]);
  answerMove(new Response());
  await expect.poll(() => posts).toHaveLength(2);
  await answer();
  await answer();
  expect(posts.slice(1).map((post) => post.split('|')[1])).toEqual(['Delete', 'HIDE']);
});

test('a dashboard counts as saved only when all of it is', async () => {
  StgParams('', 'DB', 'Save', 0);
  expect([main.bDashSaved, toolbar.disableItem.mock.calls]).toEqual([true, [['save'], ['preview']]]);
  StgParams('115_1', 'Delete', '', 1);
  expect(main.bDashSaved, 'this came later').toBe(false);
  await answer();
  await answer();
  const returnToEditing = vi.fn();
  Object.assign(main, { returnToEditing });
  StgParams('gohome', 'DB', 'Save', 0);
  await answer('Out of memory');
  expect(main.bDashSaved).toBe(false);
  expect(returnToEditing).toHaveBeenCalledOnce();
  document.querySelector<HTMLElement>('dialog button')?.click(); // says so
  expect(toolbar.enableItem).toHaveBeenLastCalledWith('preview');
});

const closeMessage = () => document.querySelector<HTMLElement>('dialog button')?.click();
const options = () => posts.map((post) => post.split('|')[1]);

test('who goes on while a save is under way stays when that fails', async () => {
  const leave = vi.fn((stayed: () => void) => stayed());
  const stay = vi.fn(() => Object.assign(main, { bDashSaved: true })); // as it was when they went on
  for (const [text, isLeft] of [
    ['Out of memory', 0],
    ['<script>var objUpd = parent</script>', 1],
  ] as const) {
    StgParams('', 'DB', 'Save', 0);
    queueLeaving(false, leave, undefined, stay);
    await answer(text);
    expect([leave.mock.calls.length, stay.mock.calls.length, main.bDashSaved]).toEqual([isLeft, 1, isLeft === 1]);
    closeMessage();
  }
});

test('who has gone on twice is back where they began', async () => {
  const steps: string[] = [];
  StgParams('', 'DB', 'Save', 0);
  for (const way of ['home', 'users']) queueLeaving(false, vi.fn(), undefined, () => steps.push(way));
  await answer('Out of memory');
  expect(steps).toEqual(['users', 'home']);
  closeMessage();
});

test('a move without an answer is told, and is sent again before the dashboard is saved', async () => {
  StgParams('155_1', 'Move', '20,80,460,240,0', 0);
  for (const sent of [2, 3]) {
    answerMove(Promise.reject(new TypeError('Offline')));
    await expect.poll(() => document.querySelector('dialog')?.textContent).toContain(page.ML[785]);
    closeMessage();
    expect([posts, main.bDashSaved], 'what was saved would lack it').toEqual([[], false]);
    StgParams('', 'DB', 'Save', 0);
    expect(moves).toHaveLength(sent);
  }
  expect(moves[2]).toContain('CompNewValue=20%2C80%2C460%2C240%2C0');
  answerMove(new Response('Position updated'));
  await expect.poll(() => posts).toHaveLength(1);
  await answer();
  expect(main.bDashSaved).toBe(true);
});

test('a deletion without an answer is sent again before what comes next', async () => {
  StgParams('115_1', 'Delete', '', 1);
  await answer('');
  closeMessage();
  StgParams('155_1', 'HIDE', '4', 1);
  await answer();
  await answer();
  expect(options()).toEqual(['Delete', 'Delete', 'HIDE']);
});

/** The page as the server has it is asked for here, and comes or not. */
function inMainPage() {
  const loadStage = vi.fn<MainPage['loadStage']>();
  Object.assign(main, { loadStage });
  const frame = window.frameElement as HTMLElement;
  const { id } = frame;
  frame.id = 'mainFrame';
  onTestFinished(() => {
    frame.id = id;
    Reflect.deleteProperty(main, 'loadStage');
    enqueue({ run: (end) => end() }); // nobody waits for a missing page any more
  });
  return loadStage;
}

test.each([
  ['Move', () => answerMove(new Response('', { status: 403 })), page.ML[785]],
  ['Delete', () => answer('Locked by Ben'), 'Locked by Ben'],
])('a refused %s is not repeated: the page comes anew, before anything is saved', async (option, refuse, told) => {
  const loadStage = inMainPage();
  StgParams('115_1', option, '20,80,460,240,0', 1);
  StgParams('', 'DB', 'Save', 0);
  StgParams('155_1', 'HIDE', '4', 1);
  void refuse();
  await expect.poll(() => loadStage.mock.calls.length).toBe(1);
  expect(document.querySelector('dialog')?.textContent).toContain(told);
  StgParams('', 'DB', 'Save', 0);
  leaveCommandsBehind();
  expect(main.waitingDesignCommands?.commands.map(([, given]) => given)).toEqual(['HIDE', 'DB']);
  main.waitingDesignCommands = undefined;
  expect([posts.length + moves.length, main.bDashSaved]).toEqual([1, false]);

  closeMessage();
  loadStage.mock.lastCall?.[2]?.(''); // no page has come: this one still shows the change
  expect(posts.length + moves.length).toBe(2);
  const firstSave = vi.fn((end: () => void) => end());
  queueLeaving(true, firstSave, () => {}); // it can wait again
  expect(isSavingDesign()).toBe(true);
  if (option === 'Move') answerMove(new Response());
  else await answer();
  await expect.poll(() => options().at(-1)).toBe('HIDE');
  await answer();
  await answer();
  expect(firstSave).toHaveBeenCalled();
  expect(isSavingDesign()).toBe(false);
});

test('who leaves while the page comes anew goes at once, and a first save is asked for again', async () => {
  const loadStage = inMainPage();
  const save = vi.fn();
  const refuse = vi.fn();
  const leave = vi.fn<(stayed: () => void) => void>();
  StgParams('155_1', 'Move', '20,80,460,240,0', 0);
  answerMove(new Response('', { status: 403 }));
  await expect.poll(() => loadStage.mock.calls.length).toBe(1);
  closeMessage();
  queueLeaving(true, save, refuse);
  queueLeaving(false, leave);
  queueLeaving(false, leave); // for somewhere else
  expect([save, refuse, leave].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 2]);
  leave.mock.lastCall?.[0](); // they stay after all, perhaps with changes that the server has given up
  expect([loadStage.mock.calls.length, isDesignSettled()]).toEqual([2, false]);
  loadStage.mock.lastCall?.[2]?.('');
  expect(isDesignSettled()).toBe(true);
});

test.each([
  ['<script>var objUpd = parent</script>', 1],
  ['', 1], // it may have got through
  ['Locked by Ben', 0],
])('what a page takes over is sent once, and the page comes anew when any of it got through', async (text, loads) => {
  const loadStage = inMainPage().mockImplementation((_form, _address, stays) => stays?.(''));
  const commands = ['115_1', '115_2'].map((id): CommandCall => [id, 'Delete', '', 1]);
  main.waitingDesignCommands = { stage: page.nAuxStage, commands };
  goOnWithCommands();
  await answer('Locked by Ben');
  await answer(text);
  closeMessage();
  expect([options(), loadStage.mock.calls.length, isDesignSettled()]).toEqual([['Delete', 'Delete'], loads, true]);
});

test('a page that gets lost is asked for again: at once, and before the next step, without which nothing is saved', async () => {
  const loadStage = inMainPage();
  const loseNext = async (count: number) => {
    await expect.poll(() => loadStage.mock.calls.length).toBe(count);
    loadStage.mock.lastCall?.[2]?.('');
  };
  queueLeaving(true, (stayed) => stayed()); // an answer has asked for it
  await loseNext(1);
  StgParams('', 'DB', 'Save', 0);
  await loseNext(2);
  expect([posts, main.bDashSaved]).toEqual([[], false]);
  const refuse = vi.fn();
  queueLeaving(true, () => {}, refuse);
  expect([loadStage.mock.calls.length, refuse.mock.calls.length], 'no page takes over a first save').toEqual([3, 1]);
  await loseNext(3);
});

test('the answer to a move changes the page by the functions that are offered, and by nothing else', async () => {
  const UpdateValue = vi.fn();
  const close = vi.fn();
  Object.assign(window, { UpdateValue, close });
  StgParams('155_1', 'Move', '20,80,460,240,0', 0);
  answerMove(new Response("text/*EVALINI*/close(); var x = 1; UpdateValue('TD1', 'a;b');/*EVALFIN*/"));
  await expect.poll(() => UpdateValue.mock.calls).toEqual([['TD1', 'a;b']]);
  expect(close).not.toHaveBeenCalled();
});

test('when the answer to a change gets lost, the page comes anew with what the server has', async () => {
  Object.assign(main, { loadStage: vi.fn() }); // it would keep this page when none comes
  StgParams('115_1', 'Name', 'Turnover', 1);
  await answer('Database is not available');
  await expect.poll(() => posts.slice(1)).toEqual([expect.stringContaining(NEW_PAGE)]);
  Reflect.deleteProperty(main, 'loadStage');
});
