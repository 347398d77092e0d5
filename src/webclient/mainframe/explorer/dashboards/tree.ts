/** The tree of dashboards. */
import { page } from '../../../../page';
import { getMultLanFrase } from '../../../common/phrases';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';
import { TreeClick } from '../clicks';
import { addExplorerTree, labelMarkup } from '../explorerTree';
import { starOf } from '../favourites/star';
import { addToolbar, closeButton, refreshButton } from '../layout/toolbar';
import { stagePage } from '../stagePages';
import { fillDesignerMenus } from './designerMenus';
import { dashboardGroups, groupLabel, type ListedDashboard } from './groups';

export function bodyTreeStgs(): void {
  addToolbar('StgToolbar', 0, [refreshButton(true), closeButton]);
  addExplorerTree('stage', { fill: initTreeStg, click: TreeClick });
}

function initTreeStg(): TreeNodeRow[] {
  const groups = dashboardGroups();
  fillDesignerMenus(groups);
  return groups.map(({ name, dashboards }) =>
    nodeRow({ name: labelMarkup(groupLabel(name)), children: dashboards.map(dashboardRow), key: 'GST' }),
  );
}

/** In the designer, a click on a dashboard that the person may change opens it to be changed. */
function dashboardRow({ key, name, isOwn, isEditable }: ListedDashboard): TreeNodeRow {
  return nodeRow({
    name: labelMarkup(getMultLanFrase(name)),
    dragValue: `STA,${stagePage(key)}`,
    ...(isOwn && { image: starOf('STA,', key) }),
    key: page.bWebDesigner && isEditable ? 'STG,2' : 'STG,0',
  });
}
