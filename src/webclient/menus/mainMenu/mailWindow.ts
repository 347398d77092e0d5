/*
 * Opens a dialog inside the page and loads the server's mail wizard into it; `page.nAuxStage` in
 * the address tells the wizard which dashboard is meant.
 */
import { page } from '../../../page';
import { openDialogWindow } from '../../common/dialogs/dialogInPage';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import { onServer } from '../../common/requests/onServer';
import '../../stage/lifeCycle/thisStage';

/** Sends the dashboard in an e-mail. */
export function showWindowSendMail(): void {
  const opened = openDialogWindow(page.ML.send_dash_email, { width: 550, height: 560, top: 50 });
  opened.load(onServer(`../../sendmailwiz.php?type=1&cla_dash=${page.nAuxStage}${getckIdparam()}`));
}
