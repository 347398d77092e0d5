import { axes } from './axes';
import { colours } from './colours';
import { effects } from './effects';
import { readTagged, type ValueOf, writeTagged } from './formats';
import { bands, grid, index, pie, position, regional, titles } from './parts';
import { series } from './series';

/** The parts of a definition in their order. */
const parts = {
  objPos: [position.tag, position],
  objEffects: [effects.tag, effects],
  objPIE: [pie.tag, pie],
  objTitles: [titles.tag, titles],
  objColors: [colours.tag, colours],
  objIdx: [index.tag, index],
  objStripes: [bands.tag, bands],
  objAxis: [axes.tag, axes],
  objGrid: [grid.tag, grid],
  objReg: [regional.tag, regional],
  objSeries: [series.tag, series],
} as const;

type Parts = { [Name in keyof typeof parts]: ValueOf<(typeof parts)[Name][1]> };

export interface oChartGeneric extends Parts {}

/** How a chart looks, as its table stores it. */
export class oChartGeneric {
  /** What stands behind the parts: closing tags, and sometimes commands to the chart. */
  addINFO = '|INF||CHARTGUI|';

  constructor(definition?: string | null) {
    if (definition && definition.indexOf('|EFFECTS|') > 0) this._strRestore(definition);
    else Object.assign(this, readTagged(parts, '')[0]);
  }

  _strSave(): string {
    return writeTagged(parts, this) + this.addINFO;
  }

  _strRestore(definition: string): void {
    const [values, rest] = readTagged(parts, definition);
    Object.assign(this, values, { addINFO: rest.split('|EndMetadata|', 1)[0] });
  }
}
