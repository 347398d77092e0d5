/** Components are moved in the background: people go on at once, and the server learns of the places behind them. */
import { logFailure } from '../../common/log';
import { type KindOfAnswer, kindOfText } from '../../common/requests/kindOfAnswer';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import { designedStage } from '../components/designedStage';
import { changesPage, runReply } from './callsInReply';
import { type Failure, SERVER, showBusy, showIdle, tellFailure } from './sending';

/** Several components and their places are joined in the same order. The person is told of a failure. */
export async function postMove(fields: Readonly<Record<string, string>>): Promise<Failure | undefined> {
  let came: KindOfAnswer = 'nothing';
  showBusy();
  try {
    const answer = await fetch(SERVER, {
      method: 'POST',
      body: new URLSearchParams({ nStage: designedStage(), ...fields }),
      signal: AbortSignal.timeout(LONGEST_SILENCE),
    });
    const reply = await answer.text();
    came = answer.ok ? kindOfReply(reply, answer.url) : 'error';
    if (came === 'answer') runReply(reply);
  } catch (error) {
    logFailure('postMove', error);
  }
  showIdle();
  return came === 'answer' ? undefined : tellFailure(came);
}

/** Whatever it says, the server has the places. What changes the page may have fields, as pages to sign in do. */
function kindOfReply(reply: string, address: string): KindOfAnswer {
  return changesPage(reply) ? 'answer' : kindOfText(reply, 'anything', address);
}
