/*
 * Opens the menu of each part of a test report and compares its rows with what the data and
 * settings allow. Before each test a new report gets one group, and the page gets a small
 * catalogue with cube 3 and concept 7. menuOf presses on an element and gives the rows of the menu
 * that opens. In these rows a text is an entry, with '*' for ticked and '-' for disabled, and a
 * list is a submenu.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { pressOn, type Rows, rowsOf, submenu } from '../../common/menus/testMenus';
import { reportPage } from '../reportPage';
import { openTestReport } from '../testReport';
import { GetSectionTitleMenu } from './bandMenu';

/**
 * Laid over the section's own settings, this turns it from a section of cube 3 into one of concept
 * 7.
 */
const CONCEPT = { subtype: 1, cubekey: 7 };

let section: Section;
beforeEach(() => {
  section = openTestReport();
  // A group by dimension 3, which gives the report its bands 'before' and 'after' and takes that
  // dimension from the pivots.
  section.addCut(['', 3, ',30,FFFFFF,,1,1', ',30,FFFFFF,,1,1'].join('_#XWCut#_'));
  Object.assign(page, {
    bLoading: 1,
    sMetaCopy: '',
    sTypeCopy: '',
    aModelsType: {},
    aCubeIds: [3],
    aCubeTypes: [0],
    aDimKeys: { 3: [1, 2, 3, 4, 5] },
    aDimNames: { 3: ['Region', 'Product', 'Group', 'Hidden', 'Seller'] },
    aDimKeysNoVisible: { 3: [4] },
    aAttributeIds: {},
    aConceptIds: [7],
    aConceptTypes: [0],
    aKeysREPSTmp_0: [],
    aNamsREPSTmp_0: [],
    aAttDates: { 3: [[8, 'Shipped']] },
  });
});

/** The rows that a press on this part opens. */
function menuOf(selector: string): Rows {
  // The nearest element with a sectionId tells the section and, by its id, the kind of band. A
  // heading such as h2 has none around it, so the menu is that of Section1 as a whole.
  const pressed = document.querySelector(selector) as Element;
  const band = pressed.closest('[sectionId]');
  // Without this a press that opens nothing would give the rows of the menu before.
  page.jovrelRootMenu?.close();
  page.jovrelRootMenu = null;
  GetSectionTitleMenu(pressOn(pressed), band?.getAttribute('sectionId') ?? 'Section1', band?.id);
  return rowsOf(page.jovrelRootMenu);
}

const titles = (rows: Rows) => rows.map((row) => (Array.isArray(row) ? `${row[0]} ▸` : row));
/**
 * Follows the path from submenu to submenu. The first item of a submenu is its own title, which
 * slice drops.
 */
const inside = (rows: Rows, ...path: string[]) => titles(path.reduce(submenu, rows).slice(1));
const END = ['---', 'Add ▸', '---', 'Delete ▸', '---', 'Edit XML'];

test('Each part of a report has what can be done with it', () => {
  expect(titles(menuOf('#ReportTitle'))).toEqual(['Page break', 'Properties ▸', ...END]);
  expect(titles(menuOf('#ReportHeader'))).toEqual(['Properties ▸', ...END]);
  // One key but two names: the first name is the title of the submenu.
  Object.assign(page, { aKeysREPSTmp_0: ['REP_TMP_SAVE'], aNamsREPSTmp_0: ['Template', 'Save'] });
  expect(titles(menuOf('#ReportHeader'))).toEqual(['Properties ▸', 'Template ▸', ...END]);
  expect(titles(menuOf('#footer'))).toEqual(['Section ▸', 'Properties ▸', ...END]);
  const group = menuOf('#before');
  const newPages = ['---', 'Page break between elements'];
  // The entry for new pages stands between adding and deleting, so the common end is used from its
  // third row on.
  expect(titles(group)).toEqual(['Section ▸', 'Properties ▸', '---', 'Add ▸', ...newPages, ...END.slice(2)]);
  expect(inside(group, 'Delete')).toEqual(['All the components', 'Only template components', '---', 'Cut']);
  expect(page.oCutMenu).toBe(section.getCut('Cut1'));
});

// Without a next section the entry is disabled and has no tick, even with bAlone. Another size or,
// for size 0, another width ticks and disables it. Heights don't count, so 500 and 600 leave it
// free.
test.each([
  ['the last section', { bAlone: true }, null, '-Page break'],
  ['another size follows', { bAlone: false }, { nPageSize: 4 }, '*-Page break'],
  ['another width follows', { nPageSize: 0, nPageW: 500 }, { nPageSize: 0, nPageW: 600 }, '*-Page break'],
  ['the same width follows', { nPageSize: 0, nPageH: 500 }, { nPageSize: 0, nPageH: 600 }, 'Page break'],
  ['people want one', { bAlone: true }, {}, '*Page break'],
])('Sections are parted by a new page or not: %s', (_, own, next, expected) => {
  Object.assign(section.divSection, own);
  const following = next && { divSection: { nPageSize: 1, nPageW: 816, ...next } };
  // The gaps are there on purpose: the next section has to be found behind an undefined place.
  page.arrSections = [null, section, undefined, ...(following ? [following as Section] : [])];
  expect(menuOf('h2')).toContain(expected);
});

// A cube can be filtered whatever the concept types say. Concept 9 is not in aConceptIds, so its
// type is unknown and it gets no filter, though it may still have groups.
test.each([
  ['a cube', {}, 'CptNormal', ['Subtotal'], true, true],
  ['a concept', CONCEPT, 'CptNormal', ['Dimension(Attribute)', 'Subtotal'], true, true],
  ['a query', CONCEPT, 'CptSQL', ['Dimension(Attribute)', 'Subtotal'], true, false],
  ['a procedure', CONCEPT, 'CptSP', ['Dimension(Attribute)', 'Subtotal'], false, false],
  ['an unknown concept', { ...CONCEPT, cubekey: 9 }, 'CptNormal', ['Dimension(Attribute)', 'Subtotal'], false, true],
] as const)('A section of %s has what its data can give', (_, settings, type, data, hasFilter, hasGroups) => {
  Object.assign(section.divSection, settings);
  page.aConceptTypes = [reportPage[type]];
  const menu = menuOf('#before');
  expect(inside(menu, 'Section').includes('Set Filter')).toBe(hasFilter);
  expect(inside(menu, 'Add', 'Section').includes('Cut')).toBe(hasGroups);
  expect(inside(menu, 'Add', 'Data')).toEqual([...data, 'Calculated', 'Total']);
});

test('Columns can be made of the dimensions that are neither rows nor groups, the chosen ones first', () => {
  // Dimension 3 is already the group, so of '5,3' just 5 remains. With 4 hidden and 2 and 3 in
  // use, 5 comes first and then 1.
  section.divSection.sPivots = '5,3';
  const dimensions = () => inside(menuOf('#body'), 'Section', 'Pivot dimension', 'Apply');
  expect(dimensions()).toEqual(['None', '---', '*Seller', 'Region']);
  // Now each dimension is a row, a group or hidden, so the whole submenu has to go.
  page.aDimKeys = { 3: [2, 3, 4] };
  expect(titles(menuOf('h2'))).not.toContain('Pivot dimension ▸');
});

test('What shows rows is pasted into a body, all else into any band', () => {
  // The heading gets no paste in either case, since it names no band.
  const pastes = () => ['#header', '#body', '#ReportTitle', 'h2'].map((part) => menuOf(part).includes('Paste'));
  Object.assign(page, { sMetaCopy: 'copied', sTypeCopy: reportPage.RepIndicator });
  expect(pastes()).toEqual([false, true, false, false]);
  page.sTypeCopy = reportPage.RepLabel;
  expect(pastes()).toEqual([true, true, true, false]);
});

test('Scripts may name a band without a press', () => {
  GetSectionTitleMenu(null, 'Section1', 'footer');
  expect([page.oSectionMenu, page.oSubSectionMenu]).toEqual([section, section.footer]);
});

test('The title of a group is pressed like its band; for a group that is gone no menu stays open', () => {
  const band = document.getElementById('after') as HTMLElement;
  band.innerHTML = '<b id="title"></b>';
  expect(titles(menuOf('#title'))).toContain('Page break between elements');
  // Kept, and the next press goes past menuOf, which would close this menu itself and so hide
  // whether the code does.
  const former = page.jovrelRootMenu;
  // No group has this id, so no target is found, and the page must not keep the section and group
  // of the press before.
  band.setAttribute('cutId', 'Cut9');
  GetSectionTitleMenu(pressOn(band), 'Section1', 'after');
  expect([former?.isOpen, page.oSectionMenu, page.oCutMenu]).toEqual([false, null, null]);
});
