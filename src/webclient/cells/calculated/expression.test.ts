import { expect, test } from 'vitest';
import type { Value } from '../../common/values/expressions';
import { evaluateCellExpression } from './expression';

test('cells work out numbers and comparisons', () => {
  const cases: [text: string, value: Value][] = [
    ['10 - -5', 15],
    ['1.5e-7 * 2E7', 3],
    ['-1 / 0', Number.NEGATIVE_INFINITY],
    ['5 > 3 == 1', true],
    ['+(5 > 3)', 1],
    ['0 || 7', 7],
    ['0 && 7', 0],
  ];
  for (const [text, value] of cases) expect(evaluateCellExpression(text), text).toBe(value);
});

test('they know no words, texts or references', () => {
  for (const text of ['', 'sales', '2e', '1 or 2', "'a' == 'a'", '{1}', '[x].[y]', '1 = 1', '1 <> 2', '5 => 3'])
    expect(() => evaluateCellExpression(text), text).toThrow(SyntaxError);
});
