import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { fieldWithId, textOf } from '../../common/elements';
import { UpdStage } from '../choices/chosenField';
import { UpdStageSync } from '../rowFilters/clickedRow';
import { postIntoWindow, StageNW } from './newWindows';
import { execOperand } from './operands';
import { postPartialUpdate } from './partialUpdates';
import { GetTargetName } from './updateFrame';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';
import { StageSubmit } from './wholeStage';

const SELECTION = '3_XWSep2_1_XWSep2_[Region].[RegionKey].[7]';
/** It changes this page. */
const REPLY = '<script>var objUpd = parent</script>';
let posts: string[];

beforeEach(() => {
  posts = [];
  const modes = { nAuxStage: null, bLoading: 1, bMaySincFilters: true, bApplyFilters: 0, sLogginFrom: 'XYLAR' };
  Object.assign(window, modes, { ap_showWaitMessage: vi.fn() });
  document.body.innerHTML = `
    <div id="nStage">JOVREL_STAGE_12.php</div><span id="OPE2_F"></span><span id="OPD2_F"></span>
    <form id="ScenForm">
      ${['TDF1', 'currentMF', 'pOPE2', 'pOPD2', 'pOPE99'].map((id) => `<input id="${id}" name="${id}">`).join('')}
    </form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const fields = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    posts.push([this.target, this.getAttribute('action'), ...fields.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('until the dashboard has started, no change is sent and nothing waits', () => {
  page.bLoading = 0;
  StageSubmit();
  UpdStage('pOPE2', '1');
  UpdStageSync('TD1', 'TDF1', SELECTION);
  execOperand('pOPE2', '1', 'Sum');
  expect(posts).toEqual([]);
  expect(page.ap_showWaitMessage).not.toHaveBeenCalled();
});

test.each([
  { change: 'an operand', field: 'pOPE2', sent: 'frameUpdate JOVREL_STAGE_12_OPE2.php pOPE2=5' },
  { change: 'the operand of the page', field: 'pOPE99', sent: '_self JOVREL_STAGE_12.php pOPE99=5' },
  { change: 'an operand alone', field: 'pOPE2', solo: 1, sent: '_self JOVREL_STAGE_12.php pOPE2=5' },
  { change: 'a noted operand', field: 'pOPE2', mayApply: 0, sent: undefined },
  { change: 'a divisor that the page applies', field: 'pOPD2', followers: 'TXT1', sent: undefined },
  {
    change: 'the divisor of a painted table',
    field: 'pOPD2',
    followers: 'TXT1,TD9',
    sent: 'frameUpdate JOVREL_STAGE_12_OPD2.php pOPD2=5',
  },
])('$change sends $sent', ({ field, mayApply, solo, followers, sent }) => {
  document.body.insertAdjacentHTML('beforeend', '<div id="DTD9"><table></table></div>');
  page.aBISyncTo = followers ? { OPD2: followers } : {};
  execOperand(field, '5', 'Thousands', mayApply, solo);
  expect(posts).toEqual(sent ? [sent] : []);
  if (sent) return;
  expect(document.getElementById(`${field.slice(1)}_F`)?.textContent).toBe('Thousands');
  expect(page.ap_showWaitMessage, 'nothing is on its way').not.toHaveBeenLastCalledWith('waitDiv', 3);
});

test('what changed leads to no other page, as a text may name it', () => {
  UpdStageSync('/../delete_stage.php?StageDel=13&', 'TDF1', SELECTION);
  const part = '%2F..%2Fdelete_stage.php%3FStageDel%3D13%26';
  expect(posts).toEqual([`frameUpdate JOVREL_STAGE_12_${part}.php TDF1=${SELECTION}`]);
});

test('while an answer is on its way, which may bring new values, the server applies a divisor', () => {
  const { ap_showWaitMessage } = page;
  page.aBISyncTo = { OPD2: 'TXT1' };
  postPartialUpdate('paramDate_1');
  execOperand('pOPD2', '1000', 'Thousands');
  expect(ap_showWaitMessage).toHaveBeenLastCalledWith('waitDiv', 3);
});

test('without an answer a choice goes back to what shows', async () => {
  document.body.insertAdjacentHTML('beforeend', '<b id="CELL1">246,549</b>');
  page.aBISyncTo = { OPE2: 'CELL1' };
  const value = document.getElementById('CELL1') as HTMLElement;
  const chosen = () => ['OPE2_F', 'pOPE2'].map((id) => textOf(id) || fieldWithId(id)?.value);
  const answer = async (text: string) => {
    expect(value.ariaBusy).toBe('true');
    (document.getElementById(GetTargetName()) as HTMLIFrameElement).srcdoc = text;
    await expect.poll(() => value.ariaBusy).toBeNull();
    document.querySelector('dialog button')?.dispatchEvent(new MouseEvent('click'));
  };
  execOperand('pOPE2', '5', 'Sum');
  await answer(REPLY);
  execOperand('pOPE2', '7', 'Mean');
  expect(chosen()).toEqual(['Mean', '7']);
  await answer('Out of memory');
  expect(chosen()).toEqual(['Sum', '5']);
});

test.each([
  ['changes the page', '<script>parent.hidePogressPage()</script>', undefined],
  ['is followed by the next change', '<script>parent.hidePogressPage(); parent.ShowPogressPage()</script>', undefined],
  ['changes nothing', '<script></script>', page.ML[785]],
  ['is an error page', '<h1>Out of memory</h1>', 'Out of memory'],
])('a reply that %s ends the waiting, and a failure is told', async (_name, reply, told) => {
  document.body.insertAdjacentHTML('beforeend', '<i id="waitDiv" hidden>Please wait</i>');
  const sign = document.getElementById('waitDiv') as HTMLElement;
  const ap_showWaitMessage = (_id: string, mode: number) => {
    sign.hidden = mode === 0;
  };
  Object.assign(window, { ap_showWaitMessage, hidePogressPage, ShowPogressPage });
  postPartialUpdate('TD1');
  expect(sign.hidden).toBe(false);
  const frame = document.getElementById(GetTargetName()) as HTMLIFrameElement;
  frame.srcdoc = reply;
  await expect.poll(() => sign.hidden).toBe(true);
  const message = document.querySelector('dialog');
  expect(message?.querySelector('p')?.textContent).toBe(told);
  message?.querySelector('button')?.click();
});

test('a page in a window of its own gets the form', () => {
  vi.useFakeTimers({ now: new Date(2024, 4, 1, 14, 3, 9, 5) });
  vi.spyOn(window, 'open').mockReturnValue(null);
  StageNW('easmain2.php');
  expect(posts).toEqual(['mywindow14395 easmain2.php']);
  vi.useRealTimers();
});

test('another site gets the form once for each press, and no way back to this window', () => {
  const press = (address: string) => postIntoWindow(address, 'mywindow14395', 'width=300');
  const own = press('easmain2.php');
  expect(own?.opener).toBe(window);
  own?.close();
  const reports = press('https://reports.example/');
  expect([reports?.opener, press('https://reports.example/')]).toEqual([null, reports]);
  reports?.close();
  expect(posts).toEqual(['mywindow14395 easmain2.php', 'mywindow14395 https://reports.example/']);
});
