import type { Dimension, Member } from '../../../business/cube';
import type { Period } from '../../../business/periods';
import { ask, type Result } from '../../../business/query';
import { keyOf } from '../../analysis/earlierPeriods';

export interface Asked {
  readonly filter: string;
  readonly period: Period;
}

/** What members of the first dimensions have together, and of the pivots. Nothing where nothing was sold. */
export type Figures = (
  asked: Asked,
  members: readonly Member[],
  pivot?: readonly Member[],
) => Result['totals'] | undefined;

/** Each question is asked once for all members. */
export function figuresOf(dimensions: readonly Dimension[], pivots: readonly Dimension[]): Figures {
  const answers = new Map<string, ReadonlyMap<string, Result['totals']>>();
  return ({ filter, period }, members, pivot = []) => {
    const question = [period.from, period.to, members.length, pivot.length, filter].join();
    let answer = answers.get(question);
    if (!answer) {
      const asked = [...dimensions.slice(0, members.length), ...pivots.slice(0, pivot.length)];
      const results = ask({ dimensions: asked, filter, periods: [period] });
      answer = new Map(results.map((result) => [keyOf(result.members), result.totals]));
      answers.set(question, answer);
    }
    return answer.get(keyOf([...members, ...pivot]));
  };
}
