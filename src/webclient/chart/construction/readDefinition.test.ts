import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { getChartDefault } from '../definition/defaults';
import { startConstruction } from './construction';
import { chooseDefinition, cutIntoParts } from './definitionAndSize';
import { readDefinition, rejoinDefinition } from './readDefinition';

beforeEach(() => {
  Object.assign(page, { jsonChart: {}, bIsWDScs: false });
});

/** The default definition with another gallery, and options behind the look of pyramids. */
function read(gallery: string, options = '', trailer = '') {
  const srcChartGUI = getChartDefault()
    .replace('barSide#barSide@barSide', gallery)
    .replace('soft|Ilum|0', () => `soft|Ilum|${options}|SingleOpts||TimeLine|`);
  const packet = { srcChartGUI: `${srcChartGUI}${trailer}`, srcChartData: '' };
  const construction = startConstruction(packet, 'DTD1_CHART');
  for (const step of [chooseDefinition, cutIntoParts, rejoinDefinition, readDefinition]) step(construction);
  return { ...construction, text: packet.srcChartGUI };
}

test('a pareto chart is drawn as bars and a line', () => {
  const { text, chart } = read('pareto#pareto');
  expect([text.includes('barSide#barSide@line,'), chart.bIWasParetto]).toEqual([true, true]);
});

test('what stands behind a definition stays there', () => {
  expect(read('bar#bar', '', '|CHARTGUI|Key|@|1').text).toMatch(/\|SER\|Key\|@\|1$/);
});

test('old charts keep the look of their version', () => {
  const versionOf = (options: string) => read('bar#bar', options).chart.oPyramid?.chartUpdateCtrl;
  expect(['0.0.20190505.0.0.1.none..0.0', '0.0.auto', '0'].map(versionOf)).toEqual([20190505, 20200401, -1]);
  page.bIsWDScs = 1;
  expect(versionOf('0')).toBe(20190500);
});

test('a small chart below takes its room from those that can have one', () => {
  const heightOf = (gallery: string) => {
    const { chart } = read(gallery, '0.0.20190505.0.0.1.none..1.0');
    return [chart.oPyramid?.masterDetail, chart.height];
  };
  expect([heightOf('lineCurve#lineCurve'), heightOf('pie#pie')]).toEqual([
    [1, 310],
    [0, 0],
  ]);
});

test('the template of a tooltip may stand on the page', () => {
  const templateOf = () => read('bar#bar', '0.0.1.0.0.1.rtf.ReadDataOn-inp1.0.0').oPyramid.tooltip_RTF;
  expect(templateOf()).toBe('ReadDataOn-inp1');
  document.body.innerHTML = '<template id="ReadDataOn-inp1"><b>a:RTF-COMA:b</b></template>';
  expect(templateOf()).toBe('<b>a,b</b>');
});
