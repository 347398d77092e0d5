import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { Tiles } from '../../../../surroundings/ui/tiles';
import { Win } from '../../../../surroundings/ui/windows';
import { closeDialog, setDialogReturnValue } from '../../../common/dialogs/answering';
import { moveDash, retrieveMoveDash, retrieveRenameMoveDash } from './moving';
import { dashboardActions } from './published';

/** What each request sent, and how it is answered. */
let requests: { address: string; fields: Record<string, string>; answer: (reply: object) => void }[];
let tiles: Tiles;
vi.spyOn(Win.prototype, 'load').mockImplementation(() => {});
const alerted = vi.spyOn(window, 'alert').mockImplementation(() => {});

const item = (stage: number) => `STA,JOVREL_STAGE_${stage}.php`;
const names = () => Array.from(tiles.element.querySelectorAll('label'), ({ textContent }) => textContent);
const lists = (keys: string) => ({
  taEscKeys: keys,
  taEscGroupKeys: '["GST_1","GST_2"]',
  taEscGroupUserKeys: '[7,7]',
  taEscNames: `['Sales','R&D']`,
  taEscGroupNames: '["Mine","Ours"]',
  taEscTypes: '[0,0]',
});

beforeEach(() => {
  page.objWDDialog?.close?.();
  requests = [];
  alerted.mockClear();
  document.body.innerHTML = '<iframe id="mainFrame"></iframe>';
  const stage = document.querySelector('iframe')?.contentWindow as Window;
  tiles = new Tiles(document.body);
  for (const [key, description] of [
    [70, 'Sales'],
    [71, 'Costs'],
  ] as const)
    tiles.add({ id: item(key), description, picture: '' });
  Object.assign(stage, { objListDataViewStages: tiles });
  Object.assign(window, dashboardActions, { openWindowDialog: () => {}, newwd: true, nGroupStageExpand: 'GST_1' });
  Object.assign(page, { aEscKeys: [70, 71, 72], aUserKeys: [7, 8], aUserDescs: ['', 'Me', 'Ana'] });
  vi.spyOn(window, 'fetch').mockImplementation((input, request) => {
    const { pathname, searchParams } = new URL(String(input), location.href);
    const fields = Object.fromEntries(new URLSearchParams(String(request?.body)));
    return new Promise((resolve) => {
      const answer = (reply: object) =>
        resolve(new Response(`${searchParams.get('jsonpCallback')}(${JSON.stringify(reply)})`));
      requests.push({ address: pathname.split('/').at(-1) ?? '', fields, answer });
    });
  });
});
afterEach(() => vi.mocked(window.fetch).mockRestore());

/** What the server's page in the workspace's window does. */
function inDialog(run: () => void): void {
  vi.stubGlobal('parent', window);
  run();
  vi.unstubAllGlobals();
}

const select = () => tiles.element.querySelector('input')?.click();

/** Answers the last request, once there are so many. */
async function answer(count: number, reply: object): Promise<void> {
  await expect.poll(() => requests.length).toBe(count);
  requests.at(-1)?.answer(reply);
}

test('a copy is made in two steps, and shows in its group', async () => {
  select();
  dashboardActions.CopyDash(8);
  await answer(1, {
    soption: 'EXPORT_DASH:',
    sinfo: 'User::8_XWSep_Stage::90_XWSep_DashName::A_XWSep::_B_XWSep_CveGpoDash::1',
  });
  const sinfo = 'ReloadTree::1_XWSep_CveDash::90';
  await answer(2, { soption: 'EXPORTPHPEND', sinfo, CveGpoDash: 1, sStageName: '<b>A</b>', ...lists('[70,90]') });
  await expect.poll(names).toEqual(['Sales', 'Costs', '<b>A</b>']);
  expect(requests.map(({ address, fields }) => [address, fields])).toEqual([
    [
      'dash_copy.php',
      { dashCopy: '', Stage: '70', BftUser: '8', EASNewValue: '', EASOption: '', StageDest: '', newwd: '1' },
    ],
    [
      'loadeditstage.php',
      {
        dashExport: '',
        EASNewValue: 'A::B',
        BftUser: '8',
        CompNewValue: '90',
        CompOption: 'EXPORTPHP',
        CveGpoDash: '1',
        nStageCopy: '70',
        newwd: '1',
      },
    ],
  ]);
  expect([page.aEscKeys, page.aEscNames]).toEqual([
    [70, 90],
    ['Sales', 'R&D'],
  ]);
});

test('a move into another group ends with the deletion of the original', async () => {
  select();
  dashboardActions.CopyDash(7, null, null, 2);
  await answer(1, { soption: 'RENAME_DASH:Sales', sinfo: 'User::7' });
  await expect.poll(() => page._dlgInput?.[4]).toMatch(/^Sales\(\d+\)$/);
  inDialog(() => {
    setDialogReturnValue('Sales 2');
    closeDialog();
  });
  await answer(2, {
    soption: 'EXPORTPHPEND',
    sinfo: 'ReloadTree::1_XWSep_CveDash::90',
    CveGpoDash: 2,
    ...lists('[71,90]'),
  });
  await answer(3, { itemDataView: item(70), ...lists('[71,90]') });
  await expect.poll(names).toEqual(['Costs']);
  expect(requests.slice(1).map(({ fields }) => fields)).toMatchObject([
    { EASNewValue: 'Sales 2', EASOption: 'RENAME', StageDest: '2' },
    { StageDel: '70', bGoDef: '0' },
  ]);
  expect([page.moveStage, page.stageToMove]).toEqual([false, '']);
});

test('what is selected meanwhile stays where it is', async () => {
  const selectOther = () => tiles.element.querySelectorAll('input')[1]?.click();
  const rename = () =>
    inDialog(() => {
      setDialogReturnValue('Sales 2');
      closeDialog();
    });
  select();
  dashboardActions.CopyDash(7, null, null, 2);
  selectOther();
  await answer(1, { soption: 'RENAME_DASH:Sales', sinfo: 'User::7' });
  await expect.poll(() => page.objWDDialog?.close).toBeTruthy();
  rename();
  await answer(2, { soption: 'EXPORT_DASH:' });
  await answer(3, { soption: 'EXPORTPHPEND', sinfo: 'ReloadTree::1_XWSep_CveDash::90', CveGpoDash: 2 });
  await answer(4, { error: true });
  expect(requests.map(({ fields }) => fields.Stage ?? fields.nStageCopy ?? fields.StageDel)).toEqual(
    Array(4).fill('70'),
  );

  select();
  dashboardActions.moveDash(7, 2);
  selectOther();
  await answer(5, { error: true, errmsg: 'RENAME_DASH:Sales', errinfo: 'User::7', gpo_dash_key: 2 });
  await expect.poll(() => page._dlgCallback).toBe(retrieveRenameMoveDash);
  rename();
  await answer(6, { error: true });
  expect(requests.at(-1)?.fields).toMatchObject({ dash_key: '70', dash_name: 'Sales 2' });
});

test('a copy that an answer has begun shows that it is on its way, though its dialog ends that sign', async () => {
  let isBusy = false;
  const cell = { progressOn: () => (isBusy = true), progressOff: () => (isBusy = false) };
  page.objMainLayout = { cells: () => cell } as never;
  select();
  dashboardActions.CopyDash(7);
  await answer(1, { soption: 'RENAME_DASH:Sales', sinfo: 'User::7' });
  await expect.poll(() => page.objWDDialog?.close).toBeTruthy();
  inDialog(() => {
    setDialogReturnValue('Sales 2');
    closeDialog(null, true);
  });
  await expect.poll(() => requests.length).toBe(2);
  expect(isBusy).toBe(true);
  await answer(2, { error: true });
  await expect.poll(() => isBusy).toBe(false);
  page.objMainLayout = null;
});

test.each([
  ['its question is closed', { soption: 'REPLACE_RENAME:Sales', sinfo: 'User::7_XWSep_GpoDashName::Ours' }],
  ['the server refuses it', { error: true, errmsg: 'No right' }],
  ['the copy stays in the group', { soption: 'EXPORTPHPEND', sinfo: 'ReloadTree::1_XWSep_CveDash::90', CveGpoDash: 1 }],
])('a move ends without a deletion when %s', async (_, reply) => {
  select();
  dashboardActions.CopyDash(7, null, null, 2);
  await answer(1, reply);
  await expect.poll(() => !page.moveStage || page.objWDDialog?.close).toBeTruthy();
  inDialog(closeDialog);
  expect([page.moveStage, page.stageToMove, requests.length]).toEqual([false, '', 1]);
});

test('a dashboard whose name is taken moves under another one', async () => {
  moveDash(7, 2); // none is selected
  select();
  moveDash(7, 2);
  moveDash(7, 2); // a double click
  const refusal = { error: true, errmsg: 'RENAME_DASH:Sales', errinfo: 'User::7', gpo_dash_key: 2 };
  await answer(1, refusal);
  await expect.poll(() => page._dlgCallback).toBe(retrieveRenameMoveDash);
  inDialog(() => {
    setDialogReturnValue('Sales 2');
    closeDialog();
  });
  await answer(2, refusal);
  await expect.poll(() => page._dlgCallback).toBe(retrieveRenameMoveDash);
  inDialog(closeDialog);
  expect(requests.map(({ fields }) => fields)).toMatchObject([
    { dash_key: '70', dash_name: '', gpo_dash_key: '2', BftUser: '7', itemDataView: item(70) },
    { dash_name: 'Sales 2' },
  ]);
  retrieveMoveDash({ itemDataView: item(70), ...lists('[71]') });
  expect([names(), page.aEscKeys]).toEqual([['Costs'], [71]]);
});
