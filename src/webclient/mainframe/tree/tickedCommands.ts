/** The buttons beside the parts of a cube: what is ticked below goes to a table. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import '../../common/texts/table';
import { SEPARATOR } from './node/nodeRow';
import './widget/tree';

/** The table that the buttons are for. */
export interface CommandedTable {
  /** Its page, which carries out the next command for this table. */
  page(): object;
  /** Dimensions of other cubes can't be added to it. */
  cube: unknown;
  /** Only these rows are divided by a new dimension; empty for all. */
  markedRows: string;
  /** It was told what is ticked. */
  told?(): void;
}

type TableCommand = 'EASParams' | 'mayFilter' | 'mayColPer';

/** What the table takes dates as: its own period, or a column for each. */
const PIVOT_COLUMNS = 4;

/** `tableFor` finds the table, when its page is ready for such a command. */
export function tickedCommands(tableFor: (command: TableCommand) => CommandedTable | undefined) {
  return {
    TreeAddDimension(event: Event, treeId: number, nodeId: number): void {
      const dimensions = tickedBelow(event, treeId, nodeId).slice('DIM,'.length);
      const table = tableFor('EASParams');
      if (!dimensions || !table || Number.parseInt(dimensions, 10) !== Number(table.cube)) return;
      call(table.page(), { EASParams: ['AddDim', [dimensions, 0, table.markedRows].join('_XWS_')] });
      table.told?.();
    },

    TreeAddIndicator(event: Event, treeId: number, nodeId: number): void {
      const ticked = tickedBelow(event, treeId, nodeId).slice('IND,'.length);
      const table = tableFor('EASParams');
      if (!ticked || !table) return;
      const indicators = ticked.split(SEPARATOR).map((indicator) => indicator.slice(indicator.indexOf(',') + 1));
      call(table.page(), { EASParams: ['AddInd', indicators.join('_XW_')] });
      table.told?.();
    },

    ApplyFilter(event: Event, treeId: number, nodeId: number): void {
      const filter = tickedBelow(event, treeId, nodeId);
      const table = tableFor('mayFilter');
      if (!filter || !table) return;
      call(table.page(), { mayFilter: [1, filter, -1, -1] });
      table.told?.();
    },

    /** Only days can become columns: of hours, the first one counts as the table's period. */
    TreeFDate(event: Event, treeId: number, nodeId: number, columnType: string): void {
      const [, period, first, ...others] = tickedBelow(event, treeId, nodeId).split(SEPARATOR);
      const table = tableFor('mayColPer');
      if (!period || !first || !table) return;
      const type = Number(columnType);
      const days = type === PIVOT_COLUMNS ? others.filter((date) => date.length === 'yyyy-mm-dd'.length) : [];
      const value = ['', period, first, ...(days.length > 0 ? [days.join('_XW_')] : [])].join(SEPARATOR);
      call(table.page(), { mayColPer: [1, value, 0, type, 'DDColPer', page.ML[374] ?? ''] });
      table.told?.();
    },
  };
}

function tickedBelow(event: Event, treeId: number, nodeId: number): string {
  return page.jovrelTrees[treeId]?.getCheckedNodesValues(event, nodeId) ?? '';
}
