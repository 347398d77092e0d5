import { expect, test } from 'vitest';
import { page, type StagePage } from '../../../page';
import { seenStage, seenStageIn } from './stageHistory';

test('a step of the history counts only for the person who made it', () => {
  document.body.innerHTML = '<form name="ScenForm"><input name="ckid" value="5"></form>';
  const signIn = (repository: string, key: number | string) => Object.assign(page, { repository, CurrentUserKey: key }); // pages write either
  signIn('projects/demo', 7);
  const location = new URL('https://server/projects/demo/JOVREL_STAGE_13.php');
  const seen = seenStageIn({ document, location, nAuxStage: 13, scrollY: 0 } as unknown as StagePage);
  for (const [repository, key, counts] of [
    ['projects/demo', 8, false],
    ['projects/other', 7, false],
    ['projects/demo', '7', true],
  ] as const) {
    signIn(repository, key);
    expect(seenStage(seen) !== undefined, `${repository} ${key}`).toBe(counts);
  }
});
