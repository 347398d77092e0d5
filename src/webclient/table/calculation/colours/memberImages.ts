import { plainText } from '../../../common/markup';
import type { cBIFLXCell } from '../../grid/cell';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { rowsBelowHeader } from '../detailRows';

const PICTURE = /\.(gif|png|bmp|jpg|jpeg|ico)$/;

/** The kind of linked definition whose members are pictures at its own address. */
const WITH_PICTURES = 9;

export const memberImages = {
  /** Finds the picture of every member of a dimension: the one that was set for it, or the one that its key names. */
  _SeeDimImage(this: cJovrelTable, column: cJovrelTableColumn): void {
    const isLinked = column.sTableUrlFile === 'showURL' && this.ri_definition === WITH_PICTURES;
    const address = isLinked ? this.PardixURL : '';
    for (const { Col, nLevel, bOthers } of rowsBelowHeader(this)) {
      const cell = Col[column.nColumn];
      if (!cell || (nLevel === 0 && !bOthers)) continue;
      const path = column.aMembersImg[cell.SoloKeyValue] ?? pathOfKey(cell, address);
      cell.ImageDimension = path.includes('/surveyimages/') && !this.bEAS ? `../../${path}` : path;
    }
  },
};

/** People may have written the address of the picture as the member's description. */
function pathOfKey({ SoloKeyValue, Text }: cBIFLXCell, address: string): string {
  const path = address + SoloKeyValue;
  return PICTURE.test(path) ? path : plainText(Text);
}
