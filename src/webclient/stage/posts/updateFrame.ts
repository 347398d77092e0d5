/** Commands to the server: the dashboard's form goes into a hidden frame, and the reply changes the page in place. */
import { page } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { formWithId, sendWith } from '../../common/requests/forms';
import { onceAnswered, type PostTerms, postIntoFrame } from '../../common/requests/framePosts';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import '../lifeCycle/thisStage';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';

/** The name of the frame for updates, which is made at its first use. A server of components has one for each request. */
export function GetTargetName(): string {
  const { name } = hiddenFrame(`frameUpdate${page.nAuxStage ?? ''}`);
  if (!page.bCompServer) return name;
  const nameOfRequest = `${name}${new FormData(formWithId('ScenForm')).get('TargetTime') ?? ''}`;
  return GetElementWithId(nameOfRequest) ? nameOfRequest : name;
}

/**
 * Posts the dashboard's form into the frame for updates. The dashboard is busy until the answer has loaded or failed.
 * Several posts go one after the other, none is lost.
 */
export function postIntoUpdateFrame(
  address: string,
  terms: PostTerms,
  form: HTMLFormElement = formWithId('ScenForm'),
): void {
  ShowPogressPage();
  postIntoFrame(form, GetTargetName(), address, {
    ...terms,
    goes(filled) {
      takeNewTables(filled);
      terms.goes?.(filled);
    },
    sent() {
      ShowPogressPage();
      terms.sent?.();
    },
    answered(frame) {
      hidePogressPage();
      terms.answered?.(frame);
    },
    failed(message, came) {
      hidePogressPage();
      if (terms.failed) terms.failed(message, came);
      else tell(message);
    },
  });
}

/** While it waited, the answer to a command may have changed tables: an older definition would undo that. */
function takeNewTables(filled: HTMLFormElement): void {
  for (const field of filled.querySelectorAll('input'))
    if (/^TD\d+(?:Solo)?_\d*$/.test(field.name)) field.value = fieldWithId(field.name)?.value ?? field.value;
}

/** Who loads the whole dashboard again waits for what tables were told: the answers write it into the form. */
export function onceCommandsAreDone(run: () => void): void {
  onceAnswered(GetTargetName(), run);
}

/** The same with these fields filled, only for this post. What the page has changed ahead of the answer can be taken back. */
export function postFields(
  fields: Readonly<Record<string, string>>,
  address: string,
  { takeBack, goes }: { takeBack?: () => void; goes?: PostTerms['goes'] } = {},
): void {
  const failed = (message: string) => {
    takeBack?.();
    tell(message);
  };
  sendWith(fields, () => postIntoUpdateFrame(address, { expects: 'change', goes, failed }));
}
