/** The columns of a painted table with their widths, in the order of their cells. */
import type { cJovrelTable } from '../model/table';
import type { ColumnPlace, PaintedColumn, Painting } from './painting';
import { FRAMED_SHEET } from './sheet';

type Plan = Pick<Painting, 'table' | 'columns' | 'isSheet' | 'hasRowNumbers' | 'hasTicks' | 'hasLeadingColumn'>;

interface ColumnPlaces {
  readonly whole: readonly ColumnPlace[];
  readonly frozen: readonly ColumnPlace[];
  readonly frozenWidth: number; // of the table that holds the frozen columns
}

/** What lines and padding add to a frozen column. */
const LINE = 2;
const LINE_AND_PADDING = 2.8;
/** Of the box that stands beside a row number. */
const TICK = 15;

export function columnPlaces(plan: Plan): ColumnPlaces {
  const { table, columns } = plan;
  const edge = plan.isSheet ? [place(table.nKeyTableTemplate === FRAMED_SHEET ? 7 : 24)] : [];
  const leading = plan.hasLeadingColumn ? [place(leadingWidth(plan))] : [];
  const whole = [...edge, ...leading];
  const frozen = [...whole];
  let frozenWidth = whole.reduce((sum, { width }) => sum + (width && width + LINE), 0);
  let hasIndented = false;
  for (const painted of columns) {
    if (!painted.isShown) continue;
    const places = painted.describesRows ? describing(table, painted, hasIndented) : [valuePlace(painted)];
    whole.push(...places);
    if (painted.isFrozen) {
      frozen.push(...places);
      for (const { width } of places) frozenWidth += width && width + LINE_AND_PADDING;
    }
    hasIndented ||= painted.isIndented;
  }
  if (table.nKeyTableTemplate === FRAMED_SHEET) whole.push(...edge);
  return { whole, frozen, frozenWidth };
}

function leadingWidth({ table, hasTicks, hasRowNumbers }: Plan): number {
  return table.nWidthColNumber + (hasTicks && hasRowNumbers ? TICK : 0);
}

/** Keys, name and attributes. Dimensions that are indented share the places of the first. */
function describing(table: cJovrelTable, painted: PaintedColumn, hasIndented: boolean): ColumnPlace[] {
  const { nColKeyWidth, ColWidth, bAtributes, Atribs, WAtribs } = painted.column;
  const places: ColumnPlace[] = [];
  if (!painted.isIndented) {
    if (painted.hasKeys) places.push(place(nColKeyWidth, ` colid='CK_${painted.idText}' `));
    places.push(place(ColWidth, painted.attribute));
  } else if (!hasIndented) {
    if (painted.hasKeys) places.push(place(table._GetMaxColumnIndent(true)));
    places.push(place(table._GetMaxColumnIndent()));
  }
  if (bAtributes) places.push(...Atribs.map((key) => place(WAtribs[key] ?? 0)));
  return places;
}

function valuePlace({ column, attribute, isVisible }: PaintedColumn): ColumnPlace {
  return { ...place(column.ColWidth, attribute), isHidden: !isVisible };
}

function place(width: number, attribute = ''): ColumnPlace {
  return { width: Math.max(width, 0), attribute, isHidden: false };
}
