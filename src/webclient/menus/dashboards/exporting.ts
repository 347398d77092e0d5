/** A dashboard that is made into a document: once it is painted, the page around it takes its markup. */
import { page } from '../../../page';
import { attempt, call } from '../../common/attempt';
import '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import { initializeTableFilterMD } from '../../filters/tablePanels/building';
import { initializeGraphTrend } from '../../stage/cellPictures/asking';
import { BESIDE_PICTURES, loadGraphTrend } from '../../stage/cellPictures/placing';
import { markupWithAllRows } from '../../table/body/longTables/longTables';

export function InitializeExportDash(): void {
  page.IsEAS = 0;
  page.bExportDash = true;
  attempt({ initializeTableFilterMD });
  if (page.jsDir === BESIDE_PICTURES) loadGraphTrend();
  else initializeGraphTrend();
}

/** The pictures in its tables are there. */
export function returnExportDash(): void {
  const around = parentPage();
  if (around && 'HTMLString' in around) around.HTMLString = markupWithAllRows();
  call(around, { SavePDFStage: [] });
  page.bExportDash = false;
}
