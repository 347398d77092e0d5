import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { ApplyFilters } from '../../stage/choices/applyAllFilters';
import { CaptureDescDim, CaptureKeyDim, SaveLikeDataDivEsc, ShowCaptureDesc } from './typedChoice';

const posts: string[] = [];
const valueIn = (id: string) => document.querySelector<HTMLInputElement>(`#${id}`)?.value;
const key = (keyCode: number) => new KeyboardEvent('keyup', { keyCode } as KeyboardEventInit);

function show(markup: string): void {
  Object.assign(page, { bLoading: 1, bOffline: false });
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div><form id="ScenForm">${markup}</form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(String(this.getAttribute('action')));
  });
}
afterEach(() => {
  posts.length = 0;
  vi.restoreAllMocks();
});

test('a typed key or search loads the dashboard with it', () => {
  show(`<input id="key"><input id="LikeInputDiv1" value="tea"><input id="paramDim_3_2_Like">
    <input type="checkbox" id="ckInit1"><input type="checkbox" id="ckCont1" checked>`);
  CaptureKeyDim('key', key(65));
  expect(posts).toEqual([]);
  CaptureKeyDim('key', key(13));
  SaveLikeDataDivEsc(1, 'paramDim_3_2');
  expect([posts.length, valueIn('key'), valueIn('paramDim_3_2_Like')]).toEqual([2, ' ', '%tea%']);
});

test('a typed description is searched once it is long enough', () => {
  show('<input id="CaptureDesc1"><i id="DIM1_CapDesc"></i><iframe id="DIM1"></iframe>');
  const Reload = vi.fn();
  Object.assign(document.querySelector('iframe')?.contentWindow ?? {}, { Reload });
  const input = document.querySelector('input') as HTMLInputElement;
  const type = (text: string, keyCode = 65) => {
    ShowCaptureDesc(1);
    input.value = text;
    CaptureDescDim(1, 3, key(keyCode));
    return [Reload.mock.calls.length, input.style.visibility];
  };
  expect([type('te'), type('tea'), type('t', 13), type('tea', 27)]).toEqual([
    [0, 'visible'],
    [1, 'hidden'],
    [2, 'hidden'],
    [2, 'hidden'],
  ]);
  expect(document.getElementById('DIM1_CapDesc')?.textContent).toBe('t');
});

test('without a server, panels whose filter was taken away go back to all members', () => {
  show(`<input id="paramDim_3_1_2" value="XWSREMOVE"><input id="paramDim_3_1" value="x">
    <input type="checkbox" id="tf_all_SHparamDim_3_1_2_Region"><input type="checkbox" id="tf_all_SHparamDim_3_1_Region">`);
  page.aDimKeys[3] = [1];
  page.aDimNames[3] = ['Region'];
  Object.assign(page, { bOffline: true, aMetaFilters: { SHparamDim_3_1_2: [3, '1'], SHparamDim_3_1: [3, '1'] } });
  ApplyFilters();
  const clicked = Array.from(document.querySelectorAll<HTMLInputElement>(':checked'), ({ id }) => id);
  expect([posts, clicked]).toEqual([[], ['tf_all_SHparamDim_3_1_2_Region']]);
  Object.assign(page, { bOffline: false, aMetaFilters: {} });
});
