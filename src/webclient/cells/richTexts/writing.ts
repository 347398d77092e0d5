/** Writes texts such as "@[(2_Product) Product]@ made @[(11) Amount]@, {= @[(11) Amount]@ / [amount] * 100 } % of all". */
import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { actionAttributes } from '../../common/actions/painted';
import { compareValues } from '../../common/comparators/comparators';
import { descriptionMarkup, escapeMarkup, plainText } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { shownValue, subsVariables, subsVariablesInexis } from '../../table/model/variables/substitution';
import { evaluateCellExpression, withShownVariables } from '../calculated/expression';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';

type Row = cCellFill['aResult'][string];
/** Writes a piece of the text for a row, or as it stands without any data. */
type Writer = (row: Row | undefined) => string;

interface Column {
  place: number;
  /** The key of its dimension; none for an indicator. */
  dimension: string | undefined;
}

interface RichText {
  cell: cCellFill;
  /** By the names in its placeholders: "2_Product", "11". */
  columns: ReadonlyMap<string, Column>;
  dimensions: readonly Column[];
  nCube: Key;
  /** What the values take over from their alarms. */
  bAlarmFC: boolean;
  bAlarmBC: boolean;
}

/** What stands behind the brackets is for the people who write the text. */
const PLACEHOLDER = /@\[\(([^)]*)\).*?\]@/gs;
const EXPRESSION = /\{=([^}]*)\}/;
const ROW_OR_PARAGRAPH = /<\s*(tr|p)\b[^>]*>.*?<\s*\/\s*\1\s*>/gi;

/**
 * Repeats the template for each row that the cell has gathered. In a table only the rows that hold values are repeated.
 *
 * @param srstcols the columns of the rows, "1_Region,11"
 * @param nCube whose members the values lead on to; 0 for none
 * @param bAlarmFC values take the text colour of their alarms, with `bAlarmBC` also what is behind it
 */
export function setAdvTextData(
  indexCell: number,
  sText: string,
  srstcols: string,
  nCube: Key = 0,
  _bEAS = false,
  bAlarmFC = true,
  bAlarmBC = false,
): string {
  const cell = page.aCells[indexCell];
  if (!cell) return '';
  const text = {
    cell,
    ...readColumns(srstcols.split(',')),
    nCube,
    bAlarmFC: isSet(bAlarmFC),
    bAlarmBC: isSet(bAlarmBC),
  };
  const rows = inOrder(cell.aResult, text);
  if (!sText.startsWith('<table') || !sText.endsWith('</table>')) return repeat(sText, rows, text);
  return sText.replace(ROW_OR_PARAGRAPH, (part) => (part.search(PLACEHOLDER) < 0 ? part : repeat(part, rows, text)));
}

/** The same for one template and the rows that are given. The parameters without a use follow from the others. */
export function genAdvTextData(
  sText: string,
  indexCell: number,
  Data: Readonly<Record<string, Row>>,
  _topC: number,
  aCols: readonly string[],
  nCube: Key = 0,
  _matches?: unknown,
  _bEAS = false,
  bAlarmFC = true,
  bAlarmBC = false,
  bData = true,
): string {
  const cell = page.aCells[indexCell];
  if (!cell) return '';
  const text = { cell, ...readColumns(aCols), nCube, bAlarmFC: isSet(bAlarmFC), bAlarmBC: isSet(bAlarmBC) };
  return repeat(sText, bData ? inOrder(Data, text) : [], text);
}

function readColumns(names: readonly string[]): Pick<RichText, 'columns' | 'dimensions'> {
  const columns = new Map(names.map((name, place) => [String(name), { place, dimension: dimensionIn(String(name)) }]));
  return { columns, dimensions: [...columns.values()].filter(({ dimension }) => dimension !== undefined) };
}

function dimensionIn(column: string): string | undefined {
  const end = column.indexOf('_');
  return end > 0 ? column.slice(0, end) : undefined;
}

/** By the names of their members, where they have some. */
function inOrder(gathered: Readonly<Record<string, Row>>, { dimensions }: RichText): Row[] {
  const rows = Object.values(gathered);
  const names = new Map(
    rows.map((row) => [row, dimensions.map(({ place }) => row[place]?.Description ?? '').join('_XWSep_')]),
  );
  return dimensions.length > 0
    ? rows.sort((one, other) => compareValues(names.get(one) ?? '', names.get(other) ?? ''))
    : rows;
}

function repeat(template: string, rows: readonly Row[], text: RichText): string {
  const writers = template
    .split(EXPRESSION)
    .map((piece, index) => (index % 2 === 0 ? textWriter(piece, text) : expressionWriter(piece, text)));
  return (rows.length > 0 ? rows : [undefined]).map((row) => writers.map((write) => write(row)).join('')).join('');
}

function textWriter(piece: string, text: RichText): Writer {
  const template = withShownVariables(piece);
  return (row) => template.replace(PLACEHOLDER, (_, reference: string) => shownIn(row, columnName(reference), text));
}

/** Expressions work with the bare values of the row. */
function expressionWriter(expression: string, { columns }: RichText): Writer {
  const formula = subsVariables(expression);
  return (row) => {
    const withValues = formula.replace(PLACEHOLDER, (_, reference: string) => {
      const column = columns.get(columnName(reference));
      if (!row) return '0';
      return column && column.dimension === undefined ? String(row[column.place]?.Value ?? 0) : '';
    });
    try {
      const result = evaluateCellExpression(plainText(subsVariablesInexis(withValues)));
      return typeof result === 'number' ? shownValue(result) : String(result);
    } catch {
      return `#error(${expression})`;
    }
  };
}

function shownIn(row: Row | undefined, name: string, text: RichText): string {
  const column = text.columns.get(name);
  if (!row) return name.includes('_') ? '' : NO_VALUE;
  if (!column) return '';
  if (column.dimension !== undefined) return descriptionMarkup(row[column.place]?.Description ?? '');
  return valueMarkup(row, name, column, text);
}

const NO_VALUE = '<span>0</span>';

/** The value opens the menu to drill into it, for the members of its row. */
function valueMarkup(row: Row, name: string, { place }: Column, text: RichText): string {
  const { cell, dimensions, bAlarmFC, bAlarmBC } = text;
  const value = row[place];
  if (!value) return NO_VALUE;
  const index = page.aCellsIdsIndex[`${cell.sId}_${name}`] ?? page.aCellsIdsIndex[cell.sId] ?? -1;
  const format = page.aCells[index]?.sFormat;
  const shown = format ? formatNumber(value.Value, format) : shownValue(value.Value);
  const style = [
    'cursor:pointer;',
    value.bAlarm && bAlarmFC ? `color:#${value.fore_color};` : '',
    value.bAlarm && bAlarmBC ? `background-color:#${value.back_color};` : '',
  ].join('');
  const levels = quoted(dimensions.map(({ dimension }) => dimension).join());
  const click = `clickCellFill(event, ${index}, 0, '', '', ${levels}, ${quoted(membersOf(row, text))})`;
  return `<span style="${escapeMarkup(style)}"${actionAttributes(click)}>${escapeMarkup(shown)}</span>`;
}

/** The server puts in the name of the cube. */
function membersOf(row: Row, { dimensions, nCube }: RichText): string {
  if (Number(nCube) <= 0) return '';
  return dimensions
    .map(({ dimension, place }) => `[%#XylarCube${nCube}#%].[${dimension}].[${row[place]?.Key}]`)
    .join(' AND ');
}

/** "#XWGb#" stands for "_" in it, and further parts say nothing. */
function columnName(reference: string): string {
  return reference.replaceAll('#XWGb#', '_').split('_', 2).join('_');
}
