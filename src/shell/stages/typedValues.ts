/** Values that people typed into the dashboard that shows, and didn't save, would go with it. */
import { clearSteadyMobileMsg } from '../messages/wait';
import { activePage, showPage } from '../pages';
import { mainPageWith, shownStageWith } from './frames';
import { beginMenu } from './opened';
import { stay } from './opening/way';
import { switchToXWFrameVisibility } from './skeletons/display';

type Answer = 'leaves' | 'stays' | 'failed';

/** The dashboard's own question, while it stands there. */
let question: { stage: Window; answer: Promise<Answer> } | undefined;

/**
 * To be asked by whatever takes the dashboard away: people save the values first, give them up, or stay. Then all is as
 * it was, but values that could not be saved stay in sight, with the reason. Who wants something else while the question
 * stands there gets that, not what was wanted before.
 */
export async function mayLeaveStage(): Promise<boolean> {
  const stage = shownStageWith('askToSaveTyped');
  if (!stage?.hasTypedValues()) return true;
  const isStillWanted = beginMenu();
  const before = activePage();
  // The question stands in the dashboard: neither a message, another page, an analysis nor a skeleton may hide it.
  clearSteadyMobileMsg();
  showPage('xylarf');
  mainPageWith('closeAppEAS')?.closeAppEAS();
  switchToXWFrameVisibility();
  if (question?.stage !== stage) {
    const answer = new Promise<Answer>((answered) => {
      stage.askToSaveTyped(
        () => answered('leaves'),
        (_, hasFailed) => answered(hasFailed ? 'failed' : 'stays'),
      );
    });
    question = { stage, answer };
  }
  const answer = await question.answer;
  question = undefined;
  if (!isStillWanted()) return false;
  if (answer === 'leaves') {
    stage.hidePogressPage(); // the app itself shows that something comes
    return true;
  }
  stay();
  if (answer === 'stays') showPage(before);
  return false;
}
