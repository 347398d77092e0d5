/** A heat map: a cell for each row and column of a table, coloured by its value. */
import { type Colour, decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import { GetElementWithId } from '../../../common/elements';
import { myLogD } from '../../../common/log';
import type { MapViewItem } from '../data/items';
import type { RowLabel } from '../data/map';
import { gradiantBetweenTwoColors } from '../everyView/colours';
import { startView } from '../everyView/start';
import { drawHeatMap } from './cells';
import { layoutOf } from './layout';

export function HeatMap(
  containerId: string,
  width: number,
  height: number,
  data: readonly MapViewItem[] | null,
  background: Colour,
  columns: readonly string[] | null,
  rows: readonly RowLabel[] | null,
  leastSize: number,
  mostHeight: number, // of the names of columns
  colorIni: Colour,
  colorFin: Colour,
  nullColour: string,
  _bViewAlarms: unknown, // cells that show alarms have their colours
  alignment: 'left' | 'right', // of the names of rows
): void {
  const cells = data ?? [];
  const colLabels = columns ?? [];
  const rowLabels = rows ?? [];
  const block = GetElementWithId(containerId.split('_')[0] ?? '');
  if (block && Number(background) !== -1) block.style.background = String(decimalColorToHTMLcolor(background));
  if (colLabels.length === 0 && rowLabels.length === 0) myLogD('HeatMap, colLabels && rowLabels are not set.');
  const hasData = colLabels.length > 0 && rowLabels.length > 0 && cells.length > 0;
  const drawing = startView(containerId, width, height, background, hasData);
  if (!drawing) return;
  // Where cells open dashboards, the names of columns have no room.
  const hasColumnNames = (cells[0]?.eas?.indexOf('FilterStage') ?? -1) <= 0;
  const room = { containerId, width, height, leastSize, mostHeight: hasColumnNames ? mostHeight : 0 };
  drawHeatMap(drawing, {
    containerId,
    cells,
    rowLabels,
    layout: layoutOf(colLabels, rowLabels, room),
    alignment,
    colourOf: colourScale(cells, colorIni, colorFin, nullColour),
  });
}

/** From the smallest value to the largest. */
function colourScale(
  cells: readonly MapViewItem[],
  colorIni: Colour,
  colorFin: Colour,
  nullColour: string,
): (cell: MapViewItem) => string {
  const [start, end] = [colorIni, colorFin].map((colour) => String(decimalColorToHTMLcolor(colour)));
  const values = cells.map(({ value }) => value ?? 0);
  const least = values.reduce((one, other) => Math.min(one, other));
  const span = values.reduce((one, other) => Math.max(one, other)) - least;
  return ({ color, isNull, value }) => {
    if (color) return color;
    if (isNull) return nullColour;
    const share = span === 0 ? 0 : (100 * ((value ?? 0) - least)) / span;
    return gradiantBetweenTwoColors(start ?? '', end ?? '', share);
  };
}
