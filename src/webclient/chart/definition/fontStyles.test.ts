import { expect, test } from 'vitest';
import { page } from '../../../page';
import { oAxis } from '../model/axis';
import { getGenericFontStyle, setAxisSettings } from './fontStyles';

test('a font of a definition becomes a style', () => {
  expect(getGenericFontStyle('arial-bi.ttf|10|255|-1|0')).toEqual({
    fontFamily: 'arial',
    fontWeight: 'bold',
    fontStyle: 'italic',
    textDecoration: 'none',
    fontSize: '13px',
    textOutline: '0px',
    textShadow: 'none',
    color: '#ff0000',
    'background-color': 'transparent',
  });
  expect(getGenericFontStyle('Tahoma,8,0,0,0,0,0').fontFamily).toBe('Tahoma');
  expect(getGenericFontStyle('Tahoma,8,1,0,1,0,0', null, 0)).toMatchObject({
    fontFamily: 'Tahoma',
    fontWeight: 'bold',
    fontStyle: 'normal',
    textDecoration: 'underline',
    fontSize: '8px',
  });
});

test('an axis takes its settings, and bounds from variables', () => {
  const axis = new oAxis();
  page.aVariables = { '[goal]': 250, '[floor]': 50 };
  setAxisSettings(axis, 'calibri-.ttf|9|0|-1|45_F_1|255|1|1|1|0|0|1|0|10|#0.0|2|0||5|outside|1|Goal|Floor');
  expect(axis).toMatchObject({ rotation: 45, enabled: true, lineColor: '#ff0000', step: 10, labelStep: 2, numSep: 5 });
  expect(axis).toMatchObject({ formatPer: '#0.0', bMaxCalc: false, dMax: 250, bMinCalc: false, dMin: 50 });
  expect(axis.labels.common.style.fontSize).toBe('12px');

  page.aVariablesFilled = { '[goal]': 0, '[floor]': 0 }; // until they have values, the axis follows the data
  setAxisSettings(axis, 'calibri-.ttf|9|0|-1|0_F_1|0|1|0|0||0.5|1|0|0||1|0||0|outside|1||Floor');
  expect(axis).toMatchObject({ bMinCalc: true, dMin: undefined, bMaxCalc: false, dMax: 0.5 });
});
