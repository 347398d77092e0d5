import { cards } from './cards/cards';
import { cellColour } from './cellColour';
import { display } from './display';
import { filterLine } from './filterLine';
import { groupRow } from './header/groupRow';
import { paintTable } from './paintTable';
import { styleSheet } from './styleSheet';
import { columnWidths } from './widths/columnWidths';

/** A filled and recalculated table comes onto the page. */
export const tablePainting = {
  ...columnWidths,
  ...styleSheet,
  ...filterLine,
  ...paintTable,
  ...cards,
  ...display,
  ...groupRow,
  ...cellColour,
};
