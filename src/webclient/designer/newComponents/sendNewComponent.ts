/** Asks the server for a new component. Its value begins with type, left, top, width and height. */
import { page } from '../../../page';
import { StgParams } from '../channel/commands';
import '../components/metadata';
import { closeWDDialog } from '../dialogs/wizardWindow';
import { concatSlideMD } from './slideShow';

export function createComponent(value: string): void {
  StgParams('', 'NewComp', concatSlideMD(value), 1);
}

/** The pages that ask about a new component call this at their end. */
export function AddNewWDComp(value: string): void {
  closeWDDialog();
  createComponent(value);
}

/** Commas separate the fields of a value. */
export function oneField(text: string): string {
  return text.replaceAll(',', page.XWComa);
}
