/** The window in which people choose a colour. It stays beside the dashboard until they have chosen. */
import { fromThisPage } from '../../common/addresses';
import { StgParams } from '../channel/commands';

const BARE_WINDOW =
  'width=245,height=380,toolbar=no,location=no,status=no,menubar=no,scrollbars=no,resizable=no,directories=no';

/** `context`: the component and what of it gets the colour, "100_2;COLOR1". `path`: of the page's folder. */
export function fnShowChooseColorDlg(colour: string, context: string, path: string): void {
  window.open(fromThisPage(`${path}color_dialog.php?${encodeURIComponent(colour)}&${context}`), '', BARE_WINDOW);
}

/** Takes the answer of that window, with the same context. */
export function OnChangeColor(colour: string | number, context: string): void {
  if (colour === '') return;
  const [component = '', option = ''] = context.split(';');
  StgParams(component, option, String(colour).replace(/^#/, ''), 1);
}
