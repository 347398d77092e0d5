/** Sends one command with the dashboard's form, and tells what became of it. */
import { page, type StagePage } from '../../../page';
import { tellAround } from '../../common/dialogs/tell';
import { setFieldValue } from '../../common/elements';
import { MoveDivBack } from '../../common/looks/slidingToolbar';
import { isDesigning } from '../../common/pageKind';
import { failureOf } from '../../common/requests/failureText';
import { formWithId, sendWith } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import type { KindOfAnswer } from '../../common/requests/kindOfAnswer';
import { parentPage } from '../../common/windows/parentPage';
import { requestNextPage } from '../../stage/posts/nextPage';
import { noteNextPage } from './queue';
import type { Route } from './routes';

export const SERVER = 'loadeditstage.php';
/** The server has said no; or it has said nothing, also when the sign-in has ended, and may or may not have the change. */
export type Failure = 'refused' | 'unanswered';

export function tellFailure(came: KindOfAnswer, message = failureOf(came)): Failure {
  tellAround(message); // other tabs may hide the design
  return came === 'error' || came === 'words' ? 'refused' : 'unanswered';
}

const ANSWERS = 'frameUpdate';
const SAVING_BUTTONS = ['save', 'preview'];

interface Way extends Route {
  /** With all changes saved, there is nothing more to save or to preview until the answer. */
  changesButtons: boolean;
}

export function sendCommand(
  fields: Readonly<Record<string, string>>,
  way: Way,
  ended: (failure?: Failure) => void,
): void {
  const main = parentPage();
  const finish = (failure?: Failure) => {
    for (const button of SAVING_BUTTONS) main?.obj_ly_toolbar_mainFrame?.enableItem(button);
    showIdle();
    ended(failure);
  };
  showBusy();
  if (way.showsProgress) main?.objMainLayout?.cells('b').progressOn();
  if (main?.bDashSaved && way.changesButtons)
    for (const button of SAVING_BUTTONS) main.obj_ly_toolbar_mainFrame?.disableItem(button);
  const form = formWithId('ScenForm');
  sendWith(fields, () => {
    if (way.isNewPage) {
      noteNextPage();
      requestNextPage(window as unknown as StagePage, form, SERVER, () => finish('unanswered'));
    } else {
      postIntoFrame(form, ANSWERS, way.updates ? `${SERVER}?update=1` : SERVER, {
        expects: 'change',
        answered: () => finish(),
        failed: (message, came) => finish(tellFailure(came, message)),
        replaced: () => finish(), // the page has a new frame, and no use for the answer
      });
    }
  });
  setFieldValue('bReload', '1');
}

export function showBusy(): void {
  MoveDivBack(`${page.jsDir}images/progressbar.gif`);
}

export function showIdle(): void {
  MoveDivBack(`${page.jsDir}images/${isDesigning() ? 'transparent.png' : 'mainmenu.gif'}`);
  parentPage()?.objMainLayout?.cells('b').progressOff();
}
