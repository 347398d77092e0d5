/** The colour of the selected geofence and of the next one. */
import { page } from '../../../../page';
import '../settings/sharedValues/geofences';

/** @param colour empty or -1 when none was chosen */
export function OnChangeColor(colour: string | number, _id?: string): void {
  if (!colour || Number(colour) === -1 || colour === page.selectedColor) return;
  selectColor(String(colour));
  setSelectedShapeColor(String(colour));
}

export function selectColor(colour: string): void {
  page.selectedColor = colour;
  page.polyOptions = { ...page.polyOptions, fill: colour };
}

export function setSelectedShapeColor(colour: string): void {
  const shape = page.selectedShape;
  shape?.restyle(shape.style.fill ? { fill: colour } : { stroke: colour });
}
