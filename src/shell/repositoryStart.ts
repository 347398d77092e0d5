import { addURLDate, server, XWuserDirPath } from './addresses';
import { device } from './device';
import { tellFailure } from './messages/failures';
import { preparation } from './preparation/backFire';
import { execActionsAfterDownloadedStageFiles, startPoll } from './preparation/poll';
import { ableToContact } from './reachability';
import { repository } from './repository';
import { opened } from './stages/opened';
import { fireLocalURL } from './stages/showing';
import { genSkeletonFrame } from './stages/skeletons/display';
import { downloadSkeletonStage } from './stages/skeletons/download';
import { saveStageSkeleton, skeletons } from './stages/skeletons/known';

const NO_CONNECTION = 'Task could not be completed since network connection is unavailable';

/** What the server says about a page that the app asks for; a field that it leaves out counts as empty. */
interface CheckReply {
  error?: boolean;
  /** Paths of files to download. */
  fileList?: string[];
  /** Further pages to ask in the same way, each with the function that its reply calls. */
  frames?: string[];
  framesCallbacks?: string[];
  /** The skeleton of the first dashboard, and the version of the client that exported that. */
  skeletonStage?: string;
  stageVersion?: number;
  /** The page that gets the first dashboard ready. */
  backFire?: string;
}

/** Renews what the main page needs while the server can be reached, and shows the main page from the device. */
export async function startRepository(checkAddress: string): Promise<void> {
  server.XWsourceDirPath = checkAddress.slice(0, checkAddress.indexOf('check.php'));
  const isOnline = ableToContact(server.XWserverItem);
  const renewal = isOnline ? renewDeviceCopy(checkAddress) : Promise.reject(new Error(NO_CONNECTION));
  const failure = await renewal.catch((error: unknown) => error);
  const mainPage = await mainPageOnDevice();
  if (!mainPage) throw failure ?? new Error('Set a default dashboard or export it first');
  const [, XWrepositoryName, XWuserkey] = /^appcache_xylarmain_(.+)_([^_]+)\.html$/.exec(mainPage) ?? [];
  Object.assign(repository, { XWrepositoryName, XWuserkey });
  if (!isOnline) genSkeletonFrame();
  fireLocalURL(XWuserDirPath + mainPage);
  if (isOnline && failure) await tellFailure(failure);
  else if (opened.backFireUrl) {
    preparation.XWsignalCallback = execActionsAfterDownloadedStageFiles;
    startPoll();
    await downloadSkeletonStage();
  }
}

async function renewDeviceCopy(checkAddress: string): Promise<void> {
  device.progress.show('Downloading additional files', 'CIRCLE');
  const files = new Set<string>();
  await gatherFiles(checkAddress, 'fillXWfileListSackCallback', files);
  // A file that fails leaves the one that the device has.
  await Promise.allSettled(
    Array.from(files, (file) => device.files.download(server.XWsourceDirPath + file, XWuserDirPath + file)),
  );
}

async function gatherFiles(address: string, callback: string, files: Set<string>): Promise<void> {
  const reply = (await device.web.callback(address, callback)) as CheckReply;
  if (reply.error) throw new Error('Server failed to fulfill an apparently valid request');
  for (const file of reply.fileList ?? []) files.add(file);
  if (reply.skeletonStage) {
    saveStageSkeleton(reply.skeletonStage);
    const { skeletonStage: urlSkeletonFile, stageVersion } = reply;
    Object.assign(skeletons, { isSkeletonSupported: true, urlSkeletonFile, stageVersion });
  }
  if (reply.backFire) {
    const backFire = server.XWsourceDirPath + reply.backFire;
    opened.backFireUrl = backFire + addURLDate(backFire);
    const stage = backFire.slice(backFire.lastIndexOf('/') + 1);
    Object.assign(opened, { XWdefaultStage: stage, XWcurrentStage: stage, XWpriorStage: stage });
  }
  const frames = (reply.frames ?? []).map((frame, at) =>
    gatherFiles(server.XWsourceDirPath + frame, reply.framesCallbacks?.[at] ?? '', files),
  );
  await Promise.all(frames);
}

/** The device keeps one user's main page until a sign-in tells users apart. */
async function mainPageOnDevice(): Promise<string | undefined> {
  const names = await device.files.list(XWuserDirPath);
  return names.find((name) => name.startsWith('appcache_xylarmain_'));
}
