/** The dashboard that is open in the workspace, as the designer knows it. */
import type { DesignerPage } from '../../../page';
import { pageWith } from '../../../page';
import { isEmptyFrame } from '../../common/requests/hiddenFrames';
import { frameElement, valuesOf } from '../mainPage/frames';

/** It has no number yet before it is saved for the first time. */
export const NEW_STAGE = -1;

/** The page in the dashboard's frame, when it can take commands. */
export function designerFrame(): DesignerPage | undefined {
  return pageWith<DesignerPage>(frameElement('mainFrame')?.contentWindow, 'StgParams');
}

/** Whether it is there or on its way. People may have gone on to a page that is no dashboard of the designer's. */
export function isDesignComing(): boolean {
  const frame = frameElement('mainFrame');
  if (!frame || isEmptyFrame(frame) || designerFrame()) return true;
  return frame.contentDocument?.readyState !== 'complete';
}

/** 0 where no dashboard is open. */
export function stageNumber(): number {
  return Number.parseInt(String(valuesOf('mainFrame')?.nAuxStage), 10) || 0;
}
