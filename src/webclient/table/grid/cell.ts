import { addOperations } from '../../common/operations';
import type { AlarmTarget, KpiPart, MemberAttribute } from '../../data/resultSet/cell';
import { construction } from './construction';
import { type CellLook, type LookField, PLAIN_LOOK } from './look';
import { insertPeriod, type PeriodSeries, type PeriodValue } from './periodSeries';
import { styleText } from './styleText';

const NO_PERIODS: PeriodSeries = new Map();

type NumberFormat = (value: number) => string;

/**
 * A cell of the grid, or a format that cells are made from. As there may be a million, they share what many have in
 * common: colours, font, alignment … belong to the cell's `look`, and are read and written like the cell's own fields.
 */
export interface cBIFLXCell extends Writable<Pick<CellLook, LookField>>, Construction, StyleText {}
export class cBIFLXCell {
  // Calculating reads these of every cell: beside each other in memory, they come at once
  look = PLAIN_LOOK;
  KeyValue: number | string = ''; // an indicator's value, or a member's key
  Text = ''; // as shown, in markup: `descriptionMarkup` writes it, `plainText` reads it
  #number: number | null = null; // the one that was shown last,
  #format: NumberFormat | null = null; // the way it was written,
  #written = ''; // and its text
  MaskValue: number | null = 0; // what the value is seen as: a share, a rank …
  MaskValueToChart: number | null = 0; // what charts draw
  bMaskValue = false; // the value is seen as something else

  FormatCell = ''; // display mask
  OrKeyValue: number | string = ''; // the same before the table's divisor
  SoloKeyValue = ''; // the member's unique key
  Alarms = ''; // keys of the alarms that hold, joined by ","; empty or "-1" for none
  EAS = ''; // what a click does; empty for nothing
  FilterStage = ''; // link to a stage
  ImageDimension = ''; // image of the member
  Date = ''; // of a value that is a date
  aAlarms: AlarmTarget[] | null = null;
  aAlarmsMask: AlarmTarget[] | null = null; // alarms of what the value is seen as
  aBubbleInfo: unknown[] | null = null; // carried
  aKPI: KpiPart[] | null = null;
  aAtributes: readonly MemberAttribute[] | null = null; // in the order of the column's attributes
  private periods: Map<string, PeriodValue> | null = null;

  /**
   * Shows a number. A table is worked out several times before it is painted, mostly with the same values: a text that
   * was written once is kept.
   */
  _showNumber(value: number, format: NumberFormat): void {
    if (this.#number !== value || this.#format !== format) {
      this.#number = value;
      this.#format = format;
      this.#written = format(value);
    }
    if (this.Text !== this.#written) this.Text = this.#written;
  }

  /** The cell's value in other periods. */
  get aTrendDates(): PeriodSeries {
    return this.periods ?? NO_PERIODS;
  }

  _addTrendDate(date: string, value: PeriodValue): void {
    this.periods ??= new Map();
    insertPeriod(this.periods, date, value);
  }

  /** Written out, a cell has all its fields, whatever it shares with others. */
  toJSON(): object {
    const { look, periods: _, ...own } = this;
    return { ...look, ...own, aTrendDates: Object.fromEntries(this.aTrendDates) };
  }

  /** An empty cell that looks like this one. */
  withoutContent(): cBIFLXCell {
    return Object.assign(new cBIFLXCell(), { look: this.look });
  }

  /** A cell of its own: the two have no list in common. */
  copy(): cBIFLXCell {
    const copy = new cBIFLXCell();
    copy.look = this.look;
    copy.Text = this.Text;
    copy.MaskValue = this.MaskValue;
    copy.MaskValueToChart = this.MaskValueToChart;
    copy.FormatCell = this.FormatCell;
    copy.bMaskValue = this.bMaskValue;
    copy.KeyValue = this.KeyValue;
    copy.OrKeyValue = this.OrKeyValue;
    copy.SoloKeyValue = this.SoloKeyValue;
    copy.Alarms = this.Alarms;
    copy.EAS = this.EAS;
    copy.FilterStage = this.FilterStage;
    copy.ImageDimension = this.ImageDimension;
    copy.Date = this.Date;
    copy.aAlarms = this.aAlarms && structuredClone(this.aAlarms);
    copy.aAlarmsMask = this.aAlarmsMask && structuredClone(this.aAlarmsMask);
    copy.aBubbleInfo = this.aBubbleInfo && structuredClone(this.aBubbleInfo);
    copy.aKPI = this.aKPI && structuredClone(this.aKPI);
    copy.aAtributes = this.aAtributes && structuredClone(this.aAtributes);
    copy.periods = this.periods && structuredClone(this.periods);
    return copy;
  }
}

addOperations(cBIFLXCell, construction, styleText);

type Construction = typeof construction;
type StyleText = typeof styleText;
type Writable<Fields> = { -readonly [Name in keyof Fields]: Fields[Name] };

for (const name of Object.keys(PLAIN_LOOK) as LookField[]) {
  Object.defineProperty(cBIFLXCell.prototype, name, {
    get(this: cBIFLXCell) {
      return this.look[name];
    },
    set(this: cBIFLXCell, value: CellLook[typeof name]) {
      this.look = this.look.with(name, value);
    },
  });
}

// The browser lays out a field that has only held whole numbers for these alone, and moves every cell of a filled table
// when the first other value comes. Here it learns of the others before there are cells.
Object.assign(new cBIFLXCell(), { MaskValue: null, MaskValueToChart: null });
