/** A place that people choose, and what lies near it. */
import { page } from '../../../../../page';
import type { Geocoder, MapCircle, MapMarker, MapPath } from '../../../../../surroundings/mapping/engine';
import type { Marker } from '../marker';

/** What people chose in the dialog, with what the server found near the place. */
export interface RadiusSettings {
  /** In kilometres; 0 for no limit. */
  nRadio: number | string;
  optCenter: string;
  lat: number | string;
  lng: number | string;
  [field: string]: unknown;
}

declare module '../../../../../page' {
  interface PageState {
    /** Looks up what stands at the place. */
    geocoder: Geocoder | undefined;
    objRadioInfluencia: RadiusSettings | undefined;
    /** On the map: the place and what was searched for, the circle, and lines to what was found and to the nearest. */
    xyRadioInfluencia: MapMarker | undefined;
    xyRadioInfluenciaDest: MapMarker | undefined;
    circleRadioInfluencia: MapCircle | undefined;
    searchLine: MapPath | undefined;
    nearestLine: MapPath | undefined;
    /** The markers of the place and of what was found there. */
    markerCenter: Marker | MapMarker | undefined;
    markerSearch: Marker | MapMarker | undefined;
    markerCenter_apple: MapMarker | undefined;
    markerSearch_apple: MapMarker | undefined;
    /** Settings to start with, in which `&quot;` stands for quotes. The frame's page sets them. */
    sRadioStartInf: string;
    /** The tables don't show yet what lies near the place. */
    bMustRefresh_RI: boolean;
    /** How far looking up the place has come. */
    sGeoCode: '' | 'waiting' | 'done' | 'RefreshingChangeInd';
    /** 1 while the wait after a change of indicator may still be given up. */
    intervalFunKill: 0 | 1;
  }
}
page.geocoder ??= undefined;
page.objRadioInfluencia ??= undefined;
page.xyRadioInfluencia ??= undefined;
page.xyRadioInfluenciaDest ??= undefined;
page.circleRadioInfluencia ??= undefined;
page.searchLine ??= undefined;
page.nearestLine ??= undefined;
page.markerCenter ??= undefined;
page.markerSearch ??= undefined;
page.markerCenter_apple ??= undefined;
page.markerSearch_apple ??= undefined;
page.sRadioStartInf ??= '';
page.bMustRefresh_RI ??= false;
page.sGeoCode ??= '';
page.intervalFunKill ??= 0;
