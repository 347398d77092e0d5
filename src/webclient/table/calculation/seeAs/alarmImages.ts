import { page } from '../../../../page';
import '../../../data/alarmProperties';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { cellsOf, totalCellsOf } from './columnCells';
import { imageMarkup } from './images';

export const alarmImages = {
  /** Shows the image of the first alarm that a value sets off. Conditional formats have images of their own. */
  _SeeAsIcon(this: cJovrelTable, column: cJovrelTableColumn, onlyTotals = false): void {
    if (column.sDynProp !== '') return;
    for (const { cell } of onlyTotals ? totalCellsOf(this, column) : cellsOf(this, column)) {
      const [alarm = ''] = cell.Alarms.split(',', 1);
      const look = page.aProperties?.[alarm];
      cell.Text = look?.[9] ? imageMarkup({ source: this.RepImages + look[9], title: look[1] }) : '';
      cell.Alignment = 1;
      cell.BackColor = this.Table.Body.BackColor;
    }
  },
};
