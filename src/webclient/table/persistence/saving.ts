import { RemoveHtmlNonChar } from '../../common/requests/escapeCodes';
import { escapedText, tableJoint, writeFields } from '../definition/fields';
import { tableFields } from '../definition/tableFields';
import { NFT_Scenario } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { isVarKeyValid } from '../model/variables/keys';
import { formatValues } from './formats';

const FORMAT_VERSION = 1;
const { separator } = tableJoint;

export const saving = {
  /** The table as the server keeps it. A period relative to today stays so, unless its dates are asked for. */
  _Save(this: cJovrelTable, bRealDate = false): string {
    const settings = {
      ...this,
      ...formatValues(this),
      oFI: this._getSaveFI(bRealDate),
      oFF: this._getSaveFF(bRealDate),
    };
    const columns = this.aColsIdsOriginal.flatMap((id) => this.aColumns[id] ?? []).filter(isSaved);
    const rows = this.aRowsIDs.flatMap((id) => this.aRows[id] ?? []);
    const variables = Object.entries(this.aVariables).filter(([name]) => isVarKeyValid(name));
    const comments = Object.entries(this.aCommentary).filter(([, comment]) => comment);
    const filters = Object.entries(this.sTCDimFilters).map(([cube, filter]) => [cube, escapedText(filter, tableJoint)]);
    return RemoveHtmlNonChar(
      [
        `${writeFields(tableFields, tableJoint, settings, FORMAT_VERSION)}#TabMD#`,
        ...columns.map((column) => `${column._Save()}#ColMD#`),
        '#ColsMD#',
        ...rows.map((row) => `${row._Save()}#RowMD#`),
        '#RowsMD#',
        ...variables.flat().map((text) => escapedText(text, tableJoint) + separator),
        '#VarsMD#',
        ...comments.map((entry) => `${entry.join(separator)}_XWSep_`),
        '#CommMD#',
        ...filters.map((entry) => `${entry.join(separator)}_XWSep_`),
        '#TCDimFilter#',
        this.GraphMD,
      ].join(''),
    );
  },
};

/** What is made anew each time isn't saved. */
function isSaved({ nOriginalId, nType, bPreloadedDim }: cJovrelTableColumn): boolean {
  return nOriginalId === -1 && nType !== NFT_Scenario && !bPreloadedDim;
}
