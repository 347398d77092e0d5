/** What all cells of a column share, worked out before the first row. */

import { escapeMarkup } from '../../common/markup';
import type { CellLook } from '../grid/look';
import { backColour, backgroundPicture, lookStyle } from '../grid/styleText';
import { NFM_Advance, NFM_Comparative, NFM_Icon, NFT_Ranges } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { givesLevel } from '../model/table/columns';
import { groupsMembers } from '../model/tablesOfPage';
import type { PaintedColumn, Painting } from '../painting/painting';
import { PICTURE_MASKS } from '../painting/pictureMasks';
import { type CellClick, cellClicks } from './clicks';
import type { MemberGroup } from './memberCells';
import { rowsComeAndGo } from './rowsToPaint';
import { spokenColumnName } from './spokenNames';

export interface BodyColumn extends PaintedColumn {
  readonly ordinal: number; // of a column that describes rows: its row level, from 1, hidden ones too; 0 where it gives none
  readonly showsText: boolean; // and not a picture
  readonly mergesMembers: boolean; // rows below each other with the same member share a cell
  readonly outer: BodyColumn | undefined; // the one before it that does so too: only its rows can share a cell here
  readonly clickOf: CellClick;
  /** Style of a cell as its look says, ready for the markup. */
  readonly styleOf: (look: CellLook) => string;
  /** What the column adds to it. */
  readonly style: string;
  readonly valign: string;
  readonly spokenName: string; // of a column that people type into
  /** The rows that share the cell written last. */
  group: MemberGroup | null;
}

/** The columns with a place in the grid. Hidden ones take part in what other cells say of the row's members. */
export function bodyColumns(painting: Painting, bodyStyle: string): BodyColumn[] {
  const { table, columns } = painting;
  let ordinal = 0;
  let outer: BodyColumn | undefined;
  return columns
    .filter(({ column }) => column.nColumn !== -1)
    .map((painted) => {
      const { column, isStageLink } = painted;
      const hasLevel = givesLevel(table, column);
      if (hasLevel) ordinal++;
      const made: BodyColumn = {
        ...painted,
        ordinal: hasLevel ? ordinal : 0,
        showsText: !isStageLink && !PICTURE_MASKS.includes(column.nMask),
        mergesMembers: mergesMembers(table, painted),
        outer,
        clickOf: cellClicks(table, painted),
        styleOf: styleByLook(painting, painted, bodyStyle),
        style: escapeMarkup(columnStyle(table, painted)),
        spokenName: table.bCapturable ? spokenColumnName(table, column) : '',
        valign: ['', ' valign=top', ' valign=bottom'][column.DataPos] ?? '',
        group: null,
      };
      if (made.mergesMembers && made.isShown) outer = made;
      return made;
    });
}

function mergesMembers(table: cJovrelTable, { column, describesRows }: PaintedColumn): boolean {
  if (!describesRows || table.bIndRows || !groupsMembers(table) || rowsComeAndGo(table)) return false;
  if (column.nType === NFT_Ranges) return !(table.bDDSameTable && table.aRowsIDs.length > 0);
  return !table.bIndent;
}

/** Few looks serve thousands of cells: each is written once. */
function styleByLook(
  { table, picturePath }: Painting,
  { column }: PaintedColumn,
  bodyStyle: string,
): (look: CellLook) => string {
  const known = new Map<CellLook, string>();
  const isIcon = column.nMask === NFM_Icon;
  const hasAlarmImages = isIcon && column.sDynProp === ''; // these stand in the cells as their text
  const ownPicture = barsOnBothSides(column) ? middleLine(table) : [];
  const said = table.filled.bPreloadedDims ? `${bodyStyle}FONT-WEIGHT: bold` : bodyStyle; // nothing is bold there
  return (look) => {
    let style = known.get(look);
    if (style === undefined) {
      const isBlackAnalysis = table.bEAS && look.BackColor === '000000';
      const background = backColour(isBlackAnalysis ? 'FFFFFF' : look.BackColor, table.opacity);
      const picture =
        look.Picture && !hasAlarmImages ? backgroundPicture(look.Picture, picturePath, isIcon) : ownPicture;
      style = escapeMarkup(lookStyle(look, { background, picture }, said));
      known.set(look, style);
    }
    return style;
  };
}

function columnStyle({ ColorGrid }: cJovrelTable, painted: PaintedColumn): string {
  const { column, describesRows, isVisible, hasLineAtRight } = painted;
  return [
    hasLineAtRight && `border-right:1px solid #${ColorGrid};`,
    !isVisible && 'display:none;',
    column.bMergeCol && !column.bLastCol && 'BORDER-RIGHT-WIDTH: 0px;',
    describesRows && 'white-space: normal;',
  ]
    .filter(Boolean)
    .join('');
}

/** Bars start in the middle: to the left what is less, to the right what is more. */
function barsOnBothSides({ iCompAling, nMask, nTypeVar }: cJovrelTableColumn): boolean {
  return iCompAling === 'both' && (nMask === NFM_Advance || (nMask === NFM_Comparative && nTypeVar === 1));
}

function middleLine({ JovrelImages }: cJovrelTable): string[] {
  return [
    `BACKGROUND-IMAGE: url(${JovrelImages}divisorline.gif)`,
    'BACKGROUND-POSITION: center center',
    'BACKGROUND-REPEAT: repeat-y',
  ];
}
