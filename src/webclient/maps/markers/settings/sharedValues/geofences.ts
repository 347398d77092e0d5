/** Areas that people draw on the map and give a name. */
import { page } from '../../../../../page';
import type { MapPath, ShapeStyle } from '../../../../../surroundings/mapping/engine';
import type { Key } from '../../../../data/catalogue/cubes';

/** What a geofence belongs to. */
export interface Geofence {
  anaKey: Key;
  dimKey: Key;
  dimElemKey: Key;
  cercaName: string;
  visible: boolean;
}

declare module '../../../../../page' {
  interface PageState {
    /** The geofences on the map, and at the same positions what they belong to. */
    polysArray: MapPath[];
    geometricFigureArrayData: Geofence[];
    selectedShape: MapPath | undefined;
    /** Of the selected geofence, and of the next one. */
    selectedColor: string;
    /** The name of the one that is being made. */
    cercaName: string;
    /** How a drawn geofence looks. */
    polyOptions: ShapeStyle;
    /** Whether the button to draw them shows. */
    bDrawingControl_visible: boolean;
  }
}
page.polysArray ??= [];
page.geometricFigureArrayData ??= [];
page.selectedShape ??= undefined;
page.selectedColor ??= '#1E90FF';
page.cercaName ??= '';
page.polyOptions ??= { strokeWidth: 0, fillOpacity: 0.35 };
page.bDrawingControl_visible ??= true;
