import { type AlarmTarget, oJovrelData } from './cell';

/**
 * One column of a result set. A column repeats few members and few looks, so each is kept once and a row holds its
 * position: 100,000 rows are grouped and filtered by small numbers, and no text is compared twice.
 */
export class Column<Alarm = AlarmTarget> {
  /** The distinct cells, numbers aside. */
  readonly cells: oJovrelData<Alarm>[] = [];
  /** By row, the position of its cell in `cells`. */
  readonly codes: number[] = [];
  /** By row; NaN where there is no value. */
  readonly values: number[] = [];
  /** By row, for those that have any. */
  readonly alarms: (Alarm[] | undefined)[] = [];
  readonly parts: (oJovrelData['aKPI'] | undefined)[] = [];
  private readonly positions = new Map<string, number>();

  add(cell: oJovrelData<Alarm>): void {
    const row = this.codes.length;
    this.codes.push(this.positionOf(cell));
    this.values.push(cell.Type === 0 && !cell.bNull ? cell.Value : Number.NaN);
    if (cell.aAlarms?.length) this.alarms[row] = cell.aAlarms;
    if (cell.aKPI?.length) this.parts[row] = cell.aKPI;
  }

  /** The row's cell, made anew. */
  cellAt(row: number): oJovrelData<Alarm> {
    return Object.assign(new oJovrelData<Alarm>(), this.cells[this.codes[row] ?? -1], {
      Value: this.values[row] || 0,
      aAlarms: this.alarms[row] ?? [],
      aKPI: this.parts[row] ?? [],
    });
  }

  private positionOf(cell: oJovrelData<Alarm>): number {
    const last = this.codes.at(-1) ?? -1;
    if (isAlike(cell, this.cells[last])) return last; // most are, and the longer comparison takes its time
    const identity = cell.Type === 1 ? memberIdentity(cell) : lookOf(cell);
    const known = this.positions.get(identity);
    if (known !== undefined) return known;
    this.positions.set(identity, this.cells.length);
    return this.cells.push(cell) - 1;
  }
}

function isAlike(one: oJovrelData<unknown>, other: oJovrelData<unknown> | undefined): boolean {
  if (!other || one.Type !== other.Type) return false;
  if (one.Type === 1) {
    return one.Key === other.Key && one.UniqueKey === other.UniqueKey && one.Description === other.Description;
  }
  return (
    one.bNull === other.bNull &&
    one.bZero === other.bZero &&
    one.bAlarm === other.bAlarm &&
    one.sAlarmedKeys === other.sAlarmedKeys &&
    one.back_color === other.back_color &&
    one.fore_color === other.fore_color &&
    one.is_bold === other.is_bold &&
    one.is_italic === other.is_italic &&
    one.is_underline === other.is_underline &&
    one.font_name === other.font_name &&
    one.path_image === other.path_image
  );
}

function memberIdentity({ UniqueKey, Key, Description }: oJovrelData<unknown>): string {
  return `${Key}\n${UniqueKey}\n${Description}`;
}

function lookOf(cell: oJovrelData<unknown>): string {
  const { Type, bNull, bZero, bAlarm, sAlarmedKeys, back_color, fore_color, font_name, path_image } = cell;
  const font = `${cell.is_bold}${cell.is_italic}${cell.is_underline}${font_name}`;
  return `${Type}${bNull}${bZero}${bAlarm}${sAlarmedKeys}\n${back_color}\n${fore_color}\n${font}\n${path_image}`;
}
