/** What the server does with an analysis when it is asked to: the words that columns don't know. */
import { dimensionWith, indicatorWith, memberTerm } from '../../business/cube';
import {
  ALL_PERIODS,
  allPeriods,
  MONTHLY,
  type Period,
  periodAt,
  periodNumber,
  periodsOf,
  startOf,
  today,
  YEARLY,
} from '../../business/periods';
import { blue, chartDefinition } from '../../dashboards/chartLook';
import { datesOf, filterOf } from '../../dashboards/dropped';
import { commanded, drilled } from '../../dashboards/tableCommands';
import {
  columnsIn,
  type DefinedColumn,
  newColumn,
  rowsIn,
  type TableSettings,
  tableIn,
  withChart,
  withColumns,
  withRow,
  withTable,
} from '../../dashboards/tableDefinition';
import { commentWords } from './comments';
import { joined, sharedFilter } from './filters';
import { datesBetween, PERIODS } from './pivots';
import { propertyWords } from './properties';
import { subtotalWords } from './subtotals';

type Word = (definition: string, value: string) => string;

/**
 * Kinds of columns, as nType holds them. NONE is a column that is still free.
 */
const NONE = 0;
const INDICATOR = 1;
const DIMENSION = 4;

/**
 * The words of the other modules are spread first, so one defined below wins over a namesake
 * there. A word takes the definition and returns a changed one.
 */
const words: Partial<Record<string, Word>> = {
  ...commentWords,
  ...propertyWords,
  ...subtotalWords,
  AddDim(definition, value) {
    // Dimensions are pairs such as "0,2", of which the second number is the key. The part after
    // them is skipped, and the third holds ticked rows, if any.
    const [pairs = '', , rows = ''] = value.split('_XWS_');
    const keys = pairs.split('_XWSep_').map((pair) => Number(pair.split(',')[1]));
    // Filters before the dimensions are added: ApplyFilter matches the members of a row to
    // dimension columns by position, and the rows were ticked in the table as it was.
    const filtered = rows ? words.ApplyFilter?.(definition, rows) : undefined;
    return keys.reduce(withDimension, filtered ?? definition);
  },
  // Moves the start alone, so the span grows backwards; AddForePer does the same with the end.
  AddBackPer: (definition) => stepped(definition, ['oFI'], -1),
  AddFilter: (definition, value) => withTable(definition, filterOf(value)),
  AddForePer: (definition) => stepped(definition, ['oFF'], 1),
  // One after the other, so that each new column gets its id with the former ones already in
  // place.
  AddInd: (definition, value) => value.split('_XW_').map(Number).reduce(withIndicator, definition),
  /** The members of a dimension make columns, "3,2_XWS_0". */
  AddPiv(definition, value) {
    // Splitting "3,2_XWS_0" at commas and underscores gives "3", "2" and so on: the key is 2.
    const key = Number(value.split(/[,_]/)[1]);
    const shown = columnsIn(definition).filter(({ nType, nKey }) => nType === DIMENSION && Number(nKey) === key);
    // A dimension can't stand in the rows and make columns as well, so its own columns go first.
    const kept = shown.reduce((left, { nId }) => commanded(left, 'DelCol', `${nId}`), definition);
    // The set keeps the order of earlier pivots and takes a dimension once, even if it is asked
    // for again.
    const pivots = new Set([...(tableIn(definition).sPivots ?? '').split(',').filter(Boolean), `${key}`]);
    return withTable(kept, { sPivots: [...pivots].join(), bPivoteTable: true, bShowColTotal: true });
  },
  AdvOrder: (definition, sAdvancedOrder) => withTable(definition, { sAdvancedOrder }),
  /** Only the ticked rows stay. */
  ApplyFilter(definition, value) {
    const { sFilter } = tableIn(definition);
    const shown = columnsIn(definition).flatMap(
      ({ nType, nKey }) => (nType === DIMENSION && dimensionWith(Number(nKey))) || [],
    );
    // Each row becomes one term in brackets. Its first part is skipped, and the others are members
    // by level: the first belongs to the first dimension column, the second to the next. A member
    // beyond the shown dimensions is left out.
    const rows = value.split('_XWDim_').map((row) => {
      const [, ...members] = row.split('_XWSep_');
      const terms = members.flatMap((key, level) => (shown[level] ? memberTerm(shown[level], key) : []));
      return `(${terms.join(' AND ')})`;
    });
    // No rows ticked means no change, not an empty table.
    return value
      ? withTable(definition, { sFilter: [sFilter, rows.join(' OR ')].filter(Boolean).join(' AND ') })
      : definition;
  },
  /** The chart shows one column, "line_XWSep_2". */
  CHARTCOLGallery(definition, value) {
    const [kind = '', id] = value.split('_XWSep_');
    // Exactly the column with this id is drawn and the other values are switched off, so a former
    // choice doesn't linger.
    const drawn = withColumns(definition, (columns) =>
      columns.map((column) => {
        const { nId, nType } = column.settings;
        return nType === DIMENSION ? column : column.with({ bPlottedOriginal: String(nId) === id }); // its members name the values
      }),
    );
    const box = { left: 0, top: 0, width: 0, height: 0 };
    const chart = chartDefinition({ ...box, kind, series: [{ colour: blue }] });
    return withChart(withTable(drawn, { bChart: true }), chart);
  },
  CellDD: (definition) => withTable(definition, { bCellDrillDown: !tableIn(definition).bCellDrillDown }),
  ChangeDate(definition, value) {
    // The kind of period is optional: "20240301" alone keeps that of the table.
    const [date = '', key] = value.split('_XWSep_');
    const period = periodAt(Number(key ?? tableIn(definition).nPeriodKey), withHyphens(date));
    return withSpan(definition, periodSettings(period));
  },
  /** "0_XWSep_4_XWSep_2024-02-01", or "_XWSep_-99" for all periods. Periods have no columns of their own then. */
  ChangePer(definition, value) {
    const [, key, date = ''] = value.split('_XWSep_');
    // Columns for periods go first, as their dates would belong to the old choice.
    return withTable(withoutPivotDates(definition), periodSettings(periodAt(Number(key), withHyphens(date))));
  },
  /** A chronological table has columns for so many months. */
  Dates: (definition, count) =>
    withColumns(definition, (columns) =>
      columns.map((column) =>
        column.settings.bPivoteDate ? column.with({ nPreviousPeriods: Number(count) }) : column,
      ),
    ),
  DelPiv: withoutPivots,
  EditionMode: (definition) => withTable(definition, { bEditionMode: !tableIn(definition).bEditionMode }),
  /** Each column asks for its own data. */
  FilterTable(definition, value) {
    // A missing part becomes an empty string, so an empty value clears the filters of the columns.
    // The filter of the table itself stays.
    const [sLevels = '', sFilter = ''] = value.split('_XWSep_');
    return withColumns(definition, (columns) =>
      columns.map((column) => (column.settings.nType === INDICATOR ? column.with({ sLevels, sFilter }) : column)),
    );
  },
  MovePeriod(definition, value) {
    const table = tableIn(definition);
    // One period of the table's kind against all that it spans, both in months.
    const one = periodAt(table.nPeriodKey ?? 0, table.oFI ?? '');
    const all = shownPeriod(table);
    // Moves by the whole span, so that the new one adjoins the old. January to March is three
    // months of one each: value 1 gives 3 steps, and April to June shows; -1 gives October to
    // December.
    const steps = (Number(value) * (all.to - all.from + 1)) / (one.to - one.from + 1);
    return stepped(definition, ['oFI', 'oFF'], steps);
  },
  OrdPivDims: (definition, sPivOrderDescs) => withTable(definition, { sPivOrderDescs }),
  OrdPivPer: (definition, value) => withTable(definition, { bPivDateDesc: value.endsWith('1') }),
  /** Periods make columns: "_XWSep_4_XWSep_2024-01-01_XWSep_2024-02-01;2024-03-01". */
  PivPer(definition, value) {
    const [, key, first = '', others = ''] = value.split('_XWSep_');
    // Dates are written year first, so sorting them as text puts them in order of time. The lines
    // below rely on it: the first becomes the start and the last the end.
    const dates = [first, ...others.split(/;|_XW_/)].filter(Boolean).sort(); // the tree has the latest first
    const pivots = { sPivots: PERIODS, bPivoteTable: true, sPivotDates: dates.join(';') };
    return withTable(definition, { ...pivots, nPeriodKey: Number(key), oFI: dates[0] ?? '', oFF: dates.at(-1) ?? '' });
  },
  RangeDates(definition, value) {
    // "20240101_20240331" gives both ends. The kind of period stays as it is.
    const [oFI = '', oFF = ''] = value.split('_').map(withHyphens);
    return withSpan(definition, { oFI, oFF });
  },
  /** All that it shows is about the rows that somebody went on from. */
  RowNav: (definition, value) =>
    drilled(definition, value, (opened, filter) =>
      withTable(opened, { sFilter: joined(tableIn(opened).sFilter, filter) }),
    ),
  SetPerActRel(definition, value) {
    const { key, first, last } = datesOf(value);
    // Both dates are moved to the start of the period they fall in, the form in which the other
    // words keep them, too.
    const [oFI, oFF] = [first, last].map((date) => startOf(periodAt(key, withHyphens(date))));
    return withTable(withoutPivotDates(definition), { nPeriodKey: key, oFI, oFF });
  },
  ShowFilter: (definition) => withTable(definition, { bShowFilter: !tableIn(definition).bShowFilter }),
  ShowTable: (definition) => withTable(definition, { bChart: false, nEASView: 0 }),
  /** Which rows show by the values of one column: "3,1", or "3,3,2@500" for those that pass a comparison. */
  Visibility(definition, value) {
    // "3,3,2@500" gives column 3, code 3, detail 2 and 500 to compare with. "3,1" leaves the
    // detail at 0 and nothing to compare.
    const [id = '', code, detail = 0, compared = ''] = value.split(/[,@]/);
    return withColumns(definition, (columns) =>
      columns.map((column) => {
        // One column at a time decides which rows show, so the others are reset.
        if (Number(column.settings.nId) !== Number.parseInt(id, 10))
          return column.with({ nVisibility: 0, PersonalizedFilterType: 0 });
        const nVisibility = Number(code);
        // The detail counts as an alarm for code 6 alone; otherwise nAlarm goes back to 0.
        const nAlarm = code === '6' ? Number(detail) : 0;
        return column.with({
          nVisibility,
          nAlarm,
          PersonalizedFilterType: Number(detail),
          PersonalizedFilterValue: compared,
        });
      }),
    );
  },
  /** "4", or several kinds, "FM_5,4": the whole of the first one, with columns for each of the last. */
  setChangePeriod(definition, value) {
    // "FM_5,4" gives the two numbers 5 and 4, of which those in KINDS stay. With a single kind
    // "others" is empty, and the code goes on below. With three, the one in the middle has no
    // effect.
    const [first, ...others] = value
      .replace('FM_', '')
      .split(',')
      .map(Number)
      .filter((key) => KINDS.includes(key));
    const inner = others.at(-1);
    if (first !== undefined && inner !== undefined) return withPeriodsIn(definition, first, inner);
    const { nPeriodKey, oFI = '' } = tableIn(definition);
    // Stays around the start of what shows: from a month to years, it is the year of that month.
    // All periods together have no such date, so today takes its place.
    const period = periodAt(first ?? Number(value), nPeriodKey === ALL_PERIODS ? today : oFI);
    return withTable(withoutPivotDates(definition), periodSettings(period));
  },
};

export function changedBy(definition: string, word: string, value: string): string {
  // Both names for going on from a row are the same word here. What isn't found in the table of
  // words is left to commanded, which gets the word unchanged.
  const change = words[word === 'RowNavEAS' || word === 'RowNavEASChart' ? 'RowNav' : word];
  return change ? change(definition, value) : commanded(definition, word, value);
}

/**
 * The first and the last date of the span, by their names in the settings.
 */
type End = 'oFI' | 'oFF';

/** Moves one end of what the table is about, or both. As on dashboards, nobody steps past the first or the last data. */
function stepped(definition: string, ends: readonly End[], steps: number): string {
  const table = tableIn(definition);
  const moved = ends.map((end) => [end, stepFrom(table, end, steps)] as const);
  // Refuses when all moved ends would lie beyond the data, in the direction of the step. If both
  // move and one still lies within, the step is made.
  const isPastData = moved.every(([, { from, to }]) => (steps > 0 ? from > allPeriods.to : to < allPeriods.from));
  if (isPastData) return definition;
  return withSpan(definition, Object.fromEntries(moved.map(([end, period]) => [end, startOf(period)])));
}

/** The period before or after that of one of its dates. */
function stepFrom(table: TableSettings, date: End, steps: number): Period {
  const { key, from, to } = periodAt(table.nPeriodKey ?? 0, table[date] ?? '');
  // Turns a period into its number among those of its kind: the first month divided by the length.
  // A year from month 24 to 35 is number 2, and a step of -1 leads to number 1. This needs periods
  // of equal length that start at multiples of it.
  return periodNumber(key, from / (to - from + 1) + steps);
}

/**
 * The kinds that setChangePeriod accepts; other numbers in its list are passed over.
 */
const KINDS: readonly number[] = [MONTHLY, YEARLY];

/** The period of a kind around the one that shows, by those of a shorter kind. */
function withPeriodsIn(definition: string, kind: number, inner: number): string {
  const around = periodAt(kind, tableIn(definition).oFI ?? '');
  // A shorter period belongs to the one around it if it starts there.
  const dates = periodsOf(inner).filter(({ from }) => from >= around.from && from <= around.to);
  // PivPer wants the first date apart from the others. Replacing the first semicolon alone does
  // that: "a;b;c" becomes "a", then the separator, then "b;c".
  return (
    words.PivPer?.(definition, `_XWSep_${inner}_XWSep_${dates.map(startOf).join(';').replace(';', '_XWSep_')}`) ??
    definition
  );
}

/** All the months between its dates. */
export function shownPeriod({ nPeriodKey = 0, oFI = '', oFF = '' }: TableSettings): Period {
  const first = periodAt(nPeriodKey, oFI);
  // Without an end it is the single period of the start. An end before the start is ignored, so
  // "to" never falls below that of the first period. The key stays that of one period, even if the
  // span covers several.
  return { ...first, to: Math.max(first.to, periodAt(nPeriodKey, oFF || oFI).to) };
}

function periodSettings(period: Period): TableSettings {
  // Start and end are the same date for a single period.
  return { nPeriodKey: period.key, oFI: startOf(period), oFF: startOf(period) };
}

/** What the table is about. Where periods make columns, each of this span has one. */
function withSpan(definition: string, span: TableSettings): string {
  const changed = withTable(definition, span);
  // Read again after the change, because the dates of the columns have to follow from the new
  // span.
  const table = tableIn(changed);
  if (table.sPivots !== PERIODS) return changed;
  return withTable(changed, { sPivotDates: datesBetween(table).join(';') });
}

/** Members keep their columns. */
function withoutPivotDates(definition: string): string {
  // Only pivots by periods go; those by the members of a dimension don't depend on dates.
  return tableIn(definition).sPivots === PERIODS ? withoutPivots(definition) : definition;
}

/** Calculations across them become columns like the others. */
function withoutPivots(definition: string): string {
  // The columns are changed as well as the table, as bCalcPiv has no meaning once there is nothing
  // to calculate across.
  const plain = withColumns(definition, (columns) => columns.map((column) => column.with({ bCalcPiv: false })));
  return withTable(plain, { sPivots: '', sPivotDates: '', sPivOrderDescs: '', bPivoteTable: false });
}

/** "20240301" */
function withHyphens(date: string): string {
  // Expects eight digits at the start. A date that has hyphens already, or an empty one, passes
  // unchanged, so callers needn't know which form they hold.
  return date.replace(/^(\d{4})(\d\d)(\d\d)/, '$1-$2-$3');
}

/** Behind the others, and once; the first takes the column that stands for none. */
function withDimension(definition: string, key: number): string {
  const { name } = dimensionWith(key) ?? {};
  return withColumns(definition, (columns) => {
    // The free column is changed where it stands and keeps its id, so no second column is added.
    const free = columns.find(({ settings }) => settings.nType === NONE);
    if (name && free)
      return columns.with(columns.indexOf(free), free.with({ nType: DIMENSION, nKey: key, sName: name }));
    const dimensions = columns.filter(({ settings }) => settings.nType === DIMENSION);
    // An unknown key or a dimension that shows already leaves the columns as they are.
    if (!name || dimensions.some(({ settings }) => Number(settings.nKey) === key)) return columns;
    // The new one copies the last dimension column with all its settings, apart from id, key and
    // name. Without a dimension to copy, nothing is added.
    const added = dimensions.slice(-1).map((column) => column.with({ nId: nextId(columns), nKey: key, sName: name }));
    // Puts the dimensions in front of all other columns, also where they were mixed before.
    return [...dimensions, ...added, ...columns.filter((column) => !dimensions.includes(column))];
  });
}

/** Chronological tables have them in rows. */
function withIndicator(definition: string, key: number): string {
  const { name, format } = indicatorWith(key) ?? {};
  if (tableIn(definition).bIndRows) {
    const rows = rowsIn(definition);
    // One above the highest id, so it can't meet one in use. The row takes the remaining settings
    // from the first row.
    const nId = Math.max(...rows.map((row) => Number(row.nId))) + 1;
    const [model] = rows;
    return name ? withRow(definition, { ...model, nId, nKey: key, sName: name, sFormat: format }) : definition;
  }
  if (!name) return definition;
  return withColumns(definition, (columns) => {
    const known = columns.map(({ settings }) => settings);
    // If the columns share a filter, the new one gets it together with its levels, so that its
    // numbers are about the same rows as those beside it.
    const sFilter = sharedFilter(known);
    const { sLevels } = (sFilter && known.find((column) => column.sFilter === sFilter)) || {};
    const added = { nId: nextId(columns), nType: INDICATOR, nKey: key, sName: name, sFormat: format };
    return [...columns, newColumn({ ...added, sFilter, sLevels })];
  });
}

function nextId(columns: readonly DefinedColumn[]): number {
  // Counts from the highest id and not from the number of columns, since deleting leaves gaps:
  // after 1, 2 and 5 comes 6. It needs at least one column.
  return Math.max(...columns.map(({ settings }) => Number(settings.nId))) + 1;
}
