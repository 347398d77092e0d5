/**
 * What people choose in filters, periods and operands, where the server has to bring the new values. The address says
 * what changed: "JOVREL_STAGE_12_paramDate_1.php". Until the answer is there the old values stay, marked.
 */

import { page } from '../../../page';
import { clearFailure, endWaiting, markFailed, markWaiting } from '../../common/components/componentMarks';
import { tell } from '../../common/dialogs/tell';
import { isInPhoneApp } from '../../common/pageContext';
import { failureOf } from '../../common/requests/failureText';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { endShownChoices } from '../localRefill/choicesToApply';
import { endClickedChoicesIn } from '../localRefill/clickedChoices';
import { dimensionsOfField, filterWithField } from '../synchronisation/dimensionFilter';
import { followersOf } from '../synchronisation/followers';
import { typedOver } from '../typedValues/commentsAndCubeValues';
import { askToSaveTyped } from '../typedValues/unsaved';
import { trackLaterChoices } from './laterChoices';
import { onceCommandsAreDone, postIntoUpdateFrame } from './updateFrame';

/** A control that can go back to what the values show, when no new ones come. */
export interface Undoable {
  before: string;
  now: string;
  show: (value: string) => void;
}

/** Other choices stay when they got no answer. Their values are still the old ones, so they go again with the next one. */
const unanswered = new Set<string>();
/** Changes whose followers say so, until an answer comes. */
const marked = new Set<string>();
/** By change, the last request; one before it has nothing to say when it fails. */
const latest = new Map<string, object>();
/** By change that can be undone, what the values show while requests are under way. */
const shown = new Map<string, string>();
/** In the phone app, which brings the values: by change, how it is taken back if none come. */
const askedOfApp = new Map<string, () => void>();

/** Whether the values that the server brings for this change show it. */
export function isAnswered(change: string): boolean {
  return !unanswered.has(change);
}

/**
 * Sends what changed, by its name in the address: "paramDate_1", "TD2". A later change of the same replaces one that
 * still waits. In the phone app the app does it.
 */
export function postPartialUpdate(change: string, choice?: Undoable): void {
  const affected = affectedBy(change);
  askToSaveTyped(
    () => {
      endEarlierChoices(change, affected);
      send(change, choice);
    },
    (reason) => keepShown(change, affected, reason, choice),
    isInPhoneApp() ? undefined : affected, // the app brings the whole dashboard anew
  );
}

/** The server filters these by what is chosen now, "paramDim_3_1", in place of a row or a region in that dimension. */
function endEarlierChoices(change: string, affected: readonly string[]): void {
  const chosen = dimensionsOfField(change);
  if (chosen) endClickedChoicesIn({ cube: chosen.cube, levels: chosen.dimensions.join() }, affected);
}

function send(change: string, choice?: Undoable): void {
  if (isInPhoneApp()) {
    const isAlone = askApp(change, () => keepShown(change, affectedBy(change), failureOf(), choice));
    // What the server brings for one change shows no other: for several it makes a new page.
    onceCommandsAreDone(() => submitAppCache(isAlone ? addressFor(change) : stageAddress(), false, true));
    return;
  }
  for (const other of unanswered) if (other !== change) postChange(other);
  postChange(change, choice);
}

/** Of several choices the first one knows what the values show. False when others are on their way, too. */
export function askApp(change: string, takeBack: () => void): boolean {
  if (!askedOfApp.has(change)) askedOfApp.set(change, takeBack);
  return askedOfApp.size === 1;
}

export function awaitsApp(change?: string): boolean {
  return change === undefined ? askedOfApp.size > 0 : askedOfApp.has(change);
}

/** The app's last word: the values are there, or none come and the page goes back to what its values belong to. */
export function settleChoices(haveCome: boolean): void {
  const takeBacks = [...askedOfApp.values()];
  askedOfApp.clear();
  if (haveCome) for (const change of marked) endFailure(change);
  else for (const takeBack of takeBacks) takeBack();
}

function postChange(change: string, choice?: Undoable): void {
  const request = {};
  const affected = affectedBy(change);
  endShownChoices();
  latest.set(change, request);
  if (choice && !shown.has(change)) shown.set(change, choice.before);
  unanswered.delete(change);
  const wait = () => markWaiting(change, affected);
  const keepLaterChoices = trackLaterChoices();
  wait();
  postIntoUpdateFrame(addressFor(change), {
    subject: change,
    expects: 'change',
    again: () => postChange(change, choice),
    sent: wait, // again after the answer to an earlier one
    answered() {
      endWaiting(change);
      if (marked.delete(change)) clearFailure(affected);
      if (latest.get(change) === request) shown.delete(change);
      else if (choice) shown.set(change, choice.now);
      keepLaterChoices();
    },
    failed(message) {
      if (latest.get(change) !== request) return;
      endWaiting(change);
      keepShown(change, affected, message, choice);
      tell(message);
    },
  });
}

/** The page has filled by itself all that follows: no answer is missing any more. */
export function endFailure(change: string): void {
  unanswered.delete(change);
  if (marked.delete(change)) clearFailure(affectedBy(change), [...marked].flatMap(affectedBy));
}

/** No new values come. */
function keepShown(change: string, affected: readonly string[], reason: string, choice?: Undoable): void {
  if (choice) {
    choice.show(shown.get(change) ?? choice.before);
    shown.delete(change);
    return;
  }
  unanswered.add(change);
  marked.add(change);
  markFailed(affected, reason);
}

function addressFor(change: string): string {
  return stageAddress().replace('.php', `_${change}.php`);
}

/**
 * A dimension filter's followers are listed under the filter in place of its field. Without a list, the server may bring
 * anything.
 */
function affectedBy(change: string): string[] {
  const followers = followersOf(filterWithField(change) ?? change);
  return [...(followers.length > 0 ? followers : Object.keys(page.aComponentList)), ...typedOver()];
}
