import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import { ELEMENT_TYPES, type ElementProperties } from '../../../surroundings/reportLayout/definition/elements';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { pressOn, type Rows, rowsOf, submenu } from '../../common/menus/testMenus';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { openTestReport } from '../testReport';
import { GetComponentMenu } from './elementMenu';
import { elementMenus } from './published';

type Type = keyof typeof ELEMENT_TYPES;

let section: Section;
beforeEach(() => {
  Object.assign(page, { bLoading: 1, aMovingObject: {}, aConceptIds: [3], aConceptTypes: [1] });
  Object.assign(page, { aDimKeys: { 3: [1, 11] }, aDimNames: { 3: ['Region', 'Customer'] } });
  Object.assign(window, { getDimensionName });
  section = openTestReport();
  section.addCut('_#XWCut#_11_#XWCut#_CutHeader,30_#XWCut#_CutSummary,30');
});

const bands = (): Record<string, Band> => {
  const { oCutBefore: before, oCutAfter: after } = section.getCut('Cut1') ?? {};
  const parts = { title: page.oReportTitle?.oPart, summary: page.oReportSummary?.oPart };
  return { header: section.header, body: section.body, footer: section.footer, before, after, ...parts } as never;
};

/** The menu of a new element on this band. */
function menuOf(type: Type, band: string, properties: Partial<ElementProperties> = {}): Rows {
  const added = bands()[band]?.addElement(ELEMENT_TYPES[type], 'New,Name');
  if (!added) throw new Error(`There is no ${band}.`);
  Object.assign(added.element, properties);
  page.jovrelRootMenu = null;
  GetComponentMenu(pressOn(added.element.querySelector('img') ?? added.element));
  return rowsOf(page.jovrelRootMenu);
}

const titles = (rows: Rows) => rows.map((row) => (Array.isArray(row) ? `${row[0]} >` : row)).join(', ');
const ticked = (rows: Rows): string[] =>
  rows.flatMap((row) =>
    Array.isArray(row) ? ticked(row).map((each) => `${row[0]} ${each}`) : (row.match(/^\*.*/) ?? []),
  );

const OWN = 'Edit >, Properties >';
const IMAGE = '---, Delete, ---, Show Attribute as Image';
const COPIED = '---, Copy, ---, Delete';

test.each<[type: Type, band: string, menu: string, properties?: Partial<ElementProperties>]>([
  ['RepLabel', 'body', `Properties >, ${COPIED}`],
  ['RepLabel', 'header', `Properties >, ${COPIED}, ---, Repeat in  every cut`],
  ['RepLabel', 'title', `Properties >, ${COPIED}, ---, *Go to section`, { Rep_sLinkerSec: 'Section1' }],
  [
    'RepDimension',
    'body',
    `${OWN}, Order >, Order by Key >, ---, Add Cut, Duplicate As >, Link Reports, ---, Copy, ${IMAGE}, Show keys`,
    { Rep_key: '1' },
  ],
  [
    'RepDimension',
    'before',
    `${OWN}, Order >, Order by Key >, ---, Link Reports, ---, Use as variable, ${IMAGE}, Show keys`,
    { Rep_key: '11' },
  ],
  [
    'RepDimension',
    'after',
    `${OWN}, ---, Add Cut, Link Reports, ---, Use as variable, ${IMAGE}, Show keys`,
    { Rep_key: '1' },
  ],
  ['RepDimensionAtt', 'body', `${OWN}, ${IMAGE}`],
  [
    'RepIndicator',
    'body',
    `${OWN}, Order >, Filter, ---, Add Total >, Function >, Duplicate As >, Visibility >, Link Reports, ---, Copy, ${IMAGE}`,
  ],
  ['RepIndicator', 'header', `${OWN}, Order >, Filter, ---, Function >, Duplicate As >, Link Reports, ${IMAGE}`],
  ['RepIndicator', 'body', `${OWN}, Order >, ---, Link Reports, ---, Copy, ${IMAGE}`, { Rep_bNotNumeric: true }],
  ['RepTotal', 'body', `${OWN}, Total >, Filter, ---, Add Total >, Duplicate As >, ---, Delete`],
  ['RepTotal', 'summary', `${OWN}, Total >, Filter, ---, Use as variable, ---, Delete`],
  ['RepTotal', 'summary', `${OWN}, Total >, ---, Use as variable, ---, Delete`, { Rep_subtype: 1 }],
  ['RepCalculated', 'body', `${OWN}, ---, Add Total >, Duplicate As >, ---, Delete`],
  ['RepImage', 'header', `Properties >, ${COPIED}`],
  ['RepChart', 'footer', `${OWN}, ---, Delete`],
  ['RepPBar', 'body', 'Properties >, ---, Delete, ---, Show decimal'],
])('%s: the menu offers what it can do on the band "%s"', (type, band, menu, properties) => {
  expect(titles(menuOf(type, band, properties))).toBe(menu);
});

test('Several elements are changed, lined up and deleted together', () => {
  Object.assign(page, { aMovingObject: { one: {}, other: {} } });
  const menu = menuOf('RepImage', 'body');
  expect(titles(menu)).toBe('Properties >, Alignment >, Adjustment >, ---, Delete');
  expect(titles(submenu(menu, 'Properties'))).toBe('Properties, Alignment >, Border >, Image >, Show / Hide');
});

test.each<[type: Type, menu: string]>([
  [
    'RepDimension',
    'Edit, Background colour, Alignment >, Border >, Font >, Image >, Wordwrap, Send to back, Show / Hide',
  ],
  ['RepLine', 'Edit, Style >, Colour >, Gradient >, Send to back, Show / Hide'],
  ['RepPBar', 'Edit, Style >, Colour >, Alignment >, Font >, Send to back, Show / Hide'],
  ['RepChart', 'Chart, Custom colours, *Summary Pivot, Send to back, Show / Hide'],
  ['RepGauge', 'Speedometer, Send to back, Show / Hide'],
])('%s: it has the properties of its type', (type, properties) => {
  section.divSection.sPivots = '11';
  const menu = menuOf(type, 'footer', { Rep_bPivResumen: true });
  expect(titles(submenu(menu, 'Properties'))).toBe(`Properties, ${properties}`);
});

test('Ticks tell what an element looks like', () => {
  Object.assign(page, { aFontsKeys: ['FONT_TArial', 'FONT_TArial Black'], aFontsNames: ['', 'Arial', 'Arial Black'] });
  const font = { Rep_FontName: 'Arial Black', Rep_FontSize: 18, Rep_FontItalic: true };
  const border = { Rep_Alignment: 2, Rep_BorderType: 3, Rep_BorderWidth: 10, Rep_bPicStreched: false };
  expect(ticked(submenu(menuOf('RepVariable', 'header', { ...font, ...border }), 'Properties'))).toEqual([
    'Alignment *Right',
    'Border Type *Sunken',
    'Border Width *10',
    'Font Style *Italic',
    'Font Size *18',
    'Font Type *Arial Black',
  ]);
  // an image needs no font
  const image = { Rep_picstretched: true, Rep_bPicStreched: false, Rep_FontName: undefined as never };
  expect(ticked(menuOf('RepImage', 'body', image))).toContain('Properties Image *Fit');
  const line = ticked(menuOf('RepLine', 'body', { Rep_FontName: 'CilBar@Hor' }));
  expect(line).toEqual(['Properties Style *Cylinder', 'Properties Gradient *Horizontal']);
});

test('The element that sorts the rows of its band is ticked', () => {
  const sortedBy = (order: string, band = 'body') => {
    section.divSection.nIdOrder = order;
    return ticked(menuOf('RepDimension', band, { Rep_id: 'E1' })).filter((row) => row.startsWith('Order'));
  };
  const ofBody = 'body_XWSepSSS_E1_XWSepSSS_1_XWSepSSS_0';
  const ofGroups = 'Cut1_XWSepSSS_E1_XWSepSSS_0_XWSepSSS_1';
  const both = `${ofGroups}_XWSepSortSubSec_${ofBody}`;
  expect([sortedBy(both), sortedBy(both, 'header'), sortedBy(both, 'before')]).toEqual([
    ['Order *Descendent'],
    ['Order *Descendent'],
    ['Order by Key *Ascendent'],
  ]);
  expect([sortedBy(''), sortedBy(ofGroups), sortedBy(both.replace('body_XWSepSSS_E1', 'body_XWSepSSS_E2'))]).toEqual([
    [],
    [],
    [],
  ]);
  // As older reports have it:
  Object.assign(section.divSection, { bOrderByKey: true, bOrderDesc: true });
  expect([sortedBy('E1'), sortedBy('E1', 'before'), sortedBy('E2')]).toEqual([['Order by Key *Descendent'], [], []]);
});

test('Totals come from the database or from the rows, as far as either has them', () => {
  const ofRows = 'Average, Maximum, Minimum, *Sum';
  const totals = (band: string) => titles(submenu(menuOf('RepTotal', band, { Rep_TotalType: 4 }), 'Total') ?? []);
  expect([totals('footer'), totals('title')]).toEqual([`Total, Database, ${ofRows}`, 'Total, Database']);
  Object.assign(section.divSection, { subtype: 1, isConcept: true }); // one that a query works out
  expect([totals('footer'), totals('body'), totals('summary')]).toEqual([
    `Total, ${ofRows}`,
    '',
    `Total, Database, ${ofRows}`,
  ]);
});

test('An element gets totals around each group and below all; a formula has only the latter', () => {
  const added = (type: Type) => submenu(menuOf(type, 'body'), 'Add Total');
  expect(added('RepIndicator')).toEqual(['Add Total', ['Cut : Customer', 'Before', 'After'], 'Summary']);
  expect(added('RepCalculated')).toEqual(['Add Total', 'Summary']);
});

test('An indicator can be seen as a function of its values, and a copy too', () => {
  Object.assign(parent, { aAlarmKeys: [5], aAlarmDescs: ['Too low'], aAlarmImgs: ['images/low.gif'] });
  const menu = menuOf('RepIndicator', 'body', { Rep_nMask: 11, Rep_nVariationType: 999, Rep_nTypeVar: 3 });
  const own = submenu(menu, 'Function');
  const copies = submenu(menu, 'Duplicate As');
  expect(titles(own)).toBe(
    'Function, None, Percentage >, Average, Maximum, Minimum, Standard Deviation, Accumulated, Accumulated %, Ranking >, Variation >, Status, Median, Count, Target, Start, Alert formatting >',
  );
  expect(ticked(own)).toEqual(['Variation Value *Previous Year']);
  expect([copies.slice(0, 2), copies.slice(-3)]).toEqual([
    ['Duplicate As', 'Normal'],
    [['Alert formatting', 'Too low'], '---', 'Label'],
  ]);
  expect(ticked(copies)).toEqual([]);
  section.divSection.isConcept = true;
  expect(titles(submenu(menuOf('RepIndicator', 'body'), 'Function'))).toMatch(/Ranking >, Median, Count$/);
  expect(submenu(menuOf('RepTotal', 'body'), 'Duplicate As')).toEqual(['Duplicate As', 'Label']);
});

test('Where columns are repeated for members, a label can name them', () => {
  section.divSection.sPivots = '11,,1';
  const entries = (properties: Partial<ElementProperties>) => menuOf('RepLabel', 'footer', properties).slice(6);
  const plain = ['Repeat in every pivot', ['Group pivot', '*-None', '---', '-Customer', '-Region']];
  expect(entries({})).toEqual(['Show Pivot Value', ...plain]);
  const each = ['-Repeat in every pivot', ['Group pivot', '*None', '---', 'Customer', 'Region']];
  expect(entries({ Rep_bPivotValue: true })).toEqual(['*Show Pivot Value', ...each]);
  const ofRegion = ['Repeat in every pivot', ['Group pivot', 'None', '---', 'Customer', '*Region']];
  expect(entries({ Rep_bPivotValue: true, Rep_sPivotGroup: '1' })).toEqual(['*Show Pivot Value', ...ofRegion]);
});

test('Other scripts add parts of the menu to their own', () => {
  menuOf('RepLine', 'body');
  const keys: unknown[] = ['FIRST'];
  const labels: unknown[] = ['', 'First'];
  elementMenus.GetPropertiesMenu(keys, labels, 1, ELEMENT_TYPES.RepLine, true);
  elementMenus.GetFilterMenu(keys, labels, 2, ELEMENT_TYPES.RepLine);
  expect(keys).toEqual(['FIRST', ['SHOWHIDE'], 'FILTER']);
  const properties = ['Properties_XWSep_comp_properties.gif', 'Show / Hide_XWSep_show_hide.gif'];
  expect(labels).toEqual(['', 'First', properties, 'Filter_XWSep_comp_filter.gif']);
});
