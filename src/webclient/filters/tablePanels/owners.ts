/**
 * What filter panels belong to: a table ("TD1"), what it shows instead ("TD1_3_2_0_11"), or a filter on dimensions whose
 * members are listed on the dashboard ("SHparamDim_3_1,2"). All of them look and work alike.
 */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { nameInIds } from '../../common/components/namesInIds';
import { isSet } from '../../common/values/flags';
import { NUMBER_OF_FILTER } from '../../data/stageState/components';
import '../../data/stageState/tables';
import { columnsOf } from '../../table/model/table/columns';
import '../../table/model/table/filterPanel';
import { tableWithId } from '../../table/model/tablesOfPage';

export function isList(owner: string): boolean {
  return owner.startsWith('SHparamDim_');
}

/** Where `aMetaFilters` has what is said of a list besides its cube and dimensions. */
export const LIST = {
  place: 2,
  terms: 3,
  startsClosed: 5,
  chosenColour: 6,
  number: NUMBER_OF_FILTER,
  background: 8,
  colour: 9,
  fontFamily: 10,
  fontSize: 11,
  hasShadow: 12,
  hasSearch: 13,
  fontWeight: 14,
  textDecoration: 15,
  fontStyle: 16,
  relation: 17,
} as const;

/** A setting of a list as text; empty for tables. */
export function listSetting(owner: string, position: number): string {
  return String(page.aMetaFilters[owner]?.[position] ?? '');
}

/** Whether a setting of a list is on; a page may write it as a text. */
export function isListSettingOn(owner: string, position: number): boolean {
  return isSet(page.aMetaFilters[owner]?.[position]);
}

export interface PanelDimension {
  name: string;
  /** In the ids of its elements. */
  id: string;
  members: PanelMember[];
}

interface PanelMember {
  key: string;
  name: string;
  /** The numbers of the rows that it stands in. */
  rows: readonly number[];
  /** In the ids of its elements, behind "li_", "tf_" and "tfNoR_". */
  id: string;
}

export function dimensionsOf(owner: string): PanelDimension[] {
  return Object.entries(page.aDimColDataTableFilter[owner] ?? {}).map(([name, { Name, Data }]) => {
    const id = nameInIds(name);
    const members = Object.entries(Data).map(([key, rows]) => ({
      key: key.slice(1, -1),
      name: Name[key] ?? key,
      rows: rows.map(Number),
      id: `${owner}_${key.replaceAll('"', '&quote;')}_${id}`,
    }));
    return { name, id, members };
  });
}

/** By key: its kind, name, formula and format, joined by "_XWSep_". */
export type Rules = Readonly<Record<string, string>>;

/** Rules that leave some of a table's rows. Its page tells them, until a person changes them in the table. */
export function rulesOf(owner: string, given?: Rules): { key: string; name: string; formula: string }[] {
  const tableId = componentOf(owner);
  const { VIS = {} } = (page.aMetaTD[tableId] ?? {}) as { VIS?: Rules };
  const table = tableWithId(tableId);
  const own = table ? columnsOf(table).flatMap(({ aVisibilities }) => Object.entries(aVisibilities)) : [];
  return (given ? Object.entries(given) : own.length > 0 ? own : Object.entries(VIS)).map(([key, rule]) => {
    const [, name = '', formula = ''] = rule.split('_XWSep_');
    return { key, name, formula };
  });
}
