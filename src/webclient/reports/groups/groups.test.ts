import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { reportPage } from '../reportPage';
import { openTestReport } from '../testReport';
import { groups } from './published';

let section: Section;
beforeEach(() => {
  Object.assign(page, { aDimKeys: { 3: [1, 3] }, aDimNames: { 3: ['Region', 'Group, of customers'] } });
  Object.assign(page, { aConceptIds: [3], aConceptTypes: [1] });
  section = openTestReport();
});

const elementsAfter = (id: string) => section.getCut(id)?.oCutAfter.arrElements.map(({ element }) => element) ?? [];

test('Groups lie in each other, and each tells its member; only totals show below', () => {
  groups.AddCutMenu(section, 3);
  groups.AddCutMenu(section, '1');
  expect(section.getCutLevels()).toBe('3,1');
  const [heading, member] = section.getCut('Cut1')?.oCutBefore.arrElements ?? [];
  expect(heading?.element).toMatchObject({ Rep_caption: 'Group, of customers :', Rep_left: 55, Rep_FontSize: 13 });
  const shown = { Rep_name: 'Dimension_Group, of customers', Rep_key: '3', Rep_left: 140, Rep_visible: true };
  expect(member?.element).toMatchObject(shown);
  expect(elementsAfter('Cut2')).toMatchObject([
    { Rep_caption: 'Total  : ', Rep_left: 75, Rep_FontSize: 12, Rep_FontBold: true, Rep_visible: true },
    { Rep_name: 'Dimension_Region', Rep_left: 160, Rep_visible: false },
  ]);
});

test('Without a dimension people choose it, and how the bands look', () => {
  const dialogs = watchDialogs();
  groups.AddCutMenu(section, 3);
  groups.AddCutMenu(section, -1);
  const [settings] = dialogs;
  expect(settings?.address).toBe('section_prop.php?elemType=Cut&Cube=0_3&Dims=3&sPivDims=&ckid=7');
  settings?.answer(String(settings.given[2]));
  expect(section.getCutLevels()).toBe('3');
  groups.AddCutMenu(section, -1);
  dialogs[1]?.answer('_XWSep_50_XWSep_EEEEEE_XWSep__XWSep_1_XWSep_0_XWSep_1');
  const { oCutBefore } = section.getCut('Cut2') ?? {};
  expect([section.getCutLevels(), oCutBefore?.divPart.style.height]).toEqual(['3,1', '50px']);
  expect(oCutBefore?.divPart).toMatchObject({ Rep_backgroundColor: 'EEEEEE', Rep_bVisible: false });
});

test('A total looks like its column, in bold; the summary shows once it has one, and has room for it', () => {
  const [, amount, price] = section.body.arrElements as [ReportElement, ReportElement, ReportElement];
  groups.AddCutMenu(section, 3);
  groups.AddTotal(amount, 'after,Cut1');
  groups.AddTotal(amount, 'after,Cut9');
  const total = { Rep_type: 3, Rep_key: '11', Rep_name: 'Amount, net', Rep_format: '#,##0', Rep_FontBold: true };
  expect(elementsAfter('Cut1').slice(2)).toMatchObject([{ ...total, Rep_TotalType: 4, Rep_left: 10 }]);

  Object.assign(amount.element, { Rep_top: 40, Rep_height: 18 });
  groups.AddTotal(amount, 'Summary');
  groups.AddTotal(price, 'Summary');
  const { Rep_bVisible, style } = section.footer.divPart;
  expect([Rep_bVisible, style.height]).toEqual([true, '58px']);
  expect(section.footer.arrElements.map(({ element }) => element)).toMatchObject([
    { ...total, Rep_TotalType: 0 },
    { Rep_type: 4, Rep_formula: '{(body.Element2)(+) Total Amount}', Rep_format: '0.00', Rep_bCalcPiv: true },
  ]);

  section.divSection.subtype = 1; // a query of the database has no totals of its own
  groups.AddTotal(amount, 'Summary');
  Object.assign(window, groups, { aAttributeIds: { 3: [11] }, aAttributeMetrics: { 3: [1] } });
  reportPage.mayAddElement('Section1', 'footer', 'TTL,ADD', 20, 4);
  document.querySelector<HTMLElement>('dialog .ui-answers button')?.click();
  expect(section.footer.arrElements.slice(2).map(({ element }) => element.Rep_TotalType)).toEqual([4, 4]);
});
