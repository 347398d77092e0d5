import { escapeMarkup } from '../../../common/markup';
import type { PaintedTable, Painting } from '../painting';

/** The line between the names and the rows of a table that looks like a sheet of paper. */
export function closingRow({ table, edgeClass }: Painting, { columns }: PaintedTable): string {
  const isThin = table.nKeyTableTemplate >= 3;
  const line = `border-bottom:${isThin ? 1 : 2}px solid #${escapeMarkup(table.ColorGrid)};`;
  const flat = 'height:4px; font-size:1px;';
  const [, ...others] = columns; // the first is the edge
  const cells = others.map(
    ({ attribute, isHidden }) =>
      `<td${attribute} class=borderTB style="${line}${flat}${isHidden ? 'display:none;' : ''}">&nbsp;</td>`,
  );
  const edge = `<td class="borderTB ${isThin ? edgeClass : ''}" style="${isThin ? line : ''}${flat}">&nbsp;&nbsp;</td>`;
  return `<tr>${edge}${cells.join('')}</tr>`;
}
