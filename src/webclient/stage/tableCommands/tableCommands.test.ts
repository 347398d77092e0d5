import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { withdrawPosts } from '../../common/requests/framePosts';
import { LONG_SILENCE } from '../../common/requests/patience';
import { NFT_Indicator } from '../../table/model/codes';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { execOperand } from '../posts/operands';
import { GetTargetName } from '../posts/updateFrame';
import { EASParamsNW } from './analysisPage';
import { commandTable } from './commandsForServer';
import { setTBDragDrop } from './dropContext';
import { RestoreEAS, Save_Delete_Esc } from './savedVersion';
import { aimAt } from './target';

let posts: string[];

/** A definition that tells which of its fields were changed. */
const definition = Array.from({ length: 179 }, () => '').join('|');
const changedFields = () => {
  const [, posted = ''] = /EASMD=(.*?)(?: EAS|$)/.exec(posts[0] ?? '') ?? [];
  return posted.split('|').flatMap((field, position) => (position > 0 && field ? [`${position}: ${field}`] : []));
};

beforeEach(() => {
  posts = [];
  const fields = ['EASTD', 'TD1Option', 'TD1Value', 'TD1_12', 'EASMD', 'EASOption', 'EASNewValue'];
  Object.assign(page, { bDesigner: false, bCompServer: false, aMetaTD: {}, nAuxStage: 12 });
  document.body.innerHTML = `
    <div id="nStage">JOVREL_STAGE_12.php</div><div id="TD1">2,3,${definition}</div>
    <input id="TD1_R2" value="${definition}"><div id="DTD1_R2" style="visibility: visible"></div>
    <form id="ScenForm">${fields.map((id) => `<input id="${id}" name="${id}">`).join('')}</form>`;
  vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const filled = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    posts.push([this.getAttribute('action'), ...filled.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('a command goes to the server with its table, and leaves the form as it was', () => {
  commandTable('TD1', 'SubDim', '4');
  commandTable('TD2', 'SubDim', '4'); // not on the page
  expect(posts).toEqual(['../../eassolo.php EASTD=TD1 TD1Option=SubDim TD1Value=4']);
  expect(document.querySelector<HTMLInputElement>('#TD1Option')?.value).toBe('');
});

test('a command asks for what shows, also before or after a choice that gets no answer', async () => {
  const operand = document.createElement('input');
  document.getElementById('ScenForm')?.append(Object.assign(operand, { id: 'pOPE2', name: 'pOPE2', value: '5' }));
  Object.assign(page, { bLoading: 1, bMaySincFilters: true, bApplyFilters: 0, aBISyncTo: {} });
  const sorted = /^\.\.\/\.\.\/eassolo\.php .*pOPE2=5$/;
  execOperand('pOPE2', '7', 'Mean');
  commandTable('TD1', 'SubDim', '4');
  (document.getElementById(GetTargetName()) as HTMLIFrameElement).srcdoc = 'Out of memory';
  await expect.poll(() => posts.at(-1)).toMatch(sorted);
  document.querySelector<HTMLElement>('dialog button')?.click();
  withdrawPosts(GetTargetName());

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  execOperand('pOPE2', '7', 'Mean');
  await vi.advanceTimersByTimeAsync(LONG_SILENCE);
  vi.useRealTimers();
  commandTable('TD1', 'SubDim', '4');
  expect(posts.at(-1)).toMatch(sorted);
  withdrawPosts(GetTargetName());
});

test('in the designer a command changes the design of the component', () => {
  const StgParams = vi.fn();
  Object.assign(window, { StgParams });
  page.bDesigner = true;
  for (const id of ['TD103', 'TD7_2', 'CELLP4']) commandTable(id, 'HIDE', '4');
  expect(StgParams.mock.calls).toEqual(['82_3', '155_7', '115_4'].map((id) => [id, 'HIDE', '4', 1]));
  expect(posts).toEqual([]);
});

test.each([
  { word: 'RowNavEAS', changes: ['47: 0', '74: 1'] },
  { word: 'RowNavEASChart', changes: ['74: 1', '178: 1'] },
  { word: 'OthersNav', copies: 2, changes: ['20: 0', '74: 1'] },
])('an analysis opens with the table that shows: $word', ({ word, copies = 0, changes }) => {
  page.aMetaTD = { TD1: Object.assign([], { 44: 3, 79: copies }) };
  aimAt('TD1');
  EASParamsNW(word, '2');
  expect(posts[0]).toMatch(/^\.\.\/\.\.\/easmain2\.php EASMD=2,3,\|/);
  expect(changedFields()).toEqual(changes);
});

test('a table whose cube the page leaves out is of no cube', () => {
  page.aMetaTD = { TD1: Object.assign([], { 79: 2 }) };
  aimAt('TD1');
  EASParamsNW('OthersNav', '2');
  expect(posts[0]).toContain('EASMD=2,0,|');
});

test("a person's own version is saved, and forgotten for the one that was saved", () => {
  Save_Delete_Esc('Save,TD1_12');
  expect(posts[0]).toMatch(/^\.\.\/\.\.\/save_esc\.php EASMD=2,3,\|+ EASOption=Save EASNewValue=TD1_12$/);
  page.bCompServer = true;
  RestoreEAS('TD1_12');
  expect(posts.at(-1)).toBe('JOVREL_STAGE_12_CS.php');
});

test('the drop rules find the table that something was dropped on', () => {
  const hDD = vi.fn();
  Object.assign(window, { hDD });
  page.aMetaTD = { TD1: Object.assign([], { 44: 3, 55: '2,8', 56: 2 }) };
  setTBDragDrop('drop', 1, 4, 7, 'TD9');
  expect(hDD).not.toHaveBeenCalled();
  setTBDragDrop('drop', 1, 4, 7, 'TD1');
  expect(hDD).toHaveBeenCalledWith('drop', 1, 4, 7);
  expect(window).toMatchObject({
    nCube: 3,
    sDims: '2,8',
    nDims: 2,
    nInds: 0,
    sTBPeriod_Key: -1,
    TDOption: 'TD1Option',
  });
  // A column was duplicated since the server told of the table.
  page.aMetaTD.TD1 = Object.assign([], { 57: 1 });
  setTableWithId('TD1', tableOf({ nType: NFT_Indicator, nKey: 11 }, { nType: NFT_Indicator, nKey: 11 }));
  setTBDragDrop('drop', 1, 4, 7, 'TD1');
  expect(page.nInds).toBe(2);
});
