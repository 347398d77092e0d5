/** What the toolbar of an analysis offers by name to its own markup and to the frames around it. */
import type { AnalysisFramesPage } from '../../../page';
import { GoEvent, GoHelp, SetCellDD } from './buttons';
import { ConfigTB, dcb_ConfigTB_xylartoolbarN } from './configuration';
import { TBKeyDown } from './escapeKey';
import { ExportToExcel, exportSendExcel, showMenuExportSendExcel } from './exportMenu';
import { NewEAS } from './newAnalysis';
import { prepareOwnPage } from './ownPage';
import { frames } from './pagesAround';
import { GetPrintTable, Print } from './printing';
import { MoveTB, TimerMoveTB } from './rows';
import { EditionMode, GetReportMD, SaveTB } from './saveAndEditReport';
import { CheckLoadingEAS, OnStart } from './starting';
import { setML } from './tooltips';

type Source = ConstructorParameters<AnalysisFramesPage['DragEvent']>;

/** A button can be dragged to the analysis: both lie in frames of the page that moves it. */
function DragEvent(...source: Source): void {
  if (frames) new frames.DragEvent(...source);
}

export const analysisToolbar = {
  CheckLoadingEAS,
  ConfigTB,
  DragEvent,
  EditionMode,
  ExportToExcel,
  GetPrintTable,
  GetReportMD,
  GoEvent,
  GoHelp,
  MoveTB,
  NewEAS,
  OnStart,
  Print,
  SaveTB,
  SetCellDD,
  TBKeyDown,
  TimerMoveTB,
  dcb_ConfigTB_xylartoolbarN,
  exportSendExcel,
  prepareOwnPage,
  setML,
  showMenuExportSendExcel,
};
