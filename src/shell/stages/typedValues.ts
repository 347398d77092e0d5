/** Values that people typed into the dashboard that shows, and didn't save, would go with it. */
import { activePage, showPage } from '../pages';
import { shownStageWith } from './frames';

/** The dashboard's own question, while it stands there. */
let question: { stage: Window; answer: Promise<boolean> } | undefined;
let last = 0;

/**
 * To be asked by whatever takes the dashboard away: people save the values first, give them up, or stay. Then all is as
 * it was. Who wants something else while the question stands there gets that, not what was wanted before.
 */
export async function mayLeaveStage(): Promise<boolean> {
  const stage = shownStageWith('askToSaveTyped');
  if (!stage?.hasTypedValues()) return true;
  last += 1;
  const own = last;
  const before = activePage();
  if (question?.stage !== stage) {
    const answer = new Promise<boolean>((answered) => {
      stage.askToSaveTyped(
        () => answered(true),
        () => answered(false),
      );
    });
    question = { stage, answer };
  }
  showPage('xylarf');
  const mayLeave = await question.answer;
  question = undefined;
  if (own !== last) return false;
  if (!mayLeave) showPage(before);
  else stage.hidePogressPage(); // the app itself shows that something comes
  return mayLeave;
}
