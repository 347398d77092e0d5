/** A choice that only the next page of the dashboard can show. */
import { setFieldValue } from '../../common/elements';
import '../lifeCycle/thisStage';
import { page } from '../../../page';
import { loadWithField } from '../posts/wholeStage';
import { applyChoice } from './applyChoice';

/** Writes a value into a field of the form, and loads the dashboard again with it. */
export function UpdStage(inputId: string, value: string): void {
  if (!page.bLoading) return;
  applyChoice({
    change: inputId,
    applies: 'now',
    write: () => setFieldValue(inputId, value),
    askServer: ({ takeBack }) => loadWithField(inputId, value, takeBack),
  });
}
