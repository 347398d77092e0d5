/** The window in which people choose a colour. It stays beside the page until they have chosen. */
import { fromThisPage } from '../requests/addresses';

const BARE_WINDOW =
  'width=245,height=380,toolbar=no,location=no,status=no,menubar=no,scrollbars=no,resizable=no,directories=no';

export function fnShowChooseColorDlg(colour: string, context: string, path: string): void {
  openColourWindow(colour, context, path);
}

/** It answers by the page's `OnChangeColor`, with the same context. `path`: of the page's folder. */
export function openColourWindow(colour: string, context: string, path: string): Window | null {
  return window.open(
    fromThisPage(`${path}color_dialog.php?${encodeURIComponent(colour)}&${context}`),
    '_blank',
    BARE_WINDOW,
  );
}
