/** Components are moved in the background: people go on at once, and the server learns of the places behind them. */
import { page } from '../../../page';
import { tellAround } from '../../common/dialogs/tell';
import { logFailure } from '../../common/log';
import { kindOfText } from '../../common/requests/kindOfAnswer';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import '../../common/texts/table';
import { designedStage } from '../components/designedStage';
import { changesPage, runReply } from './replies';
import { type Failure, SERVER, showBusy, showIdle } from './sending';

/** Several components and their places are joined in the same order. The person is told of a failure. */
export async function postMove(fields: Readonly<Record<string, string>>): Promise<Failure | undefined> {
  let failure: Failure = 'unanswered';
  let message = page.ML[785];
  showBusy();
  try {
    const answer = await fetch(SERVER, {
      method: 'POST',
      body: new URLSearchParams({ nStage: designedStage(), ...fields }),
      signal: AbortSignal.timeout(LONGEST_SILENCE),
    });
    const reply = await answer.text();
    if (!answer.ok) {
      failure = 'refused';
      throw new Error(`${SERVER} answered ${answer.status}.`);
    }
    if (!changesPage(reply) && kindOfText(reply, 'anything', answer.url) === 'signIn') {
      message = page.ML[467];
      throw new Error('The sign-in has ended.');
    }
    runReply(reply);
    return undefined;
  } catch (error) {
    logFailure('postMove', error);
    tellAround(message);
    return failure;
  } finally {
    showIdle();
  }
}
