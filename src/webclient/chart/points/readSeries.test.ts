import { afterEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { limitSeries } from './limits';
import { readSeries } from './readSeries';
import { completeColours } from './seriesColours';
import { chartOf, serieOf } from './testData';

afterEach(() => Object.assign(page, { gMAX_POINTS: 0, gMAX_SERIES: 0, bSparkling: false }));

const name25 = 'Far away and even farther'; // 25 letters

test('long names are cut when there are many', () => {
  const axisOf = (count: number) => {
    const construction = chartOf('barSide#barSide', Array(count).fill(name25).join('@'), [serieOf('Sales', '1')]);
    readSeries(construction);
    const { categories, categoriesLng, maxDescLng } = construction.chart.AxisX;
    return [categories[0], categoriesLng[0], maxDescLng];
  };
  expect(axisOf(25)).toEqual([name25, name25, 25]);
  expect(axisOf(26)).toEqual(['Far away and even fa...', name25, 20]);
});

test('points become series when indicators stand in rows, or when the chart is inverted', () => {
  const colours = { dataAlarmColor: '#FF0000,#,#X#,#00FF00,#' };
  const series = [serieOf('Sales', '1@2@3', colours), serieOf('Costs', '4@5@6')];
  const turned = (invertAxis: string, srcCrono: number) => {
    const construction = chartOf('bar#bar', 'North@South@East', series, { 7: invertAxis }, { srcCrono });
    readSeries(construction);
    return construction;
  };
  expect(turned('0', 0).aSeries).toEqual(turned('1', 1).aSeries);
  const { aSeries, chart } = turned('0', 1);
  expect(aSeries).toEqual(turned('1', 0).aSeries);
  expect(chart.AxisX.categories).toEqual(['Sales', 'Costs']);
  expect(aSeries.map(({ name }) => name)).toEqual(['North', 'South', 'East']);
  expect(aSeries[1]).toMatchObject({
    dataValues: ['2', '5'],
    dataTooltip: ['$2', '$5'],
    dataOnClick: ['DD(1)', 'DD(1)'],
    dataRC: ['2,2', '2,2'], // tooltips show what else is in these rows
    dataAlarmColor: '#,#X#00FF00,#',
  });
});

test('a cloud needs two series; values along its axis are measured', () => {
  const read = (gallery: string, count: number) => {
    const series = ['1', '1200@30', '5'].map((values) => serieOf('', values)).slice(0, count);
    const construction = chartOf(gallery, 'North', series);
    readSeries(construction);
    const { bBubble, bBubbleXYZ, bScatter, AxisX } = construction.chart;
    return [construction.aEffects[0], bBubble, bBubbleXYZ, bScatter, AxisX.maxDescLng];
  };
  expect(read('bubble#bubble', 1)).toEqual(['barSide#barSide', false, false, false, 5]);
  expect(read('bubble#bubble@bubble', 1)[0]).toBe('barSide#barSide'); // as the chart wizard writes it
  expect(read('bubble#bubble', 2)).toEqual(['bubble#bubble', true, false, false, 5]);
  expect(read('bubble#bubble', 3)).toEqual(['bubble#bubble', true, true, false, '1.2K'.length + 2]);
  expect(read('scatter#scatter', 2)).toEqual(['scatter#scatter', false, false, true, '1.2K'.length + 2]);
});

test('no more points and series are shown than the dashboard allows, except in cells', () => {
  const limited = () => {
    const construction = chartOf('bar#bar', 'a@b@c', [serieOf('Sales', '1@2@3'), serieOf('Costs', '4@5@6')]);
    readSeries(construction);
    limitSeries(construction);
    const { bPOINTS_Exceeded, bSERIES_Exceeded, AxisX } = construction.chart;
    const values = construction.aSeries.map(({ dataValues }) => dataValues.join());
    return [bPOINTS_Exceeded, bSERIES_Exceeded, AxisX.categories.join(), AxisX.categoriesLng.join(), ...values];
  };
  expect(limited()).toEqual([false, false, 'a,b,c', 'a,b,c', '1,2,3', '4,5,6']);
  Object.assign(page, { gMAX_POINTS: 2, gMAX_SERIES: 1 });
  expect(limited()).toEqual([true, true, 'a,b', 'a,b,c', '1,2']);
  page.bSparkling = true;
  expect(limited()).toHaveLength(6);
});

test('missing colours come from the default list, none of them twice', () => {
  const coloured = (colours: (string | number)[], points: string, range = '0,0', series = 1) => {
    const construction = chartOf('bar#bar', points, Array(series).fill(serieOf('Sales', '1')));
    construction.chart.aSerColor = colours;
    const [colorSerIni, colorSerFin] = range.split(',');
    Object.assign(construction.oPyramid, { colorSerIni, colorSerFin });
    readSeries(construction);
    completeColours(construction);
    expect(construction.chart.bColorsUpdated).toBe(colours.includes(-1) ? 1 : 0);
    return construction.chart.aSerColor.join();
  };
  expect(coloured(['8404992', -1, '255'], 'a@b@c')).toBe('8404992,7770368,255,2830038,7327737');
  expect(coloured(['1'], 'a@b@c@d@e', '255,16711680').split(',').slice(0, 5).join()).toBe(
    '255,#bf0040,#800080,#4000bf,16711680',
  );
  page.sColorsChartDefault = '5';
  expect(coloured([-1, -1], 'a', '0,0', 2)).toBe('5,7770368');
  page.sColorsChartDefault = '';
});
