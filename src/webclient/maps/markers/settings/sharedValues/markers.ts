/** The markers of the map, and which of them show. */
import { page } from '../../../../../page';
import type { Bounds, ClickArea, MapMarker, MarkerImage } from '../../../../../surroundings/mapping/engine';
import type { Marker } from '../marker';

declare module '../../../../../page' {
  interface PageState {
    /** By position among the map's markers, which all lists of markers have in common. */
    aMarkersInf: Marker[];
    /** The names of indicators by their keys. */
    aMarkersDataDesc: Record<string, string>;
    /**
     * By the key of the dimension above, "!" and its member's key: the colour of that member's pins, "@" and the dashboard
     * that they lead to. The frame's page fills it.
     */
    aDimParent: Record<string, string>;
    /** Stands in front of the addresses of pictures. */
    jsImage: string;
    /** On the web map, the pictures of the markers, and the parts of them that take clicks. */
    aBubbles: MarkerImage[];
    aBubblesHotPoint: ClickArea[];
    /** What stands on the map for each marker; on the map kit only the markers that show. */
    markersArray: MapMarker[];
    /** The area that the markers on the map take up. */
    markersBounds: Bounds | undefined;
    iMarkersInMap: number;
    iLastMarkerInMap: number;
    /** What the open window shows. It stays here when people close that themselves. */
    infowindow: HTMLElement | undefined;
    /** The line that names the dashboard to which the last marker leads. */
    sGotoScs: string;
    /** When the pointer last came onto a marker, and the timer that then ends its table. */
    iTimeMarketOver: number | undefined;
    iTimeOut: number | undefined;
    /** The positions of the markers in a geofence or near a place. */
    aMarkersContained: number[];

    // On the map kit:
    /** What stands for each marker, what of that shows, and for which markers. */
    annotationsArray: MapMarker[];
    annotationsArrayVisible: MapMarker[];
    markersArrayVisible: Marker[];
    /** The box with a marker's values, the timer that hides it, and whose it is; -1 for nobody's. */
    divTooltip: HTMLElement | undefined;
    tmrHideMapTooltip: number;
    iCurrentMarkerIdx: number;
    /** What showed the markers last. */
    sOptMapRefresh: 'readData' | 'showOnlyThisMarkers' | '';
    /** The keys of the members near the chosen place. A click on a marker filters by them. */
    aKeyElemsInside: string[];
  }
}
page.aMarkersInf ??= [];
page.aMarkersDataDesc ??= {};
page.aDimParent ??= {};
page.jsImage ??= '';
page.aBubbles ??= [];
page.aBubblesHotPoint ??= [];
page.markersArray ??= [];
page.markersBounds ??= undefined;
page.iMarkersInMap ??= 0;
page.iLastMarkerInMap ??= 0;
page.infowindow ??= undefined;
page.sGotoScs ??= '';
page.iTimeMarketOver ??= undefined;
page.iTimeOut ??= undefined;
page.aMarkersContained ??= [];
page.annotationsArray ??= [];
page.annotationsArrayVisible ??= [];
page.markersArrayVisible ??= [];
page.divTooltip ??= undefined;
page.tmrHideMapTooltip ??= 0;
page.iCurrentMarkerIdx ??= -1;
page.sOptMapRefresh ??= '';
page.aKeyElemsInside ??= [];
