/**
 * Partial updates: the dashboard's form goes into a hidden frame, and the reply changes the page in place. The address
 * says what changed: "JOVREL_STAGE_12_paramDate_1.php".
 */
import { page } from '../../../page';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { formWithId } from '../../common/forms';
import { postIntoFrame } from '../../common/framePosts';
import { hiddenFrame } from '../../common/hiddenFrames';
import { submitAppCache } from '../insideApp/navigation';
import { isInPhoneApp, stageAddress } from '../lifeCycle/thisStage';
import { hidePogressPage, ShowPogressPage } from './waitOverlay';

/** The name of the frame for updates, which is made at its first use. A server of components has one for each request. */
export function GetTargetName(): string {
  const { name } = hiddenFrame(`frameUpdate${page.nAuxStage ?? ''}`);
  if (!page.bCompServer) return name;
  const nameOfRequest = `${name}${new FormData(formWithId('ScenForm')).get('TargetTime') ?? ''}`;
  return GetElementWithId(nameOfRequest) ? nameOfRequest : name;
}

/**
 * Posts the dashboard's form into the frame for updates. Several posts go one after the other, none is lost. The
 * dashboard is busy until the reply has loaded, also when that is none of ours and says nothing.
 */
export function postIntoUpdateFrame(address: string): void {
  ShowPogressPage();
  const events = { onSend: ShowPogressPage, onReply: hidePogressPage };
  postIntoFrame(formWithId('ScenForm'), GetTargetName(), address, events);
}

/** The same with these fields filled, only for this post. */
export function postFields(fields: Readonly<Record<string, string>>, address: string): void {
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  postIntoUpdateFrame(address);
  for (const id of Object.keys(fields)) setFieldValue(id, '');
}

/** Sends what the user changed, by its name in the address: "paramDate_1", "TD2". In the phone app the app does it. */
export function postPartialUpdate(change: string): void {
  const address = stageAddress().replace('.php', `_${change}.php`);
  if (isInPhoneApp()) submitAppCache(address, false, true);
  else postIntoUpdateFrame(address);
}
