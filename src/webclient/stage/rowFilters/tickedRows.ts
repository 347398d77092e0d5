/**
 * A table as a filter: what is ticked in its rows filters its followers. One row applies at once; with more, the button
 * in the table's head waits until all are ticked.
 */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { runClickOf } from '../../common/actions/painted';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import '../lifeCycle/thisStage';
import { postPartialUpdate } from '../posts/partialUpdates';
import { UpdStage } from '../posts/wholeStage';

addActions({ MayUpdSyncF, UpdSyncF });

/** A row was ticked or unticked: "ck_TD1_3". */
export function MayUpdSyncF({ id }: Element): void {
  const button = GetElementWithId(`bOk_${id.split('_')[1]}`);
  if (!button) return;
  button.setAttribute('bFromOk', '0');
  runClickOf(button);
}

/** The button's click, or the one that a ticked row makes: then the button says so in `bFromOk`. */
export function UpdSyncF(inputId: string, tableId: string, rows: number | string): void {
  const input = fieldWithId(inputId);
  if (!input) return;
  const ticked = selectionsOf(tableId, Number(rows));
  const button = GetElementWithId(`bOk_${tableId}`);
  const isPressed = button?.getAttribute('bFromOk') === '1';
  const image = `url(${JSON.stringify(`${page.jsDir}images/dimlistapply.png`)})`;
  if (button) button.style.backgroundImage = ticked.length > 1 ? image : 'none';
  button?.setAttribute('bFromOk', '1');
  const selection = ticked.join('_XWMul_');
  if (selection === input.value || (ticked.length > 1 && !isPressed)) return;
  if (page.bMaySincFilters) {
    input.value = selection;
    postPartialUpdate(tableId);
  } else {
    UpdStage(inputId, selection);
  }
}

function selectionsOf(tableId: string, rows: number): string[] {
  return Array.from({ length: rows }, (_, row) => `${tableId}_${row}`).flatMap((row) => {
    const box = GetElementWithId(`ck_${row}`);
    const isTicked = box instanceof HTMLInputElement && box.checked;
    return (isTicked && GetElementWithId(`f_${row}`)?.getAttribute('syncf')) || [];
  });
}
