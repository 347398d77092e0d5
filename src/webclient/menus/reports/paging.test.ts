import { afterEach, expect, test, vi } from 'vitest';
import { EASPag } from './paging';

afterEach(() => {
  vi.restoreAllMocks();
  Reflect.deleteProperty(parent, 'postAnalysis');
});

test('a report goes to its first page, back, on, and to a page by its number; meanwhile it is the same page', () => {
  document.body.innerHTML = `<form id="ScenForm" target="_top"><input id="ReportPageNo" name="ReportPageNo" value="1">
    <input id="nReportPageNo"><input id="ReportPort" value="80"><input id="nReportPort" name="port"></form>`;
  const form = document.getElementById('ScenForm') as HTMLFormElement;
  const posts: unknown[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {
    posts.push([form.getAttribute('action'), form.target, ...new FormData(form).values()].join(' '));
  });
  for (const step of [0, 1, 2, '7']) EASPag(step);
  expect(posts).toEqual([1, 1, 2, 7].map((page) => `reportclient.php _self ${page} 80`));
  expect([form.getAttribute('action'), form.target, ...new FormData(form).values()]).toEqual([
    'report.php',
    '_top',
    '1',
    '80',
  ]);
  const postAnalysis = vi.fn();
  Object.assign(parent, { postAnalysis });
  EASPag(2);
  expect([postAnalysis.mock.calls, posts.length]).toEqual([[[form, 'reportclient.php']], 4]);
});
