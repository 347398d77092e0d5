import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../page';
import { device } from '../device';
import { modeKey } from '../signIn/mode';
import { openTestApp } from '../stages/testApp';
import { closeCurrentFS, showCloseFSToolbar } from './fullScreen';
import { handlerPostMessage } from './messageRelay';
import { resetToDefaultSettings, setBackgroundStyleToPage } from './stageReport';

afterEach(() => vi.restoreAllMocks());

test('the dashboard hears only the signed-in server', () => {
  const { stage } = openTestApp();
  const postMessage = vi.spyOn(stage, 'postMessage').mockImplementation(() => {});
  const hear = (origin: string) => handlerPostMessage(new MessageEvent('message', { data: origin, origin }));
  hear('https://bi.example');
  localStorage.setItem(modeKey('fullCheckURL'), 'https://bi.example/xylar/check.php?user=7');
  for (const origin of ['https://bi.example', 'http://bi.example', 'https://bi.example:8443', 'null']) hear(origin);
  expect(postMessage.mock.calls).toEqual([['https://bi.example', device.files.pageOrigin]]);
});

test('the room around the dashboard has its colours until another one comes', () => {
  const { stage } = openTestApp();
  const room = document.querySelector<HTMLElement>('.content');
  stage.document.body.style.cssText = 'background: rgb(1, 2, 3) url("data:,") repeat-x';
  setBackgroundStyleToPage(stage.document.body);
  setBackgroundStyleToPage(undefined);
  expect(room?.style.cssText).toBe(
    'background-image: url("data:,"); background-repeat: repeat-x; background-color: rgb(1, 2, 3);',
  );
  resetToDefaultSettings();
  expect(room?.style.cssText).toBe('');
});

test('a view in full screen closes once, by what the dashboard has left for it', () => {
  const close = vi.fn();
  page.close_fs_functions = { contfs_CH1: close };
  showCloseFSToolbar('contfs_CH1');
  closeCurrentFS();
  closeCurrentFS();
  expect(close).toHaveBeenCalledOnce();
});
