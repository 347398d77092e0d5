import type { TextStyle } from '../../../surroundings/drawing/surface';
import type { Paint } from '../colours/paint';

/** How a text looks, by the names that styles have for it. */
export interface FontStyle extends TextStyle {
  textOutline?: string;
  textShadow?: string;
  'background-color'?: Paint;
}

/** Where a title, a label or a legend stands, and the room it takes once it was measured. */
export class oCommonProps {
  align = 'center'; // "left", "center" or "right"
  bCenter = false; // the items of a legend are centred
  heightCalculated = 0;
  widthCalculated = 0;
  floating = false;
  style: FontStyle = { color: '#FF00FF', textOutline: '0px' };
  verticalAlign = 'top'; // "top" or "bottom"
  x = 0;
  y = 15;
  /** Of a legend: in how many columns and rows its items stand. */
  nColsCalculated?: number;
  nRowsCalculated?: number;
}

export class oLabel {
  common = new oCommonProps();
  enabled = true;
}

export class oTitle {
  common = new oCommonProps();
  text = '';
  /** Of the chart: there is a title to show. */
  enabled?: boolean;
  /** Of an axis: its distance from where it would stand, and its turn in degrees. */
  x?: number;
  rotation?: number;
}
