import { type AnalysisFramesPage, page, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { setDisabled, setPicture } from './buttonState/elements';
import { analysis, analysisWith, frames, isReport } from './pagesAround';
import './scrolling';
import { nameExports } from './tooltips';

declare module '../../../page' {
  interface PageState {
    /** "DisBtPerTB" on a toolbar whose buttons the analysis is to set before anything else. */
    reload_js_start: string;
  }
}
page.reload_js_start ??= '';
page.bLoading ??= 0;

/** In the app the rows jump: there each step takes long. */
const STEP_IN_APP = 28;

/** The toolbar has loaded. It and the analysis load at the same time, and the later one sets the buttons. */
export function OnStart(): void {
  if (page.reload_js_start === 'DisBtPerTB') analysisWith('DisBtPerTB')?.DisBtPerTB();
  page.bLoading = 1;
  if (CheckLoadingEAS()) {
    analysisWith('DisBtPerTB')?.DisBtPerTB();
    analysisWith('DisNavPage')?.DisNavPage();
    analysisWith('DisReportPending')?.DisReportPending();
  }
  pageWith<AnalysisFramesPage>(frames, 'resize_newTB')?.resize_newTB();
  const from = frames?.sLogginFrom;
  page.nStepMoveTB = from === 'appDashboards' || from === 'appEASOffline' ? STEP_IN_APP : 1;
  if (from === 'appDashboards') disableConfiguration();
  if (isReport()) nameExports(page.ML);
  frames?.frametoolbar_load?.();
}

/** Whether the analysis has loaded. */
export function CheckLoadingEAS(): boolean {
  return Boolean(Number(analysis()?.bLoading));
}

function disableConfiguration(): void {
  const image = GetElementWithId('imgConfig');
  if (!image) return;
  setDisabled(image, true);
  setPicture(image, 'toolbar_edit_toolbar_0.png');
}
