import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import { postBeside } from '../../analysis/requests/besideAnalysis';
import { openWindowDialog } from '../../common/dialogs/opening';
import { postIntoFrame } from '../../common/requests/framePosts';
import { reportPage } from '../reportPage';
import { openTestReport } from '../testReport';
import { templates } from './published';

vi.mock('../../analysis/requests/besideAnalysis');
vi.mock('../../common/dialogs/opening');
vi.mock('../../common/requests/framePosts');

const partNamed = (name: string) => reportPage.GetReportSection(name) as ReportPart;
const textIn = (id: string) => (document.getElementById(id) as HTMLInputElement).value;

/** The keys that were posted, each with its address. */
let posts: string[];
beforeEach(() => {
  posts = [];
  vi.mocked(openWindowDialog).mockReset().mockReturnValue();
  vi.mocked(postIntoFrame)
    .mockReset()
    .mockImplementation((_, __, address) => void posts.push(`${address} ${textIn('key')}`));
  openTestReport();
  document.body.insertAdjacentHTML(
    'beforeend',
    '<form id="Fconcept_cube" target="answers"><input id="key"></form><input id="sNameFav" value="Monthly sales">',
  );
});

test('The foot of a report is saved as a template, and the report keeps its own definition and name', () => {
  const before = [textIn('EASMD'), textIn('sNameFav')];
  const sent: string[] = [];
  vi.mocked(postBeside)
    .mockReset()
    .mockImplementation(() => void sent.push(textIn('EASMD'), textIn('sNameFav')));
  templates.SaveTemplate(partNamed('ReportFoot'));
  const [, , kept, , , onAnswer] = vi.mocked(openWindowDialog).mock.lastCall ?? [];
  onAnswer?.('With date', kept);
  expect(sent).toEqual(['5,,20,FFFFFF,,1,1', 'With date']);
  expect([textIn('EASMD'), textIn('sNameFav')]).toEqual(before);
});

test('A template is deleted by its name, once people have agreed', () => {
  page.aKeysREPSTmp_0 = ['REP_TMP_SAVE', ['REP_TMP_OPEN_7'], ['REP_TMP_DEL_7']];
  page.aNamsREPSTmp_0 = ['Template', 'Save', ['Open', 'Logo'], ['Delete', 'Logo']];
  templates.DelTemplate(partNamed('ReportHeader'), '7');
  expect(document.querySelector('dialog')?.textContent).toContain('Delete Logo ?');
  expect(posts).toEqual([]);
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === 'Yes')?.click();
  expect([posts, textIn('key')]).toEqual([['del_ana_fav.php 7'], '']);
});

test('Each template fills the part that it was asked for, though another waits; other parts get none', () => {
  const [header, foot] = [partNamed('ReportHeader'), partNamed('ReportFoot')];
  templates.GetTemplateDetail(header, '7');
  templates.GetTemplateDetail(foot, '8');
  templates.GetTemplateDetail(partNamed('ReportTitle'), '9');
  expect(posts).toEqual(['get_report_template.php 7', 'get_report_template.php 8']);
  const waitingFor = vi.mocked(postIntoFrame).mock.calls.map(([, , , events]) => {
    events?.sent?.();
    return page.oSectionRestore;
  });
  expect(waitingFor).toEqual([header, foot]);
});
