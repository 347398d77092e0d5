/** Where a dimension filter finds the members to offer: in data that another component has loaded already. */
import type { DataPage, StagePage } from '../../../page';
import { frameNamed } from '../../common/requests/hiddenFrames';
import { tableWithId } from '../../table/model/tablesOfPage';
import { followersOf } from '../synchronisation/followers';
import { dataFrameName } from './requestedFrames';

const stage = window as unknown as StagePage;

/** The kinds of components that are asked after the tables, in this order. Plain value cells are not asked. */
const KINDS = ['CELLP', 'GAU', 'DIM', 'MAP', 'BAN'];

/** The loaded data of something that the filter works on: a filter's number, or the name of its parameter. */
export function getFrmTable(filter: number | string): DataPage | null {
  const name = String(filter);
  const reached = followersOf(name.includes('paramDim_') ? name : `DIM${name}`);
  const tables = reached.filter((id) => id.startsWith('TD')).map(tableData);
  const others = KINDS.flatMap((kind) => reached.filter((id) => id.startsWith(kind))).map(componentData);
  for (const id of [...tables, ...others]) {
    const frame = id && frameNamed(dataFrameName(id));
    if (frame) return frame.contentWindow as DataPage | null;
  }
  return null;
}

/** The id under which a table's data were asked for. */
function tableData(id: string): string {
  return tableWithId(id)?._getFrmTableId() || id;
}

/** The same for what value cells feed; a filter asks for its own. */
function componentData(id: string): string {
  if (id.startsWith('DIM')) return id;
  const cell = `${id}${id.startsWith('GAU') ? '_Needle1' : id.startsWith('BAN') ? '_1' : ''}`;
  return stage.aCells?.[stage.aCellsIdsIndex?.[cell] ?? -1]?.compID ?? '';
}
