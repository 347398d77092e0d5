/** What the analysis sends while it stays: the frames around it know what becomes of that, even when it is replaced. */
import { page } from '../../../page';
import { type PostEvents, postIntoFrame } from '../../common/framePosts';
import { analysisWith } from './frames';
import './values';

export function postBeside(form: HTMLFormElement, address: string, events?: PostEvents): void {
  postIntoFrame(form, 'frameUpdate', address, events);
}

/** The name counts when the server has saved the analysis, and whatever shows by then has it. */
export function saveAnalysis(form: HTMLFormElement, address: string, name: string): void {
  postBeside(form, address, {
    answered: () => {
      page.sNameFav = name;
      analysisWith('setEASName')?.setEASName(name);
    },
  });
}
