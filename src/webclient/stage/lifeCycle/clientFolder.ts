import { page } from '../../../page';
import './thisStage';

/** Finds out where the client lies on the server, from where this page lies. */
export function setjsDir(): void {
  page.jsDir = clientFolderOf(location.href) ?? page.jsDir;
}

/** The folder that holds the projects; outside a project, the page's own. */
export function clientFolderOf(address: string): string | undefined {
  const [path = ''] = address.split(/[?#]/);
  const end = /\/?\/projects\//i.exec(path)?.index ?? path.lastIndexOf('/');
  return end < 0 ? undefined : path.slice(0, end + 1);
}
