import { expect, test } from 'vitest';
import type { Construction } from '../construction/construction';
import type { ChartPoint } from '../model/series';
import { built, chartOf, serieOf } from '../points/testData';
import { arrangeSeries, chooseKind } from './gallery';
import { drawStretches } from './stretches';
import { styleSeries } from './styleSeries';
import { chooseMasks, scalePareto } from './valueAxes';

const sales = serieOf('Sales', '50@30@20');
const costs = serieOf('Costs', '3@4@5', { dataFormat: ['0.00', '0', '0'] });
const series = [sales, costs];
const font = 'calibri-.ttf|9|0|-1|';

function styled(construction: Construction, settings = '') {
  construction.sSerProps = settings || construction.sSerProps;
  built(construction);
  for (const step of [arrangeSeries, chooseKind, scalePareto, styleSeries, chooseMasks]) step(construction);
  return construction.chart;
}

test('each series has its kind, axis, stack and labels', () => {
  const bars = `${font}45_F_,255,32/soft;3;2;0;0,1,1,0,0,1;2,0.5,12,0,0,,1Y`;
  const line = `${font}_F_,-1,3;4;5;1;0,0,0,1,0,0,0.7,50%,0,7,,2Y`;
  const construction = chartOf('barSide#barSide@lineStep', 'a@b@c', series);
  const [first, second] = styled(construction, `${bars}#S#${line}`).Series.oData;
  expect(first).toMatchObject({
    type: 'column',
    yAxis: 0,
    stack: '1Y',
    step: false,
    visible: true,
    borderColor: '#ff0000',
    borderWidth: 2,
    dashStyle: 'Dash',
    color: { stops: [[0, '#ff0000'], {}, {}] },
    dataLabels: { enabled: true, rotation: 45, autoRotation: 0, desplazaLabel: 12, style: { fontSize: '12px' } },
  });
  expect(first?.pointPadding).toBeCloseTo(0.1);
  expect(second).toMatchObject({
    type: 'line',
    yAxis: 1,
    stacking: null,
    step: true,
    visible: false,
    zIndex: 7,
    lineWidth: 5,
    dashStyle: 'Dash',
    marker: { enabled: true, symbol: 'triangle', radius: 4, fillColor: '#00ff00' },
    dataLabels: { enabled: false, rotation: '', autoRotation: 90, desplazaLabel: '50%' },
  });
  expect([construction.chart.AxisY.format, construction.chart.AxisY2.format]).toEqual(['0.0', '0.00']);
});

test('labels that are not turned are so only in charts that know them', () => {
  const rotation = (version: string) => {
    const construction = chartOf('line#line', 'a@b@c', series);
    construction.oPyramid.chartUpdateCtrl = version;
    return styled(construction, `${font}0_F_,-1,32,1,1,0`).Series.oData[0]?.dataLabels?.rotation;
  };
  expect(['20200401', '20200501'].map(rotation)).toEqual(['', 0]);
});

test('lines may have no width', () => {
  const width = (marker: string, cmd: '' | 'IWasScatter' = '') => {
    const construction = chartOf('line#line', 'a@b@c', series);
    construction.chart.cmd = cmd;
    return styled(construction, `${font}0_F_,-1,${marker},1,0,0`).Series.oData[0]?.lineWidth;
  };
  expect(['32;3;2;0;0', '32;3;0;0;0', '32;3;4', '32;3'].map((marker) => width(marker))).toEqual([2, 0, 4, undefined]);
  expect(width('32;3', 'IWasScatter')).toBe(0);
});

test('slices and the points of clouds look like their first series', () => {
  const hidden = `${font}0_F_,-1,32,0,0,0`;
  const shown = `${font}0_F_,-1,32,1,0,1`;
  for (const kind of ['pie', 'bubble']) {
    const construction = chartOf(`${kind}#${kind}`, 'a@b@c', series);
    const { oData } = styled(construction, `${shown}#S#${hidden}`).Series;
    expect(oData.map(({ type }) => type)).toEqual(oData.map(() => kind));
    expect(oData.every(({ visible, yAxis }) => visible === undefined && yAxis !== 1)).toBe(true);
    expect(oData.map(({ dataLabels }) => dataLabels?.enabled)).toEqual(oData.map(() => kind === 'pie'));
  }
});

test('the line of a pareto chart has an axis up to 100 %', () => {
  const construction = chartOf('barSide#barSide@line', 'a@b@c', series);
  construction.chart.bIWasParetto = true;
  const { AxisY, AxisY2, Series } = styled(construction, `${font}0_F_,255,32;3;2;0;0,1,1,0`);
  expect(AxisY).toMatchObject({ bMaxCalc: false, dMax: 100, step: 20 });
  expect(AxisY2).toMatchObject({ bMaxCalc: false, dMax: 1, step: 0.2, format: '#0%' });
  expect(Series.oData).toMatchObject([
    { type: 'column', yAxis: 0, borderColor: 'transparent', dataLabels: { enabled: true } },
    { type: 'line', yAxis: 1, lineWidth: 2, marker: { symbol: 'circle', radius: 3 }, dataLabels: { enabled: true } },
  ]);
});

test('stretches of a line with alarms look like their line, and bars below steps like the steps', () => {
  const alarmed = serieOf('Sales', '1@2@3', { dataAlarmColor: '#111111,#222222,#333333X#,#,#' });
  const lines = chartOf('line#line@areaCurve', 'a@b@c', [alarmed, costs], { 16: '1', 17: '1' });
  const types = styled(lines).Series.oData.map(({ name, type }) => `${name} ${type}`);
  expect(types).toEqual(['Sales line', 'Sales_AlarmPto1 line', 'Sales_AlarmPto2 line', 'Costs areaspline']);

  const steps = chartOf('barSide#barSide|barIncSettings|1|255|65280|0|Total|0|barIncSettings|', 'a@b@c', series);
  const axes = styled(steps, `${font}0_F_,-1,3,1,0,0#S#${font}0_F_,-1,3,1,0,1`).Series.oData.map(({ yAxis }) => yAxis);
  expect(axes).toEqual([0, 0, 1, 1]);
});

test.each(['line', 'lineCurve', 'area', 'areaCurve'])(
  'in the colours of alarms, each point has one label: %s',
  (kind) => {
    const alarmed = serieOf('Sales', '1@2@3', { dataAlarmColor: '#111111,#222222,#333333X#,#,#' });
    const construction = chartOf(`${kind}#${kind}`, 'a@b@c', [alarmed], { 16: '1', 17: '1' });
    styled(construction, `${font}0_F_,-1,3,1,1,0`);
    drawStretches(construction);
    const labelled = construction.chart.Series.oData.flatMap(({ data, dataLabels }) =>
      (data as ChartPoint[]).filter((point) => {
        return point.y !== null && dataLabels?.enabled && point.dataLabels?.enabled !== false;
      }),
    );
    expect(labelled.map(({ y }) => y)).toEqual([1, 2, 3]);
  },
);

test('amounts beside shares are no percentages', () => {
  const shares = serieOf('Share', '0.5@0.3@0.2', { dataFormat: Array(3).fill('#0.00%') });
  expect(styled(chartOf('line#line', 'a@b@c', [sales, shares])).AxisY.format).toBe('0.0');
  expect(styled(chartOf('line#line', 'a@b@c', [shares])).AxisY.format).toBe('#0.00%');
});
