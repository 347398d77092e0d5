/** The script of the dialog pages. */
import { page, publish } from '../page';
import { ui } from '../surroundings/ui/ui';
import {
  cancel,
  cancelOnEscape,
  closeDialog,
  getDialogArgument,
  setDialogReturnValue,
} from '../webclient/common/dialogs/answering';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { periods } from '../webclient/data/periods/published';
import { dateFields } from '../webclient/filters/dateFields/published';
import { restoreMapCurrentConfig } from '../webclient/maps/services/keptSettings';
import { receiveInfo, upDateInfluencia } from '../webclient/maps/services/radiusRequest';

/** For the dialog about the radius of a map. */
const radius = { receiveInfo, restoreMapCurrentConfig, upDateInfluencia };
const answers = { cancel, closeDialog, getDialogArgument, setDialogReturnValue };
export const published = { ...common, ...catalogue, ...periods, ...dateFields, ...answers, ...radius, ui };
declare module '../page' {
  interface PublishedBy {
    dialog: typeof published;
  }
}
publish(published);
page.bLoading ??= 1; // nothing of it comes later, so its menus open at once
cancelOnEscape();
