/** Components are moved in the background: people go on at once, and the server learns of the places behind them. */
import { page } from '../../../page';
import { tellAround } from '../../common/dialogs/tell';
import { logFailure } from '../../common/log';
import { kindOfText } from '../../common/requests/kindOfAnswer';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import '../../common/texts/table';
import { designedStage } from '../components/designedStage';
import type { Flag } from './commands';
import { enqueue } from './queue';
import { changesPage, runReply } from './replies';
import { SERVER, showBusy, showIdle } from './sending';

/** Several components and their places are joined in the same order. */
export function queueMove(components: string, places: string, flag: Flag | undefined): void {
  const fields = { CompId: components, CompOption: 'Move', CompNewValue: places, bReload: String(flag ?? '') };
  enqueue({
    command: [components, 'Move', places, flag],
    isAlwaysReady: true,
    isInBackground: true,
    isShown: true,
    run: (end) => void post(fields).then(end),
  });
}

/** Whether it has failed, which the person is told. */
async function post(fields: Readonly<Record<string, string>>): Promise<boolean> {
  let message = page.ML[785];
  showBusy();
  try {
    const answer = await fetch(SERVER, {
      method: 'POST',
      body: new URLSearchParams({ nStage: designedStage(), ...fields }),
      signal: AbortSignal.timeout(LONGEST_SILENCE),
    });
    const reply = await answer.text();
    if (!answer.ok) throw new Error(`${SERVER} answered ${answer.status}.`);
    if (!changesPage(reply) && kindOfText(reply, 'anything', answer.url) === 'signIn') {
      message = page.ML[467];
      throw new Error('The sign-in has ended.');
    }
    runReply(reply);
    return false;
  } catch (error) {
    logFailure('postMove', error);
    tellAround(message);
    return true;
  } finally {
    showIdle();
  }
}
