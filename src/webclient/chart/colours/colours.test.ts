import { expect, test } from 'vitest';
import { oChart } from '../model/chart';
import { insertColorOneArrayToOther, removeDuplicatesFromArray } from './colourLists';
import { getColorEffect, getColorForPieDonaPyramid, translateBorderStyle } from './effectChoice';
import type { Gradient } from './paint';
import { decimalColorToHTMLcolor_HC as paint } from './storedColours';

const sunset = 'linear-gradient(to right, rgb(255,0,0) 0%, rgb(0,255,0) 40%, rgb(0,0,255) 100%)';

test('every stored form of a colour can be painted', () => {
  const colours = [255, '8404992', -1, '-2', '123456', 'ABCDEF', '#ABCDEF', 'rgb(10=20=30)', 'rgba(10=20=30=0.5)', 'x'];
  expect(colours.map((colour) => paint(colour)).join(' ')).toBe(
    '#ff0000 #004080 transparent transparent #40e201 #ABCDEF #ABCDEF #0A141E rgba(10,20,30,0.5) #000000',
  );
  expect(paint('#ABCDEF', 'normal')).toBe('#abcdef');
  expect(paint(sunset.replaceAll(',', '='))).toEqual({
    line: [0, 0, 1, 0],
    stops: [
      [0, 'rgb(255,0,0)'],
      [0.4, 'rgb(0,255,0)'],
      [1, 'rgb(0,0,255)'],
    ],
  });
});

test('effects shade a colour', () => {
  const pillar = {
    line: [0, 0, 1, 0],
    stops: [
      [0, '#ff0000'],
      [0.5, '#ffa6a6'],
      [1, '#ff0000'],
    ],
  };
  expect([paint(255, 'cil'), paint(sunset, 'cil')]).toEqual([pillar, pillar]);
  expect(paint(0x646464, 'soft')).toEqual({
    circle: [0.5, 0.3, 0.7],
    stops: [
      [0, '#646464'],
      [1, 'rgb(24,24,24)'],
    ],
  });
  expect(paint(255, 'unheard of')).toBe('#ff0000');
});

test('a ring is lit in its middle', () => {
  const chart = new oChart();
  chart.PieInf.Layout[6] = '75';
  const { stops } = paint(0x808080, 'donaEffect', chart) as Gradient;
  expect(stops).toHaveLength(25);
  expect([stops[0], stops[12], stops[13], stops[24]]).toEqual([
    [0.75, 'rgb(1,1,1)'],
    [0.87, 'rgb(123,123,123)'],
    [0.88, 'rgb(118,118,118)'],
    [0.99, 'rgb(6,6,6)'],
  ]);
});

test('the transparency of a chart counts unless the effect says its own', () => {
  const chart = Object.assign(new oChart(), { bSemiTrans: 30 });
  const opacities = ['', 'brighten', 'semiTrans', 'semiTrans40'].map((effect) => paint(255, effect, chart));
  expect(opacities).toEqual([0.7, 0.7, 0.5, 0.6].map((opacity) => `rgba(255,0,0,${opacity})`));
  expect(paint(255, 'cil', chart)).toHaveProperty('stops');
  expect(paint(255, '', Object.assign(chart, { bSemiTrans: 1 }))).toBe('rgba(255,0,0,0.5)');
});

test('markers, styles and codes name effects and dashes', () => {
  const markers = ['32/soft;3;2;0;0', '0/glass;', '32;3;2;0;0'];
  expect(markers.map((marker) => getColorEffect(marker, 'bar'))).toEqual(['cil', 'bubble', undefined]);
  expect(getColorEffect('32/soft', 'ganttStack')).toBe('cilGantt');
  const pie = Object.assign(new oChart(), { type: 'pie#pie' });
  pie.PieInf.Style = 'roundedEdge';
  expect(getColorForPieDonaPyramid(pie)).toBe('darken');
  pie.PieInf.Style = 'RoundedEdge';
  expect(getColorForPieDonaPyramid(pie)).toBe('');
  const webDesigned = Object.assign(Array(40).fill(''), { 38: '3' });
  const dashes = [translateBorderStyle('2;1'), translateBorderStyle(2, webDesigned), translateBorderStyle('')];
  expect(dashes).toEqual(['DashDot', 'Dash', 'Solid']);
});

test('a colour stands once in a list, and a palette covers its start', () => {
  expect([removeDuplicatesFromArray([5, 7, 5, -1], true), removeDuplicatesFromArray([5, 7, 5, '-1'])]).toEqual([
    [5, 7, -1, -1],
    [5, 7, -1],
  ]);
  const lists = [[9], [9, 8, 7, 6]];
  for (const list of lists) insertColorOneArrayToOther([1, 2, 3], list);
  expect(lists).toEqual([
    [1, 2, 3],
    [1, 2, 3, 6],
  ]);
});
