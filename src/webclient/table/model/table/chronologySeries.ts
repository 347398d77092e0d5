import { GetFormatDate } from '../../../common/masks/periodDates';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';

/** Values over time, for the charts in cells. */
export const chronologySeries = {
  /** Gives the cells of a column the values that the server sent beside the table. */
  _SetTrendData(this: cJovrelTable, { aTrendData, nColumn }: cJovrelTableColumn): void {
    const { cells } = this.Table;
    for (const [row, series] of Object.entries(aTrendData)) {
      const cell = Number(row) >= this.nFirstDataRow ? cells[Number(row)]?.Col[nColumn] : undefined;
      for (const [position, date] of series?.aDates.entries() ?? []) {
        const value = series?.aValues[position] ?? '';
        cell?._addTrendDate(date, {
          Value: value,
          OrigValue: value,
          DateDesc: this.sPerFormat ? GetFormatDate(date, this.sPerFormat) : date,
          ForeColor: '000000',
          BackColor: 'FFFFFF',
          FontBold: false,
          FontItalic: false,
          FontUnderline: false,
          Picture: '',
          Alarms: '',
          aAlarms: null,
          aKPI: null,
        });
      }
    }
  },
};
