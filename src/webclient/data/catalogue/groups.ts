/** The groups under which dimensions and the attributes of indicators are offered. */
import { page } from '../../../page';
import './attributes';
import type { Key } from './cubes';
import './cubes';
import { entryOf } from './keyedLists';

/** The name of the dimension's group, empty for none. Nothing where the cube lacks the dimension. */
export function groupOfDimension(dimension: Key, cube: Key): string | undefined {
  return entryOf(dimension, page.aDimKeys[cube], page.aDimGroups[cube])?.trim();
}

/** The same for an attribute of indicators. */
export function groupOfAttribute(attribute: Key): string | undefined {
  return entryOf(attribute, page.aAttrIndsK, page.aAttrIndsG)?.trim();
}

/**
 * The position of the dimension's group among those that the caller has met so far; a new group is added. -1 where the
 * cube lacks the dimension.
 */
export function Search_Position(dimension: Key, positions: number[], groupNames: string[], cube: Key): number {
  const group = groupOfDimension(dimension, cube);
  return group === undefined ? -1 : positionOfGroup(group, positions, groupNames);
}

/** The same for an attribute of indicators. */
export function Search_Position_Attr(attribute: Key, positions: number[], groupNames: string[]): number {
  const group = groupOfAttribute(attribute);
  return group === undefined ? -1 : positionOfGroup(group, positions, groupNames);
}

/** Where a group stands among those that were met so far; a new one is added. */
export function positionOfGroup(group: string, positions: number[], groupNames: string[]): number {
  const known = positions[groupNames.indexOf(group)];
  if (known !== undefined) return known;
  positions.push(positions.length);
  return groupNames.push(group) - 1;
}
