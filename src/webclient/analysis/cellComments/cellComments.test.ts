import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { ProcessComms, SetCommentModalValues } from './comments';
import { ProcessBPM } from './processItems';

const KEY = 'Mar 2024_XWCOMM_Ana_XWCOMM_2024-03-05_XWCOMM_3';

let posts: string[];

beforeEach(() => {
  posts = [];
  const table = { aCoslIDs: [], _GetNextComm: () => 4 };
  const clicked = { IdCell: '1_XWF_2024-03-01', aDesc_Comms: { [KEY]: 'color: red_XWStyle_Late' } };
  Object.assign(page, { ...clicked, sUserName: 'Eva', sFechaActual: '2024-03-06', oEASJovrelTable: table });
  Object.assign(page, { bNewEas: false, jsDir: '', sTarget: '_self', DestPage: 'eas.php' });
  const names = ['EASMD', 'EASOption', 'EASNewValue'];
  document.body.innerHTML = `
    <form id="ScenForm" method="post">${names.map((name) => `<input id="${name}" name="${name}">`).join('')}</form>
    <input id="EASMDBack" value="own"><iframe id="frameUpdate" name="frameUpdate"></iframe>`;
  vi.spyOn(window, 'open').mockReturnValue({ closed: true } as Window);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.target, this.getAttribute('action'), ...new FormData(this).values()].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('comments are added, changed and deleted by the server, which answers with the analysis', () => {
  const added = '1_XWF_2024-03-01_XWCOMM_Eva_XWCOMM_2024-03-06_XWCOMM_4';
  SetCommentModalValues('', ['COM_ADD', added]);
  SetCommentModalValues('Good', ['COM_ADD', added]);
  SetCommentModalValues('Later', [`COM_EDT${KEY}`, `1_XWF_${KEY}`]);
  ProcessComms(`COM_DEL${KEY}`);
  expect(posts).toEqual([
    `_self eas.php own AddComm ${added}_XWSep_Good`,
    `_self eas.php own EditComm 1_XWF_${KEY}_XWSep_Later`,
    `_self eas.php own DelComm 1_XWF_${KEY}`,
  ]);
});

test('the dialog for a comment shows its text in its look', () => {
  ProcessComms(`COM_EDT${KEY}`);
  expect(vi.mocked(window.open).mock.lastCall?.[0]).toContain('comment.php?commStyle=color%3A%20red&ckid=');
  expect(page._dlgInput).toEqual([window, 'Late']);
});

test('an item of a process has a window of its own, and is deleted beside the analysis', () => {
  ProcessBPM('BPM_NEW_5');
  ProcessBPM('BPM_EDIT_5_9');
  const opened = vi.mocked(window.open).mock.calls.map(([address, name]) => [String(address).split('/bpm/')[1], name]);
  expect(opened).toEqual([
    ['bpmMain.php?a=0&p=0&i=5&_child=:child:', 'bpmBPM_NEW_5'],
    ['bpmMain.php?a=1&i=5&p=9&_child=:child:', 'bpmBPM_EDIT_5_9'],
  ]);
  ProcessBPM('BPM_DEL_5_9');
  expect(posts).toEqual([expect.stringMatching(/^frameUpdate bpm\/bpmMain\.php\?a=7&p=9 /)]);
});
