/** What is dropped on the bar becomes a button of it; a button that is dropped there moves. */
import { type AnalysisFramesPage, page } from '../../../page';
import '../../common/dragging/moving';
import { setFieldValue } from '../../common/elements';
import { formWithId, submitForm } from '../../common/requests/forms';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';
import { analysis, frames } from '../toolbar/pagesAround';
import './sharedValues';

/** What belongs to one cube or one table can't be a button for all of them, and alarms neither. */
const REFUSED = /^(?:IND|DIM|PER|PED|MOV|Dim|VIS,6|SEE,20|DUP,20|BU_|OPE|OPD)/;

const DROP = 1;

type Source = ConstructorParameters<AnalysisFramesPage['DragEvent']>;

/** A button can be dragged: to the analysis, to another place of the bar, or away. */
export function DragEvent(...source: Source): void {
  if (frames) new frames.DragEvent(...source);
  Object.assign(page, { bDeleteEAS: true, bMove: true, sMoveDate: '' });
}

/** 0: something is over the bar, 1: it is dropped there. Pages may tell the second alone. */
export function hDD_EAS_TB(phase: 0 | 1 | '0' | '1'): void {
  const value = draggedValue();
  const isTaken = isWelcome(value);
  if (Number(phase) === DROP) {
    if (isTaken) keep(value);
    showHint();
    return;
  }
  if (isTaken) window.event?.preventDefault(); // it can be dropped here
  showHint(isTaken ? page.ML[page.bMove ? 87 : 390] : undefined);
}

/** No links and texts from elsewhere, and each button once. */
function isWelcome(value: string): boolean {
  if (!value || /#|http:\/\//.test(value) || REFUSED.test(value)) return false;
  return Boolean(page.bMove) || !document.getElementById(value.replaceAll(',', '_'));
}

/** Drags belong to the page around, unless this one was told a value. */
function draggedValue(): string {
  const { dragValue, dragObject } = page.GlobalDrag;
  return (dragValue ?? dragObject?.dragValue ?? frames?.GlobalDrag?.dragObject?.dragValue ?? '').trim();
}

/** The server answers with the new bar. */
function keep(value: string): void {
  setFieldValue('value_dd', value === 'SPTR,' ? `${value}${page.NextSepID}` : value);
  setFieldValue('date_entered', page.sMoveDate ?? '');
  setFieldValue('insert_delete', page.bMove ? 'update' : 'insert');
  submitForm(formWithId('UpdateEasToolBar'), '_self');
}

/** The window's title says what a drop would do, and else what the window shows. */
function showHint(hint?: string): void {
  const titled = page.bFromEAS ? frames : readablePage(window.top);
  const shown = page.bFromEAS ? analysis() : frames;
  if (titled) titled.document.title = hint ?? shown?.document?.title ?? '';
}
