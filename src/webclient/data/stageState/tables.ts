/** What the server's page tells of the tables on a dashboard. */
import { page } from '../../../page';
import type { Key } from '../catalogue/cubes';

/** By the id of the table, "TD" and its number. */
type ByTable<Entry = unknown> = Record<string, Entry | undefined>;
/** And in that by the id of the column. */
type ByColumn<Entry = unknown> = ByTable<Record<string, Entry | undefined>>;
/** Or by the key of the indicator. */
type ByIndicator<Entry = unknown> = ByTable<Record<Key, Entry | undefined>>;

declare module '../../../page' {
  interface PageState {
    /** Settings by position, and a list for each column. */
    aMetaTD: ByTable<unknown[]>;
    /** The indicator of each column. */
    aColIndK: ByColumn<Key>;
    aDimsInd: ByIndicator;
    /** The dimensions that the table can show. */
    aDimsKeysOrig: ByTable<readonly Key[]>;
    /** What can be shown at the table's level. */
    aIndKeysLevel: ByTable<Key[]>;
    aIndNamsLevel: ByTable<string[]>;
    /** How to edit calculated columns, calculated rows ("R" and their id), and choices of filters ("F" and the column's). */
    aColsEdit: ByColumn<readonly unknown[]>;
    /** What calculated columns work with; those of rows stand under the table's id with "_Rows". */
    aTDOperators: ByTable<unknown[]>;
    aTDVariables: ByTable<unknown[]>;
    /** What a person may enter in a column. */
    aColToEdit: ByColumn;
    /** The colours, as the dialog for them takes them; -1 for the table as a whole. */
    aStyle_Col: ByColumn<string>;
    arrColTypes: ByColumn;
    arrColVisPers: ByColumn;
    /** The order by several columns: what can be chosen, and what is. */
    aColsAdvOrd: ByTable;
    aAdvancedOrder: ByTable;
    /** The pivot dimensions: keys, names and the descriptions of their order. */
    arrsPivots: ByTable;
    arrsNomPivots: ByTable;
    arrPivOrderDescs: ByTable;
    /** The members on each pivot level, and the columns that they make. */
    arrDimsPivsK: ByTable;
    arrDimsPivsN: ByTable;
    arrColPiv: ByTable;
    aTDColsPivsKeys: ByTable;
    /** Tables whose rows are periods: their pivot dimensions, the pivot's cube, and the pivot of each column. */
    arrTCPivsDims: ByTable<readonly Key[]>;
    arrTCPivotCub: ByTable<Key>;
    arrTCPivotCol: ByColumn<string>;
  }
}
page.aMetaTD ??= {};
page.aColIndK ??= {};
page.aDimsInd ??= {};
page.aDimsKeysOrig ??= {};
page.aIndKeysLevel ??= {};
page.aIndNamsLevel ??= {};
page.aColsEdit ??= {};
page.aTDOperators ??= {};
page.aTDVariables ??= {};
page.aColToEdit ??= {};
page.aStyle_Col ??= {};
page.arrColTypes ??= {};
page.arrColVisPers ??= {};
page.aColsAdvOrd ??= {};
page.aAdvancedOrder ??= {};
page.arrsPivots ??= {};
page.arrsNomPivots ??= {};
page.arrPivOrderDescs ??= {};
page.arrDimsPivsK ??= {};
page.arrDimsPivsN ??= {};
page.arrColPiv ??= {};
page.aTDColsPivsKeys ??= {};
page.arrTCPivsDims ??= {};
page.arrTCPivotCub ??= {};
page.arrTCPivotCol ??= {};
// The alarms of indicators, by table. Data pages have a list of that name too, of their own shape.
Object.assign(page, { aIndAlarms: page.aIndAlarms ?? {} });
