/*
 * Exports an analysis and a report in each way that differs, and looks at what would reach the
 * server. The submit mock turns every form post into an entry of `posts`, and watchDialogs
 * collects the dialogs in which a report's sections are chosen, for the tests to answer or cancel.
 * The fields must be read during submit, because postExport resets them right afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { english } from '../../common/texts/english';
import { ExportCSV, ExportExcel, ExportPDF, ExportXML } from './exports';

const SECTIONS = 'Title_XWSepName_Title_XWSepElement_1_XWSepName_Sales_XWSepElement_2_XWSepName_Costs';
const AT_REST = { excel: '0', pdf: '0', xml: '0', pdf_fmt: 'html', iSectionsExport: '' };

let posts: Record<string, unknown>[];
let dialogs: TestDialog[];
const fields = () => Object.fromEntries(new FormData(document.forms[0]));

beforeEach(() => {
  posts = [];
  Object.assign(page, { ML: english, IsReport: false, bSeg_Excel: 1, sSectionsExport: SECTIONS, bLoading: 1 });
  // EASMDBack stands outside the form, so its value is sent only if the export copies it into
  // EASMD.
  document.body.innerHTML = `
    <form id="ScenForm">${['EASMD', 'EASOption', ...Object.keys(AT_REST)].map((name) => `<input id="${name}" name="${name}">`).join('')}</form>
    <input id="EASMDBack" value="changed">`;
  dialogs = watchDialogs();
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    // Empty fields and "0" are dropped, which leaves what an export has set, and pdf_fmt, whose
    // resting value is "html".
    const sent = Array.from(new FormData(this)).filter(([, value]) => value !== '' && value !== '0');
    posts.push({ to: `${this.target} ${this.getAttribute('action')}`, ...Object.fromEntries(sent) });
  });
});
afterEach(() => vi.restoreAllMocks());

test('an analysis is exported as it is now, into a window of its own, and its form is at rest again', () => {
  ExportPDF('img');
  ExportXML();
  const to = expect.stringMatching(/^_blank report\.php\?mywindow\d+=1$/);
  expect(posts).toEqual([
    { to, EASMD: 'changed', pdf: '1', pdf_fmt: 'img' },
    { to, EASMD: 'changed', xml: '1', pdf_fmt: 'html' },
  ]);
  expect(fields()).toMatchObject(AT_REST);
  expect(document.forms[0]?.target).toBe('_self');
});

test('a spreadsheet needs its right, and the page writes one only of the data that it has', () => {
  const table = { aCoslIDs: [], bStartSetCells: 2, bEditionMode: false, _ExportCSV: vi.fn() };
  page.oEASJovrelTable = table as never;
  ExportCSV();
  // With its cells set and no editing, the table writes the file itself and nothing is posted.
  expect([table._ExportCSV.mock.calls.length, posts]).toEqual([1, []]);
  table.bEditionMode = true;
  ExportCSV();
  // The string "0" must count as not set, although it is truthy in JavaScript.
  Object.assign(table, { bEditionMode: false, bStartSetCells: '0' }); // as a server's page may write it
  ExportCSV();
  expect(posts).toMatchObject([{ EASOption: 'CSV', EASMD: 'changed' }, { EASOption: 'CSV' }]);
  // Without the right both functions return at once, so the count stays at two.
  page.bSeg_Excel = 0;
  ExportCSV();
  ExportExcel();
  expect(posts.length).toBe(2);
});

// Names are dropped and the keys kept. When both sections a spreadsheet can have are chosen, no
// list is sent.
test.each([
  ['2_XWSepName_Costs_XWOneSheetSep_1', '2_XWOneSheetSep_1'],
  ['1_XWSepName_Sales_XWElem_2_XWSepName_Costs', undefined],
  ['Title_XWSepName_Title_XWElem_2_XWSepName_Costs', 'Title_XWSSecExp_2'],
])('of a report, the sections %s go as %s', (chosen, sent) => {
  page.IsReport = true;
  ExportPDF();
  // A cancelled dialog posts nothing, so the single post expected below comes from the
  // spreadsheet.
  dialogs[0]?.cancel();
  ExportExcel(); // a spreadsheet has no place for the title
  expect(dialogs.map(({ given }) => given[2])).toEqual([
    SECTIONS,
    SECTIONS.replace('Title_XWSepName_Title_XWSepElement_', ''),
  ]);
  dialogs[1]?.answer(chosen);
  expect(posts).toEqual([{ to: expect.any(String), excel: '1', ...(sent && { iSectionsExport: sent }) }]);
});
