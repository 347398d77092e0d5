/** Writes texts such as "@[(2_Product) Product]@ made @[(11) Amount]@, {= @[(11) Amount]@ / [amount] * 100 } % of all". */
import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { actionAttributes } from '../../common/actions/painted';
import { descriptionMarkup, escapeMarkup, plainText } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import { compareValues } from '../../common/sorting/comparators';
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
  alarmColours: AlarmColours;
}

/** What the values take over from their alarms. */
export interface AlarmColours {
  text: boolean;
  background: boolean;
}

/** What stands behind the brackets is for the people who write the text. */
const PLACEHOLDER = /@\[\(([^)]*)\).*?\]@/gs;
const EXPRESSION = /\{=([^}]*)\}/;
const ROW_OR_PARAGRAPH = /<\s*(tr|p)\b[^>]*>.*?<\s*\/\s*\1\s*>/gi;

/** Repeats the template for each row of the cell's result. In a table only the rows that hold values are repeated. */
export function setAdvTextData(cell: cCellFill, template: string, names: string, alarmColours: AlarmColours): string {
  const columns = new Map(names.split(',').map((name, place) => [name, { place, dimension: dimensionIn(name) }]));
  const dimensions = [...columns.values()].filter(({ dimension }) => dimension !== undefined);
  const rows = Object.values(cell.aResult);
  if (dimensions.length > 0) sortByNames(rows, dimensions);
  const text = { cell, columns, dimensions, alarmColours };
  if (!template.startsWith('<table') || !template.endsWith('</table>')) return genAdvTextData(template, rows, text);
  return template.replace(ROW_OR_PARAGRAPH, (part) =>
    part.search(PLACEHOLDER) < 0 ? part : genAdvTextData(part, rows, text),
  );
}

function dimensionIn(column: string): string | undefined {
  const end = column.indexOf('_');
  return end > 0 ? column.slice(0, end) : undefined;
}

function sortByNames(rows: Row[], dimensions: readonly Column[]): void {
  const names = new Map(
    rows.map((row) => [row, dimensions.map(({ place }) => row[place]?.Description ?? '').join('_XWSep_')]),
  );
  rows.sort((one, other) => compareValues(names.get(one) ?? '', names.get(other) ?? ''));
}

function genAdvTextData(template: string, rows: readonly Row[], text: RichText): string {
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
function valueMarkup(row: Row, name: string, { place }: Column, { cell, dimensions, alarmColours }: RichText): string {
  const value = row[place];
  if (!value) return NO_VALUE;
  const index = page.aCellsIdsIndex[`${cell.sId}_${name}`] ?? page.aCellsIdsIndex[cell.sId] ?? -1;
  const format = page.aCells[index]?.sFormat;
  const shown = format ? formatNumber(value.Value, format) : shownValue(value.Value);
  const style = [
    'cursor:pointer;',
    value.bAlarm && alarmColours.text ? `color:#${value.fore_color};` : '',
    value.bAlarm && alarmColours.background ? `background-color:#${value.back_color};` : '',
  ].join('');
  const levels = quoted(dimensions.map(({ dimension }) => dimension).join());
  const click = `clickCellFill(event, ${index}, 0, '', '', ${levels}, ${quoted(membersOf(row, dimensions, cell))})`;
  return `<span style="${escapeMarkup(style)}"${actionAttributes(click)}>${escapeMarkup(shown)}</span>`;
}

/** The server puts in the name of the cube. */
function membersOf(row: Row, dimensions: readonly Column[], { nCube }: cCellFill): string {
  return dimensions
    .map(({ dimension, place }) => `[%#XylarCube${nCube}#%].[${dimension}].[${row[place]?.Key}]`)
    .join(' AND ');
}

/** "#XWGb#" stands for "_" in it, and further parts say nothing. */
function columnName(reference: string): string {
  return reference.replaceAll('#XWGb#', '_').split('_', 2).join('_');
}
