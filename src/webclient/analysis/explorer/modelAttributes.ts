/** The dimensions and indicators of the analysis' cube, in their groups. */
import { page } from '../../../page';
import { specialhtmltochars } from '../../common/markup';
import type { Key } from '../../data/catalogue/cubes';
import { groupOfDimension, positionOfGroup } from '../../data/catalogue/groups';
import { entryOf } from '../../data/catalogue/keyedLists';
import type { ExplorerItem, ExplorerTree } from '../workspace/explorerTree/explorerTree';
import { COMMA, folder, item, loadingItem } from './items';

/** The id tells what it is: `IND`, the cube and the indicator, joined by `_XWCOMMA_`, or `DIM`. */
export type ModelAttribute = [id: string, name: string, group: string];

declare module '../../../page' {
  interface PageState {
    /** The dimensions and indicators that the explorer offers. */
    aModelAttrs: ModelAttribute[];
  }
}
page.aModelAttrs ??= [];

const GROUP_PICTURE = 'dimindicator.png';

export function updateModelAttrsStructTree(itemId: string): void {
  const { tree, aModelAttrs, nCube } = page;
  if (!tree || tree.isFilled(itemId)) return;
  tree.replaceChildren(itemId, []);
  setStructModelAttrs(getOrderModelAtts(aModelAttrs, nCube), nCube, tree, itemId);
  tree.setFilled(itemId);
}

/**
 * By group and name. Dimensions get the group that the cube's catalogue has for them. Entries change places one by one,
 * which settles the order of those that read the same.
 */
export function getOrderModelAtts(aToSort: readonly ModelAttribute[], nCubeK: Key): ModelAttribute[] {
  const entries = aToSort.map((attribute) => ({ attribute, text: sortText(attribute, nCubeK) }));
  for (let place = 0; place < entries.length; place++)
    for (let later = place + 1; later < entries.length; later++) {
      const one = entries[place];
      const other = entries[later];
      if (one && other && other.text < one.text) [entries[place], entries[later]] = [other, one];
    }
  return entries.map(({ attribute }) => attribute);
}

function sortText(attribute: ModelAttribute, cube: Key): string {
  const [id, name, group] = attribute;
  if (!id.startsWith('DIM')) return `${group} ${name}`.toUpperCase();
  const dimension = id.split(COMMA)[2] ?? '';
  const ownGroup = groupOfDimension(dimension, cube);
  if (ownGroup === undefined) return name.toUpperCase();
  attribute[2] = ownGroup;
  return `${ownGroup} ${entryOf(dimension, page.aDimKeys[cube], page.aDimNames[cube]) ?? ''}`.toUpperCase();
}

/**
 * Groups stand in the order in which they are first met, attributes without one beside them. Those that follow each other
 * as "Sales.North" and "Sales.South" share a folder "Sales".
 */
export function setStructModelAttrs(
  aAttrKeys: readonly ModelAttribute[],
  _nCubeK: Key,
  tree: ExplorerTree,
  parentItemId: string,
): void {
  const items: ExplorerItem[] = [];
  let outer: { name: string; items: ExplorerItem[] } | undefined;
  for (const [group, children] of itemsByGroup(aAttrKeys)) {
    const [outerName, innerName, ...rest] = group.split('.');
    if (!outerName || !innerName || rest.length > 0) {
      outer = undefined;
      items.push(...(group === '' ? children : [groupFolder('GPO_', group, group, children)]));
      continue;
    }
    if (outer?.name !== outerName) {
      outer = { name: outerName, items: [] };
      items.push(groupFolder('GPOA_', group, outerName, outer.items));
    }
    outer.items.push(groupFolder('GPOJ_', group, innerName, children));
  }
  tree.add(parentItemId, items);
}

function itemsByGroup(attributes: readonly ModelAttribute[]): [group: string, items: ExplorerItem[]][] {
  const positions: number[] = [];
  const groups: string[] = [];
  const items: ExplorerItem[][] = [];
  for (const attribute of attributes) {
    const position = Search_Position_ModelAttrs(attribute, positions, groups);
    const ofGroup = items[position] ?? [];
    ofGroup.push(...attributeItem(attribute));
    items[position] = ofGroup;
  }
  return groups.map((group, position) => [group, items[position] ?? []]);
}

/** The position of the attribute's group among those that the caller has met so far; a new group is added. */
export function Search_Position_ModelAttrs(
  [, , group]: ModelAttribute,
  aGpoIAttrs: number[],
  aGpoDAttrs: string[],
): number {
  return positionOfGroup(group.trim(), aGpoIAttrs, aGpoDAttrs);
}

function groupFolder(kind: string, group: string, name: string, items: readonly ExplorerItem[]): ExplorerItem {
  return folder(kind + group, specialhtmltochars(name), items, GROUP_PICTURE);
}

function attributeItem([id, name]: ModelAttribute): ExplorerItem[] {
  const text = specialhtmltochars(name);
  if (id.startsWith('IND')) return [item(id, text, 'metric_wd.png', { tooltip: page.ML.drag_attr_to_add })];
  if (!id.startsWith('DIM')) return [];
  const members = [loadingItem(`LOAD_${id}`)];
  return [item(id, text, 'dimension_wd.png', { tooltip: page.ML.drag_dim_to_add, item: members })];
}
