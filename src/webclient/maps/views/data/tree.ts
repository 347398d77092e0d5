/** From items with links between them to items with others below them. */
import { group } from 'd3-array';
import { logFailure } from '../../../common/log';
import type { MapViewData, MapViewItem } from './items';

/** The items below the one at that position; each gets those below it as its `children`. */
export function getNodeSourceLevel_X(
  data: Pick<MapViewData, 'nodes' | 'links'>,
  level: number,
): MapViewItem[] | undefined {
  try {
    const { nodes, links } = data;
    const targets = group(links, ({ source }) => source);
    const below = (position: number): MapViewItem[] =>
      (targets.get(position) ?? []).flatMap(({ target }) => {
        const item = nodes[target];
        if (!item) return [];
        const children = below(target);
        if (children.length > 0) item.children = children;
        return item;
      });
    return below(level);
  } catch (error) {
    logFailure('getNodeSourceLevel_X', error);
    return undefined;
  }
}
