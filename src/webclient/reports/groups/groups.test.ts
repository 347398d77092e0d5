import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../common/dialogs/opening';
import { openTestReport } from '../testReport';
import { groups } from './published';

vi.mock('../../common/dialogs/opening');

let section: Section;
beforeEach(() => {
  vi.mocked(openWindowDialog).mockReset().mockReturnValue();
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
  groups.AddCutMenu(section, 3);
  groups.AddCutMenu(section, -1);
  const [address, [, , settings] = [], kept] = vi.mocked(openWindowDialog).mock.lastCall ?? [];
  expect(address).toBe('section_prop.php?elemType=Cut&Cube=0_3&Dims=3&sPivDims=&ckid=7');
  groups.dcb_addCutMenuComponent(String(settings), kept as never);
  expect(section.getCutLevels()).toBe('3');
  groups.dcb_addCutMenuComponent('_XWSep_50_XWSep_EEEEEE_XWSep__XWSep_1_XWSep_0_XWSep_1', kept as never);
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
  expect(section.footer.arrElements[2]?.element.Rep_TotalType).toBe(4);
});

test('A chart keeps the look of what it goes on showing; what is new gets the next colours', () => {
  section.body.addElement(9, ',Chart_#XWProps#_');
  const chart = section.body.arrElements.at(-1) as ReportElement;
  const old = 'Old_Name_1_#ID#_Element2_Name_S0_255_7*SerSEP*Gone_#ID#_Element9_Name_S1_0';
  Object.assign(chart.element, {
    Rep_sElems: 'Element2_XWElem_Element9',
    Rep_ChartWizard: `A|GENERAL|${old}|SERIES|B|C`,
  });
  groups.EditElements(chart, section.footer, section);
  const [, [title, , available, current] = [], kept] = vi.mocked(openWindowDialog).mock.lastCall ?? [];
  const body = 'body.Element2_XWSepName_Body.Amount, net_XWSepElement_body.Element3_XWSepName_Body.Price';
  expect([title, available, current]).toEqual(['Edit->Chart', body, 'Element2_XWElem_Element9']);

  groups.dcb_editElementsMenuComp('Element3_XWSepName_Price_XWElem_Element2_XWSepName_Amount', kept as never);
  expect(chart.element.Rep_sElems).toBe('Element3_XWElem_Element2');
  const look = '7770368_-1_0_bar@0@circle_arial-.ttf|8|0|-1|0_F_1_0_0_0_7770368@7770368_0.7_';
  const series = `Price_#ID#_Element3_Name_S0_${look}*SerSEP*Amount_#ID#_Element2_Name_S1_255_7`;
  expect(chart.element.Rep_ChartWizard).toBe(`A|GENERAL|${series}|SERIES|B|C`);
  groups.dcb_editElementsMenuComp('', kept as never);
  expect([chart.element.Rep_sElems, chart.element.Rep_ChartWizard]).toEqual(['', 'A|GENERAL||SERIES|B|C']);
});

test('A line changes its style and the direction of its colours, each alone', () => {
  const line = section.body.addElement(8, ',Line_#XWProps#_0,0,200,2,000000,FFFFFF,0,0,0,12,SoftBar');
  const before = line.element.innerHTML;
  groups.SetLine(line, 'DEG,Ver');
  groups.SetLine(line, 'STY,Grad');
  expect(line.element.Rep_FontName).toBe('Grad@Ver');
  expect(line.element.innerHTML).not.toBe(before);
});
