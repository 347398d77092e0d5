import { bit, columnId, decimal, escaped, flag, integer, look, text, trimmed } from './fields';

/**
 * The settings of a saved table, joined by "|" after the format version at position 0.
 * Positions are shared with the server and never move. "Carried" values are only kept to be saved again.
 */
export const tableFields = {
  nCubeKey: integer(1), // key of the cube the table reads
  sPivots: text(2), // keys of the pivot dimensions, comma list; "-1" when the periods are the pivot
  bAdjustTable: flag(3), // the component takes the table's measured width, within the stage
  nLeft: integer(4), // left edge of the component on the stage, in pixels
  nTop: integer(5), // top edge of the component, in pixels
  nWidth: integer(6), // width of the component, in pixels
  nHeight: integer(7), // height of the component, in pixels
  bShowTotal: flag(8), // the total row is shown
  bShowColTotal: flag(9), // pivot total columns are shown
  bShowRowSubtotal: flag(10, true), // row subtotals are shown
  bShowColSubtotal: flag(11), // pivot subtotal columns are shown
  bShowAlarms: flag(12, true), // indicator alarms are shown
  bShowPeriodTitle: flag(13, true), // the period title is shown
  bShowRowTotalAbove: flag(14), // the total row (and subtotals) stand above the detail
  nPeriodKey: integer(15, 4), // key of the table's period (its granularity)
  oFI: text(16), // start of the period as defined: a date, or a text relative to the current date
  oFF: text(17), // its end, likewise
  sLevels: text(18), // level keys of the filtered dimensions, comma list
  bShowFilterDims: flag(19), // the dimension filter panel is shown
  bEditionMode: flag(20), // the table is in edit mode
  nOperandKey: integer(21, -1), // key of the operand applied to the table's indicators; -1 none
  nDivisor: integer(22, 1), // divisor applied to the values; a stored 0 reads as 1
  bIndRows: bit(23), // indicators in rows (chronological table)
  'Header.BackColor': look(24, '0000A0'), // header background colour
  'Header.ForeColor': look(25, 'FFFF80'), // header text colour
  'Header.FontSize': decimal(26, 12), // header font size
  'Header.FontName': look(27, 'calibri'), // header font name
  'Header.Picture': text(28), // header picture
  'Body.BackColor': look(29, 'FFFFFF'), // body background colour
  'Body.ForeColor': look(30, '000000'), // body text colour
  'Body.FontSize': decimal(31, 12), // body font size
  'Body.FontName': look(32, 'calibri'), // body font name
  'Body.Picture': text(33), // body picture
  'Subtotal.BackColor': look(34, 'FFFFFF'), // subtotal background colour
  'Subtotal.ForeColor': look(35, '000000'), // subtotal text colour
  'Subtotal.FontSize': decimal(36, 12), // subtotal font size
  'Subtotal.FontName': look(37, 'calibri'), // subtotal font name
  'Subtotal.Picture': text(38), // subtotal picture
  'Total.BackColor': look(39, 'FFFFFF'), // total background colour
  'Total.ForeColor': look(40, '000000'), // total text colour
  'Total.FontSize': decimal(41, 12), // total font size
  'Total.FontName': look(42, 'calibri'), // total font name
  'Total.Picture': text(43), // total picture
  bPautado: flag(44), // striping of alternate rows is on
  ColorPautado: look(45, 'C0C0C0'), // stripe colour
  sImagePautado: text(46), // stripe picture
  bChart: flag(47), // the table's chart is shown
  bShowGrid: flag(48), // grid lines are shown
  sTotalTitle: escaped(text(49)), // title of the total row
  sFilter: escaped(text(50)), // the table's dimension filter text
  nIdOrder: columnId(51, -1), // id of the column that the rows are sorted by; -1 none
  bOrderDesc: flag(52), // the sort is descending
  bOrderByKey: flag(53), // the sort uses keys instead of descriptions
  sEscenarios: trimmed(54), // links to stages, joined by "*"; the first entry is their side: "0" left, "1" right
  bShowZeros: flag(55), // zero values and rows with zeros are shown
  bIndent: flag(56), // row dimensions are shown indented in one column
  bShowHeaders: flag(57, true), // the header row is shown
  bSyncComps: flag(58), // a click on the table synchronises other components
  FilterID: trimmed(59), // id of the stage parameter that the table's clicks set
  sDrilldownOrder: trimmed(60), // drill-down order, keys joined by "-"
  bShowColNumber: flag(61), // the row-number column is shown
  sPivotDates: trimmed(62), // pivoted period dates
  bWordWrap: flag(63, true), // header texts wrap
  bShowTotalVis: flag(64), // totals count only the visible rows
  bShowPercSup: flag(65), // percentages of the upper level are shown
  sAdvancedOrder: trimmed(66), // advanced sort: sort columns joined by "_XWSC_"
  bFillCalcRowsFirst: flag(67), // calculated rows are filled before the others
  bApplyOperandsToColInds: flag(68, true), // the operand applies to the indicators of the columns too
  TCSeeAs: integer(69), // see-as of a chronological table: 0 values, other values percentages
  sAllowedAlarms: trimmed(70), // comma list of the alarm keys shown; empty: all
  sCutRanges: trimmed(71), // value ranges in their older form
  nPKFilter: integer(72, 1), // carried
  bDDSameTable: flag(73), // drill-down opens in the same table
  bShowFilter: flag(74), // the filter description bar is shown
  sPivOrderDescs: trimmed(75), // order of the pivot columns by description
  sMenuLinks: trimmed(76), // menu links of the table
  nRowHeight: integer(77, 23), // row height, in pixels
  bUseOnlyTimeRange: flag(78), // carried
  sRowsxLevel: trimmed(79), // rows shown per level, comma list
  bCellDrillDown: flag(80), // a click on a cell drills down
  sFilterDate: trimmed(81), // start date of the filter period
  sFilterDateR: trimmed(82), // end date of the filter period
  bShowColorAlarm: flag(83, true), // alarm colours are painted
  bShowIndPiv: flag(84, true), // the indicator name is shown over pivot columns
  bCalcPivRight: flag(85), // calculated pivot columns stand at the right
  bGrupPivByDesc: flag(86), // carried
  sOrderPiv: escaped(trimmed(87)), // pivot column that orders the rows (on a chronological table a member path)
  'Header.FontBold': flag(88), // header text bold
  'Header.FontItalic': flag(89), // header text italic
  'Header.FontUnderline': flag(90), // header text underlined
  nStageW: integer(91), // width of the stage, in pixels
  nStageH: integer(92), // height of the stage, in pixels
  bPivoteTable: flag(93), // the table has pivot columns
  bComponentServer: flag(94), // made by the server: its cells get no links to stages
  Paretto: integer(95, 100), // Pareto percentage of a chronological table
  bShowIndGroups: flag(96), // indicator group headers are shown
  sRanges: trimmed(97), // value ranges, joined by "_XWSep_"
  bShowDetail: flag(98, true), // detail rows are shown
  sExtFilter: escaped(trimmed(99)), // extra filter of the table
  ColorGrid: look(100, 'C1CDD8'), // grid line colour
  bPivDateRange: flag(101), // pivoted periods are requested as first and last, not as a list
  bAutoSync: flag(102), // automatic synchronisation with the first row
  sTotalDesc: escaped(text(103)), // description shown in the total row
  bShowColRanges: flag(104, true), // range columns are shown
  bShowHeaderComms: flag(105, true), // header comments are shown
  nPage: integer(106), // carried
  sPivOrderKeys: trimmed(107), // order of the pivot columns by key
  nSortBySubtotals: integer(108, 2), // sort by subtotals: 0 as the project says, 1 yes, 2 not applied
  nHierarchyDims: escaped(trimmed(109, '0')), // carried; empty when there is no description
  sHierarchyDesc: escaped(text(110)), // carried
  bNotJoinFillColumns: flag(111), // carried
  bShowHorBubbleUp: flag(112), // horizontal bubble-up is shown
  Visible: flag(113, true), // the table is visible
  sAdvancedHFilter: escaped(text(114)), // carried
  nGroupRows: integer(115), // row grouping: 0 as the page default, 1 no, 2 yes
  nShowHideCons: integer(116), // id of the one column shown of the following set
  sShowHideCols: escaped(text(117)), // ids of the columns of which one is shown at a time, joined by "_"
  nTCRowHeight: integer(118, 15), // row height of a chronological table's rows
  bShowSubtotalLine: flag(119), // a line under subtotals
  nKeyTableTemplate: integer(120), // key of the table's style template
  bMenuOrder: flag(121, true), // the sort menu is offered
  bCapturable: flag(122), // data-entry table (cell drill-down off)
  nWordWrapIndRows: text(123, '0'), // carried
  nShowTotalPivotRight: text(124, '0'), // carried
  bShowColSyncComps: flag(125), // the synchronisation column is shown
  TDsSyncMe: escaped(trimmed(126)), // ids of page inputs, joined by ";", that a click on the table empties first
  nTCEncRowHeight: integer(127), // header row height of a chronological table; 0: the row height
  nShowShadow: integer(128), // shadow setting of the component
  sIndsChange: escaped(trimmed(129)), // comma list of indicator keys offered for indicator replacement
  bSyncToCompsWithJS: flag(130), // a row click synchronises components locally
  sSyncTables: escaped(trimmed(131)), // comma list of tables synchronised by a row click
  nRowsTDParent: integer(132), // number of row copies of the table
  sRowsMDTDParent: escaped(trimmed(133)), // carried
  bShowChartRowTotalWithJS: flag(134), // the total row is charted
  sDimsChange: escaped(trimmed(135)), // dimensions offered for dimension replacement
  sTableFilterMD: escaped(trimmed(136)), // definition of the table's filter component
  sTableColFilterMD: escaped(trimmed(137)), // definition of the table's column filter
  bHaveShowTab: flag(138), // columns are shown and hidden by tabs
  sPreloadedDims: escaped(trimmed(139)), // comma list of preloaded dimensions
  sAutomaticComps: escaped(trimmed(140)), // carried
  nPosColRowIndicatorTC: integer(141), // position of the row-indicator column of a chronological table
  bTimeScrollChart: flag(142), // time-scroll chart (period slider) is on
  oFI_TimeScrollChart: text(143), // slider start
  oFF_TimeScrollChart: text(144), // slider end
  bPivDateDesc: flag(145), // pivoted periods in descending order
  bShowAsTooltip: flag(146), // the table is shown as a tooltip
  bZoomScrollChart: flag(147), // zoom of the time-scroll chart
  nZoomStep: integer(148), // zoom step
  bShowAsTooltipForMap: flag(149), // the table is a map's tooltip
  nKeyDimForMap: integer(150), // key of the dimension shown on the map
  bHideEmptyRows: flag(151), // empty rows are hidden
  sColsVerGrid: escaped(trimmed(152)), // comma list of columns with vertical grid lines
  sCellsUnderline: escaped(trimmed(153)), // comma list of underlined columns
  bShowNulls: flag(154), // null values are shown
  bShowBorder: flag(155), // a border is drawn
  bPivOrderKey: flag(156), // pivot columns are ordered by key
  bShowHiddenRowsAtLast: flag(157), // hidden rows are shown at the end
  nPosHiddenRowsAtLast: integer(158), // position of those rows
  bShowHeaderBorder: flag(159), // header border of a chronological table
  sPivColors: escaped(look(160)), // pivot colours, separated by vertical bars inside the field
  nTableVC: integer(161), // card view mode; 0 off
  sTableVCMD: escaped(trimmed(162)), // card view definition, joined by "_"
  sMAP_ID: escaped(trimmed(163)), // id of the map the table feeds
  bMayUseSaveActual: flag(164, true), // carried
  paddingCell: integer(165, 2), // cell padding, in pixels
  bPivImages: flag(166, true), // carried
  colorSelectedRow: trimmed(167, '#D7E8F9'), // colour of the selected row
  bRadioInfluencia: flag(168), // carried
  nAttDate: integer(169, -1), // key of the date attribute; -1 none
  nPerWiz: integer(170, -1), // period chosen in the period wizard; -1 none
  bSaveIniFijaxActual: flag(171), // carried
  bSaveFinFijaxActual: flag(172), // carried
  nVersion: integer(173, 1), // version of the column widths: 3 and 4 count the cell padding differently
  bChartOneComp: flag(174), // carried
  bChartBlocked: flag(175), // carried
  bFreezeDims: flag(176, true), // dimension columns are frozen
  PeriodMD: escaped(trimmed(177)), // carried
  nEASView: integer(178), // analysis view: 0 table, 1 chart, 2 both
  Palette: integer(179), // colour palette of the table
  PalColor: integer(180), // carried
  PalPautado: integer(181, 1), // carried
  PalBCData: integer(182), // carried
  bSyncActions: flag(183), // a preloaded table that more than one action changes
  bFixedTotal: integer(184), // 1: the total row stays in place while the table scrolls
  opacity: decimal(185, 1), // background opacity
  sTooltipRenglon: escaped(trimmed(186)), // row tooltip template
  sTooltipBackColor: escaped(look(187)), // tooltip background colour
  bTooltipUseBorderColor: bit(188, 1), // tooltips draw a border
  sTooltipBorderColor: escaped(look(189)), // tooltip border colour
};
