/** The tree for building analyses: cubes, which bring their parts when they are opened, and what a table can be told. */
import { page } from '../../../../page';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import '../../../data/catalogue/cubeList';
import { addToolbar } from '../../tree/around/toolbar';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';
import { TreeEASClick } from '../clicks';
import { addExplorerTree, labelMarkup } from '../explorerTree';
import { closeButton, refreshButton } from '../layout/toolbar';
import '../settings';
import { commandRows } from './commandRows';

declare module '../../../../page' {
  interface PageState {
    /** The server's page prepares its lists of cubes. */
    initVars?: () => void;
  }
}

const TOOLBAR_HEIGHT = 27;
const PICTURES = new Map([
  [0, 'CuboXylar.jpg'],
  [1, 'CuboOLAPserver.jpg'],
  [3, 'CuboROLAPserver.jpg'],
  [4, 'CuboSAP-BW.jpg'],
]);

export function bodyTreeCubes(): void {
  const clear = { image: 'img_checbox.PNG', title: 368, click: () => tree.unchek_all() };
  addToolbar('CubesToolbar', TOOLBAR_HEIGHT, [clear, refreshButton(false), closeButton]);
  const tree = addExplorerTree('cubes', { fill: initTreeCubes, click: TreeEASClick });
  Object.assign(tree, { nodeOverColor: page.colorNodeTree, nodeSelectionColor: page.colorNodeTree });
}

export function initTreeCubes(): TreeNodeRow[] {
  if (page.aCubeIds.length === 0) return [];
  page.initVars?.();
  return [...page.aCubeIds.map(cubeRow), ...commandRows()];
}

function cubeRow(cube: number | string, position: number): TreeNodeRow {
  const type = page.aCubeTypes[position] ?? -1;
  page.aTCubes[cube] = type;
  const loading = nodeRow({ name: page.ML[231] ?? '', image: 'images/progressbar.gif', key: `LOADCUBE_${cube}` });
  return nodeRow({
    name: labelMarkup(getMultLanFrase(page.aCubeNamesUser[position] || page.aCubeNames[position] || '')),
    image: `images/${PICTURES.get(type) ?? 'CuboOtros.jpg'}`,
    children: [loading],
    key: `CUB_${cube}`,
  });
}
