/**
 * What people choose in filters, periods and operands, where the server has to bring the new values. The address says
 * what changed: "JOVREL_STAGE_12_paramDate_1.php". Until the answer is there the old values stay, marked.
 */

import { page } from '../../../page';
import { endWaiting, markWaiting } from '../../common/components/componentMarks';
import { tell } from '../../common/dialogs/tell';
import { isInPhoneApp } from '../../common/pageContext';
import { isPosting } from '../../common/requests/framePosts';
import { fieldsAsShown, fillAnew, openChoices, settle } from '../choices/openChoices';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { filterWithField } from '../synchronisation/dimensionFilter';
import { followersOf } from '../synchronisation/followers';
import { typedOver } from '../typedValues/commentsAndCubeValues';
import { askToSaveTyped, savesToGoOn } from '../typedValues/unsaved';
import { GetTargetName, onceCommandsAreDone, postIntoUpdateFrame } from './updateFrame';
import { ShowPogressPage } from './waitOverlay';

/** By change, its last request; one before it has nothing to say when it fails. */
const latest = new Map<string, object>();
/** In the phone app, which brings the values: what changed, and how that is taken back if none come. */
let askedOfApp: { change: string; takeBack: () => void }[] = [];

/**
 * Sends what changed, by its name in the address: "paramDate_1", "TD2". A later change of the same replaces one that
 * still waits. In the phone app the app does it. `takeBack`: no new values come.
 */
export function postPartialUpdate(change: string, takeBack?: () => void): void {
  if (!isInPhoneApp()) {
    const affected = affectedBy(change);
    askToSaveTyped(
      () => post(change, affected, takeBack),
      () => takeBack?.(),
      affected,
    );
    return;
  }
  // New figures for values that were saved would come in place of what people go on to.
  if (!takeBack && savesToGoOn()) return;
  askApp(change, takeBack, () => {
    // What the server brings for one change shows no other: for several it makes a new page.
    const isAlone = askedOfApp.every((asked) => asked.change === change);
    onceCommandsAreDone(() => submitAppCache(isAlone ? addressFor(change) : stageAddress(), false, true));
  });
}

/** The app may bring the whole dashboard anew, and with it all tables that people have typed into. */
export function askApp(change: string, takeBack = () => {}, send: () => void): void {
  const goOn = () => {
    ShowPogressPage();
    askedOfApp.push({ change, takeBack });
    send();
  };
  askToSaveTyped(goOn, takeBack);
}

export function awaitsApp(change?: string): boolean {
  return askedOfApp.some((asked) => change === undefined || asked.change === change);
}

/** An answer on its way may bring new data, and for what was chosen when it was asked for. */
export function awaitsData(): boolean {
  return isPosting(GetTargetName()) || awaitsApp();
}

/** What a request for data says of choices that people will apply later: what the figures show. */
export function fieldsForData(): Record<string, string> {
  return awaitsData() ? {} : fieldsAsShown();
}

/** The app's last word: the values are there, or none come and the page goes back to what its values belong to. */
export function settleChoices(areThere: boolean): void {
  const asked = askedOfApp;
  askedOfApp = [];
  if (areThere) settle(openChoices());
  else for (const { takeBack } of asked) takeBack();
}

function post(change: string, affected: readonly string[], takeBack?: () => void): void {
  const request = {};
  const choices = openChoices();
  const wait = () => markWaiting(change, affected);
  latest.set(change, request);
  wait();
  postIntoUpdateFrame(addressFor(change), {
    subject: change,
    expects: 'change',
    again: () => post(change, affected, takeBack),
    goes: (form) => fillAnew(form, choices),
    sent: wait, // again after the answer to an earlier one
    answered() {
      endWaiting(change);
      settle(choices);
    },
    failed(message) {
      if (latest.get(change) !== request) return;
      endWaiting(change);
      takeBack?.();
      tell(message);
    },
  });
}

/** What changed is one part of the address, and leads to no other page: a text's action may have named it. */
function addressFor(change: string): string {
  return stageAddress().replace('.php', `_${encodeURIComponent(change)}.php`);
}

/**
 * A dimension filter's followers are listed under the filter in place of its field, which the change may name with the
 * place where people chose: "MapparamDim_3_1". Without a list, the server may bring anything.
 */
export function affectedBy(change: string): string[] {
  const source = change.replace(/^.*(?=paramDim_)/, '');
  const followers = followersOf(filterWithField(source) ?? source);
  return [...(followers.length > 0 ? followers : Object.keys(page.aComponentList)), ...typedOver()];
}
