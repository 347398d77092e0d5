/** For the server's pages: a search on the person's own computer. */
import { page } from '../../../page';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { onServer } from '../../common/requests/onServer';
import { windowName } from '../../common/windows/windowName';

const HELP = 'BusquedaLocalATravesDeGoogleDesktop.html';

/** No browser lets a page reach the search program, so this ends with what `go` offers. */
export function searchLocal(_text: string): void {
  go();
}

/** The address of the search program's page: there is none, but a page of help. */
export function go(): false {
  askYesNo({ title: '', message: page.ML[747] }, () => {
    const features = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=yes';
    window.open(onServer(`${page.jsDir}help/${page.lang}/${HELP}`), windowName(), features);
  });
  return false;
}
