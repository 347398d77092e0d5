/** People choose the buttons of their toolbar themselves. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { formWithId, submitForm } from '../../common/requests/forms';
import '../../common/texts/table';
import { isDisabled } from './buttonState/elements';

export function ConfigTB(): void {
  const image = GetElementWithId('imgConfig');
  if (image && isDisabled(image)) return;
  openWindowDialog('config_toolbar.php', [page.ML[440], window], null, 500, 450, dcb_ConfigTB_xylartoolbarN);
}

/** The server answers with the new toolbar, which takes the place of this one. */
export function dcb_ConfigTB_xylartoolbarN(buttons: string): void {
  setFieldValue('value_dd', buttons);
  submitForm(formWithId('UpdateEasToolBar'), '_self');
}
