/** Asks the server what a repository needs on the device. */
import { isSet } from '../../webclient/common/values/flags';
import { server } from '../addresses';
import { device } from '../device';
import { appWord } from '../messages/words';
import { LONGEST_WORK_MS } from '../reachability';
import type { ReplyList } from '../reply';
import { StartFailure } from '../signIn/startFailure';
import { isFiltersAndSkeletonSupported } from '../stages/skeletons/known';

/** What the server says about a page that the app asks for. */
export interface CheckReply {
  error?: boolean;
  /** Paths of files to download. */
  fileList?: ReplyList;
  /** Further pages to ask in the same way, each with the function that its reply calls. */
  frames?: ReplyList;
  framesCallbacks?: ReplyList;
  /** The skeleton of the first dashboard, and the version of the client that exported that. */
  skeletonStage?: string;
  stageVersion?: number;
  /** The path of the page that gets the first dashboard ready, whose name that page has. */
  backFire?: string;
}

export interface Gathered extends Pick<CheckReply, 'skeletonStage' | 'stageVersion' | 'backFire'> {
  /** Each path once, in the order in which the server named them first. */
  files: Set<string>;
  /** The first dashboard, such as "JOVREL_STAGE_12.php". */
  defaultStage: string;
}

/** Rejects when one of the pages gives no usable answer, or when the signal ends the start. */
export async function gatherFiles(
  address: string,
  signal: AbortSignal,
  callback = 'fillXWfileListSackCallback',
): Promise<Gathered> {
  const isDirect = address.includes('check.php?') && isFiltersAndSkeletonSupported();
  return gatherFrom(await ask(isDirect ? `${address}&bDirectDash=1` : address, callback, signal), signal);
}

/** The same where the server has answered already. */
export async function gatherFrom(answer: CheckReply, signal: AbortSignal): Promise<Gathered> {
  const gathered: Gathered = { files: new Set(), defaultStage: '' };
  await take(answer);
  return gathered;

  async function take(reply: CheckReply): Promise<void> {
    if (isSet(reply.error))
      throw new StartFailure(appWord('Server failed to fulfill an apparently valid request'), appWord('Server Error'));
    for (const file of Object.values(reply.fileList ?? [])) gathered.files.add(file);
    const { skeletonStage, stageVersion, backFire, frames, framesCallbacks } = reply;
    if (skeletonStage) Object.assign(gathered, { skeletonStage, stageVersion });
    if (backFire) {
      gathered.backFire = backFire;
      gathered.defaultStage ||= backFire.includes('/') ? backFire.slice(backFire.lastIndexOf('/') + 1) : '';
    }
    const callbacks = Object.values(framesCallbacks ?? []);
    await Promise.all(
      Object.values(frames ?? []).map(async (frame, at) =>
        take(await ask(server.XWsourceDirPath + frame, callbacks[at] ?? '', signal)),
      ),
    );
  }
}

async function ask(address: string, callback: string, signal: AbortSignal): Promise<CheckReply> {
  try {
    const reply = await device.web.callback(address, callback, { signal, timeoutMs: LONGEST_WORK_MS });
    return (reply ?? {}) as CheckReply;
  } catch (error) {
    if (signal.aborted) throw error;
    throw new StartFailure('\nThere was a problem while launching Default Stage', undefined, { cause: error });
  }
}
