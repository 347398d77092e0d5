/** The server has a dashboard or an analysis ready: the device takes over what the server settled, and its files. */
import type { StagePage } from '../../page';
import { isDimensionList } from '../../webclient/common/deviceFiles';
import { fsXWdownloadFileListContents } from '../foundation/download';
import { waiting } from '../messages/wait';
import { accessoryMatrix, XWrequestQueue } from '../queue/requests';
import { shownStageWith } from '../stages/frames';
import { lastRequest, rememberRequest } from '../stages/lastRequest';
import { preparation } from './backFire';
import { tellStep } from './message';
import { resetRecovery } from './recovery';

/** `prepared`: the server's page. */
export async function fetchPrepared(prepared: StagePage): Promise<void> {
  const [queued] = XWrequestQueue;
  if (!waiting.XWsplashInfo && queued) queued.accessoryText = accessoryMatrix.Listening.sys;
  if (!isDimensionList(prepared.location.href)) tellStep('Downloading additional files');
  resetRecovery();
  takeOverValues(prepared);
  const { XWsignalCallback } = preparation; // what is opened meanwhile has one of its own
  await fsXWdownloadFileListContents([...new Set(prepared.appDashboardsFileList())]);
  XWsignalCallback();
}

/** The server may have changed filters that depend on the one that the user changed. */
function takeOverValues(prepared: StagePage): void {
  const shown = shownStageWith('Stage');
  const isSameStage = shown?.nAuxStage === prepared.nAuxStage; // otherwise the one that shows is about to go
  if (!shown || !isSameStage || typeof prepared.getChangedDimensions !== 'function') return;
  const values = new Map(Object.entries(prepared.getChangedDimensions()));
  for (const id of ['inpStageParams', 'inpSecurityTag']) {
    const input = inputIn(prepared, id);
    if (input) values.set(id, input.value);
  }
  for (const [id, value] of values) {
    const input = inputIn(shown, id);
    if (input) input.value = value;
  }
  settleRequest(inputIn(shown, 'inpStageParams')?.value);
}

/** A refresh asks for what the server has made of the user's filters. Their values are escaped already. */
function settleRequest(parameters: string | undefined): void {
  const [, name, action = ''] = /^(.*?paramDim_.*?\.php\?).*?(&sactstg=.*)?$/s.exec(lastRequest() ?? '') ?? [];
  if (name && parameters) rememberRequest(name + parameters.replace(/_XWPSep_/gi, '&') + action);
}

function inputIn({ document }: Window, id: string): HTMLInputElement | null {
  return document.getElementById(id) as HTMLInputElement | null;
}
