/** The periods that people can go to, counted from the one that the dashboard was made for. */
import { endsOf, type Period, periodsOf } from '../business/periods';
import type { View } from './view';

export interface Step {
  /** -1 is the period before. */
  move: number;
  period: Period;
  /** The page has the data of this period, and can show it without the server. */
  isInPage: boolean;
}

/** How many periods to either side a dashboard has with it that works without the server. */
const TAKEN_ALONG = 6;

export function stepsOf({ period, dashboard }: View): Step[] {
  const [first, last] = endsOf(period);
  if (first !== last) return [{ move: 0, period, isInPage: true }];
  const periods = periodsOf(period.key);
  const shown = periods.findIndex(({ from }) => from === period.from);
  const reach = dashboard.worksOffline ? TAKEN_ALONG : 0;
  return periods.map((each, index) => {
    const move = index - shown;
    return { move, period: each, isInPage: Math.abs(move) <= reach };
  });
}
