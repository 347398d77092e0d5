/** The last step where the result gets a name. Only pages that post their form have it. */
import { page } from '../../../page';
import { eas } from '../../common/forServerPages/serverFunctions';
import '../../common/texts/table';
import { field, fitStep, hasDriver, label } from './step';

export function Start(): void {
  const { 69: ok, 70: cancel, 74: name, 174: back, 318: title } = page.ML;
  if (!hasDriver()) document.title = title;
  label({ lbModule: title, lbStep: title, lbComent: title, lbName: name, botBack: back, botOK: ok, botCancel: cancel });
  field('paramName')?.focus();
  fitStep({ window: 425, dialog: 355, buttonsInApp: 225 });
}

/** Whether the page may post its form. */
export function On_Ok(): boolean {
  const name = field('paramName');
  if (!name) return false;
  const isNamed = name.value.trim() !== '';
  if (!isNamed) alert(page.ML[435]);
  return isNamed;
}

/** The page's own form leads on and back. */
export { eas as OnOk, eas as OnPrevious };
