/** Components are moved in the background: people go on at once, and the server learns of the places behind them. */
import { page } from '../../../page';
import { LONGEST_SILENCE } from '../../common/answers';
import { tell } from '../../common/dialogs/tell';
import { logFailure } from '../../common/log';
import '../../common/texts/table';
import { designedStage } from '../components/designedStage';
import type { Flag } from './commands';
import { enqueue } from './queue';
import { runReply } from './replies';
import { SERVER, showBusy, showIdle } from './sending';

const SEPARATOR = '_XWSep_';

/** Where components stand of which the server doesn't know it yet, such as "20,80,460,240,0". */
const untold = new Map<string, string>();

/** Several components and their places are joined in the same order. */
export function queueMove(components: string, places: string, flag: Flag | undefined): void {
  const values = places.split(SEPARATOR);
  enqueue({
    command: [components, 'Move', places, flag],
    isAlwaysReady: true,
    isInBackground: true,
    run(end) {
      components.split(SEPARATOR).forEach((component, index) => {
        untold.set(component, values[index] ?? '');
      });
      void post(flag).then(end);
    },
  });
}

/** A move that has failed is sent again before the next command, which goes on at once when there is none. */
export function tellPlaces(goOn: (isKnown: boolean) => void): void {
  if (untold.size === 0) goOn(true);
  else void post(0).then(goOn);
}

/** These components go. */
export function forgetPlaces(components: string): void {
  for (const component of components.split(SEPARATOR)) untold.delete(component);
}

async function post(flag: Flag | undefined): Promise<boolean> {
  const fields = {
    nStage: designedStage(),
    CompId: [...untold.keys()].join(SEPARATOR),
    CompOption: 'Move',
    CompNewValue: [...untold.values()].join(SEPARATOR),
    bReload: String(flag ?? ''),
  };
  showBusy();
  try {
    const answer = await fetch(SERVER, {
      method: 'POST',
      body: new URLSearchParams(fields),
      signal: AbortSignal.timeout(LONGEST_SILENCE),
    });
    const reply = await answer.text();
    if (!answer.ok) throw new Error(`${SERVER} answered ${answer.status}.`);
    if (/<input[^>]*type=["']?password/i.test(reply)) throw new Error('The sign-in has ended.');
    untold.clear();
    runReply(reply);
    return true;
  } catch (error) {
    logFailure('postMove', error);
    tell(page.ML[785]);
    return false;
  } finally {
    showIdle();
  }
}
