/** What the page tells of a table's columns for the dialogs that change them, and what their answers make of a column. */
import { alarmsByIndicator, sales } from '../business/cube';
import { MONTHLY } from '../business/periods';
import { type Language, translated } from '../server/language';
import { type Finished, lines, script } from '../server/markup';
import {
  type ColumnSettings,
  columnsIn,
  type DefinedColumn,
  definedColumns,
  rowsIn,
  type TableSettings,
  tableIn,
} from './tableDefinition';

/** Stands for it where else a column's id does. */
export const WHOLE_TABLE = -1;

/** The parts of a table that have colours, as the dialog names them, and as the table's definition does. */
const PARTS = { HEADER: 'Header', DATA: 'Body', GUIDELINES: 'Body', SUBTOTAL: 'Subtotal', TOTAL: 'Total' } as const;

/** Striped, colours for pivot subtotals, for pivot totals and for alarms, grid. */
const SWITCHES = '0,0,0,1,1';

export function valuesForDialogs(tableId: string, definition: string): Finished {
  const columns = definedColumns(definition);
  const rows = rowsIn(definition);
  const table = tableIn(definition);
  const byId = <Value>(describe: (column: DefinedColumn) => Value) =>
    Object.fromEntries(columns.map((column) => [column.settings.nId, describe(column)]));
  const dimensions = sales.dimensions.map(({ key }) => key);
  return lines([
    script`aStyle_Col[${tableId}] = ${{ [WHOLE_TABLE]: coloursIn(table), ...byId((column) => coloursIn(table, column)) }};`,
    script`aColsEdit[${tableId}] = ${byId(({ settings }) => recordOf(settings))};`,
    script`aTDOperators[${tableId}] = [${operandsOf(columnsIn(definition))}];`,
    rows.length > 0 ? script`aTDOperators[${`${tableId}_Rows`}] = [${operandsOf(rows)}];` : undefined,
    script`aIndAlarms[${tableId}] = ${alarmsByIndicator};`,
    script`aDimsInd[${tableId}] = ${Object.fromEntries(sales.indicators.map(({ key }) => [key, dimensions]))};`,
  ]);
}

/** As formulas name them: "{(2) Amount}". */
function operandsOf(parts: readonly Pick<ColumnSettings, 'nId' | 'sName'>[]): string[] {
  return parts.map(({ nId, sName }) => `{(${nId}) ${sName}}`);
}

/** The numbered places that the dialogs read of each column. They show its name as it stands there. */
export function columnPlaces(columns: readonly ColumnSettings[], language: Language): Record<string, unknown> {
  const described = columns.map(({ nId, ...column }) => {
    const { ColMinWidth, sName, nType, nKey, sNoFilterDims, sBubbleUp, sMDAdvancedPos, sMDAdvancedNeg, sFormat } =
      column;
    const kind = { 1: ColMinWidth, 2: nameInDialogs(sName, language), 3: nType, 4: Number(column.bVisible) };
    return [
      `C${nId}`,
      { ...kind, 10: sNoFilterDims, 12: sBubbleUp, 19: nKey, 22: sMDAdvancedPos, 23: sMDAdvancedNeg, 29: sFormat },
    ];
  });
  return Object.fromEntries(described);
}

/** A column for each month is defined once: there it has no month yet. */
function nameInDialogs(name = '', language: Language): string {
  return translated(name, language).replace(/@DATE_\w+(?:\([^)]*\))?/, language.texts[83]);
}

/** What the menus of a table tick, where it doesn't tell them itself. The places of its rows are those of its columns. */
export function settingPlaces(definition: string): Record<string, unknown> {
  const table = tableIn(definition);
  const places = { 58: table.bCapturable, 62: table.bSyncToCompsWithJS, 64: table.bShowChartRowTotalWithJS };
  if (!table.bIndRows) return numbered(places);
  const rows = rowsIn(definition);
  return {
    ...numbered({ ...places, 0: table.bShowAlarms, 1: table.bShowZeros, 4: table.bShowRowTotalAbove }),
    ...numbered({ 35: table.bShowSubtotalLine, 46: table.bFillCalcRowsFirst, 60: table.nWordWrapIndRows }),
    34: rows.map(({ nId }) => nId),
    ...Object.fromEntries(rows.map(({ nId, sName }) => [`R${nId}`, [sName]])),
  };
}

function numbered(places: Readonly<Record<string, unknown>>): Record<string, number> {
  return Object.fromEntries(Object.entries(places).map(([place, value]) => [place, Number(value)]));
}

/** Behind the name stand format, two switches, the group, and the column's own filter. */
function recordOf({
  nId,
  sName,
  sFormat,
  bShowPeriodTitle,
  bUseOriginalFormat,
  sGroup,
  sLevels,
  sFilter,
}: ColumnSettings) {
  const filter = ['', '', sLevels, sFilter].join('|');
  return [nId, sName, sFormat, Number(bShowPeriodTitle), Number(bUseOriginalFormat), sGroup, filter];
}

/** Those of the table, unless the column has its own. */
function coloursIn(table: TableSettings, column?: DefinedColumn): string {
  const own = column?.section('Colors').split('@') ?? [];
  const parts = Object.entries(PARTS).map(([name, part], index) => {
    const { [`${part}.BackColor` as const]: back, [`${part}.ForeColor` as const]: fore } = table;
    const { [`${part}.FontName` as const]: font, [`${part}.FontSize` as const]: size } = table;
    const colours = own.length > 1 ? own.slice(5 * index, 5 * index + 5) : [back, fore, font, size, ''];
    return [`${name}I`, ...colours].join();
  });
  return [SWITCHES, ...parts].join('|');
}

export function withColours(column: DefinedColumn, answer: string): DefinedColumn {
  const [, ...parts] = answer.split('|');
  const colours = parts.flatMap((part) => part.split(',').slice(1));
  return column.withSection('Colors', colours.join('@'));
}

/** What the same dialog makes of the table as a whole: it asks for the colours of the values. */
export function withValueColours(answer: string): TableSettings {
  const [, back = '', fore = ''] = /\|DATAI,([^,]*),([^,]*)/.exec(answer) ?? [];
  return { 'Body.BackColor': back, 'Body.ForeColor': fore };
}

/** "4|20240301|20240301|0|4|0": its key, start and end, whether the table's dates hold, and how these are moved. */
export function ownPeriod(answer: string): ColumnSettings {
  const [, start = '', end = '', usesTable, , moved] = answer.split('|');
  const bUseTableDate = usesTable !== '0';
  const nMovePeriods = Number(moved);
  const follows = bUseTableDate && nMovePeriods === 0;
  const [oFI, oFF] = [start, end].map((date) => date.replace(/^(\d{4})(\d\d)(\d\d)/, '$1-$2-$3'));
  return { nPeriodKey: follows ? -1 : MONTHLY, oFI, oFF, bUseTableDate, nMovePeriods, nPerWiz: -1 };
}

/** Bars of progress are pictures, which the server draws in the colour that the dialog has put into their settings. */
export function barPicture(settings = ''): string {
  const [, colour] = /_#XWProps#_(?:[^,]*,){4}([^,]*)/.exec(settings) ?? [];
  if (!colour) return '';
  const picture = `<svg xmlns="http://www.w3.org/2000/svg"><rect width="100%" height="100%" fill="${colour}"/></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}
