/** The colour of the selected geofence and of the next one. */
import { page } from '../../../../page';
import { fromThisPage } from '../../../common/addresses';
import '../settings/values/geofences';

/** The page in the window answers with `OnChangeColor`. */
export function fnShowChooseColorDlg(colour: string, parameter: string, path: string): void {
  const address = `${path}color_dialog.php?${encodeURIComponent(colour)}&${parameter}`;
  window.open(fromThisPage(address), 'chooseColour', 'popup,width=245,height=380');
}

/** @param colour empty or -1 when none was chosen */
export function OnChangeColor(colour: string | number, _id?: string): void {
  if (!colour || Number(colour) === -1 || colour === page.selectedColor) return;
  selectColor(String(colour));
  setSelectedShapeColor(String(colour));
}

export function selectColor(colour: string): void {
  page.selectedColor = colour;
}

export function setSelectedShapeColor(colour: string): void {
  const shape = page.selectedShape;
  shape?.restyle(shape.style.fill ? { fill: colour } : { stroke: colour });
}
