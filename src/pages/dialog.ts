/** The script of the dialog pages. */
import { cancel, closeDialog, getDialogArgument, setDialogReturnValue } from '../webclient/common/dialogs/answering';
import { common } from '../webclient/common/published';

export const published = { ...common, cancel, closeDialog, getDialogArgument, setDialogReturnValue };
Object.assign(window, published);
