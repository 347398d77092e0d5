/** Pages can have the app begin as it does after a sign-in: with a page of the server to ask, or with what it has answered. */
import { start } from '../signIn/signInSteps';
import { type CheckReply, gatherFiles, gatherFrom } from './gathering';
import { startWith } from './start';

function fillXWfileListSack(address: string, callback: string): Promise<void> {
  return start(async (signal) => void (await startWith(await gatherFiles(address, signal, callback), signal)));
}

function fillXWfileListSackCallback(reply: CheckReply): Promise<void> {
  return start(async (signal) => void (await startWith(await gatherFrom(reply, signal), signal)));
}

export const repositoryStart = {
  fillXWfileListSack,
  fillXWfileListSackCallback,
  fnDashboardCallBack: fillXWfileListSackCallback,
  fnStageTreeCallBack: fillXWfileListSackCallback,
};
