import { NFT_Calculated } from '../model/codes';
import { getNextRowId } from '../model/nextIds';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { newColumn, setColumns } from '../model/table/newColumn';
import { type Command, isOn, readName } from './commandParts';

/** Id (0 for a new one), kind, name, formula, format, and whether a column is calculated across pivot members. */
export const calculations = {
  CalcCol(table, value) {
    const { id, settings, acrossPivots } = readSettings(value);
    const column = id === 0 ? addColumn(table) : table.aColumns[id];
    if (column?.nType !== NFT_Calculated) return 'done';
    const bCalcRelative = settings.sFormula.includes('{(R');
    Object.assign(column, settings, { bCalcRelative, bCalcPiv: acrossPivots });
    return 'refill';
  },

  CalcRow(table, value) {
    const { id, settings } = readSettings(value);
    const row = id === 0 ? addRow(table) : table.aRows[id];
    if (row?.nType !== NFT_Calculated) return 'done';
    Object.assign(row, settings);
    return 'refill';
  },
} satisfies Record<string, Command>;

function readSettings(value: string) {
  const [id, nKey, name, sFormula = '', sFormat = '', acrossPivots] = value.split('_XWSep_');
  return {
    id: Number(id),
    settings: { nKey: Number(nKey), sName: readName(name), sFormula, sFormat },
    acrossPivots: isOn(acrossPivots),
  };
}

function addColumn(table: cJovrelTable) {
  const column = newColumn(table, { nType: NFT_Calculated });
  setColumns(table, [...columnsOf(table), column]);
  return column;
}

function addRow(table: cJovrelTable): cJovrelTableRow {
  const row = Object.assign(new cJovrelTableRow(), {
    nId: getNextRowId(table),
    nType: NFT_Calculated,
    nLevel: 0,
    nHeight: table.nTCRowHeight,
    bCalcBD: false,
  });
  table.aRows[row.nId] = row;
  table.aRowsIDs.push(row.nId);
  return row;
}
