/** The buttons beside the parts of a cube: what is ticked below goes to the table that the explorer was opened for. */
import { page, type StagePage } from '../../../../page';
import { addActions } from '../../../common/actions/table';
import { tableSetting } from '../../../data/stageState/tableSettings';
import { SEPARATOR } from '../../tree/node/nodeRow';
import { stageWith } from '../neighbours';

/** What the table takes dates as: its own period, or a column for each. */
const PIVOT_COLUMNS = 4;

addActions({ TreeAddDimension, TreeAddIndicator, ApplyFilter, TreeFDate });

/** Dimensions of another cube than the table's can't be added. */
function TreeAddDimension(event: Event, treeId: number, nodeId: number): void {
  const ticked = tickedBelow(event, treeId, nodeId).slice('DIM,'.length);
  const stage = stageWith('EASParams');
  const cube = (stage && tableSetting(stage.LastTableEASTree ?? '', 'cube', stage)) ?? -1;
  if (ticked && stage && Number.parseInt(ticked, 10) === Number(cube))
    tableOf(stage).EASParams?.('AddDim', `${ticked}_XWS_0_XWS_`);
}

function TreeAddIndicator(event: Event, treeId: number, nodeId: number): void {
  const ticked = tickedBelow(event, treeId, nodeId).slice('IND,'.length);
  const stage = stageWith('EASParams');
  if (!ticked || !stage) return;
  const indicators = ticked.split(SEPARATOR).map((indicator) => indicator.slice(indicator.indexOf(',') + 1));
  tableOf(stage).EASParams?.('AddInd', indicators.join('_XW_'));
}

function ApplyFilter(event: Event, treeId: number, nodeId: number): void {
  const filter = tickedBelow(event, treeId, nodeId);
  const stage = stageWith('mayFilter');
  if (filter && stage) tableOf(stage).mayFilter?.(1, filter, -1, -1);
}

/** Only days can become columns: of hours, the first one counts as the table's period. */
function TreeFDate(event: Event, treeId: number, nodeId: number, columnType: string): void {
  const [, period, first, ...others] = tickedBelow(event, treeId, nodeId).split(SEPARATOR);
  const stage = stageWith('mayColPer');
  if (!period || !first || !stage) return;
  const days = Number(columnType) === PIVOT_COLUMNS ? others.filter((date) => date.length === 'yyyy-mm-dd'.length) : [];
  const value = ['', period, first, ...(days.length > 0 ? [days.join('_XW_')] : [])].join(SEPARATOR);
  tableOf(stage).mayColPer?.(1, value, 0, Number(columnType), 'DDColPer', page.ML[374] ?? '');
}

function tickedBelow(event: Event, treeId: number, nodeId: number): string {
  return page.jovrelTrees[treeId]?.getCheckedNodesValues(event, nodeId) ?? '';
}

/** The dashboard's next command goes to the table. */
function tableOf(stage: StagePage): StagePage {
  stage.TDOption = `${stage.LastTableEASTree}Option`;
  stage.TDValue = `${stage.LastTableEASTree}Value`;
  return stage;
}
