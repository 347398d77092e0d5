import { expect, test } from 'vitest';
import { ShowMsgModal } from './cubeLockedNotice';

test('one notice tells that the cube is locked, until it is answered', () => {
  document.body.innerHTML = '<div id="cubelocked"></div>';
  ShowMsgModal('divmsgmodal');
  expect(document.querySelector('[role=dialog]')).toBeNull();

  document.body.innerHTML = '<div id="cubelocked">1</div>';
  const shown = () =>
    Array.from(document.querySelectorAll<HTMLElement>('.notice, .notice-cover'), ({ style }) => style.display === '');
  ShowMsgModal('divmsgmodal');
  expect(document.querySelector('[role=dialog]')?.textContent).toContain('The data is being uploaded');
  expect(document.activeElement?.textContent).toBe('Ok');
  (document.activeElement as HTMLElement).click();
  expect(shown()).toEqual([false, false]);
  ShowMsgModal('divmsgmodal');
  expect(shown()).toEqual([true, true]);
});
