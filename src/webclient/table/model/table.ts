import { addOperations } from '../../common/operations';
import { calculatedColumns } from '../calculation/calculatedColumns/fillCalculated';
import { calculatedRows } from '../calculation/calculatedRows/calculateRows';
import { columnColours } from '../calculation/colours/columnColours';
import { memberImages } from '../calculation/colours/memberImages';
import { rowsInMasterFilter } from '../calculation/colours/rowsInMasterFilter';
import { striping } from '../calculation/colours/striping';
import { conditionalFormats } from '../calculation/conditionalFormats/conditionalFormats';
import { divisor } from '../calculation/divisor';
import { emptyRows } from '../calculation/emptyRows';
import { columnFormulas } from '../calculation/formulas/columnFormulas';
import { pivotColumnPlaces } from '../calculation/pivotColumnPlaces';
import { rangeNames } from '../calculation/ranges/definition';
import { valueRanges } from '../calculation/ranges/valueRanges';
import { recalculation } from '../calculation/recalculation';
import { rowSorting } from '../calculation/rowOrder/rowOrder';
import { severalColumnsSorting } from '../calculation/rowOrder/severalColumns';
import { levelSorting } from '../calculation/rowOrder/sortLevels';
import { subtotalSorting } from '../calculation/rowOrder/subtotalGroups';
import { seeAs } from '../calculation/seeAs/seeAs';
import { columnTotals } from '../calculation/totals/columnTotals';
import { subtotalRows } from '../calculation/totals/subtotalRows';
import { customFilter } from '../calculation/visibility/customFilter';
import { emptyColumns } from '../calculation/visibility/emptyColumns';
import { paintedColumns } from '../calculation/visibility/paintedColumns';
import { pivotRules } from '../calculation/visibility/pivotRules';
import { rowKinds } from '../calculation/visibility/rowKinds';
import { visibilityRules } from '../calculation/visibility/visibilityRules';
import { visibleRowsFilter } from '../calculation/visibleRowsFilter';
import { commands } from '../commands/carryOut';
import { pageDefinition } from '../commands/pageDefinition';
import { replacement } from '../commands/replacement';
import { csvExport } from '../csvExport';
import { tableExtraFields } from '../definition/extraFields';
import { absentValues } from '../definition/fields';
import { tableFields } from '../definition/tableFields';
import { definedRows as definedRowFilling } from '../filling/definedRows';
import { filling } from '../filling/filling';
import { periodClones } from '../filling/periodClones';
import { forServerPages } from '../forServerPages/operations';
import { cBIFLXTable } from '../grid/grid';
import type { ServerRow } from '../grid/serverCells';
import { serverRows } from '../grid/serverRows';
import { paintingOperations } from '../painting/paintingOperations';
import { switchFilterLine } from '../painting/switchFilterLine';
import { persistence } from '../persistence/persistence';
import { queries } from '../queries/queries';
import { linkColumns } from '../rowActions/linkColumns';
import { linkMenu } from '../rowActions/linkMenu';
import { rowActions } from '../rowActions/rowActions';
import { type Arrival, NOT_REQUESTED } from './arrival';
import type { cJovrelTableColumn } from './column';
import { Filled } from './filled';
import type { ColumnId, RowId } from './ids';
import type { Joined } from './joined';
import type { cJovrelTableRow } from './row';
import type { SavedTable, SentTable } from './savedFields';
import { cellValues } from './table/cellValues';
import { chronology } from './table/chronology';
import { chronologySeries } from './table/chronologySeries';
import { chronologySliders } from './table/chronologySliders';
import { columnLayout } from './table/columnLayout';
import { columns } from './table/columns';
import { columnsByRow } from './table/columnsByRow';
import { comments } from './table/comments';
import { contents } from './table/contents';
import { dataArrival } from './table/dataArrival';
import { definedRows } from './table/definedRows';
import { filterPanel } from './table/filterPanel';
import { gridRows } from './table/gridRows';
import { look } from './table/look';
import { passingRowOrder } from './table/passingRowOrder';
import { pivots } from './table/pivots';
import { rowsShown } from './table/rowsShown';
import { variables } from './variables/ofTable';

/**
 * What a table can do: one record of operations for each behaviour, in the order in which a newcomer would read them.
 * Rooms above add theirs with `addOperations` and tell of them by merging into the interface `cJovrelTable`.
 */
const operations = [
  persistence, // saved and restored, with what the server worked out besides
  queries, // what others ask of its definition
  contents, // first indicator, dimension and pivot; periods
  columns, // what columns there are
  definedRows, // how they stand below each other
  gridRows, // where data and totals are
  cellValues, // reading and writing them, totals
  serverRows, // cells that the server has worked out
  filling, // cells from data in the page
  pivots, // their members
  periodClones, // columns for periods
  definedRowFilling, // chronological tables
  chronology, // their dates, names and columns
  chronologySeries, // values over time, for charts in cells
  chronologySliders, // which move over periods or rows
  rowsShown, // what visibility rules and value ranges pick
  passingRowOrder, // sorting rows by a column for a while
  columnsByRow, // and columns by a row
  filterPanel, // the members it offers
  variables, // in formulas and texts
  comments, // on cells
  columnLayout, // which of several columns shows
  rowActions, // what clicks on rows and cells do
  linkColumns, // pictures that open stages
  linkMenu, // and links that the drill-down menu offers
  replacement, // of an indicator or a dimension by another
  commands, // that people give in menus, drops and dialogs
  pageDefinition, // written into the page after each change
  look, // for dialogs
  columnFormulas, // that people write over the columns
  calculatedColumns, // filled by them
  seeAs, // what the values of a column are seen as
  columnTotals, // of groups and of whole columns
  calculatedRows, // and defined rows that are worked out from others
  rowSorting, // sorting rows as the user chose
  severalColumnsSorting, // by more than one column
  levelSorting, // where rows stand under others
  subtotalSorting, // and groups by their subtotals
  subtotalRows, // just filled
  emptyRows, // rows without a value
  pivotColumnPlaces, // in the order that was saved
  conditionalFormats, // of cells, and rows picked by them
  divisor, // values in thousands
  visibleRowsFilter, // what a visibility rule leaves, as a filter
  visibilityRules, // that pick rows by a column's values
  customFilter, // one that somebody wrote
  pivotRules, // for one of many clones
  rowKinds, // totals, subtotals and details shown or not
  valueRanges, // rows by what they have in one column
  rangeNames,
  striping, // colours of rows
  columnColours, // and of columns over them
  rowsInMasterFilter, // marked by the master filter
  memberImages, // in the place of names
  emptyColumns, // hidden for want of data
  paintedColumns, // hidden and shown without painting the table again
  switchFilterLine, // above an analysis
  recalculation, // from the filled grid to the table that is painted
  dataArrival, // what has come and what has not
  paintingOperations, // its widths, its look and its markup
  csvExport, // as a file for spreadsheets
  forServerPages, // nothing here calls these
] as const;

/** What every new table starts with. */
const defaults = {
  ...absentValues(tableExtraFields),
  ...Object.fromEntries(Object.entries(absentValues(tableFields)).filter(([name]) => !name.includes('.'))),
  nVersion: 4, // one that was saved without its version has the first
  sTooltipBackColor: '#FFFFFF',
  sTooltipBorderColor: '#000000',
};

/**
 * The pivot table of a component on a stage, or the one of an analysis: its definition, its columns and defined rows,
 * the grid of its cells, and the state of its data.
 *
 * Its settings, with their defaults, stand in `../definition/tableFields.ts`; what the server adds to them in
 * `extraFields.ts`. What is kept by column or by row id is a record, since ids come as numbers and as texts; what only
 * its own operations keep by keys from the data is a `Map`.
 */
export interface cJovrelTable extends SavedTable, SentTable, Joined<typeof operations> {}
export class cJovrelTable {
  // Which table it is
  EscId = ''; // its id: "TD" and a number; empty or "TDN0" for an analysis
  EscId2 = ''; // instead of it in painted ids: of a row copy (id, "_R", number) or a variant (id, "_", its key)
  indexTableID = ''; // while other dimensions are shown: id, "_" and their key; names the data
  aEscIdEnlReplDim: { col?: string; piv?: string } = {}; // what replaced the first dimension and the first pivot
  Index = 0; // instead of an id, in the ids of an analysis
  bEAS = false; // the table of an analysis
  bNewEAS = false; // of one on a single page
  bWDEdition = false; // painted in the dashboard designer
  bF = true; // copied by the analysis page
  bPainted = false; // it was painted once
  JovrelImages = '../../images/'; // where its images are
  RepImages = ''; // where images of progress and icons are

  // Columns and defined rows
  aColumns: Partial<Record<ColumnId, cJovrelTableColumn>> = {}; // also pivot clones
  aCoslIDs: ColumnId[] = []; // in the order they are shown
  aColsIdsOriginal: ColumnId[] = []; // in the order they are saved, without clones
  nDeletedId = 0; // highest of a column that people took out: what the page knows of it is for no other
  sentFor = new Map<string, number>(); // by what the page says of a column, the key of what that showed then
  aRows: Partial<Record<RowId, cJovrelTableRow>> = {};
  aRowsIDs: RowId[] = []; // in order
  bOrderRowId = false; // sorted by their names, the defined rows go by their ids
  bTDRowInd = false; // it has defined rows without being a chronological table
  bPeriodDim = false; // it has a period column
  nTotGroup = 0; // highest group of data requests among the columns
  nTotGroupRows = 0; // and among the rows

  // The grid
  Table = new cBIFLXTable();
  filled = new Filled(); // what else the last filling made
  nFirstDataRow = 1; // below the header
  nFillings = 0; // how often it was filled: whoever still works on an earlier filling can stop
  // The server's pages set these two, too, when they hand over rows
  nTotalRow = 0; // grid row of the total; -1 none
  bStartSetCells: 0 | 2 = 0; // 2 once it was filled from data in the page: until then the server edits it. Pages may write a text
  bSyncToGauge = false; // a click on a row changes the picture of a gauge. Pages set it

  // Pivots
  aPivots: string[] = []; // keys of the pivot dimensions; "-1" the periods
  nPivots = 0; // how many

  // Recalculation
  bShowOthers = false; // a row gathers the members that a visibility rule hides
  bHaveGraphTrend = false; // some column has trend charts in its cells
  bHaveGraphGauge = false; // speedometers
  bHaveGraphBullet = false; // bullet charts
  GraphTrendColor: string | null = null; // of the trend charts on cards

  // Period and filter
  sLevelsF = ''; // `sLevels` without duplicates, ascending
  oFIOriginal = ''; // its own start and end, where a script has put those of a slider into `oFI` and `oFF`
  oFFOriginal = '';
  sCurrentParamDate = ''; // behind ids of data while the stage's date parameter is moved
  datekey = ''; // that date
  datedesc = ''; // as shown
  sTCDimFilters: Record<string, string> = {}; // dimension filters of a chronological table, by cube

  // Members
  imageSize = 250; // of images in their place, in pixels
  aDimDates: Record<string, string> = {}; // dates of members, by key

  // Variables and comments
  aVariables: Record<string, string> = {}; // by name: "[name]" or "@name"
  aCommentary: Record<string, string> = {}; // by cell id, author, date and number, joined by "_XWCOMM_"

  // Widths, in pixels, as measured
  nTableWidth = 0;
  nWidthDims = 0; // of the dimension columns
  nWidthColNumber = 0; // of the row numbers

  // Chart
  GraphMD = ''; // its definition; empty for the default chart
  takeSerColor: 0 | 1 = 0; // its first colour stays when it takes a palette

  // Clicks and synchronisation
  bCk = false; // detail rows have a check box
  bMayCellDrillDown = false; // a click on a cell may drill down
  bPreloadedRows = false; // some defined rows come preloaded
  aMySyncFilter: Record<string, number> = {}; // position of the ticked rows, by description

  // Editing
  bExecTDShowColOffline = false; // shown columns are being applied again

  // Arrival of data
  nDataFromGJD: Arrival = NOT_REQUESTED;
  aGJDCompsId: Record<string, number> = {}; // value cells that this table's data serve: index by "cellp_" and index
  aCellsIdsTC: Record<string, Arrival> = {}; // value cells that bring the data of a chronological table, by id
  aVariablesCells: Record<string, Arrival> = {}; // variables of the stage that formulas wait for, by "[name]"
  aBITblRows: ServerRow[] | null = null; // rows as the server last handed them over

  constructor() {
    Object.assign(this, defaults);
  }
}

addOperations(cJovrelTable, ...operations);
