import { GetFormatDate } from '../../common/masks/periodDates';
import type { oJovrelData } from '../../data/resultSet/cell';
import { NFColPivoteTotal, NFColTotal, TOTAL_MARK } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import type { Answer } from './answer';
import { placeClones } from './cloneOrder';
import { cloneId, makeClone, type PivotMembers, writeHeader } from './clones';
import type { Pass } from './pass';
import { PERIODS } from './question';

/** The columns that a pass writes into: where the table has pivots, clones for the members of each row. */
export class PivotColumns {
  /** By the members' keys, the column for each value of the answer. */
  private readonly known = new Map<string, (cJovrelTableColumn | undefined)[]>();
  private readonly made: cJovrelTableColumn[] = [];
  private readonly withoutPivots: cJovrelTableColumn[] | undefined;

  constructor(
    private readonly table: cJovrelTable,
    private readonly pass: Pass,
    private readonly answer: Answer,
  ) {
    if (table.nPivots === 0) this.withoutPivots = answer.values.map(({ column }) => column);
  }

  /** For each value in a row of the answer its column. */
  columnsFor(cells: readonly oJovrelData[]): readonly (cJovrelTableColumn | undefined)[] {
    if (this.withoutPivots) return this.withoutPivots;
    const cellsOfMembers = this.answer.pivots.flatMap((cell) => cells[cell] ?? []);
    const key = cellsOfMembers.map(({ Key }) => Key).join('\t');
    const known = this.known.get(key) ?? this.columnsWith(this.membersIn(cellsOfMembers));
    this.known.set(key, known);
    return known;
  }

  /** Shows the clones that were made in their order. */
  finish(): void {
    if (this.made.length > 0) placeClones(this.table, this.made);
  }

  private membersIn(cells: readonly oJovrelData[]): PivotMembers | undefined {
    const { table, pass } = this;
    const keys = cells.map(({ Key }) => Key);
    const descriptions = cells.map(({ Description }) => Description);
    const period = table.aPivots.indexOf(PERIODS);
    if (period >= 0 && period < pass.pivots && keys.length < Math.min(pass.pivots, table.nPivots)) {
      const [date = '', ...others] = keysIn(table.PivAllPeriods);
      if (date === '' || others.length > 0) return undefined;
      keys.splice(period, 0, date); // rows of a single period don't name it
      descriptions.splice(period, 0, GetFormatDate(date, table.sPerFormat));
    }
    if (pass.pivots < table.nPivots) {
      keys.push(pass.pivots === 0 ? NFColTotal : NFColPivoteTotal);
      descriptions.push(TOTAL_MARK);
    }
    return keys.length > 0 ? { key: keys.join('\t'), descriptions } : undefined; // data without the table's pivots
  }

  private columnsWith(members: PivotMembers | undefined): (cJovrelTableColumn | undefined)[] {
    const { table, answer } = this;
    if (!members) return [];
    for (const id of table.aColsIdsOriginal) {
      const source = table.aColumns[id];
      if (!source || source._IsDimensionDesc(true) || source.bCalcPiv || table.aColumns[cloneId(source, members)]) {
        continue;
      }
      const clone = makeClone(table, source, members, table.nPivots);
      writeHeader(table, clone);
      this.made.push(clone);
    }
    return answer.values.map(({ column }) => table.aColumns[cloneId(column, members)]);
  }
}
