import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { withdrawPosts } from '../../common/requests/framePosts';
import { RemoveLoadingReport } from './loadingSign';
import { OpenReport } from './openReport';

test('a report opens in its frame with the filter, and as a file when the filter says so and the person may', () => {
  document.body.innerHTML = `<form id="ScenForm"><input id="key" name="key"><input id="bRep" name="bRep">
    <input id="FILTERS" name="FILTERS"></form><iframe id="ENL4"></iframe>`;
  const posts: string[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.target} ${this.getAttribute('action')} ${[...new FormData(this).values()]}`);
    withdrawPosts(this.target); // nothing waits for an answer
  });
  const refused = vi.spyOn(window, 'alert').mockReturnValue();
  Object.assign(page, { jsDir: '../../', bSeg_PDF: true, bSeg_PPT: false });
  for (const mark of ['', 'Exp_ZIP', 'Exp_PPT']) OpenReport('ENL4', 31, `[Region].[Key].[1]${mark}`);
  expect(posts).toEqual([
    'ENL4 ../../openfav.php 31,1,[Region].[Key].[1]',
    expect.stringMatching(/^ENL4 \.\.\/\.\.\/openfav\.php\?bZIP=1.* 31,1,\[Region]\.\[Key]\.\[1]$/),
  ]);
  expect(refused).toHaveBeenCalledOnce();
  OpenReport('ENL4', 31);
  OpenReport('ENL4', 31, 12);
  expect(posts.slice(2)).toEqual(['ENL4 ../../openfav.php 31,1,', 'ENL4 ../../openfav.php 31,1,12']);
  expect(document.querySelectorAll('#imgload_ENL4')).toHaveLength(1);
});

test('when a report does not come, the sign over its frame goes', async () => {
  document.body.innerHTML = `<form id="ScenForm"></form><iframe id="ENL4"></iframe>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {
    (document.getElementById('ENL4') as HTMLIFrameElement).srcdoc = '<input type="password">';
  });
  OpenReport('ENL4', 31, '');
  const sign = document.getElementById('imgload_ENL4');
  expect(sign?.style.display).toBe('');
  await expect.poll(() => sign?.style.display).toBe('none');
  expect(document.querySelector('dialog')?.textContent).toContain(page.ML[467]);
});

test('while the next report is on its way, the one before it has the sign over it', async () => {
  document.body.innerHTML = `<form id="ScenForm"><input id="FILTERS" name="FILTERS"></form><iframe id="ENL4"></iframe>`;
  const posts: string[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(String(new FormData(this).get('FILTERS')));
    if (posts.length === 1) (document.getElementById('ENL4') as HTMLIFrameElement).srcdoc = '<p>March</p>';
  });
  for (const month of ['March', 'February', 'January']) OpenReport('ENL4', 31, month);
  await expect.poll(() => posts).toEqual(['March', 'January']);
  RemoveLoadingReport('ENL4'); // the first report says that it is there
  expect(document.getElementById('imgload_ENL4')?.style.display).toBe('');
  withdrawPosts('ENL4');
});
