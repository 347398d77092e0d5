import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { readSeriesData } from '../data/seriesData';
import { type Construction, startConstruction } from './construction';
import { chooseDefinition, cutIntoParts } from './definitionAndSize';
import { shapeSparkline } from './sparklines';

beforeEach(() => {
  page.jsonChart = {};
});

/** A bullet whose columns are given as "kind value"; each column's colour is its id. */
function bullet(...columns: string[]): Construction {
  const entries = columns.map((column, at) => [String(at + 9), ...column.split(' ')] as const);
  const data = entries.map(([id, , val]) => [id, { name: `C${id}`, fmt: '0.0', val: Number(val) }] as const);
  const srcChartGUI = ['99,V,5', ...entries.map(([id, kind]) => `${id},${kind},${id}`)].join('|');
  const packet = { srcChartGUI, srcChartData: Object.fromEntries(data), sparklingType: 'bullet' } as const;
  const construction = startConstruction(packet, 'cell');
  for (const step of [chooseDefinition, cutIntoParts, shapeSparkline]) step(construction);
  return construction;
}

function seriesOf({ packet, aBulletColors }: Construction): string[] {
  if (!packet.srcChartData) return [];
  const series = readSeriesData(String(packet.srcChartData));
  return series.map(({ name, dataValues }, at) => `${name} ${dataValues} ${aBulletColors[at]}`);
}

test('a bullet sets values against zones and targets', () => {
  const construction = bullet('V 60', 'F 50', 'F 30', 'M 90');
  expect(seriesOf(construction)).toEqual(['C9 60 9', 'ValorMaximoOculto 30 -1']);
  expect(construction.aMetaChart.stripes).toBe('0|50|10_Stripe_50|80|11');
  expect(construction.aPlotLines).toEqual([{ value: 90, color: '#0c0000', width: 1, zIndex: 100 }]);
  expect(construction.chart).toMatchObject({ width: 100, height: 40 });
  expect(construction.aMetaChart.effects).toMatch(/^ganttStack#ganttStack/);
});

test('the scale of a bullet reaches all that it shows', () => {
  expect(seriesOf(bullet('V 40', 'V 60', 'F 80'))).toEqual(['C10 60 10', 'C9 40 9']);
  expect(seriesOf(bullet('V -20', 'F 50'))).toEqual(['C9 -20 9', 'ValorMaximoOculto 50 -1']);
  expect(seriesOf(bullet())).toEqual([]);
});
