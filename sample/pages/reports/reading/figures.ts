import type { Dimension, Member } from '../../../business/cube';
import type { Period } from '../../../business/periods';
import { ask, keyOf, type Result } from '../../../business/query';

export interface Asked {
  readonly filter: string;
  readonly period: Period;
}

type Totals = Result['totals'];

/** What members of the first dimensions have together, and of the pivots. Nothing where nothing was sold. */
export type Figures = (
  asked: Asked,
  members: readonly Member[],
  pivot?: readonly Member[],
) => Readonly<Totals> | undefined;

/** Each question is asked once for all members. Where a rule counts for totals, too, only these rows make them up. */
export function figuresOf(
  dimensions: readonly Dimension[],
  pivots: readonly Dimension[],
  rows?: readonly (readonly Member[])[],
): Figures {
  const counted = rows && new Set(rows.map(keyOf));
  const answers = new Map<string, ReadonlyMap<string, Totals>>();
  return ({ filter, period }, members, pivot = []) => {
    const question = [period.from, period.to, members.length, pivot.length, filter].join();
    let answer = answers.get(question);
    if (!answer) {
      const depth = members.length;
      const across = pivots.slice(0, pivot.length);
      const asked = [...(counted ? dimensions : dimensions.slice(0, depth)), ...across];
      const results = ask({ dimensions: asked, filter, periods: [period] });
      answer = counted ? addedUp(results, counted, dimensions.length, depth) : byMembers(results);
      answers.set(question, answer);
    }
    return answer.get(keyOf([...members, ...pivot]));
  };
}

function byMembers(results: readonly Result[]): ReadonlyMap<string, Totals> {
  return new Map(results.map(({ members, totals }) => [keyOf(members), totals]));
}

/** `length` members tell the row, and the first `depth` of them what it belongs to. */
function addedUp(
  results: readonly Result[],
  counted: ReadonlySet<string>,
  length: number,
  depth: number,
): ReadonlyMap<string, Totals> {
  const sums = new Map<string, Totals>();
  for (const { members, totals } of results) {
    if (!counted.has(keyOf(members.slice(0, length)))) continue;
    const key = keyOf(members.toSpliced(depth, length - depth));
    const { amount = 0, units = 0, cost = 0, target = 0 } = sums.get(key) ?? {};
    sums.set(key, {
      amount: amount + totals.amount,
      units: units + totals.units,
      cost: cost + totals.cost,
      target: target + totals.target,
    });
  }
  return sums;
}
