import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { OpenReport, ProcessLinkRep } from './reports';

let posts: string[];

beforeEach(() => {
  posts = [];
  Object.assign(page, { bSeg_PDF: true, bSeg_PPT: false });
  document.body.innerHTML = `
    <form id="ScenForm"><input id="FILTERS" name="FILTERS"></form>
    <form id="Flink_report" name="Flink_report" action="link.php"><input name="key"><input name="FILTERS"></form>`;
  vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(window, 'alert').mockReturnValue();
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const target = this.target.replace(/^mywindow\d+$/, 'window');
    posts.push([target, this.getAttribute('action'), ...new FormData(this).values()].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('a report opens with its filter, as the first file that this asks for, if the person may have it', () => {
  OpenReport('', '31', 'Exp_XLS[Region]Exp_PDFHTML');
  OpenReport('framebody', 31);
  OpenReport('', 31, 'Exp_PPT');
  expect(posts).toEqual([
    expect.stringMatching(/^window openfav\.php\?key=31&bRep=1&bPDF=1&pdf_fmt=html\S* Exp_XLS\[Region]$/),
    'framebody openfav.php?key=31&bRep=1 ',
  ]);
  expect(window.alert).toHaveBeenCalledOnce();
  expect(window.open).toHaveBeenCalledOnce();
});

test('a report that is linked to the clicked value gets its filter, once', () => {
  page.objClicked = document.createElement('td');
  page.objClicked.setAttribute('LinkRep5', '_#XWQuote#_Tea_#xwquote#_');
  ProcessLinkRep('5');
  ProcessLinkRep('5');
  expect(posts).toEqual(["window link.php 5 'Tea'"]);
});
