import { cards } from './cards/cards';
import { colourForChart } from './colourForChart';
import { filterLine } from './filterLine';
import { linesAndPadding } from './linesAndPadding';
import { paintTable } from './paintTable';
import { tableOrChart } from './tableOrChart';
import { columnWidths } from './widths/columnWidths';

/** A filled and recalculated table comes onto the page. */
export const paintingOperations = {
  ...columnWidths,
  ...linesAndPadding,
  ...filterLine,
  ...paintTable,
  ...cards,
  ...tableOrChart,
  ...colourForChart,
};
