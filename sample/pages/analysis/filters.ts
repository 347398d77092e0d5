/** What an analysis counts: all of it, and single columns. */
import { NFT_Indicator } from '../../../src/webclient/table/model/codes';
import { sales } from '../../business/cube';
import { filterFrom } from '../../business/filter';
import { salesRows } from '../../business/sales';
import { type ColumnSettings, columnsIn, tableIn } from '../../dashboards/tableDefinition';
import type { Language } from '../../server/language';

/** Also what a dashboard's table was drilled into: it has that in each of its columns. */
export function filterIn(definition: string): string {
  return joined(tableIn(definition).sFilter, sharedFilter(columnsIn(definition)));
}

/** Of a column that counts less than the others. */
export function ownFilter({ nType, sFilter = '' }: ColumnSettings, columns: readonly ColumnSettings[]): string {
  return nType === NFT_Indicator && sFilter !== sharedFilter(columns) ? sFilter : '';
}

/** The same question about what a column counts. */
export function questionOf<Asked extends { filter: string }>(
  column: ColumnSettings,
  columns: readonly ColumnSettings[],
  question: Asked,
): Asked {
  return { ...question, filter: joined(question.filter, ownFilter(column, columns)) };
}

/** What all indicators count, and no more. */
export function sharedFilter(columns: readonly ColumnSettings[]): string {
  const filters = new Set(columns.flatMap(({ nType, sFilter = '' }) => (nType === NFT_Indicator ? sFilter : [])));
  const [filter = '', ...others] = filters;
  return others.length === 0 ? filter : '';
}

export function joined(...filters: readonly (string | undefined)[]): string {
  return filters.filter(Boolean).join(' AND ');
}

/** What a filter text lets through, in words. Of members that it narrows down further, only those that are left. */
export function membersIn(filter: string, { texts }: Language): string[] {
  const exceptions = /\[EXCEPT\].*?(?= AND |$)/gs;
  const excepted = (filter.match(exceptions) ?? []).map((text) => {
    const names = namedIn(text).map(({ name }) => name);
    return `${texts[686]} ${names.join(', ')}`;
  });
  const named = namedIn(filter.replace(exceptions, ''));
  const rows = named.length > 1 ? salesRows.filter(filterFrom(filter)) : [];
  const left = named.filter(({ column, key }) => rows.some(({ members }) => members[column] === key));
  return [...(left.length > 0 ? left : named).map(({ name }) => name), ...excepted];
}

function namedIn(text: string) {
  return sales.dimensions.flatMap(({ fullName, members }, column) =>
    members.filter(({ key }) => text.includes(`${fullName}.[${key}]`)).map((member) => ({ ...member, column })),
  );
}
