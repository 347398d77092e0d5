import { expect, test } from 'vitest';
import { cDynProp } from './conditionalFormat';
import { Regresion } from './regression';

test('a conditional format reads its flags in any language and letter case', () => {
  const format = new cDynProp('1|Late|{(3)}>5||late.png| TRUE |0|verdadero|#FF0000|transparent');
  expect(format).toMatchObject({ sName: 'Late', sImage: 'late.png', bBold: true, bUnderline: false, bItalic: true });
  expect(new cDynProp('1|Late|x')).toMatchObject({ sImage: '', bBold: false, sBackcolor: '' });
});

test('a line through points goes on at further x', () => {
  const line = new Regresion([1, 2, 3], [2, 4, 6], [4]);
  line.lineal();
  expect([line.a, line.b, line.alineal]).toEqual([0, 2, [2, 4, 6, 8]]);
});
