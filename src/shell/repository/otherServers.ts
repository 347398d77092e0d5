import { XWuserDirPath } from '../addresses';
import { device } from '../device';
import { areFromElsewhere, noteOrigin, projectNamed } from '../foundation/origins';
import { forgetCopiesIn } from '../stages/kept/whoseCopy';
import { repository } from './repository';

/** Of another server's project of the same name nothing may stay, as its files have the names of this one's. */
export async function makeRoomForProject(): Promise<void> {
  const { XWrepositoryName } = repository;
  const project = projectNamed(XWrepositoryName);
  if (areFromElsewhere(project)) {
    const folder = `${XWuserDirPath}${project}/`;
    const beside = (await device.files.list(XWuserDirPath)).filter((name) => isPageOf(XWrepositoryName, name));
    await device.files.removeFolder(folder);
    await Promise.all(beside.map((name) => device.files.remove(XWuserDirPath + encodeURIComponent(name))));
    forgetCopiesIn(folder);
  }
  noteOrigin(project);
}

/** The main page, with the person's key behind the project's name; analyses and lists of filters have one key more. */
function isPageOf(project: string, name: string): boolean {
  const [, kind = '', rest = ''] = /^appcache_([^_]+)_(.*)\.html$/.exec(name) ?? [];
  if (!rest.startsWith(`${project}_`)) return false;
  return rest.slice(project.length + 1).split('_').length === (kind === 'xylarmain' ? 1 : 2);
}
