import type { cJovrelTable } from '../model/table';
import type { ColumnPlace, PaintedTable, Painting } from './painting';
import { hasGridLines, isSheet } from './sheet';

const FROZEN_SHADOW = 'box-shadow: -3px -2px 2px 0px rgba(0,0,0,0.1); margin-left: 9px;';

/** A painted table in the block that scrolls, with the attributes that the placement gives to header and body. */
export function tableMarkup(
  painting: Painting,
  { ids, width, columns, header, body }: PaintedTable,
  headerAttributes: string,
  bodyAttributes: string,
): string {
  const { table, frozen, size } = painting;
  const isFrozen = ids === frozen?.ids;
  const shadow = isFrozen && table.bShowShadow ? ` style="${FROZEN_SHADOW}"` : '';
  const filling = isFrozen || size.designedWidth === undefined ? '' : ' class="fillsWiderPlace"';
  return `<div id="${ids.block}"${filling} style="${isFrozen ? frozenBlockStyle(table) : blockStyle(painting)}">
<table id="${ids.table}" class="${tableClasses(table)}"${isFrozen ? '' : ' role=grid'} cellspacing=0 cellpadding=0${
    width === undefined ? '' : ` width="${width}px"`
  }${shadow}>${columns.map(col).join('')}
<thead id="${ids.header}"${headerAttributes}>${header.join('')}</thead>
<tbody id="${ids.body}"${bodyAttributes}>${body.join('')}</tbody>
</table></div>`;
}

function col({ width, attribute, isHidden }: ColumnPlace): string {
  return `<col${attribute}${width > 0 ? ` width=${width}px` : ''}${isHidden ? ' style="display:none;"' : ''}>`;
}

/** Other rules than those of its own style sheet find a table by them too. */
export function tableClasses(table: cJovrelTable): string {
  const { EscId } = table;
  const look = isSheet(table) ? ' paddingTB' : hasGridLines(table) ? ` stTableGrid_${EscId}` : '';
  return `stTable_${EscId}${look}`;
}

function blockStyle({ table, size }: Painting): string {
  const height = table.bEAS ? '' : ' height:100%;';
  const width = size.blockWidth === undefined ? '' : ` width:${size.blockWidth};`;
  const designed = size.designedWidth === undefined ? '' : ` --designed-width:${size.designedWidth}px;`;
  return `overflow-y:auto; overflow-x:hidden;${height}${width}${designed}`;
}

/** On a stage its box scrolls it; an analysis moves the whole. */
function frozenBlockStyle({ bEAS }: cJovrelTable): string {
  return bEAS ? 'overflow:hidden; position:absolute; top:0px;' : '';
}
