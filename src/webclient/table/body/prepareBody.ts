/** What the rows and cells of one painting share. */

import { page } from '../../../page';
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup } from '../../common/markup';
import { isSet } from '../../common/values/flags';
import { backColour, lookStyle } from '../grid/styleText';
import type { cJovrelTable } from '../model/table';
import type { Painting } from '../painting/painting';
import { type BodyColumn, bodyColumns } from './columnsToPaint';
import type { BodyRow } from './rowsToPaint';

export interface Body {
  readonly painting: Painting;
  readonly table: cJovrelTable;
  readonly columns: readonly BodyColumn[];
  readonly style: string; // of the section around the rows, not escaped
  readonly indented: readonly BodyColumn[]; // the describing columns that share one place
  readonly pointer: string; // in the style of what can be clicked
  readonly emptyClick: (row: BodyRow) => string; // of a cell that has none, as attributes
  readonly hasCellIds: boolean; // menus and comments know values by them
  readonly hasVisibilities: boolean; // some column has rules about which rows are shown
  readonly underlined: ReadonlySet<string>; // cells of a chronological table: column id, "x" and row id
  readonly underline: string;
  readonly totalLine: string; // above totals and calculated rows
  /** By grid column, the member of each describing column. Where a row has no cell of its own, the one above holds. */
  readonly members: (string | undefined)[];
  counted: number; // rows that have a number in their ids
  numbered: number; // the last row number shown
}

/** With more rows, values do without ids. */
const MOST_ROWS_WITH_IDS = 3000;

export function prepareBody(painting: Painting): Body {
  const { table } = painting;
  const style = bodyStyle(painting);
  const columns = bodyColumns(painting, style);
  const line = (side: string) => `border-${side}:1px solid #${escapeMarkup(table.ColorGrid)};`;
  const hasTotalLine = table.bIndRows && table.bShowRowTotalAbove && table.bShowSubtotalLine && !table.bShowGrid;
  const showProperties = table.bEAS ? actionAttributes('EASShowPropLay();') : '';
  return {
    painting,
    table,
    columns,
    style,
    indented: columns.filter(({ isShown, isIndented }) => isShown && isIndented),
    pointer: isSet(page.bSeg_NF) ? 'cursor:pointer;' : '',
    emptyClick: ({ isDetail }) => (isDetail ? showProperties : ''),
    hasCellIds: table.bMayCellDrillDown && !table.bCapturable && table.Table.nrows <= MOST_ROWS_WITH_IDS,
    hasVisibilities: table._haveVisibilities(),
    underlined: new Set(table.bIndRows ? table.sCellsUnderline.split(',').filter(Boolean) : []),
    underline: line('bottom'),
    totalLine: hasTotalLine ? line('top') : '',
    members: [],
    counted: 0,
    numbered: 0,
  };
}

/**
 * The style of the section around the rows, not escaped: what it says, cells need not say again. Where the page shines
 * through the colours, only the cells have one: through two it would shine less.
 */
export function bodyStyle({ table }: Painting): string {
  const { look } = table.Table.Body;
  const isTooltip = table.bShowAsTooltip || table.bShowAsTooltipForMap;
  const behind = isTooltip ? backColour('FFFFFF', 1) : '';
  const background = table.opacity < 1 ? behind : backColour(look.BackColor, 1);
  return `white-space: nowrap;${lookStyle(look, { background, picture: [] })}`;
}
