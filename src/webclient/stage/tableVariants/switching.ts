/** Shows other indicators or dimensions in tables. */
import { page } from '../../../page';
import { runClickOf } from '../../common/actions/painted';
import { GetElementWithId } from '../../common/elements';
import { isPosting, onceSilent } from '../../common/requests/framePosts';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { LOADED, NOT_REQUESTED } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { endUnseenChoice } from '../masterFilter/selecting';
import { GetTargetName } from '../posts/updateFrame';
import { setJovrelTable2 } from '../tables/dataArrival';
import { onclickTable_CI } from './copies';
import { showHideEnlTableFilter } from './filterPanels';
import { noteRows } from './lastRows';
import { drawCellCharts, setChangeInd } from './requests';

declare module '../../../page' {
  interface PageState {
    /** What was chosen last, between two "_": slide shows leave out charts that show something else. */
    lastChangeIndDim: string;
    /** The server is asked for what a table shows instead when it is chosen; otherwise the page has it. */
    dashTDENLByDemand: boolean;
  }
}
page.lastChangeIndDim ??= '';
page.dashTDENLByDemand ??= true;
takeSwitchesAsTexts('dashTDENLByDemand');

/**
 * Shows another indicator, by its key, or another dimension in tables and maps: "3_2_0" (cube and dimension) in the place
 * of the first one, "3_2_1" of the first pivot. The clicked element may name the indicator's column.
 */
export function ChangeInd(request: Key, componentIds: readonly string[], clicked?: Element): void {
  page.lastChangeIndDim = `_${request}_`;
  const changed = componentIds.flatMap((id) => {
    const table = id.startsWith('TD') ? tableWithId(id) : undefined;
    if (table?.nDataFromGJD === LOADED && isPosting(GetTargetName())) {
      // The answer may bring the table anew, as it was before.
      onceSilent(GetTargetName(), () => ChangeInd(request, [id], clicked));
      return [];
    }
    if (table) return switchTable(table, id, String(request), clicked) ?? [];
    followInMap(id, request);
    return [];
  });
  if (!page.dashTDENLByDemand || changed.length === 0) return;
  setChangeInd(
    changed.map(({ variant }) => variant),
    changed.map(({ tableId }) => tableId),
  );
}

/** What the server has to bring. A table with its data in the page fills itself, at once or when they have come. */
function switchTable(
  table: cJovrelTable,
  tableId: string,
  request: string,
  clicked: Element | undefined,
): { tableId: string; variant: string } | undefined {
  noteRows(table, tableId);
  const before = table._getExecOrigDimInd();
  const isDimension = request.includes('_');
  const isChanged = isDimension ? table._ExecDimsChange(request) : table._ExecIndsChange(request, clicked);
  const variant = table._getExecOrigDimInd();
  if (!isChanged || variant === before) return undefined;
  if (isDimension) table.indexTableID = `${tableId}_${request}`;
  table._updateInputMD();
  if (table.nDataFromGJD === LOADED) setJovrelTable2(tableId);
  if (isDimension) endUnseenChoice(tableId, table._getInfoWindow('aDims'));
  if (table.nDataFromGJD !== NOT_REQUESTED) return undefined;

  onclickTable_CI(tableId, before, variant);
  showHideEnlTableFilter(tableId, variant);
  if (!page.dashTDENLByDemand && table.bHaveGraphTrend) showSuppliedCopy(table, `${tableId}_${request}`);
  return { tableId, variant };
}

function showSuppliedCopy(table: cJovrelTable, id: string): void {
  const box = GetElementWithId(`D${id}`);
  if (box?.style.display === 'none') box.style.display = '';
  drawCellCharts(table, id);
}

/** The server's page says what a click on the map's entry does. */
function followInMap(id: string, request: Key): void {
  const entry = GetElementWithId(`${id}_${request}_CI`);
  if (entry && id.startsWith('MAP')) runClickOf(entry);
}
