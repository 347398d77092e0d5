/**
 * Dashboards ask for the next one here, as this page outlives them. The open one stays until the next has come whole, and
 * when none comes people go on with it.
 */
import { page } from '../../../page';
import '../../common/windows/designerWindow';
import { type Field, formWithFields } from '../../common/requests/forms';
import { postIntoFrame, withdrawPosts } from '../../common/requests/framePosts';
import { numberOfStage } from '../../common/requests/stagePages';
import { frameElement, stageWith } from './frames';
import { endChange } from './stageChange';
import { beginStep, noteLastChoices, type SeenStage, stayAtStep } from './stageHistory';

const FRAME = 'mainFrame';

/** The form is that of the open dashboard. `stays`: none has come, for the reason that the person is told. */
export function loadStage(form: HTMLFormElement, address: string, stays?: (reason: string) => void): void {
  const stage = stageWith('Stage');
  if (stage && new FormData(form).get('DestStage')) noteLastChoices(stage);
  beginStep(frameElement(FRAME)?.contentDocument);
  request(form, address, stays);
}

/** Opens a dashboard as it begins. */
export function loadStageAfresh(address: string): void {
  beginStep(frameElement(FRAME)?.contentDocument);
  request(formWithFields([]), address);
}

/** Opens a dashboard as it was seen, without another step in the browser's history. */
export function loadSeenStage({ address, fields }: SeenStage): void {
  page.nStageExpand = numberOfStage(address);
  loadAgain(address, fields);
}

/** Brings the page that showed last, whatever it is. */
export function loadAgain(address: string, fields: readonly Field[]): void {
  stayAtStep();
  request(formWithFields(fields), address);
}

/** What the open dashboard takes back when it stays, oldest first: all that was chosen since the last answer. */
let unanswered: ((reason: string) => void)[] = [];

/** People go on before the last request is answered: only the new one counts. */
function request(form: HTMLFormElement, address: string, stays?: (reason: string) => void): void {
  withdrawPosts(FRAME);
  if (stays) unanswered.push(stays);
  postIntoFrame(form, FRAME, address, {
    expects: 'page',
    startedBy: 'Initialize',
    answered() {
      unanswered = [];
      // The open dashboard has shown that it waits (`stage/posts/waitOverlay.ts`). The next one tells when it is ready;
      // other pages of the server don't.
      if (!stageWith('Stage')) page.objMainLayout?.cells('b').progressOff();
    },
    failed(reason) {
      endChange(reason);
      for (const takeBack of unanswered.splice(0).reverse()) takeBack(reason);
    },
  });
}
