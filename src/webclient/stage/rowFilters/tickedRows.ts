/**
 * A table as a filter: what is ticked in its rows filters its followers. One row applies at once; with more, the button
 * in the table's head waits until all are ticked.
 */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { runClickOf } from '../../common/actions/painted';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import { tableWithId } from '../../table/model/tablesOfPage';
import { applyPicture } from '../../table/painting/header/leadingCells';
import { applyChoice } from '../choices/applyChoice';
import { UpdStage } from '../choices/chosenField';
import { addControl } from '../choices/openChoices';
import '../lifeCycle/thisStage';

addActions({ MayUpdSyncF, UpdSyncF });

/** A row was ticked or unticked: "ck_TD1_3". */
export function MayUpdSyncF(box: HTMLInputElement): void {
  const [, tableId = ''] = box.id.split('_');
  for (const copy of copiesOf(box.id)) (copy as HTMLInputElement).checked = box.checked;
  remember(tableId, selectionOf(box), box.checked);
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
  tickedTables.set(inputId, tableId);
  if (page.bMaySincFilters) {
    applyChoice({ change: tableId, field: inputId, applies: 'now', write: () => setFieldValue(inputId, selection) });
  } else {
    UpdStage(inputId, selection);
  }
}

/** By the field of its filter. */
const tickedTables = new Map<string, string>();

addControl((field) => {
  const tableId = tickedTables.get(field);
  if (tableId === undefined) return;
  const ticked = (fieldWithId(field)?.value ?? '').split('_XWMul_').filter(Boolean);
  const table = tableWithId(tableId);
  if (table) table.aMySyncFilter = Object.fromEntries(ticked.map((selection, place) => [selection, place]));
  for (const box of document.querySelectorAll<HTMLInputElement>(`[id^="ck_${tableId}_"]`))
    box.checked = ticked.includes(selectionOf(box) ?? '');
  for (const button of copiesOf(`bOk_${tableId}`)) button.style.backgroundImage = applyPicture(ticked.length);
});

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

function selectionOf({ dataset, id }: HTMLInputElement): string | null {
  return dataset.selection || selectionBeside(id.slice('ck_'.length));
}

function selectionBeside(row: string): string | null {
  return GetElementWithId(`f_${row}`)?.getAttribute('syncf') ?? null;
}
