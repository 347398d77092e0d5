/** After a save the server draws the dashboard for the list of its versions. */

import { logFailure } from '../../../common/log';
import { requestCallback } from '../../../common/requests/callbackRequests';
import { backupsTab, reloadDetailsRestoreTab } from './list';

/** `fileName`: passed on to the server. */
export async function genDashThumbnail(stage: number | string, fileName = ''): Promise<void> {
  const fields = { nStageKey: String(stage), nameFileFillStageMD: fileName };
  try {
    retrieveDashThumbnail(await requestCallback('gen_dash_thumbnail.php', 'retrieveDashThumbnail', fields));
  } catch (error) {
    logFailure('genDashThumbnail', error); // the list stays as it was
    backupsTab()?.progressOff();
  }
}

export function retrieveDashThumbnail(_reply: unknown): void {
  reloadDetailsRestoreTab();
}
