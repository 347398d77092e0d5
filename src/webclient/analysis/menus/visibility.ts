/** Which rows the analysis shows, by the values of one of its columns. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { holdsData } from '../../menus/columnDialogs/exchange';
import { askForRowFilter } from '../../menus/columnDialogs/rowFilter';
import { NFV_Customized } from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/values';
import { EASParams } from '../requests/sameWindow';
import { changeAnalysis } from './changes';

/** The panel's section for it. */
const VISIBILITY = 2;

/** The key is that of the menu, "VDynProp_" and one of `NFV_`. Behind that for alarms stands which one: "6,12". */
export function VisCol(id: ColumnId, key: string): void {
  const [, rule = ''] = key.split('_');
  if (rule !== String(NFV_Customized)) {
    send(id, rule);
  } else if (page.bNewEas && !page.IsReport) {
    call(window, { expandPropsLayout: [VISIBILITY] });
  } else {
    const table = analysisTable();
    const target = { type: table?.aColumns[id]?.nType ?? -1, id, tableId: table?.EscId ?? '' };
    askForRowFilter(target, dcb_visCol_eas);
  }
}

function dcb_visCol_eas(filter: string, { id }: { id: ColumnId }): void {
  send(id, `${NFV_Customized},${filter}`);
}

/** With subtotals below each other only the server knows which rows are left. */
function send(id: ColumnId, rule: string): void {
  const table = analysisTable();
  const needsServer = table?.bShowRowSubtotal && table._countDimensions(true, true) > 1 && !table.bTDRowInd;
  const change = holdsData(table) && needsServer ? EASParams : changeAnalysis;
  change('Visibility', `${id},${rule}`);
}
