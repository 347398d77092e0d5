import { expect, test } from 'vitest';
import { fillDataPage, resultOf } from '../dataPage/testPage';
import { oJovrelData } from './cell';

test('rows are read as they were written', () => {
  fillDataPage([]);
  const result = resultOf([
    ['1 North', { value: 5, targets: [7], parts: [['Goal', 9]], alarmed: '3' }],
    ['1 North', null],
  ]);
  expect(result._count()).toBe(2);
  const [member, value] = result.Rows[0]?.Data ?? [];
  expect(member).toMatchObject({ Type: 1, Key: '1', Description: 'North', font_name: 'Arial' });
  expect(value).toMatchObject({
    Type: 0,
    Key: '',
    Value: 5,
    bAlarm: true,
    sAlarmedKeys: '3',
    aAlarms: [7],
    aKPI: [['Goal', 9]],
  });
  expect(result.Rows[1]?.Data[1]).toMatchObject({ Value: 0, bNull: true });
});

test('an alarmed cell has the look of its alarm', () => {
  const cell = new oJovrelData();
  const style = 'color:red;Background-Image: url(a.png);x:y';
  expect(cell._get_Style(style)).toBe(style);
  cell.sEAS = 'drill';
  expect(cell._get_Style_Image('x:y;')).toBe('x:y;cursor:pointer;');
  Object.assign(cell, { sEAS: '', bAlarm: true, is_bold: true, path_image: 'up.png' });
  const look = 'FONT-FAMILY:Arial;COLOR:#000000;FONT-WEIGHT: bold;';
  expect(cell._get_Style(style)).toBe(`${look}BACKGROUND-IMAGE: url(a.png);`);
  expect(cell._get_Style('x:y', true, false, true)).toBe(
    'FONT-FAMILY:Arial;BACKGROUND-COLOR:#FFFFFF;COLOR:#000000;FONT-WEIGHT: bold;BACKGROUND-IMAGE: url(up.png);',
  );
  expect(cell._get_Style_JustImage('none.png')).toBe('up.png');
});
