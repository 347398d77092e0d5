import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { frameNamed } from '../../common/requests/hiddenFrames';
import { saveTable } from './tableValues';
import { askToSaveTyped, hasTypedValues } from './unsaved';

test('what would replace values waits until they are saved; when they are not, they stay', async () => {
  const columns = { C1: Object.assign([], { 3: 4, 19: 7 }) };
  page.aMetaTD = { TD1: Object.assign([], { 37: [1] }, columns) };
  document.body.innerHTML = '<input name="TD1_inputValue" oldValue="5" strCombination="7_XWSepVal_14" value="8">';
  let answer = (_markup: string) => {};
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const frame = frameNamed(this.target);
    answer = (markup) => frame?.setAttribute('srcdoc', markup);
  });
  const ways: string[] = [];
  const saveAndGoOn = () => {
    saveTable('TD1');
    askToSaveTyped(
      () => ways.push('gone on'),
      (reason) => ways.push(reason),
    );
  };
  saveAndGoOn();
  expect([ways, hasTypedValues()]).toEqual([[], true]);
  answer('No room left');
  await expect.poll(() => ways).toEqual(['No room left']);
  expect(hasTypedValues()).toBe(true);
  saveAndGoOn();
  answer('<script>parent.aMetaTD</script>');
  await expect.poll(() => ways).toEqual(['No room left', 'gone on']);
  expect(hasTypedValues()).toBe(false);
});
