/** Requests whose answer loads into a hidden frame, while the analysis stays. */
import { type AnalysisFramesPage, pageWith } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { formWithId, sendBetween } from '../../common/requests/forms';
import { type PostTerms, postIntoFrame } from '../../common/requests/framePosts';
import { frameSet } from '../page/frameSet';

export function postBeside(address: string, terms: PostTerms): void {
  const form = formWithId('ScenForm');
  const around = pageWith<AnalysisFramesPage>(frameSet(), 'postBeside');
  if (around) around.postBeside(form, address, terms);
  else postIntoFrame(form, 'frameUpdate', address, terms);
}

/** Sends with these fields filled. Afterwards they are as they were, and the form is about the analysis again. */
export function sendBeside(fields: Readonly<Record<string, string>>, send: () => void): void {
  try {
    sendBetween(fields, send);
  } finally {
    setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
  }
}
