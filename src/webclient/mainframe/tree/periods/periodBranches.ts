import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import { sameKey } from '../../../common/values/sameKey';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import type { JovrelTreeNode } from '../node/node';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../node/nodeRow';
import type { JovrelTree } from '../widget/tree';
import { formatOf, type PeriodBranch, readBranch } from './branch';
import { calendarRows, type WeekCount } from './calendarDates';
import { YEAR } from './catalogue';
import { listedRows } from './listedDates';

const ALL_PERIODS = '-99';

/** The periods of a cube, and their dates down to hours, which the page makes itself when a branch is opened. */
export const periodBranches = {
  updatePeriodTree(this: JovrelTree, _id: number, node: JovrelTreeNode): void {
    const rows = node.full === 0 ? rowsBelow(node.key) : undefined;
    if (!rows) return;
    node.addNodes(this.registerNodes(rows));
    node.updateChildrenLevel();
    node.full = 1;
  },
};

/** Nothing where the page has no dates: the next opening tries again. */
export function rowsBelow(key: string, weeks?: WeekCount): TreeNodeRow[] | undefined {
  const [root = '', period] = key.split('_');
  const kind = root.slice(0, 3);
  if (period === undefined) return periodRows(kind, root.slice(3));
  if (period === ALL_PERIODS)
    return [nodeRow({ type: 'Drag', name: page.ML[431], dragValue: `${kind},${period}`, key: `ALLP_${key}` })];
  const branch = readBranch(key);
  if (!branch) return undefined;
  const dates = branch.isListed ? listedRows(branch) : calendarRows(branch, weeks);
  return dates && branch.part === 'period' ? [...movingPeriods(branch), ...dates] : dates;
}

function periodRows(kind: string, cube: string): TreeNodeRow[] {
  const apply = ['images/sub_aplicar.gif|374|TreeFDate|-1', 'images/sub_aperiodotabla.gif|685|TreeFDate|4'];
  const rows = (page.aPeriodKeys[cube] ?? []).map((period, index) =>
    nodeRow({
      name: specialhtmltochars(getMultLanFrase(page.aPeriodDescs[cube]?.[index] ?? '')),
      key: `${kind}${cube}_${period}`,
      ...(kind === 'PER' && { image: apply.join(SEPARATOR) }),
    }),
  );
  if (kind === 'PER' && !sameKey(page.aTCubes[cube], 0))
    rows.push(nodeRow({ name: page.ML[431], key: `${kind}${cube}_${ALL_PERIODS}` }));
  return rows;
}

/** Periods that move with the calendar, and a range. */
function movingPeriods({ key, kind, cube, period, isListed }: PeriodBranch): TreeNodeRow[] {
  if (!page.bShowCurRelRange) return [];
  const row = (name: string, value: string): TreeNodeRow =>
    nodeRow({ type: 'Drag', name, dragValue: `${kind},${value}`, key: `YEAR_${key}` });
  const hasRelative = !isListed && Number(period) !== YEAR;
  return [
    row(page.ML[71], `Current_${period}`),
    ...(hasRelative ? [row(page.ML[72], `CurrentRelative_${period}`)] : []),
    row(page.ML[230], `Range_${period}_${formatOf(cube, period) ?? 'yyyy'}`),
  ];
}
