/** What every step to a new analysis offers by name to the server's page that it stands in, besides its own operations. */
import { closeDialog, getDialogArgument, setDialogReturnValue } from '../../common/dialogs/answering';
import { common } from '../../common/published';
import { cerrar } from './step';

export const everyStep = { ...common, closeDialog, getDialogArgument, setDialogReturnValue, cerrar };
