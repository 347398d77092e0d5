/** Works out what header, body and placement of a painting share. */
import { escapeMarkup } from '../../common/markup';
import { NFT_Scenario } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf, detailLevel, isIndented, showsHiddenColumns } from '../model/table/columns';
import { columnPlaces } from './columnPlaces';
import { containerId, paintedColumnId, partId, picturePath, tableIds } from './paintedIds';
import type { PaintedColumn, Painting } from './painting';
import { edgeClass, isSheet } from './sheet';
import { stageSize } from './stageSize';

/** `margin`: what the container is wider than the table, in pixels. */
export function preparePainting(table: cJovrelTable, margin: number): Painting {
  const rowNumbers = hasRowNumbers(table);
  const hasTicks = table.bSyncComps && table.bShowColSyncComps && !table.bEAS;
  const plan = {
    table,
    columns: paintedColumns(table),
    isSheet: isSheet(table),
    hasRowNumbers: rowNumbers,
    hasTicks,
    hasLeadingColumn:
      rowNumbers || hasTicks || table.bEditionMode || table.filled.bPreloadedDims || table.bPreloadedRows,
  };
  const { whole, frozen, frozenWidth } = columnPlaces(plan);
  // Reads nTableWidth, so the table has to be measured before its painting is prepared.
  const size = stageSize(table, margin);
  // A function, so that each painted table gets lists of its own; with one shared object the rows
  // of the frozen copy would land in the whole table too.
  const markup = () => ({ header: [], body: [] });
  return {
    ...plan,
    levels: detailLevel(table),
    whole: { ids: tableIds(table), width: size.tableWidth, columns: whole, ...markup() },
    frozen: table.bFreezeDims
      ? { ids: tableIds(table, '_FreezeDims'), width: frozenWidth, columns: frozen, ...markup() }
      : null,
    containerId: containerId(table),
    cellIds: `T${partId(table)}`,
    dropZones: new Map(),
    edgeClass: edgeClass(table),
    picturePath: picturePath(table),
    size,
  };
}

/**
 * measureTable asks this too, so the room added beside the columns and the painted row numbers
 * follow one rule.
 */
export function hasRowNumbers({ bIndRows, bEAS, bShowColNumber }: cJovrelTable): boolean {
  return !bIndRows && (bEAS || bShowColNumber);
}

/** Header cells of the last column leave the line at their right to the border around the table. */
function paintedColumns(table: cJovrelTable): PaintedColumn[] {
  const columns = columnsOf(table);
  // The split list holds texts, so ids are compared as texts. A column is also found by its
  // nOriginalId.
  const lined = new Set(table.bIndRows ? table.sColsVerGrid.split(',') : []);
  // Worked out ahead of the loop: one visible indented dimension with keys gives key cells to all
  // indented ones, even to those before it.
  const indentedHaveKeys = columns.some(
    (column) => column.bShowKeys && isIndented(table, column) && column._Visible(showsHiddenColumns(table)),
  );
  // Carried along the columns in order. With bFreezeDims, a dimension, a shown value and another
  // dimension give true, false, false; only a shown link to a stage turns it on again.
  let isFrozen = table.bFreezeDims;
  return columns.map((column) => {
    column.sDrop = '';
    column.bLastCol = column === columns.at(-1);
    // Tabs are replaced first, then the text is escaped, as it goes into a quoted attribute: 12, a
    // tab and 3 become 12_XWTab_3.
    const idText = escapeMarkup(paintedColumnId(column.nId));
    const isVisible = column._Visible(showsHiddenColumns(table));
    const describesRows = column._IsDimensionDesc();
    const isStageLink = column.nType === NFT_Scenario;
    const isShown = isVisible || (table.bHaveShowTab && !describesRows);
    // A hidden value without cells doesn't end the frozen part.
    if (isShown && !describesRows) isFrozen = table.bFreezeDims && isStageLink;
    return {
      column,
      idText,
      isVisible,
      isShown,
      describesRows,
      isIndented: isIndented(table, column),
      hasKeys: isIndented(table, column) ? indentedHaveKeys : describesRows && column.bShowKeys,
      isStageLink,
      isFrozen,
      periodKey: column.nPeriodKey === -1 ? table.nPeriodKey : column.nPeriodKey,
      attribute: ` colid='${idText}' `,
      hasLineAtRight: lined.has(String(column.nId)) || lined.has(String(column.nOriginalId)),
    };
  });
}
