/** On a dashboard, value cells bring the data of columns. A column that people add has none yet. */
import type { DataPage, StagePage } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import { parentPage } from '../../common/windows/parentPage';
import { entryOf } from '../../data/catalogue/keyedLists';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { dataFor, type ValueCell } from '../queries/dataRequests';
import { indicatorColumns } from '../queries/valuedColumns';

/** Feeds an added column like another one, for every period that the dashboard can move to. */
export function feedLike(table: cJovrelTable, source: cJovrelTableColumn, added: cJovrelTableColumn): void {
  const { aCells, aCellsIdsIndex } = window as unknown as StagePage;
  if (!aCells || !aCellsIdsIndex) return;
  const own = `${table._getindexTableID()}Col`;
  for (const cell of aCells.slice()) {
    const [id, step = ''] = cell.sId.split(/(?=_paramDate_)/);
    if (id !== `${own}${source.nId}` && id !== `${own}${source.nId}_${source.nKey}`) continue;
    const sId = `${own}${added.nId}${step}`;
    const copy: ValueCell = Object.assign(Object.create(Object.getPrototypeOf(cell)), cell, { sId });
    copy.nIndicator = added.nKey;
    const place = aCellsIdsIndex[sId] ?? aCells.length;
    aCells[place] = copy;
    aCellsIdsIndex[sId] = place;
  }
}

/** The column of the table whose data hold this indicator too. */
export function columnWithData(table: cJovrelTable, indicator: number | string): cJovrelTableColumn | undefined {
  return indicatorColumns(table).find((column) => {
    return dataFor(table, column)?.aIndKeys?.some((key) => sameKey(key, indicator));
  });
}

/** Name and format of an indicator, as they come with its data, or else as the main page knows them. */
export function originalLook(
  indicator: number | string,
  { aIndKeys, aIndNames, aIndFormats }: Partial<DataPage> = {},
): { sName: string; sFormat: string } {
  const { ind_name, ind_format } = parentPage()?.aInds?.[indicator] ?? {};
  return {
    sName: entryOf(indicator, aIndKeys, aIndNames) ?? ind_name ?? unknownName(indicator),
    sFormat: entryOf(indicator, aIndKeys, aIndFormats) ?? ind_format ?? '#,##0.00',
  };
}

/** Stands for the name of an indicator until somebody knows it. */
export function unknownName(indicator: number | string): string {
  return `Ind ${indicator}`;
}
