import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import { oGauge } from '../../chart/gauges/gauge';
import { answerRequest } from '../../data/dataPage/testFrame';
import type { TestCell } from '../../data/dataPage/testPage';
import { AddCellCol } from '../declaration/elementOptions';
import { setCellFill } from '../painting/setCellFill';
import { declareCell, forgetCells } from '../testCells';
import { MakeCellGauge } from './waitingGauges';

beforeEach(() => {
  forgetCells();
  Object.assign(page, { bIsWDScs: 0, gsNoDataMsg: 'No data', oGauges: {} });
  page.aProperties = { 7: [7, 'Low', 'B42318', 'FEF3F2', '', '', true, false, false, 'low.png'] };
  const layers = ['gaugeAlarms_1', 'gaugeScale_1'].map(
    (id) => `<div id="${id}" style="width:200px;height:200px"></div>`,
  );
  document.body.innerHTML = `<div id="GAU1">${layers.join('')}</div>`;
});

/** The page sets the gauge up now, and again before each filling. */
function declareGauge(settings: Partial<oGauge>): oGauge {
  const gauge = new oGauge();
  const InitGAU1 = () => Object.assign(gauge, { index: 1, height: 200, bMedidor: true, ...settings });
  Object.assign(window, { InitGAU1 });
  page.oGauges = { GAU1: InitGAU1() };
  return gauge;
}

function fill(id: string, value: TestCell | undefined, settings: Parameters<typeof declareCell>[1] = {}): void {
  if (page.aCellsIdsIndex[id] === undefined) declareCell(id, settings).compID = `GC${id}`;
  const aIndAlarms = [[[7, '<', '4', '', '', true, 0] as const]];
  answerRequest(`GC${id}`, value === undefined ? [] : [[value]], {
    aDims: [],
    aIndKeys: [11],
    aIndNames: ['Amount'],
    aIndAlarms,
  });
  setCellFill(page.aCellsIdsIndex[id] ?? -1);
}

const drawn = () => drawing.chartIn('gaugeScale_1')?.series[0]?.points.map(({ y }) => y);

test('a gauge is drawn once all its needles are there, in their order, and anew with each change', () => {
  const gauge = declareGauge({ aNeedlesColor: [255, 255, 255], iNeedleAlarm: 1 });
  fill('GAU1_Needle3', 30);
  fill('GAU1_Needle1', 9);
  fill('GAU1_Needle1', 10); // came twice
  expect(drawn()).toBeUndefined();
  fill('GAU1_Needle2', 3);
  expect(drawn()).toEqual([10, 3, 30]);
  expect(gauge.AlarmsSrc).toBe('Low@Low <@#FEF3F2@4@<@0');
  expect(gauge.aNeedles[1]).toMatchObject({
    name: 'GAU1_Needle2',
    tooltip: expect.stringMatching(/^<b>Amount<\/b><br>3<br>/),
    value: 3,
    onClick: 'clickCellFill(event, 2, 0)',
    height: 'Needle2',
    visible: 1,
    key: '11',
  });
  for (const [at, value] of [1, undefined, 5].entries()) fill(`GAU1_Needle${at + 1}`, value);
  expect([drawn(), gauge.minCalc, gauge.maxCalc]).toEqual([[1, 5], 1, 5]);
});

test('a needle waits for its variable, and follows it', () => {
  const gauge = declareGauge({ aNeedlesColor: [255], aVars: { 0: '[rate]' }, aVarsName: { 0: 'Rate' } });
  page.aComponentList = { GAU1_Needle1: false };
  fill('GAU1_Needle1', 1);
  expect([gauge.nDataFromGJD, drawn(), page.aComponentList.GAU1_Needle1]).toEqual([2, undefined, false]);
  Object.assign(page, { aVariables: { '[rate]': 42 }, aVariablesFilled: { '[rate]': 1 } });
  MakeCellGauge();
  expect([gauge.nDataFromGJD, drawn(), gauge.aNeedles[0]?.tooltip]).toEqual([
    0,
    [42],
    expect.stringContaining('<b>Rate</b><br>42'),
  ]);
  page.aVariables['[rate]'] = 43;
  MakeCellGauge();
  expect(drawn()).toEqual([43]);
});

test('a gauge of the web designer shows values from elsewhere on the page, also calculated ones', () => {
  page.bIsWDScs = 1;
  const needle = (key: string) => ({ ...new oGauge(), key }) as never;
  const settings = {
    chartEngine: 2,
    aNeedlesColor: [255, 255, 255],
    iNeedleAlarm: '115_2',
    aNeedlesKeysCalc: { 0: 'CELLP9' } as never,
    aNeedlesKeysCalcIdx: [3],
  };
  declareGauge(settings).aNeedles = [needle('115_1'), needle('115_2'), needle('115_9')];
  Object.assign(window, { InitGAU1: () => declareGauge(settings) }); // makes the gauge anew
  AddCellCol('CELLP9', true, true, false, 0, true, '', '', '', '', 0, 'Margin');
  Object.assign(page.aCellCol.CELLP9 ?? {}, { nValue: 7, sFormato: '#,##0' });
  declareCell('CELLP1').compID = 'GC1';
  declareCell('CELLP2', { nIndicator: 12 }).compID = 'GC1';
  for (const first of [10, 20]) {
    const aIndAlarms = [[], [[7, '<', '4', '', '', true, 0] as const]];
    const data = { aDims: [], aIndKeys: [11, 12], aIndNames: ['Amount', 'Cost'], aIndAlarms };
    answerRequest('GC1', [[first, 3]], data);
    MakeCellGauge();
    expect(drawn()).toEqual([first, 3, 7]);
  }
  const gauge = page.oGauges.GAU1;
  expect(gauge?.aNeedles.map(({ tooltip }) => tooltip.split('<br>', 1).join())).toEqual([
    '<b>[AMOUNT]</b>',
    '<b>[COST]</b>',
    '<b>[MARGIN]</b>',
  ]);
  expect([gauge?.AlarmsSrc, gauge?.aNeedles[2]?.key]).toEqual(['Low@Low <@#FEF3F2@4@<@0', '115_9']);

  const step = '_paramDate_1_1';
  declareCell(`CELLP2${step}`, { nIndicator: 12 }).compID = 'GC1';
  for (const cell of page.aCells) if (cell.sId.startsWith('CELLP2')) cell.sCurrentParamDate = step;
  MakeCellGauge();
  expect([drawn(), gauge?.aAlarms.length]).toEqual([[20, 3, 7], 1]);
});

test('on a gauge of the web designer the key of an indicator, not a number, names the end of the scale', () => {
  page.bIsWDScs = 1;
  declareGauge({ chartEngine: 2, aNeedlesColor: [255, 255], iIndicadorMax: 2 });
  for (const [place, nIndicator] of [2, 1].entries()) {
    const id = `GAU1_Needle${place + 1}`;
    declareCell(id, { nIndicator }).compID = 'GC1';
    answerRequest('GC1', [[10, 7]], { aDims: [], aIndKeys: [2, 1], aIndNames: ['Target', 'Amount'] });
    setCellFill(page.aCellsIdsIndex[id] ?? -1);
  }
  expect(drawn()).toEqual([7]);
});
