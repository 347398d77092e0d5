/** Reads formulas and conditions that people write: `({11} - {12}) / {12} > 0.5`. Nothing in them is run as script. */

/** Texts are there to be compared: `{9} = 'Sales'`. */
export type Value = number | boolean | string;

/** A formula that was read once gives its value for any row, or whatever its references look at. */
export type Expression<Context> = (context: Context) => Value;

type Operator = (left: Value, right: Value) => Value;

/** From the loosest to the tightest. */
const OPERATORS: readonly Readonly<Record<string, Operator>>[] = [
  { '||': or, OR: or },
  { '&&': and, AND: and },
  { '=': equal, '==': equal, '<>': different, '!=': different },
  {
    '<': (left, right) => left < right,
    '<=': (left, right) => left <= right,
    '>': (left, right) => left > right,
    '>=': (left, right) => left >= right,
  },
  { '+': (left, right) => Number(left) + Number(right), '-': (left, right) => Number(left) - Number(right) },
  { '*': (left, right) => Number(left) * Number(right), '/': (left, right) => Number(left) / Number(right) },
];

const TOKEN =
  /\s*(\d+(?:\.\d*)?(?:e[+-]?\d+)?|\.\d+(?:e[+-]?\d+)?|\{[^}]*\}|'[^']*'|[<>=!]=|<>|&&|\|\||\b(?:and|or)\b|\S)\s*/giy;

/**
 * `reference` gives the meaning of a text in braces; without it there may be none. Fails when the formula can't be read.
 * In arithmetic and comparisons, true counts as 1 and false as 0.
 */
export function readExpression<Context = void>(
  formula: string,
  reference: (name: string) => Expression<Context> = noReference,
): Expression<Context> {
  const tokens = Array.from(formula.matchAll(TOKEN), ([, token = '']) => token);
  const expression = operation(0);
  if (tokens.length > 0) throw unreadable();
  return expression;

  function operation(level: number): Expression<Context> {
    const operators = OPERATORS[level];
    if (!operators) return operand();
    let result = operation(level + 1);
    for (let apply = nextOperator(operators); apply; apply = nextOperator(operators)) {
      result = combine(apply, result, operation(level + 1));
    }
    return result;
  }

  function nextOperator(operators: Readonly<Record<string, Operator>>): Operator | undefined {
    const token = tokens[0]?.toUpperCase() ?? '';
    if (!Object.hasOwn(operators, token)) return undefined;
    tokens.shift();
    return operators[token];
  }

  function operand(): Expression<Context> {
    const token = tokens.shift() ?? '';
    if (token === '(') return bracket();
    if (token === '+') return signed(operand(), 1);
    if (token === '-') return signed(operand(), -1);
    if (token === '!') return not(operand());
    if (/^\{.*\}$/s.test(token)) return reference(token.slice(1, -1));
    if (/^'.*'$/s.test(token)) return constant(token.slice(1, -1));
    const number = Number(token);
    if (!/^[\d.]/.test(token) || Number.isNaN(number)) throw unreadable();
    return constant(number);
  }

  function bracket(): Expression<Context> {
    const inner = operation(0);
    if (tokens.shift() !== ')') throw unreadable();
    return inner;
  }

  function unreadable(): SyntaxError {
    return new SyntaxError(`This formula can't be read: ${formula}`);
  }
}

function noReference(name: string): never {
  throw new SyntaxError(`Nothing is called ${name} here.`);
}

/** What a formula's result counts as: nothing but finite numbers is shown. Who asks says what true is worth. */
export function numericResult(value: Value, whenTrue: 1 | -1): number {
  if (value === true) return whenTrue;
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

function constant<Context>(value: Value): Expression<Context> {
  return () => value;
}

function combine<Context>(apply: Operator, left: Expression<Context>, right: Expression<Context>): Expression<Context> {
  return (context) => apply(left(context), right(context));
}

function signed<Context>(operand: Expression<Context>, sign: 1 | -1): Expression<Context> {
  return (context) => sign * Number(operand(context));
}

function not<Context>(operand: Expression<Context>): Expression<Context> {
  return (context) => !operand(context);
}

function or(left: Value, right: Value): Value {
  return left || right;
}

function and(left: Value, right: Value): Value {
  return left && right;
}

function equal(left: Value, right: Value): boolean {
  return typeof left === 'string' && typeof right === 'string' ? left === right : Number(left) === Number(right);
}

function different(left: Value, right: Value): boolean {
  return !equal(left, right);
}
