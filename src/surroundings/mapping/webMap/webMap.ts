/// <reference types="google.maps" />
/** The engine of the web map service, whose script the page has loaded before its own. */
import type { EngineMap, FoundPlace, LatLng, MapEngine, MapEvents, MapSettings } from '../engine';
import { atLeast } from '../geometry';
import { createGeocoder, findRoute } from './addresses';
import { WebMapMarker } from './marker';
import { WebMapCircle, WebMapPath } from './shapes';

/** `undefined` when the service's script could not be loaded. */
export function webMapEngine(): MapEngine | undefined {
  return globalThis.google?.maps ? { kind: 'webMap', createMap, createGeocoder, findRoute } : undefined;
}

function createMap(element: HTMLElement, settings: MapSettings): EngineMap {
  const { ControlPosition, MapTypeControlStyle, event, InfoWindow, Map: ServiceMap, StyledMapType } = google.maps;
  const { showsControls, ownType } = settings;
  const service = new ServiceMap(element, {
    center: settings.center,
    zoom: settings.zoom,
    mapTypeId: 'roadmap',
    disableDefaultUI: false,
    panControl: showsControls,
    panControlOptions: { position: ControlPosition.LEFT_CENTER },
    zoomControl: showsControls,
    zoomControlOptions: { position: ControlPosition.LEFT_CENTER },
    mapTypeControl: showsControls,
    mapTypeControlOptions: {
      style: MapTypeControlStyle.DROPDOWN_MENU,
      position: ControlPosition.TOP_RIGHT,
      mapTypeIds: ['roadmap', 'terrain', 'hybrid', 'satellite', ...(ownType ? [ownType.id] : [])],
    },
    scaleControl: showsControls,
    streetViewControl: showsControls,
  });
  if (ownType) {
    const styles = ownType.styles.map((rule) => ({ ...rule, stylers: [...rule.stylers] }));
    service.mapTypes.set(ownType.id, new StyledMapType(styles, { name: ownType.name }));
  }
  let openWindow: google.maps.InfoWindow | undefined;
  let answersClicks = true;

  const map: EngineMap = {
    element,
    get answersClicks() {
      return answersClicks;
    },
    set answersClicks(answers) {
      answersClicks = answers;
      service.setOptions({ disableDoubleClickZoom: !answers }); // two quick clicks set two corners
    },
    smallestZoom: 0,
    get center() {
      return service.getCenter()?.toJSON() ?? settings.center;
    },
    get zoom() {
      return service.getZoom() ?? settings.zoom;
    },
    get bounds() {
      return service.getBounds()?.toJSON() ?? pointArea(map.center);
    },
    get type() {
      return service.getMapTypeId() ?? 'roadmap';
    },
    set type(type) {
      service.setMapTypeId(type);
    },
    moveTo(center, zoom, isAnimated) {
      if (zoom !== undefined) service.setZoom(zoom);
      if (isAnimated) service.panTo(center);
      else service.setCenter(center);
    },
    fit: (area, smallestSpan = 0) => service.fitBounds(atLeast(area, smallestSpan)),
    addControl(control, corner = 'topLeft') {
      const position = corner === 'topLeft' ? ControlPosition.TOP_LEFT : ControlPosition.TOP_RIGHT;
      service.controls[position]?.push(control);
    },
    addMarker: (spec) => new WebMapMarker(service, map, spec),
    addCircle: (center, radius, style, events) =>
      new WebMapCircle(service, map, new google.maps.Circle({ center, radius }), style, events),
    addPolygon: (path, style, events) =>
      new WebMapPath(service, map, new google.maps.Polygon({ paths: [...path] }), style, events),
    addLine: (path, style) =>
      new WebMapPath(service, map, new google.maps.Polyline({ path: [...path], geodesic: true }), style),
    openWindow(content, at, size) {
      openWindow?.close();
      openWindow = new InfoWindow({ content, minWidth: size?.width, maxWidth: size?.width });
      if (size) Object.assign(content.style, { maxHeight: `${size.height}px`, overflowY: 'auto' });
      if (at instanceof WebMapMarker) {
        openWindow.open({ map: service, anchor: at.drawn });
      } else {
        openWindow.setPosition('at' in at ? at.at : at);
        openWindow.open({ map: service });
      }
    },
    closeWindow: () => openWindow?.close(),
    on<Name extends keyof MapEvents>(name: Name, listener: MapEvents[Name]) {
      const registered =
        name === 'click'
          ? service.addListener('click', ({ latLng }: google.maps.MapMouseEvent) => {
              if (latLng) (listener as MapEvents['click'])(latLng.toJSON());
            })
          : service.addListener('maptypeid_changed', () => (listener as MapEvents['typeChange'])(map.type));
      return () => registered.remove();
    },
    once: (name, listener) =>
      void event.addListenerOnce(service, name === 'painted' ? 'tilesloaded' : 'idle', () => listener()),
    searchPlaces: (field, onPick) => searchPlaces(service, field, onPick),
  };
  return map;
}

function searchPlaces(service: google.maps.Map, field: HTMLInputElement, onPick: (place: FoundPlace) => void): void {
  const search = new google.maps.places.Autocomplete(field);
  search.bindTo('bounds', service);
  search.addListener('place_changed', () => {
    const { name = '', geometry } = search.getPlace();
    onPick({ name, at: geometry?.location?.toJSON(), area: geometry?.viewport?.toJSON() });
  });
}

/** Before its first painting, the service can't tell what the map shows. */
function pointArea({ lat, lng }: LatLng) {
  return { south: lat, north: lat, west: lng, east: lng };
}
