/** The dimensions of a cube as nodes, in their groups. Their members come when they are opened. */
import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import type { Key } from '../../../data/catalogue/cubes';
import { getDimensionName } from '../../../data/catalogue/dimensionNames';
import { groupOfDimension } from '../../../data/catalogue/groups';
import { shownName } from '../hierarchies';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../node/nodeRow';
import { loadingRow } from './placeholders';

/** Groups stand in the order in which they are first met. The dimensions of none stand beside them. */
export function dimensionRows(dimensions: readonly Key[], cube: Key): TreeNodeRow[] {
  const groups = new Map<string, TreeNodeRow[]>();
  for (const dimension of dimensions) {
    const group = groupOfDimension(dimension, cube);
    if (group === undefined) continue;
    const rows = groups.get(group) ?? [];
    groups.set(group, rows);
    rows.push(dimensionRow(dimension, cube));
  }
  return [...groups].flatMap(([group, rows]) => (group === '' ? rows : [groupRow(group, rows)]));
}

/** The same behind the row that leads to the help page. */
export function SetGroupBy(dimensions: readonly Key[] | undefined, cube: Key): TreeNodeRow[] {
  if (!(Number(dimensions?.[0]) > 0)) return [];
  const help = { name: page.ML[65], dragValue: 'HELP,dimensions', image: 'images/sub_ayuda.gif', key: 'HELP_DIM' };
  return [nodeRow(help), ...dimensionRows(dimensions ?? [], cube)];
}

function groupRow(group: string, children: readonly TreeNodeRow[]): TreeNodeRow {
  const name = specialhtmltochars(shownName(group));
  return nodeRow({ name, image: 'images/sub_dimension.gif', children, key: 'DIMGPO' });
}

function dimensionRow(dimension: Key, cube: Key): TreeNodeRow {
  return nodeRow({
    type: 'CheckBox',
    name: specialhtmltochars(getDimensionName(dimension, cube)),
    dragValue: `DIM,${cube},${dimension}`,
    image: ['images/sub_aplicarfiltro.gif|197|ApplyFilter', 'images/sub_filtro_areas.gif|711|GetLikeDataDiv'].join(
      SEPARATOR,
    ),
    children: [loadingRow('LOADDIM_', cube)],
    key: 'DIM_WC',
  });
}
