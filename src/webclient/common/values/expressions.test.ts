import { expect, test } from 'vitest';
import { readExpression, type Value } from './expressions';

const evaluate = (formula: string, row: Record<string, number> = {}): Value =>
  readExpression<typeof row>(formula, (name) => (context) => context[name] ?? 0)(row);

test('a formula gives its value', () => {
  const cases: [formula: string, value: Value][] = [
    ['2 + 3 * 4', 14],
    ['(2 + 3) * 4', 20],
    ['10 - 4 - 3', 3],
    ['10--5', 15],
    ['-2 * -.5', 1],
    ['1.5e3/1E+2', 15],
    ['{a}-{b}', 13],
    ['{ b } / 0', 0 / 0],
    ['{b}/0', -Infinity],
    ['5 > 3 == 1', true],
    ['{a} <> 10 or {b} < 0 AND 7', 7],
    ['!0 && 2 >= 3', false],
    ["'a } b' = 'a } b' and 'a' <> 'A'", true],
    ["'3' + 1", 4],
  ];
  for (const [formula, value] of cases) expect(evaluate(formula, { a: 10, b: -3 }), formula).toBe(value);
});

test('what is no formula fails', () => {
  const wrong = ['', ' ', '1 +', '(1', '1)', '1 2', '1.2.3', 'alert(1)', '{a', '* 2', '"1"', '[x].[y]', '1 = = 1'];
  for (const formula of wrong) expect(() => evaluate(formula), formula).toThrow(SyntaxError);
});
