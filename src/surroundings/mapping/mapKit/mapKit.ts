/// <reference types="apple-mapkit-js-browser" />
/** The engine of the map kit, whose script the page has loaded before its own. It has no zoom levels, so they are worked out. */
import type { EngineMap, Geocoder, LatLng, MapEngine, MapEvents, MapSettings } from '../engine';
import { atLeast, centerOf, widthOf } from '../geometry';
import { coordinateOf, placeOf } from './coordinates';
import { MapKitMarker } from './marker';
import { MapKitCircle, MapKitPath } from './shapes';

/** How wide the world is at zoom 0, in pixels. */
const WORLD_WIDTH = 256;
/** What a fitted area leaves free around it, as a share of its size. */
const MARGIN = 0.2;
/**
 * Image for the marker that `openWindow` puts on a place. Without an image, `MapKitMarker` would
 * show the kit's own pin.
 */
const NOTHING = { address: 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7' };

/** `undefined` when the kit's script could not be loaded. */
export function mapKitEngine(): MapEngine | undefined {
  // Asked through `globalThis`, because the bare name would throw when no script has defined it.
  return globalThis.mapkit ? { kind: 'mapKit', createMap, createGeocoder } : undefined;
}

/**
 * Wraps one kit map. Centre, zoom, bounds and type are read from the kit whenever they are asked
 * for, so they can't differ from what it shows. Only the listeners, `answersClicks` and the
 * window's marker are kept here.
 */
function createMap(element: HTMLElement, settings: MapSettings): EngineMap {
  const kit = new mapkit.Map(element, {
    center: coordinateOf(settings.center),
    showsZoomControl: settings.showsControls,
    showsMapTypeControl: settings.showsControls,
  });
  const listeners: { [Name in keyof MapEvents]: Set<MapEvents[Name]> } = { click: new Set(), typeChange: new Set() };
  const reportClick = (at: LatLng) => {
    // The copy settles who hears this click: a listener added meanwhile waits for the next one.
    for (const listener of Array.from(listeners.click)) listener(at);
  };
  kit.addEventListener('single-tap', (event) => {
    const { pointOnPage } = event as typeof event & { pointOnPage: DOMPoint };
    reportClick(placeOf(kit.convertPointOnPageToCoordinate(pointOnPage)));
  });
  kit.addEventListener('map-type-change', () => {
    for (const listener of Array.from(listeners.typeChange)) listener(map.type);
  });
  // The marker made for the open window, which `closeWindow` has to take away again. It stays
  // `undefined` while a marker's own callout is open.
  let windowPlace: MapKitMarker | undefined;

  const map: EngineMap = {
    element,
    answersClicks: true,
    get smallestZoom() {
      // The level at which the world is as wide as the element: 2 for 1024 pixels, and 0 for 256
      // or fewer.
      return Math.max(0, Math.log2(element.clientWidth / WORLD_WIDTH));
    },
    get center() {
      return placeOf(kit.center);
    },
    get zoom() {
      // The kit tells which share of the world's width is visible. If 512 pixels show a quarter of
      // it, the world is 2048 pixels wide, 8 times 256, which is level 3. `moveTo` does the
      // reverse, so change both together.
      return Math.log2(element.clientWidth / WORLD_WIDTH / kit.visibleMapRect.size.width);
    },
    get bounds() {
      const { southLatitude, westLongitude, northLatitude, eastLongitude } = kit.region.toBoundingRegion();
      return { south: southLatitude, west: westLongitude, north: northLatitude, east: eastLongitude };
    },
    get type() {
      return kit.mapType;
    },
    set type(type) {
      kit.mapType = type;
    },
    moveTo(center, zoom = map.zoom, isAnimated = false) {
      // Map points run from 0 to 1 across the world, so the element's size is divided by the
      // world's size in pixels to get a share too. Half of that is taken off the centre, as the
      // rectangle starts at its top left corner.
      const { x, y } = coordinateOf(center).toMapPoint();
      const world = WORLD_WIDTH * 2 ** zoom;
      const width = element.clientWidth / world;
      const height = element.clientHeight / world;
      kit.setVisibleMapRectAnimated(new mapkit.MapRect(x - width / 2, y - height / 2, width, height), isAnimated);
    },
    fit(area, smallestSpan = 0) {
      const shown = atLeast(area, smallestSpan);
      // The margin comes on top of the smallest span: 6 degrees become 7.2.
      const [height, width] = [shown.north - shown.south, widthOf(shown)].map((span) => span * (1 + MARGIN));
      const span = new mapkit.CoordinateSpan(height ?? 0, width ?? 0);
      kit.setRegionAnimated(new mapkit.CoordinateRegion(coordinateOf(centerOf(shown)), span), true);
    },
    addControl(control, corner = 'topLeft') {
      Object.assign(control.style, { position: 'absolute', top: '0', zIndex: '100' });
      control.style[corner === 'topLeft' ? 'left' : 'right'] = '0';
      element.append(control);
    },
    // Markers get `reportClick` so that they can pass a click on to the map's listeners while
    // `answersClicks` is off.
    addMarker: (spec) => new MapKitMarker(kit, map, spec, reportClick),
    addCircle: (center, radius, style, events) =>
      new MapKitCircle(kit, new mapkit.CircleOverlay(coordinateOf(center), radius), style, events),
    addPolygon: (path, style, events) =>
      new MapKitPath(kit, new mapkit.PolygonOverlay(path.map(coordinateOf)), style, events),
    addLine: (path, style) => new MapKitPath(kit, new mapkit.PolylineOverlay(path.map(coordinateOf)), style),
    /** Only markers have windows here, so a place gets one that can't be seen. */
    openWindow(content, at) {
      // Has to come first: `windowPlace` holds one marker, and the former one could no longer be
      // removed once it is overwritten.
      map.closeWindow();
      windowPlace = new MapKitMarker(
        kit,
        map,
        { at: 'at' in at ? at.at : at, image: NOTHING, makeCallout: () => content },
        reportClick,
      );
      // Selecting the marker opens its callout, for which the kit asks `makeCallout`.
      windowPlace.drawn.selected = true;
    },
    closeWindow() {
      // Closes the callout of an ordinary marker as well, which `windowPlace` knows nothing of.
      if (kit.selectedAnnotation) kit.selectedAnnotation.selected = false;
      windowPlace?.remove();
      windowPlace = undefined;
    },
    on(event, listener) {
      listeners[event].add(listener);
      return () => listeners[event].delete(listener);
    },
    once(_event, listener) {
      const once = () => {
        // Stops listening before the call, so that a listener that moves the map isn't called a
        // second time.
        kit.removeEventListener('region-change-end', once);
        listener();
      };
      kit.addEventListener('region-change-end', once);
    },
  };
  return map;
}

function createGeocoder(): Geocoder {
  const kit = new mapkit.Geocoder();
  return {
    lookUp: (at) =>
      new Promise((resolve, reject) => {
        kit.reverseLookup(coordinateOf(at), (error, answer) => {
          const line = answer?.results?.[0]?.formattedAddress;
          // An answer without results is rejected like an error, with a reason of its own if the
          // kit gives none.
          if (line === undefined) reject(error ?? new Error('No address'));
          else resolve({ line });
        });
      }),
  };
}
