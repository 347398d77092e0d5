import type { cJovrelTable } from '../model/table';
import { columnLists } from './columnLists';
import { conditionalFormats } from './conditionalFormats';
import { dataRequests } from './dataRequests';
import { definedRows } from './definedRows';
import { dimensions } from './dimensions';
import { formulaOperands } from './formulaOperands';
import { indicators } from './indicators';
import { periods } from './periods';

/** What can be asked of a table's definition, each with the function that answers it. */
const answers = {
  ...dimensions,
  ...indicators,
  ...definedRows,
  ...periods,
  ...columnLists,
  ...conditionalFormats,
  ...formulaOperands,
  ...dataRequests,
};
type Answers = typeof answers;

/** What a question takes behind its name: a column, a group or a number, and a list of more. */
type Details<Question extends keyof Answers> =
  Parameters<Answers[Question]> extends [unknown, ...infer Rest] ? Rest : never;

/** One operation for all who need to know something of a definition without knowing its fields. */
export const queries = {
  /** An empty text or null is as good as no detail; an unknown question has no answer. */
  _getInfoWindow<Question extends keyof Answers>(
    this: cJovrelTable,
    question: Question,
    ...details: Details<Question>
  ): ReturnType<Answers[Question]> {
    const answer = (answers as Partial<Record<string, (...values: unknown[]) => unknown>>)[question];
    const given = details.map((detail) => (detail === '' || detail === null ? undefined : detail));
    return answer?.(this, ...given) as ReturnType<Answers[Question]>;
  },
};
