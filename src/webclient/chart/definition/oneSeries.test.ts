import { expect, test } from 'vitest';
import { getChartDefault } from './defaults';
import { getChartMD } from './oneSeries';
import { cutDefinition } from './sections';

test('a definition is cut down to one of its series', () => {
  const holder = Object.assign(document.createElement('span'), { id: 'CHART_DTD1_CHART_MD' });
  holder.textContent = `${getChartDefault()
    .replace('barSide#barSide@barSide', 'barSide#barSide@line@area')
    .replace('|SeriesColor|', '|SeriesColor|3_1:255|LinkedColor|')}|INF||CHARTGUI|`;
  document.body.replaceChildren(holder);
  const one = (serie: number) => {
    const [{ effects, colors, idx, ser }, rest] = cutDefinition(getChartMD(serie, 'DTD1_CHART'));
    const list = effects.split(',');
    return [list[0], list.length, list[38], colors, idx, ser.split(',')[6], rest];
  };
  const colours = (colour: number) => `|UserColors|-1,-1|ChartColors|${colour}|SeriesColor|`;
  expect(one(1)).toEqual(['line#line', 39, '2', colours(2830038), '-1', '2830038', '|INF||CHARTGUI|']);
  expect(one(20)).toEqual(['barSide#barSide', 39, '2', colours(7770368), '-1', '7770368', '|INF||CHARTGUI|']);
  expect(getChartMD(0, 'DTD2_CHART')).toBe('');
  holder.textContent = getChartDefault().replace('|ChartColors|', '');
  expect(getChartMD(0, 'DTD1_CHART')).toBe('');
});
