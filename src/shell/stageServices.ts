/** What the dashboard shown tells the app's page. */
import { page } from '../page';

declare module '../page' {
  interface PageState {
    /** The dimension filters of the dashboard shown, written by it. */
    currentDimsFilters: string;
  }
}
page.currentDimsFilters ??= '';

interface StageInfo {
  /** 0 for a dashboard that was not made with the web designer. */
  bIsWDScs?: number;
  /** 1 for a dashboard that carries its data with it. */
  bOffline?: number;
}

/** The dashboard shown, as it last reported. */
export const stageInfo: StageInfo = {};

/** A dashboard has started. What its report leaves out stays as it was. */
export function switchToXWFrame({ bIsWDScs, bOffline }: StageInfo = {}): void {
  stageInfo.bIsWDScs = bIsWDScs ?? stageInfo.bIsWDScs;
  stageInfo.bOffline = bOffline ?? stageInfo.bOffline;
}
