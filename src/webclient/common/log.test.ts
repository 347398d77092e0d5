import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../page';
import { myLogDSave } from './forServerPages/logFile';
import { logFailure, myLogD } from './log';

afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(parent, { bJSLog: undefined });
  Object.assign(page, { bJSLog: false, debugDynamicChart: 1 });
});

test('writes while this page or its parent has logging on', () => {
  const written = vi.spyOn(console, 'log').mockReturnValue();
  myLogD('off');
  Object.assign(parent, { bJSLog: true });
  myLogD('by the parent');
  logFailure('Initialize', 'no answer');
  page.debugDynamicChart = 0;
  myLogD('switched off');
  expect(written.mock.calls.flat()).toEqual([
    'by the parent',
    'Error, function(Initialize),  no answer  Error description:',
  ]);
});

test('recorded texts and data are offered as a file, and a new log begins', async () => {
  const files: Promise<string>[] = [];
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    files.push(fetch(this.href).then((answer) => answer.text()));
  });
  page.bJSLog = true;
  const loop: unknown[] = [];
  loop.push(loop);
  for (const entry of ['==Nodes==', { name: 'Ávila' }, loop, 'GetFile', 'GetFile']) myLogDSave(entry);
  const [first, second] = await Promise.all(files);
  expect(first).toMatch(/^==Nodes==\n{\n {2}"name": "Ávila"\n}\n.*circular/);
  expect(second).toBe('');
});
