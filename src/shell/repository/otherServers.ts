import { XWuserDirPath } from '../addresses';
import { device } from '../device';
import { areFromElsewhere, originNote, originOf, projectNamed } from '../foundation/origins';
import { notesIn } from '../stages/kept/whoseCopy';
import { repository } from './repository';

/** Of another server's project of the same name nothing may stay, as its files have the names of this one's. */
export async function makeRoomForProject(): Promise<void> {
  const { XWrepositoryName } = repository;
  const project = projectNamed(XWrepositoryName);
  if (areFromElsewhere(project)) {
    const folder = `${XWuserDirPath}${project}/`;
    const beside = (await device.files.list(XWuserDirPath)).filter((name) => isPageOf(XWrepositoryName, name));
    const pages = beside.map((name) => XWuserDirPath + encodeURIComponent(name));
    await device.files.writeNotes(new Map([...notesIn(folder), ...originNote(project)]), [folder, ...pages]);
  } else if (!originOf(project)) await device.files.writeNotes(originNote(project));
}

/** The main page, with the person's key behind the project's name; analyses and lists of filters have one key more. */
function isPageOf(project: string, name: string): boolean {
  const [, kind = '', rest = ''] = /^appcache_([^_]+)_(.*)\.html$/.exec(name) ?? [];
  if (!rest.startsWith(`${project}_`)) return false;
  return rest.slice(project.length + 1).split('_').length === (kind === 'xylarmain' ? 1 : 2);
}
