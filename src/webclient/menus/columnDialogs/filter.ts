/** The filters of a table, of its columns and rows, and those that hold for the whole dashboard. */
import { page, type ReportPage } from '../../../page';
import { call } from '../../common/attempt';
import { openWindowDialog } from '../../common/dialogs/opening';
import { setFieldValue } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import '../../common/menus/settings';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { rememberSubject, sendCommand } from './openDialog';
import { isReport } from './reportPage';

type Kept = readonly [command: string, target: Key];
/** In a report that is edited, an element or a section is filtered. */
type KeptInReport = Parameters<ReportPage['dcb_SetFilterRep_menuComp']>[1];

/** One of several filters that a column of a chronological table has; its number stands behind. */
const NUMBERED = 'ColTCFilter';

/** The filter is a text: indicators, period, levels and the filter itself, joined by "|". */
export function SetFilter(target: Key, filter: string, command: string, cube: Key = -1): void {
  const kept: Kept = [command, target];
  rememberSubject(kept);
  askForFilter(filter, `&CubeO=${cube}`, kept);
}

/** What is kept comes back with the answer. */
export function askForFilter(filter: string, query: string, kept: Kept | KeptInReport): void {
  setFieldValue('filterparams', `|${filter.replaceAll('\\', '_XWBS_')}`);
  const address = `${page.jsDir}filterwiz.php?Form=1&type=wiz4${query}`;
  document.forms.namedItem('filterform')?.setAttribute('action', address);
  openWindowDialog('filterwiz.php', [page.ML[654], window], kept, 380, 600, dlgCallBackFilter, null, page.jsDir);
}

/** All filter dialogs answer here: the levels, "|" and the filter. */
export function dlgCallBackFilter(answer: string, kept: Kept | KeptInReport): void {
  if (!answer) return;
  if (isReport()) {
    call(window, { dcb_SetFilterRep_menuComp: [answer, kept as KeptInReport] });
    return;
  }
  sendFilter(answer, kept as Kept);
}

function sendFilter(answer: string, kept: Kept): void {
  const [command, target] = kept;
  const [levels = '', escaped = ''] = answer.split('|');
  const filter = escaped.replaceAll('_XWSPipe_', '|').replaceAll('_XWSAmp_', '&');
  const value = `${levels}_XWSep_${filter}`;
  if (command.startsWith(NUMBERED)) {
    sendCommand(kept, NUMBERED, `${target}_XWSep_${command.slice(NUMBERED.length)}_XWSep_${value}`);
  } else if (command === 'RowFilter' || command === 'ColumnFilter') {
    sendCommand(kept, command, `${target}_XWSep_${value}`);
  } else if (command === 'FilterTable' && !isDesigning()) sendCommand(kept, command, value);
  else if (command === 'GDims') call(window, { applyGlobalFilters: [levels, filter] });
  else call(window, { StgParams: [String(target), command, value, 1] });
}
