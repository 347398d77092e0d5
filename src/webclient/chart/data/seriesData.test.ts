import { expect, test } from 'vitest';
import { oCG_SerieData, readSeriesData, writeSeriesData } from './seriesData';

test('points get what they lack from their series', () => {
  expect(new oCG_SerieData()._strSave()).toBe(
    'Serie 1_XWSSep_#,##0.0_XWS__XWS__XWS__XWS__XWSSep__XWSSep__XWSSep__XWSSep_',
  );
  const serie = Object.assign(new oCG_SerieData(), { dataValues: ['5', '7'], dataOnClick: ['DD(1)', ''] });
  expect(serie._strSave()).toBe(
    'Serie 1_XWSSep_#,##0.0_XWS_5.0|7.0_XWS_#,##0.0|#,##0.0_XWS_|_XWS__XWSSep_onclick=DD(1)=XWSSep=onclick=_XWSSep_5@7_XWSSep__XWSSep_',
  );
});

test('series are read as they were written', () => {
  const text =
    'Sales_XWSSep_0_XWS_5|_XWS_0|0_XWS_|_XWS_1,2|2,2_XWSSep_DD(1)=XWSSep=_XWSSep_5@_XWSSep_#FF0000,#X#,#_XWSSep_a.png@';
  const series = readSeriesData(`${text}&XWSSep&${text}_XWSSep_`);
  expect(series[1]).toMatchObject({ name: 'Sales', dataValues: ['5', ''], dataOnClick: ['DD(1)', ''] });
  expect(writeSeriesData(series)).toBe(`${text}&XWSSep&${text}`);
  expect(readSeriesData('')).toMatchObject([{ name: '', dataValues: [''], dataRC: [] }]);
});
