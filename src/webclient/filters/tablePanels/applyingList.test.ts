import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { setFilterShowHide } from './applyingList';

afterEach(() => vi.restoreAllMocks());

test('a list of members refills what follows it, or has the server do it', () => {
  const fields = ['paramDim_3_8', 'DescparamDim_3_8'].map((id) => `<input id="${id}" name="${id}">`);
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div><p id="TXT1"></p>
    <form id="ScenForm">${fields.join('')}</form>`;
  const posts: unknown[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), ...new FormData(this).values()]);
  });
  Object.assign(page, { bMaySincFilters: true, bApplyFilters: 0, aMetaFilters: {} });
  page.aDimKeys[3] = [8];
  page.aDimFNames[3] = ['[Product].[Key]'];
  page.aMetaFilters.SHparamDim_3_8 = [3, '8', '', '', '', '', '', 4];
  page.aBISyncTo = { DIM4: 'TXT1' };
  setFilterShowHide('SHparamDim_3_8', ['[Product].[Key].[5]'], ['Product: Tea']);
  expect([posts, document.getElementById('TXT1')?.textContent]).toEqual([[], 'Product: Tea']);
  page.aBISyncTo = { DIM4: 'TD1Unknown,nothing' };
  setFilterShowHide('SHparamDim_3_8', ['', 'XWSREMOVE'], ['', '']);
  expect(posts).toEqual([['JOVREL_STAGE_12_paramDim_3_8.php', '_XWSep_XWSREMOVE', 'All']]);
});
