/** Filters and periods, as the trees of cubes write them when they are dropped on a table. */
import { dimensionWith, memberTerm } from '../business/cube';
import { ownPeriod } from './columnEditing';
import { type ColumnSettings, type DefinedColumn, type TableSettings, withColumns } from './tableDefinition';

const INDICATOR = 1;

/**
 * "DimF_3_5_XWSep_7 OR 8", from a map with what lies near a place "_3_5_XWSep_7_XWSepD_8", of a hierarchy "_XWSepMFilter_((…) OR (…))", or a
 * filter as it is.
 */
export function filterOf(text: string): TableSettings & ColumnSettings {
  const [, key, members = ''] = /^(?:DimF)?_\d+_(\d+)_XWSep_(.*)$/s.exec(text) ?? [];
  const dimension = dimensionWith(Number(key));
  if (!dimension) return { sFilter: text.replace('_XWSepMFilter_', ''), sLevels: '' };
  if (members.startsWith('XWSREMOVE')) return { sFilter: '', sLevels: '' };
  const except = members.startsWith('[EXCEPT]') ? '[EXCEPT] ' : '';
  const terms = members
    .replace('[EXCEPT] ', '')
    .split(/ OR |_XWSepD_/)
    .filter(Boolean)
    .map((member) => (member.startsWith('[') ? member : memberTerm(dimension, member)));
  return { sFilter: `${except}${terms.join(' OR ')}`, sLevels: String(dimension.key) };
}

/** "2|2_XWSep_4_XWSep_2024-03-01_XWSep_2024-05-01": the column, the kind of period, and its first and last date. */
export function datesOf(value: string): { id: string; key: number; first: string; last: string } {
  const [id = '', key, first = '', last = first] = value.split('_XWSep_');
  return { id, key: Number(key), first, last };
}

export function withPeriodOf(column: DefinedColumn, value: string): DefinedColumn {
  const { key, first, last } = datesOf(value);
  return /^\d/.test(first) ? column.with(ownPeriod([key, first, last, 0, key, 0].join('|'))) : column;
}

/** The period of a dashboard's table is that of the dashboard, so each of its columns gets the dropped one. */
export function withPeriodOfTable(definition: string, value: string): string {
  return withColumns(definition, (columns) =>
    columns.map((column) => {
      const { nType, nMovePeriods } = column.settings;
      return nType === INDICATOR ? withPeriodOf(column, value).with({ nMovePeriods }) : column;
    }),
  );
}

/** Takes that back: where each period is to have columns, none may keep to one. They still look back as far as they did. */
export function withPeriodsOfDashboard(definition: string): string {
  const followed = { nPeriodKey: -1, oFI: '', oFF: '', bUseTableDate: true };
  return withColumns(definition, (columns) =>
    columns.map((column) => (column.settings.bUseTableDate === false ? column.with(followed) : column)),
  );
}

/** The filter of a dashboard's table is that of the dashboard, so each of its columns gets this one. */
export function withFilterOfTable(definition: string, value: string): string {
  return withColumns(definition, (columns) =>
    columns.map((column) => (column.settings.nType === INDICATOR ? column.with(filterOf(value)) : column)),
  );
}
