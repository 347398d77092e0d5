import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { frameNamed, hiddenFrame } from '../../common/requests/hiddenFrames';
import { reportPage } from '../reportPage';
import { openTestReport } from '../testReport';
import { templates } from './published';

const partNamed = (name: string) => reportPage.GetReportSection(name) as ReportPart;
const textIn = (id: string) => (document.getElementById(id) as HTMLInputElement).value;

/** What was posted, each with its address. */
let posts: string[];
beforeEach(() => {
  posts = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), ...new FormData(this).values()].join(' '));
    frameNamed(this.target)?.setAttribute('srcdoc', '<script></script>');
  });
  openTestReport();
  document.body.insertAdjacentHTML(
    'beforeend',
    `<form id="Fconcept_cube" target="answers"><input id="key" name="key"></form>
    <form id="ScenForm"><input id="sNameFav" name="sNameFav" value="Monthly sales"></form>`,
  );
  const definition = document.getElementById('EASMD') as HTMLInputElement;
  definition.name = 'EASMD';
  document.forms.namedItem('ScenForm')?.append(definition);
});

test('The foot of a report is saved as a template, and the report keeps its own definition and name', () => {
  const before = [textIn('EASMD'), textIn('sNameFav')];
  const dialogs = watchDialogs();
  templates.SaveTemplate(partNamed('ReportFoot'));
  dialogs[0]?.answer('With date');
  expect(posts).toEqual(['saveas2.php With date 5,,20,FFFFFF,,1,1']);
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

test('Each template fills the part that it was asked for, though another waits; other parts get none', async () => {
  const filled: unknown[] = [];
  hiddenFrame('answers').onload = () => filled.push(page.oSectionRestore?.oPart.divPart.Rep_id);
  templates.GetTemplateDetail(partNamed('ReportTitle'), '9');
  templates.GetTemplateDetail(partNamed('ReportHeader'), '7');
  templates.GetTemplateDetail(partNamed('ReportFoot'), '8');
  await expect.poll(() => filled).toEqual(['ReportHeader', 'ReportFoot']);
  expect(posts).toEqual(['get_report_template.php 7', 'get_report_template.php 8']);
});
