import { expect, test } from 'vitest';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { openTestReport } from '../testReport';
import { EditElements } from './chartElements';

test('A chart keeps the look of what it goes on showing; what is new gets other colours', () => {
  const section = openTestReport();
  section.body.addElement(9, ',Chart_#XWProps#_');
  const chart = section.body.arrElements.at(-1) as ReportElement;
  const old = 'Old_Name_1_#ID#_Element2_Name_S0_7770368_7*SerSEP*Gone_#ID#_Element9_Name_S1_0';
  Object.assign(chart.element, {
    Rep_sElems: 'Element2_XWElem_Element9',
    Rep_ChartWizard: `A|GENERAL|${old}|SERIES|B|C`,
  });
  const dialogs = watchDialogs();
  EditElements(chart, section.footer, section);
  const [title, , available, current] = dialogs[0]?.given ?? [];
  const body = 'body.Element2_XWSepName_Body.Amount, net_XWSepElement_body.Element3_XWSepName_Body.Price';
  expect([title, available, current]).toEqual(['Edit->Chart', body, 'Element2_XWElem_Element9']);

  dialogs[0]?.answer('Element3_XWSepName_Price_XWElem_Element2_XWSepName_Amount');
  expect(chart.element.Rep_sElems).toBe('Element3_XWElem_Element2');
  const look = '2830038_-1_0_bar@0@circle_arial-.ttf|8|0|-1|0_F_1_0_0_0_2830038@2830038_0.7_';
  const series = `Price_#ID#_Element3_Name_S0_${look}*SerSEP*Amount_#ID#_Element2_Name_S1_7770368_7`;
  expect(chart.element.Rep_ChartWizard).toBe(`A|GENERAL|${series}|SERIES|B|C`);
  EditElements(chart, section.footer, section);
  dialogs[1]?.answer('');
  expect([chart.element.Rep_sElems, chart.element.Rep_ChartWizard]).toEqual(['', 'A|GENERAL||SERIES|B|C']);
});
