import { server, XWupdatesDirName, XWuserDirPath } from '../addresses';
import { device } from '../device';
import { tellFull } from '../messages/alerts';
import { coverWith } from '../messages/wait';
import { ableToContact } from '../reachability';
import { lastUpdateOk, noteApplied } from './appliedLists';
import { downloadFiles } from './download';
import { areFromElsewhere, CLIENT } from './origins';
import { replaceClient } from './packagedClient';
import { isOutOfSpace, noteSpace, space } from './space';

/** The list of the client that came with the app. */
const PACKAGED = 0;

/** Another server's lists may have brought other files: the client of this one begins as it came with the app. */
export async function takeClientOfServer(): Promise<void> {
  if (areFromElsewhere(CLIENT)) await replaceClient();
  await noteApplied(lastUpdateOk()).catch(noneIfFull);
}

/**
 * Brings the client's files on the device to the state of the signed-in server, list by list. A list of which a file
 * failed is fetched again at the next sign-in; until then, the app goes on with what the device has. Resolves with the
 * files that are missing.
 */
export async function fsXWGetUpdateFileList(): Promise<string[]> {
  await takeClientOfServer();
  for (let list = Math.max(lastUpdateOk(), PACKAGED) + 1; ; list++) {
    const name = `${XWupdatesDirName}${list}.txt`;
    if (!(await ableToContact(server.XWsourceDirPath + name))) return [];
    coverWith('Copying Foundation Files');
    const missing = await fsXWupdateFileList(name, list).catch(noneIfFull);
    if (space.isFull) tellFull();
    if (!missing || missing.length > 0) return missing ?? [name];
  }
}

/** The list finds no room, or not even the note on it. */
function noneIfFull(error: unknown): undefined {
  if (!isOutOfSpace(error)) throw error;
  noteSpace(error);
}

async function fsXWupdateFileList(name: string, list: number): Promise<string[]> {
  const copy = XWuserDirPath + name;
  await device.files.download(server.XWsourceDirPath + name, copy);
  const missing = await downloadFiles(pathsIn(await device.files.readText(copy)));
  if (missing.length > 0) await device.files.writeText(copy, missing.join('\r\n'));
  else {
    await device.files.remove(copy);
    await noteApplied(list);
  }
  return missing;
}

function pathsIn(list: string): string[] {
  const lines = list.replaceAll('%5C', '/').split(/[\r\n]+/);
  return lines.filter((line) => line.trim());
}
