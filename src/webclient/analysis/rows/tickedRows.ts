/**
 * The rows of an analysis can be ticked: they become its filter, and a dimension that is added splits only them. The
 * first columns, which stay in view, repeat the rows with their boxes.
 */

import { addActions } from '../../common/actions/allowedCalls';
import { GetElementWithId } from '../../common/elements';
import { EASParams } from '../requests/sameWindow';
import { tableBox, tableBoxes } from '../scrolling/tableParts';

const ALL_ROWS = '_XWSRemove_';
const NO_FILTER = '_XWSepMFilter_';

addActions({ UpdFilter, schkm });

/** What the ticked rows stand for, or that the total is among them. */
export function GetMarkedDims(): string {
  const rows = boxesIn(tableBox()).filter(({ checked }) => checked);
  if (rows.some(isOfTotal)) return ALL_ROWS;
  return rows.map(descriptorOf).join('_XWDim_');
}

/** What a row stands for (0), or how people call that (1). The server's pages ask. */
export function gebid(row: number | string, kind: number): string {
  const attribute = ['MD', 'Desc'][kind];
  return (attribute && GetElementWithId(`row${row}`)?.getAttribute(attribute)) || '';
}

/** A tick was set or taken away. The total stands for all rows, so nothing can be ticked beside it. */
export function schkm(box: HTMLInputElement, event?: Event | null): false {
  const { checked } = box;
  const isTotal = isOfTotal(box);
  for (const other of tableBoxes().flatMap(boxesIn)) {
    if (other.id === box.id) other.checked = checked;
    else if (checked && (isTotal || isOfTotal(other))) other.checked = false;
  }
  event?.stopPropagation();
  SHBtnApplyFilter();
  return false;
}

/** The button that makes the ticked rows the filter shows while there are some. */
export function SHBtnApplyFilter(): void {
  const hasTicks = boxesIn(tableBox()).some(({ checked }) => checked);
  for (const button of document.querySelectorAll<HTMLElement>('[id^="bOk_"]')) {
    button.style.display = hasTicks ? '' : 'none';
  }
}

export function UpdFilter(event?: Event | null): false {
  const rows = GetMarkedDims();
  if (rows === ALL_ROWS) EASParams('AddFilter', NO_FILTER);
  else EASParams('ApplyFilter', rows);
  event?.stopPropagation();
  event?.preventDefault();
  return false;
}

export function boxesIn(part: Element | null | undefined): HTMLInputElement[] {
  const boxes = part?.querySelectorAll<HTMLInputElement>('input[type=checkbox][id^="ck"]') ?? [];
  return [...boxes];
}

export function isOfTotal(box: Element): boolean {
  return ['', '0'].includes(descriptorOf(box));
}

function descriptorOf(box: Element): string {
  return box.closest('tr')?.getAttribute('MD') ?? '';
}
