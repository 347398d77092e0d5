/** What the frame of the map kit offers by name. Some of it means something else on the web map. */
import { AnnotationCallout, hideMapTooltip, showCallout } from './infoWindows/callout';
import { addAnnotation, showMapMarkers, showOnlyThisMarkers } from './placing/annotations';
import { degr2rad, getLatLngCenter, getPanInfo, rad2degr } from './placing/fittedView';
import { markerMap } from './published';
import { createToolbar } from './startUp/mapKit';

export const markerMapOnMapKit = {
  ...markerMap,
  AnnotationCallout,
  addMarker: addAnnotation,
  createToolbar,
  degr2rad,
  getLatLngCenter,
  getPanInfo,
  hideMapTooltip,
  rad2degr,
  showMapMarkers,
  showMarkerInfo: showCallout,
  showOnlyThisMarkers,
};
