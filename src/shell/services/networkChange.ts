import { shareValues } from '../../page';
import { server } from '../addresses';
import { showAlert } from '../messages/alerts';
import { appText } from '../messages/texts';
import { clearXWintervals, isPreparing } from '../preparation/timer';
import { contactServer } from '../reachability';
import { stay } from '../stages/opening/way';

const networkAlert = {
  /** It is being read. */
  isCheckingNetwork: false,
};
shareValues(networkAlert, 'isCheckingNetwork');

/**
 * The network came or went: the line above the dashboard tells. If the server was getting something ready, the user
 * starts it again when that makes sense.
 */
export async function onNetworkChange(): Promise<void> {
  if (server.XWserverItem) contactServer();
  if (networkAlert.isCheckingNetwork || !isPreparing()) return;
  clearXWintervals();
  stay();
  networkAlert.isCheckingNetwork = true;
  await showAlert(appText('NetworkIssue'));
  networkAlert.isCheckingNetwork = false;
}
