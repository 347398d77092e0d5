/** Where people are, what stands there, and the ways from there. */
import { page } from '../../../../../page';
import type { MapCircle, MapMarker, MapPath } from '../../../../../surroundings/mapping/engine';

declare module '../../../../../page' {
  interface PageState {
    autoLocateMarker: MapMarker | undefined;
    /** Around the part of the map that is zoomed to. */
    autoLocateCircleZoom: MapCircle | undefined;
    autoLocateLat: number;
    autoLocateLng: number;
    /** What people read when their place can't be found, by the number of the error. */
    autoLocateErrorDesc: string[];
    /** Where the device is. */
    pos: { lat_: number; long_: number };
    /** What stands at the place that was looked up last. */
    objAutoLocationInf: { country?: string; state?: string; city?: string; desc?: string };
    routePolylines: MapPath[];
  }
}
page.autoLocateMarker ??= undefined;
page.autoLocateCircleZoom ??= undefined;
page.autoLocateLat ??= 0;
page.autoLocateLng ??= 0;
page.autoLocateErrorDesc ??= [];
page.pos ??= { lat_: 0, long_: 0 };
page.objAutoLocationInf ??= {};
page.routePolylines ??= [];
