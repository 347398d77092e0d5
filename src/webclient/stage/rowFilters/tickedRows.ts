/**
 * A table as a filter: what is ticked in its rows filters its followers. One row applies at once; with more, the button
 * in the table's head waits until all are ticked.
 */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { runClickOf } from '../../common/actions/painted';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { tableWithId } from '../../table/model/tablesOfPage';
import { applyPicture } from '../../table/painting/header/leadingCells';
import '../lifeCycle/thisStage';
import { postPartialUpdate } from '../posts/partialUpdates';
import { UpdStage } from '../posts/wholeStage';

addActions({ MayUpdSyncF, UpdSyncF });

/** A row was ticked or unticked: "ck_TD1_3". */
export function MayUpdSyncF(box: HTMLInputElement): void {
  const [, tableId = '', row = ''] = box.id.split('_');
  for (const copy of copiesOf(box.id)) (copy as HTMLInputElement).checked = box.checked;
  remember(tableId, box.dataset.selection || selectionBeside(`${tableId}_${row}`), box.checked);
  const button = GetElementWithId(`bOk_${tableId}`);
  if (!button) return;
  button.setAttribute('bFromOk', '0');
  runClickOf(button);
}

/** The button's click, or the one that a ticked row makes: then the button says so in `bFromOk`. */
export function UpdSyncF(inputId: string, tableId: string, rows: number | string): void {
  const input = fieldWithId(inputId);
  if (!input) return;
  const ticked = selectionsOf(tableId, Number(rows));
  const buttons = copiesOf(`bOk_${tableId}`);
  const isPressed = buttons[0]?.getAttribute('bFromOk') === '1';
  for (const button of buttons) {
    button.style.backgroundImage = applyPicture(ticked.length);
    button.setAttribute('bFromOk', '1');
  }
  const selection = ticked.join('_XWMul_');
  if (selection === input.value || (ticked.length > 1 && !isPressed)) return;
  if (page.bMaySincFilters) {
    input.value = selection;
    postPartialUpdate(tableId);
  } else {
    UpdStage(inputId, selection);
  }
}

/** Columns that stay in view repeat the ids of what they show. */
function copiesOf(id: string): HTMLElement[] {
  return [...document.querySelectorAll<HTMLElement>(`[id="${CSS.escape(id)}"]`)];
}

/** The table paints its boxes anew when it is sorted. */
function remember(tableId: string, selection: string | null, isTicked: boolean): void {
  const table = tableWithId(tableId);
  if (!table || !selection) return;
  const { [selection]: place = 0, ...others } = table.aMySyncFilter;
  table.aMySyncFilter = isTicked ? { ...others, [selection]: place } : others;
}

/** In the order of the rows. What doesn't show any more isn't ticked any more. */
function selectionsOf(tableId: string, rows: number): string[] {
  const table = tableWithId(tableId);
  if (!table || table.Table.nrows <= table.Table.nfixedrows) return selectionsOnPage(tableId, rows);
  const shown = table.Table.cells.filter(({ bVisible }) => bVisible).map(({ sDesc }) => sDesc);
  const ticked = shown.filter((selection) => Object.hasOwn(table.aMySyncFilter, selection));
  table.aMySyncFilter = Object.fromEntries(ticked.map((selection, place) => [selection, place]));
  return ticked;
}

/** Of a table whose rows only the server knows. */
function selectionsOnPage(tableId: string, rows: number): string[] {
  return Array.from({ length: rows }, (_, row) => `${tableId}_${row}`).flatMap((row) => {
    const box = GetElementWithId(`ck_${row}`);
    const isTicked = box instanceof HTMLInputElement && box.checked;
    return (isTicked && selectionBeside(row)) || [];
  });
}

function selectionBeside(row: string): string | null {
  return GetElementWithId(`f_${row}`)?.getAttribute('syncf') ?? null;
}
