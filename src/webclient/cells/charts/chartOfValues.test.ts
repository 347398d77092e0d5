import { expect, test } from 'vitest';
import { page } from '../../../page';
import { getChartDefault } from '../../chart/definition/defaults';
import { checkRGB } from '../../common/colours/shownColours';
import { AddCellCol } from '../declaration/elementOptions';
import { forgetCells } from '../testCells';
import { MakeCellCharts } from './chartOfValues';

test('a chart is made of single values, and made anew in its place', () => {
  forgetCells();
  document.body.innerHTML = '<span id="CELL1">10 €</span><span id="CELL2">30 €</span>';
  const look = getChartDefault().replace(/^[^|]*/, '5,5,300,150,0,0');
  AddCellCol('CELL1', true, true, false, 0, true, look, 'CELL8-x;CELL1-x;CELL2Y2-x', '', '', 0);
  AddCellCol('CELL2', true, true, false, 0, true, '', '', '', '', 0);
  Object.assign(page.aCellCol.CELL1 ?? {}, { nValue: 10, sIndicatorName: 'Amount', sFormato: '#,##0' });
  Object.assign(page.aCellCol.CELL2 ?? {}, { nValue: 30, sIndicatorName: 'Cost', sFormato: '#,##0' });
  for (const _ of [1, 2]) MakeCellCharts();
  const series = page.aChartsHC.divChartCELL1?.series.map(({ spec, points }) => [spec.name, points[0]?.y]);
  expect(series).toEqual([
    ['Amount', 10],
    ['Cost', 30],
  ]);
  expect(document.querySelectorAll('#divChartCELL1')).toHaveLength(1);
});

test('colours as the browser tells them become those of charts', () => {
  const shown = ['rgb(255, 0, 0)', 'rgba(0, 0, 0, 0)', 'transparent'].map(checkRGB);
  expect(shown).toEqual(['#ff0000', '#000000', 'transparent']);
});
