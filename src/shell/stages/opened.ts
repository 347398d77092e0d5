import { shareValues } from '../../page';
import { isDimensionList, stageNumber } from '../../webclient/common/device/deviceFiles';
import { stagePage } from '../../webclient/common/requests/stagePages';
import { Latest } from '../latest';
import { rememberRequest } from './refreshRequest';

const NOTHING = {
  /** The request for a dashboard that was opened last, such as "JOVREL_STAGE_12.php", perhaps with parameters. */
  XWstageName: '',
  /** Dashboards as they are kept: the one that shows, the one before it, and the one that the app starts with. */
  XWcurrentStage: '',
  XWpriorStage: '',
  XWdefaultStage: '',
  /** The request for an analysis that was opened last. */
  XWcurrentEAS: '',
  XWeasKey: 0,
  /** Where the device keeps what was asked for last, whether it is there or not. */
  XWlocalURL2Go: '',
  /** The server's page that gets the dashboard ready, to be loaded once the dashboard shows. Empty for none. */
  backFireUrl: '',
};

/** What the app has open, and what it is about to open. */
export const opened = { ...NOTHING };
shareValues(opened, 'XWstageName', 'XWcurrentStage', 'XWpriorStage', 'XWdefaultStage');
shareValues(opened, 'XWcurrentEAS', 'XWeasKey', 'XWlocalURL2Go', 'backFireUrl');

/** While a dashboard starts, the user may go on to the next one, or leave. */
export const openings = new Latest();

export function forgetOpened(): void {
  openings.begin();
  Object.assign(opened, NOTHING);
}

/** A filter's list is a part of the dashboard that shows. */
export function noteOpened(request: string): void {
  if (isDimensionList(request)) return;
  openings.begin();
  opened.XWstageName = request;
  rememberRequest(request);
  noteShown(request);
}

/** The dashboard that showed becomes the one before. */
export function noteShown(request: string): void {
  const number = stageNumber(request);
  const stage = stagePage(number);
  if (!number || isDimensionList(request) || stage === opened.XWcurrentStage) return;
  opened.XWpriorStage = opened.XWcurrentStage;
  opened.XWcurrentStage = stage;
}

export interface StageInfo {
  /** 0 for a dashboard that was not made with the web designer. */
  bIsWDScs?: number;
  /** 1 for a dashboard that carries its data with it. */
  bOffline?: number;
}

/** The dashboard that shows, as it last reported. */
export const stageInfo: StageInfo = {};
shareValues({ stageInfo }, 'stageInfo');
