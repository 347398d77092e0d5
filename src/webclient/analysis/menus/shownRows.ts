/** Which rows the analysis shows, by the values of one of its columns. */
import { page } from '../../../page';
import { isInEdition } from '../../common/pageKind';
import { askForRowFilter } from '../../menus/columnDialogs/rowFilter';
import { NFV_Customized } from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import { editInPanel } from '../page/singlePageLayout';
import '../page/sharedValues';
import {
  askForReportFilter,
  type MenuElement,
  menuElement,
  SetVisibilityReport,
} from '../reports/layout/elementVisibility';
import { EASParams } from '../requests/sameWindow';
import { changeAnalysis } from './changeAnalysis';

/** The panel's section for it. */
const VISIBILITY = 2;

/** The key is that of the menu, "VDynProp_" and one of `NFV_`. Behind that for alarms stands which one: "6,12". */
export function VisCol(id: ColumnId, key: string): void {
  const [, rule = ''] = key.split('_');
  const kept: Kept = [rule, true, id, menuElement()];
  if (rule !== String(NFV_Customized)) send(kept, rule);
  else if (page.IsReport) askForReportFilter(kept, dcb_visCol_eas);
  else editInPanel(VISIBILITY, () => askForAnalysisFilter(kept));
}

/** What goes along with the question for a filter. */
type Kept = readonly [rule: string, goesOn: boolean, id: ColumnId, ofReport?: MenuElement];

function askForAnalysisFilter(kept: Kept): void {
  const [, , id] = kept;
  const table = analysisTable();
  const target = { type: table?.aColumns[id]?.nType ?? -1, id, tableId: table?.EscId ?? '' };
  askForRowFilter(target, (filter) => dcb_visCol_eas(filter, kept));
}

export function dcb_visCol_eas(filter: string, kept: Kept): void {
  send(kept, `${kept[0]},${filter}`);
}

function send([, , id, ofReport]: Kept, rule: string): void {
  const value = `${id},${rule}`;
  if (page.IsReport && isInEdition()) SetVisibilityReport(value, ofReport);
  else if (needsServer()) EASParams('Visibility', value);
  else changeAnalysis('Visibility', value);
}

/** With subtotals below each other only the server knows which rows are left. */
function needsServer(): boolean {
  const table = analysisTable();
  return Boolean(table?.bShowRowSubtotal && table._countDimensions(true, true) > 1 && !table.bTDRowInd);
}
