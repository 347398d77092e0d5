/** The script of the page that offers templates for a new component of a dashboard. */
import { page, publish } from '../page';
import { cancel, closeDialog, getDialogArgument, setDialogReturnValue } from '../webclient/common/dialogs/answering';
import { common } from '../webclient/common/published';
import * as chooser from '../webclient/designer/templates/chooser';

const answers = { cancel, closeDialog, getDialogArgument, setDialogReturnValue };
export const published = { ...common, ...answers, ...chooser };
publish(published);
page.bLoading ??= 1; // nothing of it comes later, so its menus open at once
