/** The parts of the analysis' cube. */
import { page } from '../../../page';
import { specialhtmltochars } from '../../common/markup';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { hierarchyRows, indicatorRow } from '../../mainframe/tree/branches/cubeParts';
import { dimensionRows } from '../../mainframe/tree/branches/dimensionRows';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../../mainframe/tree/node/nodeRow';
import './sharedValues';

export function cubeOfTree(): Key {
  return page.Cube ?? 0;
}

export function dimensionsOfTree(): Key[] {
  return (page.aDKeys ?? []) as Key[]; // only menus have more in their lists
}

/** What the analysis can show, and by which periods. */
export function cubeRows(): TreeNodeRow[] {
  const cube = cubeOfTree();
  return [
    dimensionsRow(),
    nodeRow({ name: page.ML[680], image: 'images/jerarquias.gif', children: hierarchyRows(cube), key: 'FILTEREAS' }),
    indicatorsRow(),
    nodeRow({ name: page.ML[229], image: 'images/periodos.gif', key: `PER${cube}` }),
    nodeRow({ name: page.ML[232], image: 'images/duplicar_periodo.gif', key: `PED${cube}` }),
  ];
}

export function dimensionsRow(): TreeNodeRow {
  return nodeRow({
    type: 'Drag',
    name: page.ML[121],
    dragValue: 'EASDIM',
    image: ['images/dimensiones.GIF', 'images/agregar.gif|39|TreeAddDimension'].join(SEPARATOR),
    children: SetGroupBy(dimensionsOfTree(), cubeOfTree()),
    key: 'DIMEAS',
  });
}

export function SetGroupBy(dimensions: readonly Key[], cube: Key): TreeNodeRow[] {
  return Number(dimensions[0]) > 0 ? dimensionRows(dimensions, cube) : [];
}

/** In their groups. */
export function indicatorsRow(): TreeNodeRow {
  const groups = page.aGpoNams.map((group) => {
    const names = page.aGpoIndN[group];
    const keys = names ? (page.aGpoIndK[group] ?? []) : [];
    const rowOf = (key: Key, place: number) =>
      indicatorRow(cubeOfTree(), key, specialhtmltochars(names?.[place] ?? ''));
    return nodeRow({ name: specialhtmltochars(getMultLanFrase(group)), children: keys.map(rowOf), key: 'INDGPO' });
  });
  return nodeRow({
    name: page.ML[122],
    image: ['images/indicadores.gif', 'images/agregar.gif|126|TreeAddIndicator'].join(SEPARATOR),
    children: groups,
    key: 'INDEAS',
  });
}
