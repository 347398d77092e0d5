/** What changes a column where it stands: it is moved, sorted, hidden, totalled or taken out. */
import { page } from '../../../../page';
import { isAnalysis } from '../../../common/pageKind';
import '../../../common/texts/table';
import { isSet, tableSetting } from '../../../data/stageState/tableSettings';
import '../../../stage/tableCommands/dropContext';
import { targetTable } from '../../../stage/tableCommands/target';
import { isColumnNeeded, isRowNeeded } from '../../../table/calculation/formulas/neededParts';
import * as codes from '../../../table/model/codes';
import { analysisTable, tableWithId } from '../../../table/model/tablesOfPage';
import { type Drop, type DropColumn, refused, send, sourceId } from '../drop';
import { CHRONOLOGICAL_COLUMN, CHRONOLOGICAL_ROW, ROW_NAMES, WHOLE_TABLE } from '../targets';
import { isPivotTable } from './adding';

/**
 * On a header above the names of the columns it takes the dimensions away that make them. What a formula works with
 * stays, but for indicators that stand for all rows.
 */
export function remove(type: number, column: DropColumn): Drop {
  if (type !== codes.NFT_Indicator_Column && isInFormulas(type, sourceId(column))) return refused;
  const { ML, nInds } = page;
  const deleted = (title: string): Drop => ({ title, carryOut: () => send('DelCol', String(column)) });
  if (type === WHOLE_TABLE) return { title: ML[42], carryOut: () => send('DelPiv', '') };
  if (type === CHRONOLOGICAL_ROW) return { title: ML[193], carryOut: () => send('DelRow', String(column)) };
  if (type === CHRONOLOGICAL_COLUMN) return deleted(ML[193]);
  if (type === codes.NFT_Dimension) return deleted(ML[43]);
  if (type === codes.NFT_Calculated) return deleted(ML[45]);
  const isIndicator = type === codes.NFT_Indicator || type === codes.NFT_Indicator_Column;
  if (type === codes.NFT_Compound || (isIndicator && nInds > 1)) return deleted(ML[44]);
  return refused;
}

function isInFormulas(type: number, id: string): boolean {
  const table = isAnalysis() ? analysisTable() : tableWithId(targetTable());
  if (!table) return false;
  return type === CHRONOLOGICAL_ROW ? isRowNeeded(table, Number(id)) : isColumnNeeded(table, id);
}

/** How the totals of a column are made. */
export function setTotal(data: string, column: DropColumn, type: number, word: string, title?: string): Drop {
  if (![codes.NFT_Indicator, codes.NFT_Indicator_Column, codes.NFT_Calculated].includes(type)) return refused;
  return { title, carryOut: () => send(word, `${column},${data}`) };
}

/** Adds the indicator for another period: the year so far, the period before, or both a year earlier. */
export function compare(data: string, column: DropColumn, type: number, word: string, title?: string): Drop {
  if (type !== codes.NFT_Indicator || isSet(page.bNFTPeriod)) return refused;
  const name = page.ML[[345, 346, 347, 348][Number(data)] ?? 344];
  return { title, carryOut: () => send(word, `${column},${data},${name}`) };
}

/** The value is "ORDER,0,1", "MOVEC,3" with the column that is moved, "HIDE" or "SHOWPIVDET". */
export function arrange(type: number, column: DropColumn, value: string): Drop {
  const { ML } = page;
  if (value.startsWith('ORDER')) {
    const word = type === CHRONOLOGICAL_ROW ? 'ORDERBYROW' : 'ORDER';
    return { title: ML[279], refusal: isSortable() ? undefined : {}, carryOut: () => changeTable(word, value, column) };
  }
  if (value.startsWith('MOVEC')) return { title: ML[87], carryOut: () => changeTable('MOVEC', value, column) };
  return { title: value === 'HIDE' ? ML[277] : ML[681], carryOut: () => send(value, String(column)) };
}

/** The value is "ORDER,1,0", by the keys of the members, or "SHOWKEYS". */
export function arrangeDimension(type: number, column: DropColumn, value: string): Drop {
  const { ML } = page;
  if (type !== codes.NFT_Dimension && type !== ROW_NAMES) return refused;
  if (value.startsWith('SHOWKEYS')) return { title: ML[278], carryOut: () => send('SHOWKEYS', String(column)) };
  return {
    title: ML[279],
    refusal: isSortable() ? undefined : {},
    carryOut() {
      const table = analysisTable();
      if (isAnalysis() && table) table._easdrop('ORDER', `${value},${column}`);
      else send('ORDER', `${value},${column}`);
    },
  };
}

/** The table of an analysis carries out what it can. */
function changeTable(word: string, value: string, column: DropColumn): void {
  const table = isAnalysis() && word !== 'ORDERBYROW' ? analysisTable() : undefined;
  if (table?._isdrop(value, sourceId(column))) table._easdrop(word, `${value},${column}`);
  else send(word, `${value},${column}`);
}

/** Whoever designed a table may have switched sorting off. */
function isSortable(): boolean {
  if (isAnalysis()) return analysisTable()?.bMenuOrder ?? true;
  const isOffered = tableSetting(targetTable(), 'isSortable');
  return !isPivotTable() || isOffered === undefined || isSet(isOffered);
}
