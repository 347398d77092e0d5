/** A heat map: a cell for each row and column of a table, coloured by its value. */
import { type Colour, decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import { GetElementWithId } from '../../../common/elements';
import { myLogD } from '../../../common/log';
import type { MapViewItem } from '../data/items';
import type { RowLabel } from '../data/map';
import { gradiantBetweenTwoColors } from '../services/colours';
import { newDrawing, showNoData } from '../services/drawing';
import { drawHeatMap } from './cells';
import { layoutOf } from './layout';

export function HeatMap(
  containerId: string,
  width: number,
  height: number,
  cells: readonly MapViewItem[],
  background: Colour,
  colLabels: readonly string[],
  rowLabels: readonly RowLabel[],
  leastSize: number,
  mostHeight: number, // of the names of columns
  colorIni: Colour,
  colorFin: Colour,
  nullColour: string,
  _bViewAlarms: unknown, // cells that show alarms have their colours
  alignment: 'left' | 'right', // of the names of rows
): void {
  if (Number(background) !== -1) {
    const colour = String(decimalColorToHTMLcolor(background));
    for (const id of [containerId, containerId.split('_')[0] ?? ''])
      GetElementWithId(id)?.style.setProperty('background', colour);
  }
  if (colLabels.length === 0 && rowLabels.length === 0) myLogD('HeatMap, colLabels && rowLabels are not set.');
  if (colLabels.length === 0 || rowLabels.length === 0 || cells.length === 0) {
    showNoData(newDrawing(containerId, width, height), width, height, background);
    return;
  }
  // Where cells open dashboards, the names of columns have no room.
  const hasColumnNames = (cells[0]?.eas?.indexOf('FilterStage') ?? -1) <= 0;
  const room = { containerId, width, height, leastSize, mostHeight: hasColumnNames ? mostHeight : 0 };
  drawHeatMap({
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
