import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { askToSaveTyped, hasTypedValues } from '../../stage/typedValues/unsaved';
import { clearAllFilters } from './clearFilters';

test('who clears all filters and then stays with typed values has them again', () => {
  const tea = '[Product].[Key].[10]';
  const held = { paramDim_3_2: tea, MasterFilter: `3_XWDim_2_XWDim_${tea}_XWDim_TD1_12_Filter`, TD1_12_Filter: tea };
  const fields = Object.entries(held).map(([id, value]) => `<input id="${id}" value="${value}">`);
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div><form id="ScenForm">${fields.join('')}</form>
    <input name="TD2_inputValue" oldValue="5" value="8">`;
  const columns = { C1: Object.assign([], { 3: 4, 19: 7 }) };
  Object.assign(page, { sADims: ',paramDim_3_2', bLoading: 1, nAuxStage: 12 });
  page.aMetaTD = { TD2: Object.assign([], { 37: [1] }, columns) };
  Object.assign(window, { hasTypedValues, askToSaveTyped });
  const values = () => Object.fromEntries(Object.keys(held).map((id) => [id, fieldWithId(id)?.value]));
  clearAllFilters();
  expect(Object.values(values()).every((value) => value?.includes('XWSREMOVE'))).toBe(true);
  const buttons = [...document.querySelectorAll<HTMLElement>('dialog button')];
  buttons.find(({ textContent }) => textContent === page.ML[70])?.click();
  expect(values()).toEqual(held);
});

test('without a server, what follows a filter shows all members again', () => {
  document.body.innerHTML = '<i id="DIM1_MD_K">[Region].[Key].[1]</i><i id="DIM1_MD_I">paramDim_3_1</i>';
  const SaveDataDivEsc = vi.fn();
  vi.stubGlobal('SaveDataDivEsc', SaveDataDivEsc);
  Object.assign(page, { sADims: '1', bOffline: true });
  clearAllFilters();
  expect(SaveDataDivEsc.mock.calls).toEqual([[1, 'paramDim_3_1', 1, 0, '', 0, true]]);
  page.bOffline = false;
  vi.unstubAllGlobals();
});
