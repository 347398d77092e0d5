/** The columns of a painted table with their widths, in the order of their cells. */
import { NFT_Ranges } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import type { PaintedColumn, Painting } from './painting';
import { FRAMED_SHEET } from './sheet';

type Plan = Pick<Painting, 'table' | 'columns' | 'isSheet' | 'hasRowNumbers' | 'hasTicks' | 'hasLeadingColumn'>;

interface ColumnLists {
  readonly whole: string[];
  readonly frozen: string[];
  readonly frozenWidth: number; // of the table that holds the frozen columns
}

interface Entry {
  readonly markup: string;
  readonly frozenWidth: number; // what it adds to that table
}

/** What lines and padding add to a frozen column. */
const LINE = 2;
const LINE_AND_PADDING = 2.8;
/** Of the box that stands beside a row number. */
const TICK = 15;

export function columnLists(plan: Plan): ColumnLists {
  const { table, columns } = plan;
  const edge = plan.isSheet ? [edgeColumn(table)] : [];
  const leading = plan.hasLeadingColumn ? [leadingColumn(plan)] : [];
  const whole = [...edge, ...leading];
  const frozen = [...edge, ...leading];
  let isFrozen = table.bFreezeDims;
  let isClosed = false;
  let hasIndented = false;
  for (const painted of columns) {
    if (!painted.isShown) continue;
    if (!painted.describesRows) isFrozen = table.bFreezeDims && painted.isStageLink;
    const entries = painted.describesRows ? describingColumns(table, painted, hasIndented) : [valueColumn(painted)];
    whole.push(...entries);
    if (isFrozen) frozen.push(...entries);
    else if (!painted.describesRows && !isClosed) {
      frozen.push({ markup: col(1, attributesOf(painted)), frozenWidth: 0 });
      isClosed = true;
    }
    hasIndented ||= table.bIndent && painted.describesRows && painted.column.nType !== NFT_Ranges;
  }
  if (table.nKeyTableTemplate === FRAMED_SHEET) whole.push(...edge);
  return {
    whole: whole.map(({ markup }) => markup),
    frozen: frozen.map(({ markup }) => markup),
    frozenWidth: frozen.reduce((sum, entry) => sum + entry.frozenWidth, 0),
  };
}

function edgeColumn({ nKeyTableTemplate }: cJovrelTable): Entry {
  const width = nKeyTableTemplate === FRAMED_SHEET ? 7 : 24;
  return { markup: col(width), frozenWidth: width + LINE };
}

function leadingColumn({ table, hasTicks, hasRowNumbers }: Plan): Entry {
  const width = table.nWidthColNumber + (hasTicks && hasRowNumbers ? TICK : 0);
  return { markup: col(width), frozenWidth: width > 0 ? width + LINE : 0 };
}

/** Keys, names and attributes. Dimensions that are indented share the columns of the first. */
function describingColumns(table: cJovrelTable, painted: PaintedColumn, isIndented: boolean): Entry[] {
  const { bShowKeys, nColKeyWidth, ColWidth, bAtributes, Atribs, WAtribs } = painted.column;
  const entries: Entry[] = [];
  if (!isIndented) {
    if (bShowKeys) {
      const ofKeys = ` colid='CK_${painted.idText}' `;
      entries.push(table.bIndent ? entry(table._GetMaxColumnIndent(true)) : entry(nColKeyWidth, ofKeys));
    }
    if (ColWidth <= 0) entries.push({ markup: col(0), frozenWidth: 0 });
    else entries.push(table.bIndent ? entry(table._GetMaxColumnIndent()) : entry(ColWidth, painted.attribute));
  }
  if (bAtributes) entries.push(...Atribs.map((attribute) => entry(WAtribs[attribute] ?? 0)));
  return entries;
}

function valueColumn(painted: PaintedColumn): Entry {
  return entry(Math.max(painted.column.ColWidth, 0), attributesOf(painted));
}

function attributesOf({ attribute, isVisible }: PaintedColumn): string {
  return isVisible ? attribute : `${attribute}style="display:none;" `;
}

function entry(width: number, attributes = ''): Entry {
  return { markup: col(width, attributes), frozenWidth: width + LINE_AND_PADDING };
}

function col(width: number, attributes = ''): string {
  return `<COL${attributes}${width > 0 ? ` width=${width}px` : ''}>`;
}
