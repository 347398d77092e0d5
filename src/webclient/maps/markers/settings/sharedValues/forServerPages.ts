/** Values that the server's page of a map may look at. Nothing is kept in them: the engine, or the code that needs it, has it. */
import { page } from '../../../../../page';

declare module '../../../../../page' {
  interface PageState {
    /** Shapes that people can't draw: there is a tool for polygons only. */
    circlesArray: unknown[];
    recsArray: unknown[];
    /** The fields of the marker that is being read. */
    aMarkerInf: string[] | undefined;
    /** Latitude, longitude, country, state and city of the found place. */
    autoLocation: unknown[];
    /** What ways are drawn with, and where they lead. */
    routePlaceIdArray: unknown[];
    routeSnappedCoordinates: unknown[];
    routeDrawingManager: object | undefined;
    aDirectionsDisplay: unknown[];
    directionsService: object | undefined;
    /** The running look-up of what stands at a place, on the map kit. */
    geocoderID: unknown;
    /** A search for places near a chosen one, and what it found. */
    service: object | undefined;
    markersArraySearchFor: unknown[];
  }
}
page.circlesArray ??= [];
page.recsArray ??= [];
page.aMarkerInf ??= undefined;
page.autoLocation ??= [];
page.routePlaceIdArray ??= [];
page.routeSnappedCoordinates ??= [];
page.routeDrawingManager ??= undefined;
page.aDirectionsDisplay ??= [];
page.directionsService ??= undefined;
page.geocoderID ??= undefined;
page.service ??= undefined;
page.markersArraySearchFor ??= [];
