/** The tree of dashboards. */
import { isInWorkspace } from '../../../common/pageKind';
import { stagePage } from '../../../common/requests/stagePages';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import type { Key } from '../../../data/catalogue/cubes';
import { addToolbar } from '../../tree/around/toolbar';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';
import { TreeClick } from '../clicks';
import { addExplorerTree, spacedLabel } from '../explorerTree';
import { starsOf } from '../favourites/star';
import { closeButton, refreshButton } from '../layout/toolbar';
import { fillDesignerMenus } from './designerMenus';
import { dashboardGroups, EDITABLE, groupLabel, type ListedDashboard } from './groups';

export function bodyTreeStgs(): void {
  addToolbar('StgToolbar', 0, [refreshButton(true), closeButton]);
  addExplorerTree('stage', { fill: initTreeStg, click: TreeClick });
}

export function initTreeStg(): TreeNodeRow[] {
  const groups = dashboardGroups();
  fillDesignerMenus(groups);
  const starOf = starsOf('STA,');
  return groups.map(({ name, dashboards }) =>
    nodeRow({
      name: spacedLabel(groupLabel(name)),
      children: dashboards.map((dashboard) => dashboardRow(dashboard, starOf)),
      key: 'GST',
    }),
  );
}

/** In the designer, a click on a dashboard that the person may change opens it to be changed. */
function dashboardRow({ key, name, isOwn, type }: ListedDashboard, starOf: (key: Key) => string): TreeNodeRow {
  return nodeRow({
    name: spacedLabel(getMultLanFrase(name)),
    dragValue: `STA,${stagePage(key)}`,
    ...(isOwn && { image: starOf(key) }),
    key: `STG,${type === EDITABLE && !isInWorkspace() ? 0 : type}`,
  });
}
