import { cards } from './cards/cards';
import { cellColour } from './colourForChart';
import { filterLine } from './filterLine';
import { groupRow } from './header/groupRow';
import { styleSheet } from './linesAndPadding';
import { paintTable } from './paintTable';
import { display } from './tableOrChart';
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
