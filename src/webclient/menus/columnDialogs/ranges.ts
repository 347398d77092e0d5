/** The ranges that group the rows of a table by the values of one of its columns. */
import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import { menuTarget } from '../menuTarget';
import { clientPage, isLoading, openDialog, sendCommand } from './openDialog';

/** Where the panel beside an analysis has them. */
const SECTION = 7;

const DESCRIBING: readonly number[] = [
  codes.NFT_None,
  codes.NFT_Dimension,
  codes.NFT_Period,
  codes.NFT_Row_Indicator,
  codes.NFT_Ranges,
];

export function Ranges(): void {
  if (isLoading()) return;
  if ((window as unknown as StagePage).bNewEas) {
    call(window, { showEasPropsLayout: ['155', '', ''] });
    call(window, { expandPropsLayout: [SECTION] });
    return;
  }
  const { ML } = page;
  const [ids, names, ranges] = isAnalysis() ? rangesOfAnalysis() : rangesOfMenu();
  openDialog({
    address: clientPage('ranges.htm'),
    size: [400, 400],
    given: [ML[508], window, ML, ids, names, ranges],
    kept: [],
    onAnswer: dcb_Ranges_utils,
  });
}

export function dcb_Ranges_utils(answer: string, kept: readonly unknown[] = []): void {
  sendCommand(kept, 'Ranges', answer);
}

/** Whether the column describes the rows, as the server's page tells. Links to dashboards do so only where asked for. */
export function IsDimensionDesc(tableId: string, column: ColumnId, orStageLink = false): boolean {
  const type = Number(columnSetting(tableId, column, 'type') ?? codes.NFT_None);
  return DESCRIBING.includes(type) || (orStageLink && type === codes.NFT_Scenario);
}

/** The columns with values, and the ranges as they are. */
type Ranged = [ids: readonly ColumnId[], names: Partial<Record<ColumnId, string>>, ranges: string];

function rangesOfAnalysis(): Ranged {
  const table = analysisTable();
  if (!table) return [[], {}, ''];
  return [table._getInfoWindow('colsidsind'), table._getInfoWindow('colsnamind'), table.sRanges];
}

function rangesOfMenu(): Ranged {
  const { tableId } = menuTarget();
  const columns = (tableSetting(tableId, 'columns') ?? []) as readonly ColumnId[];
  const ids = columns.filter((id) => !IsDimensionDesc(tableId, id, true));
  const names = Object.fromEntries(ids.map((id) => [id, String(columnSetting(tableId, id, 'name') ?? '')]));
  return [ids, names, String(tableSetting(tableId, 'ranges') ?? '')];
}
