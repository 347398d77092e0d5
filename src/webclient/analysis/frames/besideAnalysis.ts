/** What the analysis sends while it stays: the frames around it know what becomes of that, even when it is replaced. */

import { page } from '../../../page';
import { type PostTerms, postIntoFrame } from '../../common/requests/framePosts';
import { analysisWith } from './frames';
import { markSaved } from './unsavedChanges';
import './sharedValues';

export function postBeside(form: HTMLFormElement, address: string, terms: PostTerms): void {
  postIntoFrame(form, 'frameUpdate', address, terms);
}

let lastSaving: { name: string } | undefined;

/** The latest saving in this window that the server has confirmed. */
export function latestSaving(): { name: string } | undefined {
  return lastSaving;
}

/** The name counts when the server has saved the analysis, and whatever shows by then has it. */
export function saveAnalysis(form: HTMLFormElement, address: string, name: string): void {
  const definition = String(new FormData(form).get('EASMD') ?? '');
  postBeside(form, address, {
    expects: 'confirmation',
    answered: () => {
      markSaved(definition);
      lastSaving = { name };
      page.sNameFav = name;
      analysisWith('setEASName')?.setEASName(name);
    },
  });
}
