import { beforeEach, expect, test, vi } from 'vitest';
import { page, type StagePage } from '../../../page';
import { applyChartWizardChanges, chartProperties_EASChartInc, offerWizard } from './wizard';

const stage = window as unknown as Partial<StagePage>;

beforeEach(() => {
  document.body.innerHTML = `<iframe name="answers"></iframe>
    <form name="chart_session" target="answers"><textarea name="chart_source"></textarea></form>`;
  Object.assign(page, { sSwitchLogOpt: '', oEASJovrelTable: {} });
  stage.EASParams = vi.fn();
  delete stage.ChartTableID;
});

test('the settings of the chart drawn last go to the server as they are', () => {
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {});
  offerWizard('first');
  offerWizard('The "best"\nchart');
  chartProperties_EASChartInc(null, '');
  expect(document.querySelector('textarea')?.value).toBe('The "best"\nchart');
  expect(submit).toHaveBeenCalledOnce();
});

test.each([
  ['', 'graf_properties.php', 650, 600],
  ['?ShowWizardPart=efectos', 'graf_properties.php?ShowWizardPart=efectos', 450, 500],
  ['?ShowWizardPart=chartColors', 'graf_colors.php', 300, 600],
])('the answer of the server opens the wizard: "%s"', (part, address, width, height) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  page.ShowWizardPart = part;
  chartProperties_EASChartInc(null, '', true);
  expect(open).toHaveBeenLastCalledWith(address, '_blank', expect.stringContaining(`width=${width},height=${height}`));
});

test('the answer of the wizard becomes a request for the chart', () => {
  applyChartWizardChanges('');
  applyChartWizardChanges('settings');
  stage.ChartTableID = 'DTD3_5';
  applyChartWizardChanges('CommandScscommands');
  expect(vi.mocked(stage.EASParams)?.mock.calls).toEqual([
    ['CHARTWizardScs', 'settings', page.oEASJovrelTable],
    ['CHARTCommandScs', 'commands', undefined, { indexDIV: 'DTD3_5_CHART' }],
  ]);
  expect(stage.TDOption).toBe('DTD3_5Option');
});

test('the wizard changes the chart that it was opened for, whose menu need not be the last', () => {
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {});
  stage.ChartTableID = 'DTD3';
  chartProperties_EASChartInc(null, '');
  stage.ChartTableID = 'DTD4';
  applyChartWizardChanges('settings');
  const ofChart = { indexDIV: 'DTD3_CHART' };
  expect(stage.EASParams).toHaveBeenCalledWith('CHARTWizardScs', 'settings', undefined, ofChart);
});
