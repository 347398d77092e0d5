/*
 * Drives the actions on elements through setMenuComp, with the comma-joined entries that menus
 * send, and checks what they leave on the test report. Before each test the report is opened anew,
 * with the amount as the element of the menu and the body as its band. Dialogs are recorded, so a
 * test can read what one was given and answer it later, even after the state of the page has
 * changed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { MovingObject } from '../../designer/layout/selectionFrame/movingObject';
import { selectionKey } from '../../designer/layout/selectionState';
import { dlgCallBackFilter } from '../../menus/columnDialogs/filter';
import { setMenuComp } from '../choices/choosing';
import { openTestReport } from '../testReport';
import { elementActions } from './published';

let section: Section;
let product: ReportElement;
let amount: ReportElement;
let dialogs: TestDialog[];

beforeEach(() => {
  dialogs = watchDialogs();
  section = openTestReport();
  [product, amount] = section.body.arrElements as [ReportElement, ReportElement];
  Object.assign(page, { IsEAS: 1, IsReport: true, oSubSectionMenu: section.body, oElementMenu: amount });
  Object.assign(window, elementActions, { dlgCallBackFilter });
  document.body.insertAdjacentHTML('beforeend', '<form name="filterform"><input id="filterparams"></form>');
});

test('An indicator is seen through a function, and a copy through another one, beside it and on top', () => {
  setMenuComp('SEE,11,999,3');
  expect(amount.element).toMatchObject({ Rep_nMask: 11, Rep_nVariationType: 999, Rep_nTypeVar: 3 });

  amount.element.style.zIndex = '5';
  Object.assign(amount.element, { Rep_left: '10', Rep_top: '5' }); // as a server's own layout may keep them
  // 24 works with earlier periods, so this only asks. The answer "3" makes the option "24,3",
  // which is no longer in the list of those that ask, and the copy is made.
  setMenuComp('DUP,24');
  page.oSubSectionMenu = section.footer; // another menu opens before the answer
  dialogs[0]?.answer('3');
  const copy = section.body.arrElements[3]?.element;
  // The texts '10' and '5' have to become numbers before 5 is added; joined as texts, the left
  // would be '105' and not 15.
  expect(copy).toMatchObject({ Rep_type: 2, Rep_key: '11', Rep_nMask: 24, Rep_left: 15, Rep_top: 10 });
  // The original goes down from 5 to 4 and the copy gets 6.
  expect([amount.element.style.zIndex, copy?.style.zIndex, copy?.style.left]).toEqual(['4', '6', '15px']);
  // The band travels with the question, so the copy lands in the body although the menu has moved
  // to the footer.
  expect([amount.element.Rep_nMask, section.footer.arrElements.length]).toEqual([11, 0]);
});

test('A copy as a label stands in the header of the section, as low as that allows', () => {
  // The lowest place for a label of height 20 is 80 here: 70 is kept, while 90 is held at 80. The
  // left stays 10, as nothing is shifted when there is a header.
  for (const Rep_top of [70, 90]) {
    Object.assign(amount.element, { Rep_top });
    setMenuComp('DUP,LBL');
  }
  const label = { Rep_type: 0, Rep_caption: 'Amount, net', Rep_left: 10, Rep_width: 160, Rep_FontName: 'Arial' };
  expect(section.header.arrElements.map(({ element }) => element)).toMatchObject([
    { ...label, Rep_top: 70 },
    { ...label, Rep_top: 80 },
  ]);
});

test('Elements and sections are filtered, whatever signs their filters have', () => {
  const filter = '[Region].[a|b & c\\d]';
  Object.assign(amount.element, { Rep_Periodkey: '4', Rep_levels: '1', Rep_filter: filter });
  const asked = () => (document.getElementById('filterparams') as HTMLInputElement).value;
  const answer = (text: string) => dialogs.at(-1)?.answer(text);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  setMenuComp('FILTER');
  // "|" parts the fields of the request, so one inside the filter must be replaced. SetFilterRep
  // does this for "|" and "&"; the backslash is replaced after it.
  expect(asked()).toBe('|11|4|1|[Region].[a_XWSPipe_b _XWSAmp_ c_XWBS_d]');
  answer('2|x_XWSPipe_y _XWSAmp_ z');
  setMenuComp('FILTER');
  // An empty answer changes nothing, so the values of the answer before it remain.
  answer('');
  expect(amount.element).toMatchObject({ Rep_levels: '2', Rep_filter: 'x|y & z' });

  Object.assign(page, { oElementMenu: null, aConceptIds: [3], aConceptTypes: [1] });
  setMenuComp('SETFILTER');
  // The period 4 is the third of the comma-joined settings in arrParamRep.
  expect(asked()).toBe('|XWCUBE:3|4||');
  answer('2|x');
  expect(section.divSection).toMatchObject({ levels: '2', filter: 'x' });
  section.divSection.subtype = 1;
  setMenuComp('SETFILTER');
  expect(asked()).toBe('|XWCONCEPT:3|4|2|x');
  answer('');
  page.aConceptTypes = [2]; // what a procedure works out can't be filtered
  setMenuComp('SETFILTER');
  // Four requests before this one opened a dialog each; the fifth adds none.
  expect(dialogs.length).toBe(4);
});

test('All that is selected is deleted together, and nothing stays selected', () => {
  const frames = [product, amount].map(({ element }) => [selectionKey(element), new MovingObject(element)] as const);
  // With Ctrl held, the frames would outlast the release, so this also checks that DelElement
  // resets it.
  Object.assign(page, { aMovingObject: Object.fromEntries(frames), oMovingObject: frames[1]?.[1], bCtrlPressed: true });
  setMenuComp('DELELEM');
  expect(section.body.arrElements.map(({ element }) => element.Rep_name)).toEqual(['Price']);
  expect([page.oMovingObject, page.aMovingObject]).toEqual([null, {}]);
  expect(document.querySelectorAll('.selectionFrame').length).toBe(0);
});

test('An element leads to other reports, or to a section, until people choose none', () => {
  setMenuComp('LINKER_REP');
  expect(dialogs[0]?.given.slice(2)).toEqual([page.arrSections, page.arrParamRep, '']);
  dialogs[0]?.answer('report 5');
  expect(amount.element.Rep_sLinker).toBe('report 5');

  section.divSection.section_name = `Sales, | ${'x'.repeat(40)}`;
  amount.element.Rep_sLinkerSec = 'Section1';
  setMenuComp('LinkSect');
  // The name has 49 characters. Its first 37 are "Sales, | " and 28 times "x"; the dots follow,
  // then "|" is dropped and the comma replaced, which leaves two spaces.
  const entry = `Section1|Sales_XWSCOMA_  ${'x'.repeat(28)}...`;
  expect(dialogs[1]?.given[4]).toBe([entry, '|None', entry].join('_XWSep_'));
  dialogs[1]?.answer('');
  expect(amount.element.Rep_sLinkerSec).toBe('');
});
