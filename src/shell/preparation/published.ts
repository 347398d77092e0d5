/** What pages can call while the server gets something ready for the device. */
import { fireJovrelStage } from '../stages/opening/showing';
import { listenXWbackfireSignal } from './poll';
import { execActionsAfterDownloadedStageFiles } from './prepared';
import { clearXWintervals } from './timer';

export const preparing = {
  callbackForStagesWithPrevVersions: () => fireJovrelStage(),
  clearXWintervals,
  execActionsAfterDownloadedStageFiles,
  listenXWbackfireSignal,
};
