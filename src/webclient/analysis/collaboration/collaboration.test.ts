/*
 * Stubs the browser's window, alert and form submission, calls both entry points once, and
 * compares the captured post with the numbers of opened windows and alerts.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddTask, New_Collab_Ana } from './collaboration';

test('messages and tasks about the analysis open in windows of their own, for those who may', () => {
  document.body.innerHTML =
    '<form id="ScenForm"><input id="EASMD" name="EASMD"></form><input id="EASMDBack" value="own">';
  Object.assign(page, { nCube: 3, bColaborativeAnalisis: true, bHarlune: false });
  const posts: string[] = [];
  vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(window, 'alert').mockReturnValue();
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.getAttribute('action')} ${[...new FormData(this).values()].join()}`);
  });
  New_Collab_Ana('4');
  AddTask();
  // Cube 3 and the "own" of EASMDBack make 2,3,own. EASMDBack itself stands outside the form, so
  // FormData leaves it out.
  expect(posts).toEqual(['collab_ana.php?tipo=4&opcion=new_message 2,3,own']);
  expect([vi.mocked(window.open).mock.calls.length, vi.mocked(window.alert).mock.calls.length]).toEqual([1, 1]);
  vi.restoreAllMocks();
});
