import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { isIndicator } from '../queries/valuedColumns';
import { placeBehind } from './cloneOrder';
import { cloneId, makeClone, periodOf, writeHeader } from './clones';

export const periodClones = {
  /** Shows a column for every period of those that are split by period. Of a grid that the server made they are there. */
  _setClonePivoteDate(this: cJovrelTable, makeClones = true): void {
    for (const source of columnsOf(this)) {
      if (!source.bPivoteDate || !isIndicator(source)) continue;
      if (this.bIndRows && source.nOriginalId === -1) source.bVisiblePivot = false;
      if (makeClones) placeBehind(this, source.nId, clonesOf(this, source));
    }
  },
};

/** They go from the first date of the column to the last, which may be the earlier one. */
function clonesOf(table: cJovrelTable, source: cJovrelTableColumn): cJovrelTableColumn[] {
  if (source.bCalcPiv) return [];
  const periods = [...source.TempAllPeriods.split(',').entries()].filter(([, period]) => period.trim() !== '');
  if (source.TempFI > source.TempFF) periods.reverse();
  const [names, widths, plotted] = [source.sName, source.sWidths, source.sPlotted].map((list) => list.split('|'));
  return periods.flatMap(([position, text], indexMovePer) => {
    const period = text.trim();
    const members = { key: period, descriptions: period };
    if (table.aColumns[cloneId(source, members)]) return [];
    const clone = Object.assign(makeClone(table, source, members, 1), periodOf(source, period), {
      TempFI: period,
      TempFF: period,
      indexMovePer,
      sName: names?.[position] ?? source.sName,
      ColMinWidth: Number(widths?.[position] || source.ColMinWidth),
      bPlotted: plotted?.[position] ? plotted[position] === '1' : source.bPlotted,
    });
    writeHeader(table, clone);
    return clone;
  });
}
