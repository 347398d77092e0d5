/** Opens a table of the dashboard as an analysis, in a window of its own, where the command goes on. */
import { page } from '../../../page';
import { EASParamsJS } from '../../chart/requests/requests';
import { maximizeWindow } from '../../common/looks/geometry';
import { isDesigning } from '../../common/pageKind';
import { sendWith } from '../../common/requests/forms';
import { windowName } from '../../common/windows/windowName';
import '../lifeCycle/thisStage';
import { postIntoWindow } from '../posts/newWindows';
import { analysisDefinition, FIELDS, isStagePage, withFields } from './definition';
import { getVisibleTable } from './shownCopy';
import { targetTable } from './target';

declare module '../../../page' {
  interface PageState {
    /** The page that shows analyses. */
    sEASmain: string;
  }
}
page.sEASmain ??= 'easmain2.php';

/** "Excel" exports the table instead. */
export function EASParamsNW(word: string, value: string): void {
  if (EASParamsJS(word, value)) return;
  const tableId = targetTable();
  const shownId = getVisibleTable(tableId);
  const fields = { EASMD: definitionFor(word, tableId, shownId), EASOption: word, EASNewValue: value };
  const isExport = word === 'Excel';
  const features = `toolbar=no,status=no,resizable=yes,scrollbars=no,menubar=${isExport ? 'yes' : 'no'}`;
  const address = isExport ? 'easmain.php?harluneRequest=true' : page.sEASmain || 'easmain.php';
  const opened = sendWith(fields, () => {
    return postIntoWindow((isDesigning() ? '' : '../../') + address, windowName(), features);
  });
  if (isExport && opened) maximizeWindow(opened);
}

function definitionFor(word: string, tableId: string, shownId: string): string {
  const changes: Record<number, string> = {};
  if (isStagePage()) {
    changes[FIELDS.showsFilter] = '1';
    if (shownId !== tableId) changes[FIELDS.editionMode] = '0';
  }
  if (word === 'RowNavEAS') changes[FIELDS.asChart] = '0';
  if (word === 'RowNavEASChart') changes[FIELDS.chartView] = '1';
  return withFields(analysisDefinition(shownId), changes);
}
