import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { openTestReport } from '../testReport';
import { dcb_editElementsMenuComp } from './chartElements';
import { applyChartWizardChanges, GraphProperties, GraphPropertiesForUserColors } from './chartWizard';

const TITLES = 'f_F__TitSup_f_F__TitDer_f_F__TitInf_f_F__TitIzq_';
const chartWith = (colours: string, series: string) =>
  `${TITLES}0_0_3,1_${colours}_-1_20_f_F_none|0|0|GENERAL|${series}|SERIES||EJES||PARAMS|`;

let section: Section;
let chart: ReportElement;
let wizard: { closed: boolean; focus: () => void; close: () => void };
const open = vi.fn();
/** The chart and its elements, each time that the server gets them. */
let sent: string[][];

beforeEach(() => {
  section = openTestReport();
  document.body.insertAdjacentHTML(
    'beforeend',
    '<form name="chart_session"><input name="chart_source"><input name="chart_pivote">',
  );
  chart = section.footer.addElement(9, '');
  page.oSubSectionMenu = section.footer;
  Object.assign(chart.element, { Rep_ChartWizard: chartWith('|UserColors|-1', ''), Rep_sElems: 'body.Element2' });
  wizard = { closed: false, focus: vi.fn(), close: vi.fn() };
  vi.stubGlobal('open', open.mockReset().mockReturnValue(wizard));
  sent = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    sent.push(Array.from(new FormData(this).values(), String));
  });
});
afterEach(() => {
  wizard.closed = true;
  vi.unstubAllGlobals();
});

test('The wizard gets the chart, the names of its elements and the columns that it sums up', () => {
  GraphProperties(chart);
  expect(sent[0]).toEqual([`|Report|${chart.element.Rep_ChartWizard}`, `${page.ML[581]}.Amount, net`]);

  chart.element.Rep_bPivResumen = true;
  section.divSection.bShowPivotTotal = true;
  page.sPivotsSections = { Section1: ['1', '3'] };
  page.aDimsPivsNSections = {
    Section1: [
      ['A', 'B'],
      ['x', 'y'],
    ],
  };
  GraphProperties(chart);
  expect(sent[1]?.[1]).toBe(`${page.ML[581]}.Amount, net_PivOrig_A x_*_A y_*_B x_*_B y_*_${page.ML[106]}`);
});

test('One wizard is open at a time, and each of its answers goes to its chart', () => {
  const other = section.footer.addElement(9, '');
  GraphProperties(chart);
  GraphProperties(null, true);
  GraphProperties(other);
  expect([sent, open.mock.calls, vi.mocked(wizard.focus).mock.calls].map(({ length }) => length)).toEqual([1, 1, 1]);

  applyChartWizardChanges(null);
  applyChartWizardChanges(chartWith('|UserColors|-1', 'a*SerSEP*b*SerSEP*c'));
  expect(chart.element.Rep_sElems).toBe('body.Element2_XWElem_body.Serie1_XWElem_body.Serie2');
  expect(page.oElementActCopy).toBeNull();
  applyChartWizardChanges(chartWith('|UserColors|-1', 'a'));
  expect(chart.element.Rep_ChartWizard).toBe(chartWith('|UserColors|-1', 'a'));
  expect(other.element.Rep_ChartWizard).toBe('');

  wizard.closed = true;
  GraphProperties(other);
  expect(page.oElementActCopy).toBe(other);
});

test('Elements that people choose while the wizard is open stay, each with the look that it has there', () => {
  const series = (...ids: string[]) => ids.map((id, at) => `${id}_#ID#_${id}_Name_S${at}_${id}7`).join('*SerSEP*');
  chart.element.Rep_ChartWizard = chartWith('|UserColors|-1', series('A', 'B'));
  GraphProperties(chart);
  GraphProperties(null, true);
  dcb_editElementsMenuComp('B_XWSepName_B', [chart]);
  applyChartWizardChanges(chartWith('1,0@255,0|UserColors|-1', series('A', 'B')));
  const { Rep_sElems, Rep_ChartWizard } = chart.element;
  expect([Rep_sElems, Rep_ChartWizard]).toEqual(['B', chartWith('1,0@255,0|UserColors|-1', 'B_#ID#_B_Name_S0_B7')]);
});

test('The wizard for colours changes nothing else', () => {
  GraphPropertiesForUserColors(chart);
  expect(sent[0]).toEqual([chart.element.Rep_ChartWizard, 'GraphPropertiesForUserColors']);
  GraphPropertiesForUserColors(null, true);
  applyChartWizardChanges('UserColors|@|1,0@255,0');
  expect(chart.element.Rep_ChartWizard).toBe(chartWith('1,0@255,0|UserColors|-1', ''));

  chart.element.Rep_ChartWizard = chartWith('16777215', 'a');
  applyChartWizardChanges('UserColors|@|1@7');
  expect(chart.element.Rep_ChartWizard).toBe(chartWith('1@7|UserColors|16777215', 'a'));
});

test('A chart without looks of its own opens with the usual ones', () => {
  chart.element.Rep_ChartWizard = '|GENERAL|Amount_#ID#_Element2_Name_S0_255|SERIES||EJES||PARAMS|';
  GraphProperties(chart);
  expect(sent[0]?.[0]).toMatch(
    /^\|Report\|.*_TitSup_.*_TitIzq_0_.*_barSide_.*\|GENERAL\|Amount_#ID#_Element2_Name_S0_255\|SERIES\|0_/,
  );
});
