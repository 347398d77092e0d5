import { componentOf } from '../../common/components/componentIds';
import { choicesToFollow } from './standingChoices';
import { refillFollowers } from './tellFollowers';

/** These components have just been filled anew, and follow the choices on maps and in rows again. */
export function tellStandingChoices(renewed: ReadonlySet<string>): void {
  for (const [source, { choice, options, followers }] of choicesToFollow()) {
    // The choice itself took back those of dimension filters. What was chosen there since then stays.
    const behind = followers.filter((follower) => !follower.startsWith('DIM') && renewed.has(componentOf(follower)));
    if (behind.length > 0) refillFollowers(source, { kind: 'choice', choice }, options, behind);
  }
}
