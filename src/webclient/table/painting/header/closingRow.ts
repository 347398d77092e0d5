import { escapeMarkup } from '../../../common/markup';
import type { PaintedTable, Painting } from '../painting';
import { FRAMED_SHEET } from '../sheet';

const FLAT = 'height:4px; font-size:1px;';

/** The line between the names and the rows of a table that looks like a sheet of paper. */
export function closingRow({ table, edgeClass }: Painting, { columns }: PaintedTable): string {
  const isThin = table.nKeyTableTemplate >= 3;
  const colour = escapeMarkup(table.ColorGrid);
  const [, ...others] = columns; // the first is the edge
  const cells = others.flatMap(({ attribute, isHidden }) => {
    const cell = addHeaderLineCSS(colour, true, table.nKeyTableTemplate, attribute, []);
    return isHidden ? cell.map((piece) => piece.replace('style="', 'style="display:none;')) : cell;
  });
  const line = isThin ? `border-bottom:1px solid #${colour};` : '';
  const edge = `<td class="borderTB ${isThin ? edgeClass : ''}" style="${line}${FLAT}">&nbsp;&nbsp;</td>`;
  return `<tr>${edge}${cells.join('')}</tr>`;
}

/** Adds one cell of that line to the markup, in tables that have it. */
export function addHeaderLineCSS(
  gridColour: string,
  isSheet: boolean,
  template: number,
  attributes: string,
  markup: string[],
): string[] {
  if (!isSheet || template === FRAMED_SHEET) return markup;
  const width = template >= 3 ? 1 : 2;
  markup.push(
    `<td ${attributes} class=borderTB style="border-bottom:`,
    String(width),
    `px solid #${gridColour}; ${FLAT}">&nbsp;</td>\n`,
  );
  return markup;
}
