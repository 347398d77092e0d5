import { expect, test } from 'vitest';
import { built, chartOf, serieOf } from './testData';

test('each series has its points, colour and settings', () => {
  const construction = chartOf('barSide#barSide', 'a@b', [
    serieOf('Sales', '5@'),
    serieOf('Costs', '3@null'),
    serieOf('Tax', '0@1'),
  ]);
  construction.sSerProps = 'arial-.ttf|8|0|-1|0_F_,77,0/glass;3,1,1,1,0,0,0.7,,0,4,12,2Y';
  const [sales, costs, tax] = built(construction).Series.oData;
  expect([sales?.data, costs?.data, tax?.data]).toEqual([
    [5, null],
    [3, null],
    [0, 1],
  ]);
  expect(costs).toMatchObject({
    name: 'Costs',
    dataF: ['$3', '$null'],
    dataRC: ['1,2', '2,2'],
    eas: ['DD(0)', 'DD(1)'],
    tooltipInf: '12',
    colorBak: '#00ff00',
    color: { circle: [0.5, 0.3, 0.7] },
  });
  const borders = construction.sSerProps.split('#S#').map((settings) => settings.split(',')[1]);
  expect(borders).toEqual(['77', '65280', '16711680']);
});

test('zeros and empty values are left out where the chart says so', () => {
  const points = (values: string, effects: Record<number, string>) =>
    built(chartOf('line#line', 'a@b@c@d@e', [serieOf('Sales', values)], { 12: '0', 29: '0', ...effects })).Series
      .oData[0]?.data;
  expect(points('5@0@3@0@', {})).toEqual([5, 0, 3, 0, 0]);
  expect(points('5@0@3@0.00@', { 12: '1' })).toEqual([5, 0, 3, null, null]);
  expect(points('5@0@3@0@', { 10: '1' })).toEqual([5, null, 3, null, 0]);
  expect(points('5@0@3@0@', { 29: '1' })).toEqual([5, 0, 3, 0, null]);
});

test('effects and transparency change the colours of bars and areas, not of lines', () => {
  const colour = (word: string, markers: string, style = '') => {
    const construction = chartOf(`${word}#${word}`, 'a', [serieOf('Sales', '5')], { 24: '30' });
    construction.sSerProps = `arial-.ttf|8|0|-1|0_F_,-1,${markers}`;
    construction.chart.PieInf.Style = style;
    return built(construction).Series.oData[0]?.color;
  };
  expect(colour('line', '3;2')).toBe('#ff0000');
  expect(colour('area', '3;2', 'normal')).toBe('rgba(255,0,0,0.7)');
  expect(colour('bar', '3;2')).toBe('rgba(255,0,0,0.5)');
  expect(colour('gantt', '32/soft;3')).toMatchObject({ line: [0, 0, 0, 1] });
});

test('a line with alarms is drawn stretch by stretch, bars point by point', () => {
  const series = [serieOf('Sales', '1@2@3', { dataAlarmColor: '#111111,#,#333333X#,#,#', dataAlarmImages: '@a.png@' })];
  const shown = (gallery: string) => built(chartOf(gallery, 'a@b@c', series, { 16: '1', 17: '1' })).Series.oData;
  const [line, first, second, ...others] = shown('lineCurve#lineCurve');
  expect(line).toMatchObject({ color: '#111111', data: [{ y: 1 }, { y: 2, imgAlarm: { width: 16 } }, { y: 3 }] });
  expect(first).toMatchObject({ name: 'Sales_AlarmPto1', data: [{ y: 1 }, { y: 2 }, { y: null }] });
  expect(first?.color).toBe('#00FF00'); // that of cells without a colour
  expect(second).toMatchObject({ color: '#333333', data: [{ y: null }, { y: 2 }, { y: 3 }] });
  expect(others).toEqual([]);
  expect(shown('barSide#barSide')).toHaveLength(1);
});

test('a pareto chart adds the share that is reached', () => {
  const construction = chartOf('barSide#barSide@line', 'a@b@c', [serieOf('Sales', '50@30@20'), serieOf('Costs', '1')]);
  construction.chart.bIWasParetto = true;
  const { Series, dTotalParetto } = built(construction);
  expect(dTotalParetto).toBe(100);
  expect(Series.oData).toMatchObject([
    { data: [{ y: 50, color: '#ff0000' }, { y: 30, color: '#00ff00' }, { y: 20 }] },
    { data: [{ y: 0.5 }, { y: 0.8 }, { y: 1 }], dataF: ['50%', '80%', '100%'] },
  ]);
});

test('a pyramid has the last point of its first series on top', () => {
  const series = [serieOf('Sales', '10@20'), serieOf('Costs', '1@2')];
  const { Series, colors } = built(chartOf('pyramid#pyramid', 'a@b', series));
  expect(Series.oData.map(({ data }) => data)).toEqual([
    [
      ['b', 20, '$20', 'DD(1)', 'b'],
      ['a', 10, '$10', 'DD(0)', 'a'],
    ],
  ]);
  expect(colors).toEqual(['#00ff00', '#ff0000']);
});
