import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { postIntoUpdateFrame } from '../posts/updateFrame';
import { saveTable } from './tableValues';
import { askToSaveTyped, hasTypedValues } from './unsaved';

vi.mock('../posts/updateFrame');

test('what would replace values waits until they are saved; when they are not, they stay', async () => {
  const columns = { C1: Object.assign([], { 3: 4, 19: 7 }) };
  page.aMetaTD = { TD1: Object.assign([], { 37: [1] }, columns) };
  document.body.innerHTML = '<input name="TD1_inputValue" oldValue="5" strCombination="7_XWSepVal_14" value="8">';
  const ways: string[] = [];
  const saveAndGoOn = () => {
    saveTable('TD1');
    askToSaveTyped(
      () => ways.push('gone on'),
      (reason) => ways.push(reason),
    );
    return vi.mocked(postIntoUpdateFrame).mock.lastCall?.[1];
  };
  const refused = saveAndGoOn();
  expect([ways, hasTypedValues()]).toEqual([[], true]);
  refused?.failed?.('No room left', 'words');
  await expect.poll(() => ways).toEqual(['No room left']);
  expect(hasTypedValues()).toBe(true);
  saveAndGoOn()?.answered?.(undefined);
  await expect.poll(() => ways).toEqual(['No room left', 'gone on']);
  expect(hasTypedValues()).toBe(false);
});
