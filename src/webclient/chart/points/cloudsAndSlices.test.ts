import { expect, test } from 'vitest';
import { built, chartOf, serieOf } from './testData';

const series = [serieOf('Sales', '10@20@0'), serieOf('<Cost>', '3@0@0'), serieOf('Staff', '7@8@9')];

test('bubbles stand where two series say, and may take their size from a third', () => {
  const { oData } = built(chartOf('bubble#bubble', 'a@b@c', series.slice(0, 2))).Series;
  expect(oData.map(({ data }) => data)).toEqual([[[0, 10, 3]], [[1, 20, 0]], [[2, 0, 0]], []]);
  expect(oData.map(({ color }) => color)).toEqual(Array(4).fill('#ff0000'));
  expect(oData[1]).toMatchObject({ name: 'b', dataF: ['', '$20', '$0'], showInLegend: false, eas: 'DD(1)' });
  expect(oData[3]).toMatchObject({ name: 'Sales', showInLegend: true, type: 'column' });

  const [first] = built(chartOf('bubble#bubble', 'a@b@c', series)).Series.oData;
  expect(first).toMatchObject({ data: [[3, 10, 7]], showInLegend: true });
  expect(first?.tooltip).toBe('<b>Sales Vs &lt;Cost&gt;</b><br>a<br>&lt;Cost&gt; $3<br>Sales $10<br>Staff $7');
});

test('dots at 0 are left out at the end', () => {
  const { oData } = built(chartOf('scatter#scatter', 'a@b@c', series.slice(0, 2), { 12: '1' })).Series;
  expect(oData.map(({ data }) => data)).toMatchObject([
    [{ x: 3, y: 10 }],
    [{ x: null, y: 20 }],
    [{ x: null, y: null }],
  ]);
});

test('a pie has a slice for each point', () => {
  const pie = (layout: string, explode = '') => {
    const construction = chartOf('pie#pie', 'a@b@c', [serieOf('Sales', '100@150@50')]);
    Object.assign(construction.chart.PieInf, { Layout: layout.split(','), Exp: explode.split(',') });
    return built(construction).Series;
  };
  const { oData, type, showInLegend } = pie('Text,35,0,1,0,2', '0,1');
  expect([type, showInLegend, ...oData.map(({ name, y, sliced }) => [name, y, sliced].join())]).toEqual([
    'pie',
    true,
    'a  $100,100,false',
    'b  $150,150,true',
    'c  $50,50,false',
  ]);
  expect(
    pie('Text,35,0,1,0,3', '1')
      .oData.map(({ name, sliced }) => `${name}${sliced}`)
      .join(),
  ).toBe('atrue,btrue,ctrue');

  const ring = pie('Text,35,0,0,0,3,75,2', '1');
  expect(ring.oData.map(({ y }) => y)).toEqual([100, 3, 150, 3, 50, 3]);
  expect([ring.showInLegend, ring.oData[0]?.sliced]).toEqual([false, false]);
});
