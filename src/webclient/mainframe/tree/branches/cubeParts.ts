import { page } from '../../../../page';
import { fieldWithId } from '../../../common/elements';
import { specialcharstohtml, specialhtmltochars } from '../../../common/markup';
import { formWithId } from '../../../common/requests/forms';
import type { ByCube, Key } from '../../../data/catalogue/cubes';
import { formatDate } from '../../../data/periods/periodValue';
import { shownName } from '../hierarchies';
import type { JovrelTreeNode } from '../node/node';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../node/nodeRow';
import type { JovrelTree } from '../widget/tree';
import { SetGroupBy } from './dimensionRows';
import { loadingRow } from './placeholders';
import { isReplyFor, postForBranch, setFormField } from './requests';

/** The indicators of each cube, in parallel. On pages with data the same names hold the columns of one result. */
const indicators = window as unknown as { aIndKeys: ByCube<Key[]>; aIndNames: ByCube<string[]> };
indicators.aIndKeys ??= {};
indicators.aIndNames ??= {};

/** What a cube is made of: dimensions, hierarchies, indicators and periods. */
export const cubeParts = {
  get_cube_data(this: JovrelTree, node: JovrelTreeNode): void {
    const form = formWithId('UpdForm');
    setFormField(form, 'nCubeUpd', node.key.slice('CUB_'.length));
    postForBranch(this, node, form);
    setFormField(form, 'nCubeUpd', '0');
  },

  /** The reply has filled the page's lists for the cube. Some pages ask for the indicators alone. */
  fill_cube_data(this: JovrelTree, key: string, kind: string): void {
    const node = this.nodes.find((node) => node.key === key);
    if (!isReplyFor(node)) return;
    const cube = Number.parseInt(key.slice('CUB_'.length), 10);
    const onlyIndicators = kind.includes('Indicators');
    const rows = onlyIndicators ? bareIndicatorRows(cube, node.name) : kind === '' ? partRows(cube) : [];
    this.fillBranch(node, rows, 'LOADCUBE_');
    if (onlyIndicators) selectAskedIndicator(this, node);
  },

  /** The date ranges of a cube: "2024010100|2024013123_…", each with its first and last hour. */
  fill_cube_DateData(this: JovrelTree, key: string, ranges: string): void {
    const node = this.nodes.find((node) => node.key === key);
    if (!isReplyFor(node)) return;
    const cube = Number.parseInt(key.slice('CUB_'.length), 10);
    const rows = ranges.split('_').flatMap((range) => {
      if (!range) return [];
      const [start = '', end = start] = range.split('|');
      const name = `${page.ML[864]} ${shownHour(start)} ${page.ML[865]} ${shownHour(end || start)}`;
      return [nodeRow({ type: 'CheckBox', name, dragValue: `CCD,${cube},${range}`, key: 'CAC_' })];
    });
    this.fillBranch(node, rows, 'LOADCUBE_');
  },
};

function partRows(cube: Key): TreeNodeRow[] {
  return [
    nodeRow({
      name: page.ML[121],
      image: ['images/dimensiones.GIF', 'images/agregar.gif|39|TreeAddDimension'].join(SEPARATOR),
      children: SetGroupBy(page.aDimKeys[cube], cube),
      key: 'DIMEAS',
    }),
    nodeRow({ name: page.ML[680], image: 'images/jerarquias.gif', children: hierarchyRows(cube), key: 'FILTEREAS' }),
    nodeRow({
      name: page.ML[122],
      image: ['images/indicadores.gif', 'images/agregar.gif|126|TreeAddIndicator'].join(SEPARATOR),
      children: indicatorsOf(cube).map(({ key, name }) => indicatorRow(cube, key, name)),
      key: 'INDEAS',
    }),
    nodeRow({ name: page.ML[229], image: 'images/periodos.gif', key: `PER${cube}` }),
    nodeRow({ name: page.ML[232], image: 'images/duplicar_periodo.gif', key: `PED${cube}` }),
  ];
}

/** The name is markup. */
export function indicatorRow(cube: Key, key: Key, name: string): TreeNodeRow {
  return nodeRow({ type: 'CheckBox', name, dragValue: `IND,${cube},${key}`, key: 'IND_' });
}

export function hierarchyRows(cube: Key): TreeNodeRow[] {
  return (page.aHierarNames[cube] ?? []).flatMap((name, index) => {
    if (!name) return [];
    return [
      nodeRow({
        name: specialhtmltochars(shownName(name)),
        dragValue: `DIM,${cube},${page.aHParentKDims[cube]?.[index]}`,
        image: 'images/sub_aplicarfiltro.gif|197|ApplyFilter',
        children: [loadingRow('LOADDIM_', cube)],
        key: 'DBC|0||0|',
      }),
    ];
  });
}

/** To be dropped into formulas, which name them with their cube. */
function bareIndicatorRows(cube: Key, cubeName: string): TreeNodeRow[] {
  return indicatorsOf(cube).map(({ key, name }) => {
    const dragValue = specialcharstohtml(`[${cubeName}].[${name}]`);
    return nodeRow({ type: 'Drag', name, dragValue, key: `IND_${key}` });
  });
}

function indicatorsOf(cube: Key): { key: Key; name: string }[] {
  const names = indicators.aIndNames[cube] ?? [];
  return (indicators.aIndKeys[cube] ?? []).map((key, index) => ({ key, name: specialhtmltochars(names[index] ?? '') }));
}

/** The page may have named the indicator that it wants to see selected. */
function selectAskedIndicator(tree: JovrelTree, cube: JovrelTreeNode): void {
  const field = fieldWithId('sNodeKeySel');
  if (!field?.value) return;
  const asked = cube.nodes.find(({ key }) => key === `IND_${field.value}`);
  field.value = '';
  if (asked) tree.selectNode(asked);
}

/** "2024010107" in the page's format for periods, as markup. */
function shownHour(hour: string): string {
  return specialhtmltochars(formatDate(`${hour.slice(0, 8)} ${hour.slice(8)}`));
}
