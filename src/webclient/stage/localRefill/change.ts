/** What reaches the followers of a filter, a period control or a divisor. */
import type { Choice } from './choiceInFilters';

export type Change =
  | { kind: 'choice'; choice: Choice }
  | { kind: 'divisor'; divisor: string }
  /** A step of a period control whose data the page holds. */
  | { kind: 'period'; step: string; date: string; description: string };

/** "_paramDate_1_-2"; empty for the period that the component's data were declared for. */
export type OwnSteps = ReadonlyMap<string, string>;

export interface Propagation {
  /** The id of what was changed. */
  source: string;
  change: Change;
  /** What was chosen, in words. */
  description: string;
  /** Followers show the change. Without this they only take it over. */
  isShown: boolean;
  /** The change comes from the master filter. */
  isMasterFilter: boolean;
  /** Of a period, by component: which step of its own data shows it. */
  ownSteps: OwnSteps;
  /** Tables to paint once every follower has taken the change. */
  tables: Set<string>;
}

/** Where the step that an id or a component is meant for stands: "CELL1_paramDate_1_-2". */
const STEP_MARK = '_paramDate';

/** Whether the value is the one of this step; without a step, that of the period that the page was made for. */
export function isOfStep(cellId: string, step: string): boolean {
  return step === '' ? !cellId.includes(STEP_MARK) : cellId.endsWith(step);
}
