/** Throws away what the device has kept of the dashboard that shows, and has the server get it ready afresh. */
import { device } from '../../device';
import { showAlert, tellUnreachable } from '../../messages/alerts';
import { clearSteadyMobileMsg, steadyMobileMessage } from '../../messages/wait';
import { contactServer } from '../../reachability';
import { doMenuAction } from '../../tabs/runCommands';
import { opened, rememberRequest } from '../opened';
import { mayLeaveStage } from '../typedValues';
import { ownPages } from './ownPages';

const ACCEPTED = 1;

export async function deleteStageCache(): Promise<void> {
  const question = 'Are you sure you want to clean the stage cache?';
  await deleteStageCacheConfirm(await device.confirm(question, 'Confirmation', ['OK', 'Cancel']));
}

/** `buttonIndex`: the answer to the question. */
export async function deleteStageCacheConfirm(buttonIndex: number): Promise<void> {
  if (buttonIndex !== ACCEPTED || !(await mayLeaveStage())) return;
  if (!(await contactServer())) {
    tellUnreachable(); // nothing could take the place of what is thrown away
    return;
  }
  steadyMobileMessage('Deleting cache');
  try {
    const copies = await ownPages(opened.XWcurrentStage);
    // A copy that can't be removed is replaced by the next one.
    await Promise.allSettled(copies.map((address) => device.files.remove(address)));
    clearSteadyMobileMsg();
    if (copies.length === 0) return;
  } catch (error) {
    clearSteadyMobileMsg();
    showAlert(error instanceof Error ? error.message : String(error), 'Alert');
    return;
  }
  updateStageAfterDeleteCache();
}

/** The server gets the dashboard ready without the filters that were chosen in it. */
export function updateStageAfterDeleteCache(): void {
  rememberRequest(opened.XWcurrentStage);
  doMenuAction('refresh');
}
