/**
 * Partial updates: the dashboard's form goes into a hidden frame, and the reply changes the page in place. The address
 * says what changed: "JOVREL_STAGE_12_paramDate_1.php".
 */
import { page } from '../../../page';
import { failureIn } from '../../common/answers';
import { tell } from '../../common/dialogs/tell';
import { GetElementWithId } from '../../common/elements';
import { formWithId, sendWith } from '../../common/forms';
import { postIntoFrame } from '../../common/framePosts';
import { hiddenFrame } from '../../common/hiddenFrames';
import { isInPhoneApp } from '../../common/session';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { awaitReply, hidePogressPage, isStillAwaited, ShowPogressPage } from './waitOverlay';

/** The name of the frame for updates, which is made at its first use. A server of components has one for each request. */
export function GetTargetName(): string {
  const { name } = hiddenFrame(`frameUpdate${page.nAuxStage ?? ''}`);
  if (!page.bCompServer) return name;
  const nameOfRequest = `${name}${new FormData(formWithId('ScenForm')).get('TargetTime') ?? ''}`;
  return GetElementWithId(nameOfRequest) ? nameOfRequest : name;
}

/**
 * Posts the dashboard's form into the frame for updates. Several posts go one after the other, none is lost. The
 * dashboard is busy until the reply has loaded, also when that is an error page.
 */
export function postIntoUpdateFrame(address: string): void {
  ShowPogressPage();
  const events = { onSend: awaitReply, onReply: endUpdate };
  postIntoFrame(formWithId('ScenForm'), GetTargetName(), address, events);
}

/** A reply that has something to say ends the waiting when it has said it all: else it broke off, or is none of ours. */
function endUpdate(reply?: HTMLIFrameElement): void {
  const failure = reply && (failureIn(reply) ?? (isStillAwaited() && !isBlank(reply) ? page.ML[785] : undefined));
  hidePogressPage();
  if (failure) tell(failure);
}

function isBlank({ contentDocument }: HTMLIFrameElement): boolean {
  return !contentDocument?.documentElement.textContent?.trim();
}

/** The same with these fields filled, only for this post. */
export function postFields(fields: Readonly<Record<string, string>>, address: string): void {
  sendWith(fields, () => postIntoUpdateFrame(address));
}

/** Sends what the user changed, by its name in the address: "paramDate_1", "TD2". In the phone app the app does it. */
export function postPartialUpdate(change: string): void {
  const address = stageAddress().replace('.php', `_${change}.php`);
  if (isInPhoneApp()) submitAppCache(address, false, true);
  else postIntoUpdateFrame(address);
}
