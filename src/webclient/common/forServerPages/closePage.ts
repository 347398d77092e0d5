import { type MainPage, pageWith } from '../../../page';
import { isInApp } from '../pageContext';

/** Closes the page that calls it, wherever it is shown: in the app, in a window of another page, or on its own. */
export function cerrar(): void {
  if (isInApp()) {
    pageWith<MainPage>(parent, 'closeAppEAS')?.closeAppEAS?.();
    return;
  }
  if (pageWith<MainPage>(parent, 'cerrar')?.ui?.closeWindowOf(window)) return;
  const around = pageWith<MainPage>(parent, 'hidePopWin');
  if (around) around.hidePopWin?.();
  else window.close();
}
