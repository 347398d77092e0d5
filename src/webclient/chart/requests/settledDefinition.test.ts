import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cJovrelTable } from '../../table/model/table';
import { constructChart } from '../construction/steps';
import { oChartGeneric } from '../definition/chartDefinition';
import { getChartDefault } from '../definition/defaults';
import { oChart } from '../model/chart';
import type { DrawingRequest } from './drawingRequest';
import { keepDefinition, settledDefinition } from './settledDefinition';

const saved = new oChartGeneric();
saved.objColors.aSeriesColors = ['1', '2', '3'];
const definition = saved._strSave();

beforeEach(() => {
  Object.assign(page, { sWhatOpt: 'stage', bAddNewChartComp: false, bChartG8: true, bIsWDScs: 1, bOffline: false });
});

test.each([
  ['the same first colour changes nothing', { aSerColor: [1, 9] }, '1,2,3'],
  ['another one brings all that were drawn', { aSerColor: [8, 9] }, '8,9,3'],
  ['new colours replace the old ones', { aSerColor: [1, 9], bColorsUpdated: 1 }, '1,9'],
] as const)('%s', (_, drawn, colours) => {
  const settled = settledDefinition(definition, Object.assign(new oChart(), drawn));
  expect(new oChartGeneric(settled).objColors.aSeriesColors.join()).toBe(colours);
  if (colours === '1,2,3') expect(settled).toBe(definition);
});

test('a plot that takes all room keeps the margins that it found', () => {
  const margins = { marginTop: 11, marginRight: 12, marginBottom: 13, marginLeft: 14 };
  const settle = (maximizar: boolean) =>
    new oChartGeneric(
      settledDefinition(definition, Object.assign(new oChart(), { aSerColor: [1], maximizar, ...margins })),
    ).objEffects.objMargenes;
  expect(settle(true)).toEqual({ sup: 11, der: 12, inf: 13, izq: 14 });
  expect(settle(false)).toEqual(saved.objEffects.objMargenes);
});

test('a chart of an older version looks the same when it is drawn again', () => {
  const versionOf = (srcChartGUI: string) =>
    constructChart({ srcChartGUI, srcChartData: '' }, 'DTD1_CHART').oPyramid?.chartUpdateCtrl;
  const withGap = new oChartGeneric();
  Object.assign(withGap.objEffects.objPyramid, { gap: '0.5', chartUpdateCtrl: '20190501' });
  for (const older of [getChartDefault(), withGap._strSave()]) {
    const settled = settledDefinition(older, Object.assign(new oChart(), { aSerColor: [9] }));
    expect(settled).not.toBe(older);
    expect(versionOf(settled)).toBe(versionOf(older));
  }
});

test('the table is saved with what was drawn; in the designer, when the person changed it', () => {
  const table = new cJovrelTable();
  const keep = (drawn: string, word = 'CHARTGallery', bIWasParetto = false) => {
    const spec = { chart: { renderTo: '' }, definition: drawn, model: Object.assign(new oChart(), { bIWasParetto }) };
    keepDefinition(table, spec, { word } as DrawingRequest);
    return table.GraphMD;
  };
  expect(keep('a|POS|barSide#barSide@line,b')).toBe('a|POS|barSide#barSide@line,b');
  expect(keep('a|POS|barSide#barSide@line,b', 'CHARTGalleryScs', true)).toBe('a|POS|pareto#pareto,b');
  page.sWhatOpt = 'webdesigner';
  expect(keep('other')).toBe('a|POS|pareto#pareto,b');
  page.bAddNewChartComp = true;
  expect(keep('other')).toBe('other');
});
