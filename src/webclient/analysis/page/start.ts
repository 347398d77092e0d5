/** The page of an analysis has loaded. */

import { type AnalysisFramesPage, page, pageWith } from '../../../page';
import { attempt } from '../../common/attempt';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { ShowMsgModal } from '../../common/looks/cubeLockedNotice';
import { isSet } from '../../common/values/flags';
import { hideCalendarDiv } from '../../filters/calendar/popup';
import { analysisTable } from '../../table/model/tablesOfPage';
import { AddAllPeriods } from '../periods/allPeriods';
import { gotoRemoveLoadingARS } from '../reports/reports';
import { setEvesMouse } from '../scrolling/rowHighlight';
import { setTableScroll } from '../scrolling/scrolling';
import { tableBox } from '../scrolling/tableParts';
import { FillJovrelTable } from '../tableBuilding/buildTable';
import { setNewNav } from '../tableBuilding/pathEntry';
import { DisBtPerTB } from '../toolbar/buttonState/analysisButtons';
import { DisNavPage, DisReportPending } from '../toolbar/buttonState/reportButtons';
import { CheckTBLoading } from '../toolbar/buttonState/toolbarButtons';
import { frameSet } from './frameSet';
import './sharedValues';

/** What fails is logged, and the rest of the page lives. */
export function Start(): void {
  const isInPhoneApp = page.sLogginFrom === 'appDashboards';
  if (!isInPhoneApp) takeOver(frameSet());
  const hasToolbar = CheckTBLoading(); // whichever loads last, toolbar or analysis, gives the buttons their state
  if (page.IsReport) keepReportDefinition();
  else attempt({ FillJovrelTable });
  if (hasToolbar) attempt({ DisBtPerTB, DisNavPage, DisReportPending });
  if (!isInPhoneApp) hideCalendarDiv();
  if (page.IsReport) page.calendarLeftMinus = 0;
  else attempt({ setNewNav, AddAllPeriods, setTableScroll, placeChart });
  if (page.bF) page.nTableTop = tableBox()?.offsetTop ?? 0;
  attempt({ setEvesMouse });
  page.bLoading = 1;
  attempt({ gotoRemoveLoadingARS });
  if (!page.IsReport) ShowMsgModal('divmsgmodal');
}

/** The window has the name of the analysis. */
function takeOver(around: AnalysisFramesPage | undefined): void {
  if (!around) return;
  around.document.title = document.title;
  page.ucfDISABLE_REPORT_EDITION = isSet(around.ucfDISABLE_REPORT_EDITION);
  page.ucfDISABLE_FAV_EDITION = isSet(around.ucfDISABLE_FAV_EDITION);
  const isTreeHidden = !isSet(around.bXShowTree ?? true); // it keeps its width
  page.calendarLeftMinus = isTreeHidden ? 0 : (pageWith<AnalysisFramesPage>(around, 'getMenuLeft')?.getMenuLeft() ?? 0);
}

/** Every request is about the page's own copy of the definition, which the table of an analysis brings. */
function keepReportDefinition(): void {
  if (fieldWithId('EASMDBack')?.value === '') setFieldValue('EASMDBack', fieldWithId('EASMD')?.value ?? '');
}

function placeChart(): void {
  const table = analysisTable();
  if (table?.bEAS && page.bGraphEASVisible) table._moveChartEAS();
}
