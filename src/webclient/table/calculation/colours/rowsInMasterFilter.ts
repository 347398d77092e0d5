import { page } from '../../../../page';
import { haveUniqueMasterFilter } from '../../../data/masterFilter/membersToMark';
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';

export const rowsInMasterFilter = {
  /** Marks the rows whose members the dashboard's master filter selects. */
  _SetColorsRowsSels(this: cJovrelTable): void {
    const colour = String(this.colorSelectedRow).replace('#', '');
    if (colour === '' || colour === '-1' || this.bEAS || !haveUniqueMasterFilter()) return;
    const dimensions = columnsOf(this).filter((column) => column._IsDimension());
    const isSelected = ({ Col, nLevel }: cBIFLXRow) =>
      dimensions.slice(0, nLevel).every(({ nColumn, nKey }) => {
        const member = `${Col[nColumn]?.KeyValue}|${this.nCubeKey}|`;
        return page.aUniqueMasterFilter[member] || page.aUniqueMasterFilter[member + nKey];
      });
    if (dimensions.length === 0) return;
    for (const [at, row] of this.Table.cells.entries()) {
      if (row.nLevel > 0 && row.bVisible && !row.bOthers && isSelected(row)) this.Table._set_row_backcolor(at, colour);
    }
  },
};
