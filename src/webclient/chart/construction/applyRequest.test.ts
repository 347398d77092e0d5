import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { getChartDefault } from '../definition/defaults';
import { cutDefinition } from '../definition/sections';
import { constructChart } from './steps';

beforeEach(() => {
  page.jsonChart = {};
});

/** The definition and the chart after a request. */
function requested(
  srcEASOption: string,
  srcEASNewValue: string,
  { srcChartGUI = getChartDefault(), srcChartData = '' } = {},
) {
  const packet = { srcChartGUI, srcChartData, srcEASOption, srcEASNewValue };
  const chart = constructChart(packet, 'TDN0_CHART');
  const [parts] = cutDefinition(packet.srcChartGUI);
  const series = parts.ser.split('#S#').map((settings) => settings.split(','));
  return { chart, parts, series, effects: parts.effects.split(','), text: packet.srcChartGUI };
}

test('another kind of chart brings its look', () => {
  const [, , ...untouched] = requested('Gallery', 'redrawChart').series[0] ?? [];
  expect(untouched[0]).toBe('32;3;2;0;0');
  const ring = requested('GalleryScs', 'dona');
  expect([ring.effects[0], ring.parts.pie.split('|Texture|')[1]?.split('|')[0]]).toEqual([
    'dona#dona',
    'layCIR!Text!5,35,0,0,0,3,75',
  ]);
  expect(page.jsonChart).toMatchObject({ Depth: '10', Chart3D: '0' });
  expect(ring.parts.grid).toBe('-1,0,-1,0,0,0,0,0,0');

  const area = requested('Gallery', 'area');
  expect([area.effects[0], area.series[1]?.slice(1, 4)]).toEqual(['area#area', ['-1', '32;3;3;0;0', '1']]);
  expect(requested('Gallery', 'incbar2cols').effects[0]).toMatch('barSide#barSide|barIncSettings|1|255|');
  const several = requested('GalleryMultiple', 'barSide#bar@line');
  expect([several.effects[0], several.series[0]?.[2]]).toEqual(['barSide#bar@line', '32/cil;']);
});

test('dragging over a chart zooms, selects, or does nothing', () => {
  const zoomOf = ({ effects }: ReturnType<typeof requested>) => effects[26];
  const zooming = requested('ZoomXYEffectsMenuScs', '');
  expect(zoomOf(zooming)).toBe('101');
  expect(zoomOf(requested('ZoomXY', '', { srcChartGUI: zooming.text }))).toBe('100');
  expect(zoomOf(requested('MultiSelect', '', { srcChartGUI: zooming.text }))).toBe('102');
});

test('a chart can be made wider', () => {
  const { chart, effects } = requested('Expand', 'Expand300');
  expect([chart.width, chart.height, effects[26]]).toEqual([2100, 370, '-300']);
  expect(requested('Zoom', 'Zoom150').effects[26]).toBe('150');
});

test('menus change axes, series and lines of the grid', () => {
  const axesOf = (value: string) =>
    requested('AxisItem', value)
      .parts.axis.split('@')
      .map((axis) => axis.split('|')[6]);
  expect(axesOf('Y2,visible,not')).toEqual(['1', '1', '1']);
  expect(axesOf('Z,visible,not')).toEqual(['1', '0', '1']);
  const seriesOf = (value: string) => requested('SeriesItem', value).series.map((settings) => settings.slice(4, 6));
  expect(seriesOf('1,labels,not')).toEqual([
    ['0', '0'],
    ['1', '0'],
  ]);
  expect(seriesOf('0,Y2Axi,1')).toEqual([
    ['0', '1'],
    ['0', '0'],
  ]);
  expect(seriesOf('5,labels,not')).toEqual([
    ['0', '0'],
    ['0', '0'],
  ]);
  const secondAxis = requested('SeriesItem', '0,Y2Axi,1').parts.axis.split('@')[1]; // hidden until then
  expect(secondAxis?.split('|')[6]).toBe('1');
  const labelsOf = (value: string) =>
    requested('SeriesItem', value, { srcChartData: 'A&XWSSep&B&XWSSep&C' }).series.map((settings) => settings[4]);
  expect(labelsOf('2,labels,not')).toEqual(['0', '0', '1']);
  expect(labelsOf('0,labels,not')).toEqual(['1', '0', '0']);
  const gridOf = (word: string) => requested(word, '-1,0,-1,0,4,4,-1,0,0').parts.grid;
  expect(gridOf('GH')).toBe('14737632,1,-1,0,4,4,-1,0,0');
  expect(gridOf('GVH')).toBe('14737632,1,14737632,1,4,4,-1,0,0');
});

test('an answer of the wizard changes titles and effects; one without series ends the chart', () => {
  const font = 'arial-.ttf|8|0|-1|0_F_';
  const titles = `${font}Sales_TitSup_${font}_TitDer_${font}_TitInf_${font}_TitIzq_`;
  const answer = `${titles}0_1T1_grid_back_box_20_30_0_1|GENERAL|Sales|SERIES||EJES||PARAMS|`;
  const { parts, effects } = requested('WizardEASReport', answer);
  expect(parts.tit).toBe(`${font}Sales|TSup|${font}|TInf|${font}|TIzq|${font}|TDer|`);
  expect([effects[0], effects[10], effects[15]]).toEqual(['barSide#barSide@barSide', '1', '1']);
  expect(requested('Wizard', `${titles}0|GENERAL||SERIES||EJES||PARAMS|`)).toMatchObject({
    text: getChartDefault(),
    chart: { nSeries: 0 },
  });
});
