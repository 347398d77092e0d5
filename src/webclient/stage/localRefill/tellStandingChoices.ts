import { choicesToFollow } from './standingChoices';
import { tellFollowers } from './tellFollowers';

/** What has just been filled anew follows the choices on maps and in rows again. */
export function tellStandingChoices(): void {
  for (const [source, { choice, options, followers }] of choicesToFollow())
    tellFollowers(source, { kind: 'choice', choice }, options, followers);
}
