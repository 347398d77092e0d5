/** Comments on a value, and values of a cube, that people type into a field over the value. */

import { page } from '../../../page';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import { codeOf, ENTER, ESCAPE } from '../../common/inputs/keys';
import type { Key } from '../../data/catalogue/cubes';
import { postIntoUpdateFrame } from '../posts/updateFrame';
import { hidePogressPage } from '../posts/waitOverlay';

export function ExecWhatIfUlvrComment(
  event: KeyboardEvent,
  displayId: string,
  fieldId: string,
  indicator: Key,
  cube: Key,
  start: string,
  period: Key,
  filter: string,
): void {
  const details = [fieldId, indicator, cube, start, period, filter, displayId];
  typed(event, displayId, fieldId, () => send('SaveUlvrComm', details));
}

export function ExecWhatIfUpdateCube(
  event: KeyboardEvent,
  displayId: string,
  fieldId: string,
  indicator: Key,
  cube: Key,
  start: string,
  period: Key,
  value: string | number,
  format: string,
): void {
  const details = [fieldId, indicator, cube, start, period, value, displayId, format];
  typed(event, displayId, fieldId, () => send('UpdateCube', details));
}

/** The elements of all values that people can type over. The server fills them, whatever is chosen. */
export function typedOver(): string[] {
  const values = [...document.querySelectorAll('[id^="CELL"][id$="_VId"]')].map(({ id }) => id);
  return values.filter((id) => document.querySelector(`input[id^="${id.slice(0, -'VId'.length)}"]`));
}

/** Whether what is typed would be stored for a period and a filter that the server has written into the page. */
export function storesTypedValues(): boolean {
  const storing = ['ExecWhatIfUpdateCube', 'ExecWhatIfUlvrComment'];
  return document.querySelector(storing.map((name) => `input[onkeydown*="${name}"]`).join()) !== null;
}

/** Enter sends what was typed. After Escape the value shows again, and the field has it too. */
function typed(event: KeyboardEvent, displayId: string, fieldId: string, send: () => void): void {
  if (codeOf(event) === ENTER && !event.repeat) send(); // a key held down sends it once
  if (codeOf(event) !== ESCAPE) return;
  const display = GetElementWithId(displayId);
  const field = fieldWithId(fieldId);
  if (field) {
    field.style.visibility = 'hidden';
    field.value = display?.textContent ?? '';
  }
  if (display) display.style.visibility = 'visible';
  hidePogressPage();
}

/** The form has the typed text in the field itself. It keeps the command, too. */
function send(command: string, details: readonly Key[]): void {
  setFieldValue('EASOption', command);
  setFieldValue('EASNewValue', details.join('_XWSepUlvrComm_'));
  postIntoUpdateFrame(`${page.jsDir}eas_ulvr_comm.php`, { expects: 'change' });
}
