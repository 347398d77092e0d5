import { beforeEach, expect, test } from 'vitest';
import { clearSteadyMobileMsg, MSG_STRAIGHTFORWARD, MSG_WITH_OVERLAY, steadyMobileMessage, waiting } from './wait';

const shown = (): string | null => {
  const box = document.querySelector('device-controls')?.shadowRoot?.querySelector<HTMLElement>('.progress');
  const { firstChild, lastElementChild } = box as HTMLElement;
  const bar = (lastElementChild as HTMLProgressElement).getAttribute('value');
  return box?.hidden ? null : `${firstChild?.textContent} ${bar === null ? 'circle' : bar}`;
};
const isCovered = () => !document.getElementById('overlay')?.hidden;

beforeEach(() => {
  document.body.innerHTML = '<div id="overlay" hidden></div>';
  Object.assign(waiting, { bShowLoadingMsg: false, XWsplashInfo: true });
  clearSteadyMobileMsg();
});

test('a message shows when its caller insists, and in the background only when it is straightforward', () => {
  steadyMobileMessage('Signing in', MSG_WITH_OVERLAY | MSG_STRAIGHTFORWARD);
  expect([shown(), isCovered()]).toEqual([null, false]);

  waiting.XWsplashInfo = false;
  steadyMobileMessage('Building', MSG_WITH_OVERLAY, false, true);
  expect([shown(), isCovered()]).toEqual([null, false]);

  steadyMobileMessage('Copying', MSG_WITH_OVERLAY | MSG_STRAIGHTFORWARD, false, true);
  expect([shown(), isCovered()]).toEqual(['Copying circle', true]);
  clearSteadyMobileMsg();
  expect([shown(), isCovered()]).toEqual([null, false]);
});

test('progress moves one bar, and the next message is a circle again', () => {
  const show = (text: string, isProgress = true) => {
    steadyMobileMessage(text, 0, isProgress, true);
    return shown();
  };
  expect(show('Loading', false)).toBe('Loading circle');
  expect(show('Server:_MSGSEP_7% of 3 tables')).toBe('Server: 0.07');
  expect(show('Server:_MSGSEP_100%')).toBe('Server: 1');
  expect(show('Loading', false)).toBe('Loading circle');
});
