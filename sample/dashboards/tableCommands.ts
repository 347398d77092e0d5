/** Carries out what the client asks the server to do with a table: each command changes the table's definition. */
import * as codes from '../../src/webclient/table/model/codes';
import { dimensionWith, indicatorWith, memberTerm } from '../business/cube';
import { MONTHLY, periodAt } from '../business/periods';
import { ownPeriod, WHOLE_TABLE, withColours, withValueColours } from './columnEditing';
import { filterOf, withPeriodOf } from './dropped';
import {
  type ColumnSettings,
  type DefinedColumn,
  definedColumns,
  type TableSettings,
  tableIn,
  withColumns,
  withRows,
  withTable,
} from './tableDefinition';

/** What a column becomes: nothing, itself or several. The detail stands behind the column's id. */
type ColumnCommand = (column: DefinedColumn, detail: string, columns: readonly DefinedColumn[]) => DefinedColumn[];

/** Commands that turn a setting of a column on or off. */
const switches: Partial<Record<string, keyof ColumnSettings>> = {
  ADVANCETOPLEVEL: 'bVCNoTotalFromMaxValue',
  SHOWADVANCEVALUE: 'bShowAdvanceValue',
  SHOWBACKADVANCE: 'bShowBackAdvanceColor',
  SHOWKEYS: 'bShowKeys',
  SHOWPIVDET: 'bJustTotalPiv',
  SHOWPIVTOTLEFT: 'bShowTotalPivoteLeft',
  ShowColImages: 'bShowColImages',
  ShowPeriodTitle: 'bShowPeriodTitle',
  UseFilterDates: 'bUseFilterDates',
};

const columnCommands: Partial<Record<string, ColumnCommand>> = {
  ChangeDim(column, detail) {
    const { key: nKey, name: sName } = dimensionWith(Number(detail)) ?? {};
    return [column.with({ nKey, sName })];
  },
  BubbleUp: (column, sBubbleUp) => [column.with({ sBubbleUp })],
  CONFIGADVANCENEG: (column, sMDAdvancedNeg) => [column.with({ sMDAdvancedNeg })],
  CONFIGADVANCEPOS: (column, sMDAdvancedPos) => [column.with({ sMDAdvancedPos })],
  ColAlarm: (column, alarm) => [shownAs(column, Number(alarm) ? `${codes.NFM_Alarm},${alarm}` : '0')],
  ColFilter: (column, sNoFilterDims) => [column.with({ sNoFilterDims })],
  ColPer: (column, period) => [column.with(ownPeriod(period))],
  /** How many periods stand side by side. */
  ColPerWizTC: (column, count) => [column.with({ nPreviousPeriods: Number(count) })],
  ColTotal: (column, type) => [column.with({ nTotalType: Number(type) })],
  ColTitle: (column, sName) => [column.with({ sName })],
  ColumnFilter(column, filter) {
    const [sLevels, sFilter] = filter.split('_XWSep_');
    return [column.with({ sLevels, sFilter })];
  },
  CompPeriods: (column, detail, columns) => [column, copyOf(column, columns).with(comparison(detail))],
  /** Rows need names: the last dimension leaves its column without one. */
  DelCol(column, _, columns) {
    const [dimension, ...others] = columns.filter(({ settings }) => settings.nType === codes.NFT_Dimension);
    const isLast = dimension === column && others.length === 0;
    return isLast ? [column.with({ nType: codes.NFT_None, sName: '' })] : [];
  },
  DDColPer: (column, period) => [withPeriodOf(column, `_XWSep_${period}`)],
  DPColPer: (column, period, columns) => [column, withPeriodOf(copyOf(column, columns), `_XWSep_${period}`)],
  DuplicateAs: (column, mask, columns) => [column, shownAs(copyOf(column, columns), mask)],
  EditColorCol: (column, colours) => [withColours(column, colours)],
  GrafCol(column) {
    return [column.with({ bPlottedOriginal: !column.settings.bPlottedOriginal })];
  },
  FilterCol: (column, filter) => [column.with(filterOf(filter.replace(/^_/, '')))],
  HIDE: (column) => [column.with({ bVisible: false })],
  SeeAs: (column, mask) => [shownAs(column, mask)],
  SubDim(column) {
    const shows = !column.settings.bShowSubtotal;
    return [column.with({ bShowSubtotal: shows, bShowRowSubtotal: shows })];
  },
  SetColFormat: (column, sFormat) => [column.with({ sFormat })],
  SetColMinWidth: (column, width) => [column.with({ ColMinWidth: Number(width) })],
  UpdDynProp(column, answer) {
    const [sPathImgDPDef, formats = ''] = answer.split('_ImgDef_');
    return [column.with({ sPathImgDPDef }).withSection('DynProp', formats)];
  },
  editInd(column, answer) {
    const [name, sFormat, showsPeriod, usesOwn, group] = answer.split('_XWSep_');
    const sName = readName(name);
    const sGroup = readName(group);
    const original = indicatorWith(Number(column.settings.nKey));
    const named = usesOwn === '1' ? { sName: original?.name, sFormat: original?.format } : { sName, sFormat };
    return [
      column.with({ ...named, bUseOriginalFormat: usesOwn === '1', bShowPeriodTitle: showsPeriod === '1', sGroup }),
    ];
  },
};

/** Commands that change the table itself. */
const tableCommands: Partial<Record<string, (value: string) => TableSettings>> = {
  ORDER(value) {
    const [, byKey, descending, name = ''] = value.split(',');
    const [column = '', month] = name.split('|');
    const nIdOrder = month?.replaceAll('_XWSChr9_', '\t') ?? Number.parseInt(column, 10);
    return { nIdOrder, bOrderDesc: descending === '1', bOrderByKey: byKey === '1' };
  },
  Ranges: (sRanges) => ({ sRanges }),
};

export function commanded(definition: string, word: string, value: string): string {
  if (word === 'CalcCol') return calculated(definition, value);
  if (word === 'DrillDown') return withMembers(definition, value);
  if (word === 'Colapse') return withoutMembers(definition, Number(value));
  if (word === 'CalcRow') return withCalculatedRow(definition, value);
  if (word === 'MOVEC') return moved(definition, value);
  if (word === 'RowNav') return drilled(definition, value);
  if (word === 'RowTitle') return withRowNamed(definition, value);
  if (word === 'SetPerActRelSlider') return withMonths(definition, value);
  const isForWholeTable = word === 'EditColorCol' && value.startsWith(`${WHOLE_TABLE}_`);
  const changes = isForWholeTable ? withValueColours(value) : tableCommands[word]?.(value);
  if (changes) return withTable(definition, changes);
  const [id, detail] = readValue(word, value);
  const setting = switches[word];
  const command: ColumnCommand | undefined = setting
    ? (column) => [column.with({ [setting]: !column.settings[setting] })]
    : columnCommands[word];
  if (!command) return definition;
  return withColumns(definition, (columns) =>
    columns.flatMap((column) => (String(column.settings.nId) === id ? command(column, detail, columns) : column)),
  );
}

/** "MOVEC,3,5|5": the first to the place of the second. */
function moved(definition: string, value: string): string {
  const [from, to] = value
    .split(',')
    .slice(1)
    .map((id) => Number.parseInt(id, 10));
  return withColumns(definition, (columns) => {
    const [start, end] = [from, to].map((id) => columns.findIndex(({ settings }) => Number(settings.nId) === id));
    const column = columns[start ?? -1];
    return column && end !== undefined && end >= 0
      ? columns.toSpliced(start ?? 0, 1).toSpliced(end, 0, column)
      : columns;
  });
}

/** Adds a formula, or changes that of a column: "0_XWSep_1_XWSep_Twice_XWSep_2 * {(2) Amount}_XWSep_#,##0_XWSep_0". */
function calculated(definition: string, value: string): string {
  const [id, kind, name, sFormula, sFormat, acrossPivots] = value.split('_XWSep_');
  const settings = { nKey: Number(kind), sName: readName(name), sFormula, sFormat, bCalcPiv: acrossPivots === '1' };
  return withColumns(definition, (columns) => {
    if (id !== '0')
      return columns.map((column) => (String(column.settings.nId) === id ? column.with(settings) : column));
    const added = columns.slice(-1).map((column) => copyOf(column, columns).with(settings));
    const own = { nType: codes.NFT_Calculated, nMask: 0, bPivoteDate: false, nPreviousPeriods: 0 };
    return [...columns, ...added.map((column) => column.with(own))];
  });
}

/** Opens a row of a chronological table into the members of a dimension, "2_XWSep_3_XWSep_": dimension and row. */
function withMembers(definition: string, value: string): string {
  const [key, parent] = value.split('_XWSep_').map(Number);
  const dimension = dimensionWith(key ?? 0);
  if (!dimension) return definition;
  return withRows(definition, (rows) => {
    const opened = rows.find(({ nId, nType }) => Number(nId) === parent && nType === codes.NFT_Indicator);
    if (!opened) return rows;
    const nId = Math.max(...rows.map((row) => Number(row.nId))) + 1;
    const others = rows.filter(({ nParentId }) => Number(nParentId) !== parent);
    const place = { nId, nParentId: parent, nLevel: 1, nHeight: opened.nHeight };
    return [...others, { ...place, nType: codes.NFT_Dimension, nKey: dimension.key, sName: dimension.name }];
  });
}

/** Closes it again, by the id of the row that stands for the members, or of the open one. */
function withoutMembers(definition: string, id: number): string {
  return withRows(definition, (rows) =>
    rows.filter(({ nType, nId, nParentId }) => {
      return nType !== codes.NFT_Dimension || (Number(nId) !== id && Number(nParentId) !== id);
    }),
  );
}

/** Adds a formula below the rows of a chronological table, or changes that of one. */
function withCalculatedRow(definition: string, value: string): string {
  const [id, , name, sFormula, sFormat] = value.split('_XWSep_');
  const settings = { sName: readName(name), sFormula, sFormat };
  return withRows(definition, (rows) => {
    if (id !== '0') return rows.map((row) => (String(row.nId) === id ? { ...row, ...settings } : row));
    const nId = Math.max(0, ...rows.map((row) => Number(row.nId))) + 1;
    const nHeight = rows[0]?.nHeight;
    return [...rows, { nId, nType: codes.NFT_Calculated, nLevel: 0, nHeight, bCalcBD: false, ...settings }];
  });
}

/** "3_XWSep_Sold" */
function withRowNamed(definition: string, value: string): string {
  const [id, sName] = value.split('_XWSep_');
  return withRows(definition, (rows) => rows.map((row) => (String(row.nId) === id ? { ...row, sName } : row)));
}

/** Puts what somebody drilled into where the table has its filter. */
type WithFilter = (definition: string, filter: string, levels: string) => string;

/** A dashboard's table has the filter of the dashboard, so each of its columns gets this one. */
const filterColumns: WithFilter = (definition, filter, sLevels) =>
  withColumns(definition, (columns) =>
    columns.map((column) => {
      const sFilter = [column.settings.sFilter, filter].filter(Boolean).join(' AND ');
      return column.settings.nType === codes.NFT_Indicator ? column.with({ sFilter, sLevels }) : column;
    }),
  );

/**
 * Goes on from rows by another dimension, "6_XWSep_2_XWSep_7_XWSep_12": its key, how many members tell a row, and these.
 * Behind "_XWDim_" stand the members of the next row; a ticked one tells again how many. The total has none.
 */
export function drilled(definition: string, value: string, withFilter = filterColumns): string {
  const [, next = '', depth = '', members = ''] = /^(\d+)_XWSep_(\d+)(?:_XWSep_(.*))?$/s.exec(value) ?? [];
  const dimension = dimensionWith(Number(next));
  if (!dimension) return definition;
  const rows = members.split('_XWDim_').map((row) => row.split('_XWSep_').slice(-Number(depth)));
  const describing = definedColumns(definition).filter(({ settings }) => settings.nType === codes.NFT_Dimension);
  const kept = describing.slice(0, Number(depth));
  const shown = kept.map(({ settings }) => dimensionWith(Number(settings.nKey)));
  const termsOf = (row: readonly string[]) =>
    shown.flatMap((each, level) => (each ? memberTerm(each, Number(row[level])) : [])).join(' AND ');
  const ofRows = [...new Set(rows.map(termsOf))];
  const filter = kept.length > 1 && ofRows.length > 1 ? `((${ofRows.join(') OR (')}))` : ofRows.join(' OR ');
  const opened = withColumns(definition, (columns) => {
    const added = describing.slice(-1).map((column) => {
      return copyOf(column, columns).with({ nKey: dimension.key, sName: dimension.name, nStage: 0 });
    });
    return [...kept, ...added, ...columns.filter(({ settings }) => settings.nType !== codes.NFT_Dimension)];
  });
  return withFilter(opened, filter, kept.map(({ settings }) => settings.nKey).join());
}

/** Shows other months side by side, "0_XWSep_4_XWSep_2023-05-01_XWSep_2023-08-01": they count from the last one shown. */
function withMonths(definition: string, value: string): string {
  const monthOf = (date = '') => periodAt(MONTHLY, date).from;
  const [, , first, last] = value.split('_XWSep_');
  const moved = monthOf(last) - monthOf(tableIn(definition).oFF);
  return withColumns(definition, (columns) =>
    columns.map((column) => {
      if (!column.settings.bPivoteDate) return column;
      const nMovePeriods = (column.settings.nMovePeriods ?? 0) + moved;
      return column.with({ nPreviousPeriods: monthOf(last) - monthOf(first) + 1, nMovePeriods });
    }),
  );
}

/** "5", "5,11,0" or "5_XWSep_Name"; "3,2_XWS_5" puts the dimension 2 of the cube 3 into column 5. */
function readValue(word: string, value: string): [id: string, detail: string] {
  if (word === 'ChangeDim') {
    const [, dimension = '', id = ''] = /^\d+,(\d+)_XWS_(\d+)/.exec(value) ?? [];
    return [id, dimension];
  }
  const [, id = '', detail = ''] =
    /^(\d+)(?:\|[^,]*?)?(?:,|_XWSep_|_XWS_|_XWCId_|_(?=DimF_)|$)(.*)$/s.exec(value) ?? [];
  return [id, detail];
}

/** Dialogs write the signs that would end a text otherwise. */
function readName(text = ''): string {
  return text.replaceAll('_XWBS_', '\\').replaceAll('_XWCS_', "'");
}

/** Which rows show is up to the column itself. */
function copyOf(column: DefinedColumn, columns: readonly DefinedColumn[]): DefinedColumn {
  const nId = Math.max(...columns.map(({ settings }) => Number(settings.nId))) + 1;
  return column.with({ nId, nVisibility: codes.NFV_All, PersonalizedFilterType: codes.NFF_None });
}

/** "11,999,1": what the values are seen as, what they are set against, and how that is shown. */
export function seenAs(text: string): ColumnSettings {
  const [nMask = 0, detail = 0, form = 0] = text.split(',').map(Number);
  const settings = { nMask, nAlarm: 0 };
  if (nMask === codes.NFM_Alarm) return { ...settings, nAlarm: detail };
  if (nMask === codes.NFM_Comparative) return { ...settings, nVariationType: detail, nTypeVar: form };
  return codes.PERIOD_MASKS.includes(nMask) ? { ...settings, nPreviousPeriods: detail || 5 } : settings;
}

/** Where months have columns, the number of periods says how many. */
function shownAs(column: DefinedColumn, text: string): DefinedColumn {
  const { bPivoteDate, nPreviousPeriods } = column.settings;
  return column.with({ ...seenAs(text), ...(bPivoteDate && { nPreviousPeriods }) });
}

/** A column for another period, which its head names: the year so far, the period before, or both a year earlier. */
export function comparison(detail: string): ColumnSettings {
  const kind = Number.parseInt(detail, 10);
  return { nMovePeriods: [0, -1, -12, -12][kind], nPerWiz: kind === 0 || kind === 3 ? 1 : -1, nPeriodKey: MONTHLY };
}
