import { axes } from './axes';
import { colours } from './colours';
import { effects } from './effects';
import { readTagged, text, type ValueOf, writeTagged } from './formats';
import { bands, grid, pie, position, regional, titles } from './parts';
import { series } from './series';

/** The parts of a definition in their order, each with its closing tag. */
const parts = {
  objPos: ['|POS|', position],
  objEffects: ['|EFFECTS|', effects],
  objPIE: ['|PIE|', pie],
  objTitles: ['|TIT|', titles],
  objColors: ['|COLORS|', colours],
  objIdx: ['|IDX|', text('-1')], // carried
  objStripes: ['|STRIPES|', bands],
  objAxis: ['|AXIS|', axes],
  objGrid: ['|GRID|', grid],
  objReg: ['|REG|', regional],
  objSeries: ['|SER|', series],
} as const;

type Parts = { [Name in keyof typeof parts]: ValueOf<(typeof parts)[Name][1]> };

export interface oChartGeneric extends Parts {}

/** How a chart looks, as its table stores it. */
export class oChartGeneric {
  /** What stands behind the parts: closing tags, and sometimes commands to the chart. */
  addINFO = '|INF||CHARTGUI|';

  constructor(definition = '') {
    if (definition.indexOf('|EFFECTS|') > 0) this._strRestore(definition);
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
