import { GetElementWithId } from '../../common/elements';
import { withoutScripts } from '../../common/looks/withoutScripts';
import { escapeMarkup } from '../../common/markup';
import { NFT_Scenario } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { newColumn } from '../model/table/newColumn';

/** Of the pictures in a row. */
const MIN_ROW_HEIGHT = 17;
const CENTRED = 1;

/**
 * Columns of pictures that open stages, favourites or reports. The server defines them; without it they are made from the
 * table's list of links: the side they stand on, then for each link its kind, what it opens and its picture, joined by
 * "*".
 */
export const linkColumns = {
  /** False for tables that have none: the one of an analysis, and copies. */
  _AddEscCols(this: cJovrelTable, _side = 0): boolean {
    if (this.bEAS || this.EscId2) return false;
    const [, ...fields] = this.sEscenarios.split(/\*|_XWSep_/);
    const added: cJovrelTableColumn[] = [];
    for (let at = 0; at + 1 < fields.length; at += 3) added.push(addLinkColumn(this, fields.slice(at, at + 3)));
    this.aCoslIDs = [...added.map(({ nId }) => nId), ...this.aCoslIDs];
    return true;
  },

  /** Puts them before or behind all others. */
  _moveScenariesCols(this: cJovrelTable): void {
    if (!this.sEscenarios) return;
    const columns = columnsOf(this);
    const links = columns.filter(({ nType }) => nType === NFT_Scenario);
    const others = columns.filter(({ nType }) => nType !== NFT_Scenario);
    const isLeft = this.sEscenarios.split('*', 1)[0] === '0';
    this.aCoslIDs = (isLeft ? [...links, ...others] : [...others, ...links]).map(({ nId }) => nId);
  },

  /** Shows the pictures beside the details. */
  _setEscCols(this: cJovrelTable): void {
    const grid = this.Table;
    const detailLevel = this.countRealDimensions(true);
    for (const { nType, nColumn, sFormula } of columnsOf(this)) {
      if (nType !== NFT_Scenario) continue;
      const picture = withoutScripts(sFormula); // as the definition has it
      for (const row of grid.cells.slice(this.nFirstDataRow, grid.nrows)) {
        const cell = row.Col[nColumn];
        if (!cell) continue;
        const hasPicture = picture !== '' && row.nLevel === detailLevel && !row.bSubtotalDown;
        cell.Text = hasPicture ? picture : ' ';
        if (hasPicture) cell.Alignment = CENTRED;
      }
    }
  },
};

function addLinkColumn(
  table: cJovrelTable,
  [kind = '', target = '', image = '']: readonly string[],
): cJovrelTableColumn {
  const [picture = '', window] = image.trim().split('_XWFLOT_');
  const column = newColumn(table, {
    nType: NFT_Scenario,
    nVariationType: numberIn(kind),
    nStage: numberIn(target),
    sName: ' &nbsp;',
  });
  if (column.nStage === -1 && column.nVariationType !== 2) column.nStage = defaultStage();
  if (window !== undefined) Object.assign(column, { bCalcPiv: true, sDimsToEsc: window.replaceAll('_', ',') });
  if (picture) {
    column.sFormula = `<img src="images/${escapeMarkup(picture)}">`;
    if (!table.bIndRows) table.nRowHeight = Math.max(table.nRowHeight, MIN_ROW_HEIGHT);
  }
  table.aColumns[column.nId] = column;
  return column;
}

/** The stage that the user starts with: "JOVREL_STAGE_12.php". */
function defaultStage(): number {
  return numberIn(GetElementWithId('nStageDefault')?.textContent.split('_')[2] ?? '');
}

function numberIn(text: string): number {
  return Number.parseInt(text, 10) || 0;
}
