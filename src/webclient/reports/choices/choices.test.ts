/*
 * These tests act as the menus do: fields of `page` say what a menu is open for, `setMenuComp`
 * gets the key of a choice, and the nodes of a test report are checked afterwards. A new report is
 * opened before each test, and dialogs are watched so that a test can answer them itself. While
 * `page.oElementMenu` is set, a key is looked up among the choices for elements; once it is null,
 * among those for bands and sections. So the order of setting these fields and choosing a key
 * matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { watchCommands } from '../../analysis/requests/testCommands';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { reportPage } from '../reportPage';
import { openTestReport } from '../testReport';
import { setMenuComp } from './choosing';

let section: Section;
let dialogs: TestDialog[];
beforeEach(() => {
  dialogs = watchDialogs();
  section = openTestReport();
  Object.assign(page, {
    oElementMenu: null,
    oSubSectionMenu: section.body,
    sMetaCopy: '',
    sSubSectionTypeMenu: 'body',
  });
});

/**
 * Opens no real menu: it sets the element of the body at this place as the menu's target, or null
 * where there is none, and gives back its node.
 */
const openMenuOf = (place: number) => {
  page.oElementMenu = section.body.arrElements[place] ?? null;
  return page.oElementMenu?.element;
};

/** Answers the dialog that was opened last, and tells what it was given. */
function answer(text: string): readonly unknown[] {
  const dialog = dialogs.at(-1);
  dialog?.answer(text);
  return dialog?.given ?? [];
}

const SORT = (...fields: string[]) => fields.join('_XWSepSSS_');

// The key names "by key" before "descending", but the stored sort has them the other way round:
// 'ORDER,0,1' becomes body, Element2, 1, 0. The second case starts from a bare element id, which
// is replaced by a full sort; the third keeps the sort of Cut1 as it was.
test.each([
  ['', 'ORDER,0,1', [SORT('body', 'Element2', '1', '0')]],
  ['Element9', 'ORDER,1,0', [SORT('body', 'Element2', '0', '1')]],
  [
    [SORT('Cut1', 'Element8', '1', '0'), SORT('body', 'Element9', '0', '0')].join('_XWSepSortSubSec_'),
    'ORDER,1,1',
    [SORT('Cut1', 'Element8', '1', '0'), SORT('body', 'Element2', '1', '1')],
  ],
])('A section sorted by "%s" is sorted by the element that people choose', (before, key, expected) => {
  section.divSection.nIdOrder = before;
  openMenuOf(1);
  setMenuComp(key);
  expect(section.divSection.nIdOrder.split('_XWSepSortSubSec_')).toEqual(expected);
});

test('Groups are sorted apart from the rows, whose sort of an older report stays', () => {
  section.addCut(['', 3, ',30,FFFFFF,,1,1', ',30,FFFFFF,,1,1'].join('_#XWCut#_'));
  const before = section.getCut('Cut1')?.oCutBefore;
  Object.assign(section.divSection, { nIdOrder: 'Element9', bOrderByKey: true });
  openMenuOf(1);
  // The band of the menu decides which part is sorted, not where the element lies: this band leads
  // to the sort of Cut1, although the element was taken from the body.
  page.oSubSectionMenu = before ?? null;
  setMenuComp('ORDER,1,1');
  // The stored order was a bare id, so the new sort of the group goes in front, and the old one is
  // written out in full with its "by key" of 1.
  const sorts = [SORT('Cut1', 'Element2', '1', '1'), SORT('body', 'Element9', '0', '1')];
  expect(section.divSection.nIdOrder).toBe(sorts.join('_XWSepSortSubSec_'));
});

test('A copied element can be pasted again and again', () => {
  openMenuOf(1);
  setMenuComp('COPYELEM');
  // With an element as target, the key for pasting would be looked up among the choices for
  // elements, which don't have it.
  page.oElementMenu = null;
  Object.assign(page, { jovrelXPos: 30, jovrelYPos: 2 });
  setMenuComp('PASTEELEM');
  setMenuComp('PASTEELEM');
  // The copies are added behind the three elements that the body had before.
  const pasted = section.body.arrElements.slice(3).map(({ element }) => [element.Rep_name, element.Rep_left]);
  expect(pasted).toEqual(Array(2).fill(['Amount, net', 30]));
});

test('Two variables never have one name, and a name is free again once its element goes', () => {
  const first = openMenuOf(0);
  const second = openMenuOf(1);
  if (!first || !second) throw new Error('The report has no elements.');
  second.Rep_name = first.Rep_name;
  const choose = (place: number) => {
    openMenuOf(place);
    setMenuComp('VarName');
    return [first.Rep_bAsVariable, second.Rep_bAsVariable];
  };
  // The first element takes the name; the second is then refused and stays as it was, because
  // another variable has the same name.
  expect(choose(0)).toEqual([true, false]);
  expect(choose(1)).toEqual([true, false]);
  // Closing the message runs its callback, which opens the dialog for name and format that is
  // answered next.
  document.querySelector<HTMLButtonElement>('dialog .ui-answers button')?.click();
  expect(answer('Sum_XWSep_0.0')).toContain('EASReport'); // the dialog for another name
  expect([second.Rep_name, second.Rep_format]).toEqual(['Sum', '0.0']);
  // The second element gets the contested name back while the first still holds it; deleting the
  // first is what frees it. Afterwards the second stands at place 0.
  second.Rep_name = first.Rep_name;
  section.body.delElement(first.id);
  openMenuOf(0);
  setMenuComp('VarName');
  expect(second.Rep_bAsVariable).toBe(true);
});

test('People change the text, place and size of a label, which stays on its band', () => {
  const title = reportPage.GetReportSection('ReportTitle')?.oPart;
  const label = title?.arrElements[0];
  Object.assign(page, { oElementMenu: label, oSubSectionMenu: title, oSectionMenu: null });
  setMenuComp('EDITPROPS');
  // One line for each field: text, left, top, width and height. The values given to the dialog
  // come in the same order, joined by commas.
  expect(answer('Sales, by month\n9000\n5\n300\n20')).toContain('Monthly sales,10,5,160,18');
  expect(label?.element.textContent).toBe('Sales, by month');
  // A left of 9000 would lie beyond the band, which is 816 wide, so it becomes 816 - 300 = 516.
  // The top of 5 fits and stays.
  expect(label?.element).toMatchObject({ Rep_left: 516, Rep_top: 5, Rep_width: 300, Rep_height: 20 });
});

test('The menu of a band adds to it, and a whole section has a size and a date of its own', () => {
  const commands = watchCommands();
  Object.assign(page, { bLoading: 1, IsReport: true });
  setMenuComp('LBL,ADD');
  expect(section.body.arrElements.at(-1)?.element.Rep_type).toBe(reportPage.RepLabel);
  // 'ORDER,1,1' is a choice for elements, so with no element as target it leaves nIdOrder empty.
  for (const key of ['PageSize4', 'nAttDate-1', 'bUseFF', 'bALONE', 'ORDER,1,1', 'DEL,NOTHING']) setMenuComp(key);
  expect(section.divSection).toMatchObject({ nPageW: 793, nAttDate: -1, bUseFF: true, bAlone: true, nIdOrder: '' });
  setMenuComp('PageSize0');
  expect(answer('8.5\n11')[4]).toBe('8.27,11.69');
  // The answer is in inches and is stored in pixels, 96 to the inch: 8.5 becomes 816 and 11
  // becomes 1056.
  expect(section.divSection).toMatchObject({ nPageSize: 0, nPageW: 816, nPageH: 1056 });

  page.oSectionMenu = reportPage.GetReportSection('ReportTitle');
  setMenuComp('bALONE');
  // The title has no section whose setting could be turned over, so the choice is sent as a
  // command.
  expect(commands).toEqual([['bTitleAlone', '1']]);
});
