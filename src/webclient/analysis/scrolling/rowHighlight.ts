import { SetSelectedRow, UnSetSelectedRow } from '../../common/looks/rowHighlight';
import { tableBox } from './tableParts';

/** The row under the pointer takes a colour. Called after each painting, which makes new rows. */
export function setEvesMouse(): void {
  const body = tableBox()?.querySelector('table')?.tBodies[0];
  // The same functions each time, so that a body has them once.
  body?.addEventListener('mouseover', enter, true);
  body?.addEventListener('mouseout', leave, true);
}

function enter({ target }: Event): void {
  SetSelectedRow(target as Element);
}

function leave({ target }: Event): void {
  UnSetSelectedRow(target as Element);
}
