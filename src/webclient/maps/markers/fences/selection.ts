/** The selected geofence: its corners can be moved, and the buttons over the map are about it. */
import { page } from '../../../../page';
import { editPolygon } from '../../../../surroundings/mapping/drawing/editing';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import { GetElementWithId } from '../../../common/elements';
import '../settings/sharedValues/geofences';
import '../settings/sharedValues/map';
import '../startUp/drawingTool';
import { selectColor } from './colour';
import { overCerca } from './markersInside';

let stopEditing: (() => void) | undefined;

/** A second click on a geofence shows what lies in it. */
export function setSelection(polygon: MapPath): void {
  if (polygon === page.selectedShape) overCerca(polygon);
  clearSelection();
  page.selectedShape = polygon;
  if (page.map) stopEditing = editPolygon(page.map, polygon);
  const { fill, stroke } = polygon.style;
  selectColor(fill ?? stroke ?? page.selectedColor);
  ToogleDrawDelete(false);
}

export function clearSelection(): void {
  if (!page.selectedShape) return;
  stopEditing?.();
  stopEditing = undefined;
  page.selectedShape = undefined;
  ToogleDrawDelete(true);
}

/** A frame's page may have a button to draw, which takes turns with the one to delete. */
export function ToogleDrawDelete(mayDraw: boolean): void {
  const draw = GetElementWithId('toggleDraw');
  const remove = GetElementWithId('delete');
  if (!draw || !remove) return;
  draw.style.display = mayDraw ? '' : 'none';
  remove.style.display = mayDraw ? 'none' : '';
}

export function toogle_DrawManager(): void {
  page.bDrawingControl_visible = !page.bDrawingControl_visible;
  if (page.drawingManager) page.drawingManager.isControlVisible = page.bDrawingControl_visible;
}
