import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { Win } from '../../../../surroundings/ui/windows';
import { closeDialog } from '../../../common/dialogs/answering';
import { home } from './published';

const load = vi.spyOn(Win.prototype, 'load').mockImplementation(() => {});
const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
const StgParams = vi.fn();
const loadStage = vi.fn();
const callOffLeaving = vi.fn();
const isSavingDesign = vi.fn(() => false);
const queueLeaving = (_: boolean, leave: (stayed: () => void) => void) => leave(() => {});

const stage = () => document.querySelector('iframe')?.contentWindow as Window & { nAuxStage: number | null };
const explorer = () => document.getElementById('treeFrame') as HTMLIFrameElement;
const field = (id: string) => stage().document.getElementById(id) as HTMLInputElement;
const led = () => loadStage.mock.calls.map(([, address]) => address.replace(new URL('.', document.baseURI).href, ''));
const posts = () =>
  (submit.mock.contexts as HTMLFormElement[]).map((form) => `${form.target} ${form.getAttribute('action')}`);

/** A dashboard is being designed. */
function design(nAuxStage: number, bDashSaved: boolean): void {
  const channel = { StgParams, callOffLeaving, isSavingDesign, queueLeaving };
  Object.assign(stage(), { GetElementWithId: () => {}, jsDir: '', ...channel, nAuxStage });
  Object.assign(page, { bDashEditionMode: true, bDashSaved, nGroupStageExpand: 'GST_4' });
}

beforeEach(() => {
  page.objWDDialog?.close?.();
  vi.clearAllMocks();
  document.body.innerHTML =
    '<iframe id="mainFrame"></iframe><iframe id="treeFrame" style="width: 0; border: 0"></iframe><a tabName="users"></a>';
  const ids = ['ckid', 'dashsgroupkey', 'idStageName', 'idGroupKey', 'idImage', 'idCompOption'];
  const fields = ids.map((id) => `<input id="${id}" name="${id}">`).join('');
  stage().document.body.innerHTML = `<form id="ScenForm">${fields}</form><form id="idNewStgForm"></form><iframe id="frameUpdateSave"></iframe>`;
  Object.assign(window, home, { loadStage, openWindowDialog: () => {}, bWebDesigner: true });
});

/** Gives these answers, one to each question, and tells how many there were. */
function answering(...answers: string[]): () => number {
  const asked = vi.spyOn(ui, 'ask').mockImplementation(({ buttons }) => {
    const answer = answers.shift();
    buttons.find(({ label }) => label === answer)?.run?.();
  });
  asked.mockClear();
  return () => asked.mock.calls.length;
}

/** What the server's page in the workspace's window does. */
function inDialog(run: () => void): void {
  vi.stubGlobal('parent', window);
  run();
  vi.unstubAllGlobals();
}

const roads = { home: () => home.showHome(), group: () => home.showStagesGroup('GST_9') };

test.each([
  ['home', 70, true, [], [], ['home.php']],
  ['home', 70, false, ['No'], [], ['home.php']],
  ['home', 70, false, ['Yes'], ['gohome'], []],
  ['home', 70, false, ['closed'], [], []],
  ['group', 70, true, [], [], ['loadgroupsandstages.php']],
  ['group', 70, false, ['No'], [], ['loadgroupsandstages.php']],
  ['group', 70, false, ['Yes'], ['GoStagesGroup,GST_9'], []],
  ['group', -1, true, ['No'], [], ['loadgroupsandstages.php']],
] as const)(
  'the way to %s from dashboard %i, saved: %s, answered %j',
  (road, stageKey, isSaved, answers, saves, pages) => {
    design(stageKey, isSaved);
    const count = answering(...answers);
    roads[road]();
    expect(count()).toBe(answers.length);
    expect(StgParams.mock.calls).toEqual(saves.map((step) => [step, 'DB', 'Save', 0]));
    expect(led()).toEqual(pages);
  },
);

test('who cancels the name of a new dashboard is asked again before its changes are lost', () => {
  design(-1, false);
  answering('Yes', 'closed');
  home.showHome();
  expect(load.mock.lastCall).toEqual(['new_stage.php?newwd=1&dashsgroupkey=4&ckid=']);
  expect(field('idCompOption').value).toBe('gohome');
  inDialog(closeDialog);
  expect([led(), field('idCompOption').value, page.objWDDialog?.close]).toEqual([[], '', null]);

  answering('Yes', 'No');
  home.showStagesGroup('GST_9');
  expect(field('idCompOption').value).toBe('GoStagesGroup,GST_9');
  inDialog(closeDialog);
  expect([led(), field('dashsgroupkey').value]).toEqual([['loadgroupsandstages.php'], 'GST_9']);
});

test('a step that was cancelled does not follow the next save', () => {
  design(-1, true);
  home.saveNewStage('GST_4', 'OpenPreviewStg');
  inDialog(closeDialog);
  home.saveNewStage('GST_4');
  expect([field('idCompOption').value, led()]).toEqual(['', []]);
});

test('a first save that fails leaves the changes unsaved, and nobody leaves them behind meanwhile', async () => {
  design(-1, false);
  home.saveNewStage('GST_4');
  home.dcb_AMopenNewStg_stage('Sales_XWSNewStg_5_XWSNewStg_');
  expect([field('idStageName').value, page.nGroupStageExpand, page.bDashSaved]).toEqual(['Sales', 'GST_5', true]);
  expect(posts()).toEqual(['frameUpdateSave addnewstage.php']);
  const answers = stage().document.getElementById('frameUpdateSave') as HTMLIFrameElement;
  explorer().style.visibility = 'visible'; // it had led to the save, and would lead away without a question
  const asked = answering();
  isSavingDesign.mockReturnValueOnce(true);
  home.showHome();
  expect([asked(), led()]).toEqual([0, []]);
  answers.srcdoc = 'No room left';
  await expect.poll(() => page.bDashSaved).toBe(false);
  expect([explorer().style.visibility, callOffLeaving.mock.calls.length]).toEqual(['hidden', 1]);
  home.showHome();
  expect(asked()).toBe(2); // the first one told of the failure

  const told = answering(page.ML[69]);
  Object.assign(stage(), { queueLeaving: (_: boolean, _save: () => void, refuse: () => void) => refuse() });
  home.dcb_AMopenNewStg_stage('Sales_XWSNewStg_5_XWSNewStg_'); // the server has refused a change meanwhile
  expect([posts(), page.bDashSaved, told()]).toEqual([['frameUpdateSave addnewstage.php'], false, 1]);
  Object.assign(stage(), { queueLeaving });

  answers.remove(); // then the main page has it
  home.dcb_AMopenNewStg_stage('Sales_XWSNewStg_5_XWSNewStg_');
  expect(posts()).toEqual(Array(2).fill('frameUpdateSave addnewstage.php'));
});

test('a dashboard that comes anew while people name it does not count as saved, and can still be', () => {
  design(-1, false);
  document.body.insertAdjacentHTML('beforeend', '<div id="divDesignTBG9"></div>');
  const told = answering('Yes', page.ML[69]);
  home.showStagesGroup('GST_9');
  stage().document.body.replaceChildren();
  home.dcb_AMopenNewStg_stage('Sales_XWSNewStg_5_XWSNewStg_');
  expect([posts(), page.bDashSaved, told()]).toEqual([[], false, 2]);
  inDialog(closeDialog); // as also without a name
  const displayed = (part: string) => document.querySelector<HTMLElement>(part)?.style.display;
  expect(['#divDesignTBG9', '[tabName]'].map(displayed)).toEqual(['block', 'none']); // no guests before it is saved
});

test('a new dashboard opens from its choices', () => {
  design(0, true);
  home.addNewStage('4');
  expect(page.objWDDialog).toMatchObject({ id: 'new_stage', title: 'Dashboard[New]' });
  home.callbackAddNewStage('4', 3, 12, 2);
  expect([field('idStageName').value, field('idCompOption').value, page.nGroupStageExpand]).toEqual([
    '4_XWSNewStg_3_XWSNewStg_12_XWSNewStg_2',
    'NEWTEMPLATE',
    'GST_4',
  ]);
  expect([led(), page.objWDDialog?.close]).toEqual([['loadeditstage.php'], null]);
});

test.each([
  [70, ''],
  [-1, 'none'], // nobody can be invited before it is saved
])('where the next page does not come, people go on designing dashboard %i, without the explorer', (key, guests) => {
  design(key, true);
  page.bDashEditionMode = false; // a save has led here
  home.continueShowHome();
  expect([stage().nAuxStage, explorer().style.visibility]).toEqual([null, 'visible']);
  loadStage.mock.lastCall?.[2]('');
  expect([stage().nAuxStage, page.bDashEditionMode, explorer().style.visibility]).toEqual([key, true, 'hidden']);
  expect(document.querySelector<HTMLElement>('[tabName]')?.style.display).toBe(guests);
});

test('models have a manager of their own, and nobody is asked', () => {
  design(-1, false);
  const count = answering();
  home.showStagesGroup('Models');
  expect([led(), count()]).toEqual([['mmanager/main.php?JOVREL_SECTION=ModelCollection&workingmode=1&params='], 0]);
});
