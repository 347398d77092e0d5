/** A dashboard that is made into a document: once it is painted, the page around it takes its markup. */
import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { parentPage } from '../../common/parentPage';
import '../../common/pageKind';
import '../../common/valuesOfLaterFeatures';

/** Where the page lies whose pictures the server has drawn already. */
const DRAWN = '../../../';

export function InitializeExportDash(): void {
  page.IsEAS = 0;
  page.bExportDash = true;
  call(window, { initializeTableFilterMD: [null] });
  const { loadGraphTrend, initializeGraphTrend } = window as unknown as StagePage;
  const placePictures = page.jsDir === DRAWN ? loadGraphTrend : initializeGraphTrend;
  if (placePictures) placePictures();
  else returnExportDash();
}

/** The pictures in its tables are there. */
export function returnExportDash(): void {
  const around = parentPage();
  if (around && 'HTMLString' in around) around.HTMLString = document.documentElement.outerHTML;
  call(around, { SavePDFStage: [] });
  page.bExportDash = false;
}
