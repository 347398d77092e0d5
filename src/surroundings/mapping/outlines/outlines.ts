/** The engine that needs no service and no network: markers stand over the outlines of the world's countries. */
import {
  Control,
  canvas,
  DomEvent,
  geoJSON,
  type LeafletMouseEvent,
  circle as leafletCircle,
  map as leafletMap,
  type Polyline,
  polygon,
  polyline,
  popup,
} from 'leaflet';
import { feature } from 'topojson-client';
import atlas from 'world-atlas/countries-50m.json';
import type { EngineMap, MapEngine, MapEvents, MapSettings } from '../engine';
import { atLeast, widthOf } from '../geometry';
import { leaveSwipesToPage } from './fingers';
import { addMarker, imageHeight } from './markers';
import { placeOf, toLeafletBounds } from './places';
import { roomBetweenButtons } from './room';
import { OutlineCircle, OutlinePath } from './shapes';

export const outlines: MapEngine = { kind: 'outlines', createMap };

const countries = feature(atlas, atlas.objects.countries);
/** What a window takes beside its content: its tip, its edge, and air to the edge of the map. */
const AROUND_WINDOW = 90;
/** What the buttons at the top of the map take: where there is room, a window stands below them. */
const BUTTONS = 50;
const LEAST_AIR = 5;
/** A lone marker stands among outlines that tell where it is: nearer, there may be none in sight. In degrees. */
const LONE = { span: 0.01, zoom: 6 };

function createMap(element: HTMLElement, settings: MapSettings): EngineMap {
  const leaflet = leafletMap(element, {
    center: settings.center,
    zoom: settings.zoom,
    minZoom: 1,
    maxZoom: 18,
    zoomSnap: 0.25,
    zoomControl: false,
    attributionControl: false,
    maxBounds: [
      [-85, -200],
      [85, 200],
    ],
  });
  element.classList.add('outlineMap');
  leaveSwipesToPage(leaflet);
  leaflet.createPane('world').style.zIndex = '200';
  geoJSON(countries, {
    pane: 'world',
    interactive: false,
    style: {
      renderer: canvas({ pane: 'world', padding: 0.5 }),
      color: '#b6c2d1',
      weight: 1,
      fillColor: '#fbfcfd',
      fillOpacity: 1,
    },
  }).addTo(leaflet);
  if (settings.showsControls) {
    new Control.Zoom({ position: 'bottomright', zoomInTitle: 'Zoom +', zoomOutTitle: 'Zoom −' }).addTo(leaflet);
    new Control.Scale({ position: 'bottomleft', imperial: false }).addTo(leaflet);
  }

  const listeners: { [Name in keyof MapEvents]: Set<MapEvents[Name]> } = { click: new Set(), typeChange: new Set() };
  leaflet.on('click', ({ latlng }: LeafletMouseEvent) => {
    for (const listener of Array.from(listeners.click)) listener(placeOf(latlng));
  });
  // An area stays in sight while its window changes, until somebody moves the map.
  let fitAgain: (() => void) | undefined;
  leaflet.on('movestart', () => {
    fitAgain = undefined;
  });
  leaflet.on('resize', () => fitAgain?.());
  // Paper may be narrower than the window, and whoever prints gets no event of the new size.
  matchMedia('print').addEventListener('change', () => leaflet.invalidateSize({ animate: false }));
  let type = 'roadmap';
  let answersClicks = true;

  const map: EngineMap = {
    element,
    get answersClicks() {
      return answersClicks;
    },
    /** Two quick taps set two corners, wherever they are: they must not zoom. */
    set answersClicks(answers) {
      answersClicks = answers;
      if (answers)
        setTimeout(() => answersClicks && leaflet.doubleClickZoom.enable()); // after the last tap
      else leaflet.doubleClickZoom.disable();
    },
    smallestZoom: leaflet.getMinZoom(),
    get center() {
      return placeOf(leaflet.getCenter());
    },
    get zoom() {
      return leaflet.getZoom();
    },
    get bounds() {
      const area = leaflet.getBounds();
      return { south: area.getSouth(), west: area.getWest(), north: area.getNorth(), east: area.getEast() };
    },
    /** It has one look, but remembers what was chosen. */
    get type() {
      return type;
    },
    set type(chosen) {
      if (chosen === type) return;
      type = chosen;
      for (const listener of Array.from(listeners.typeChange)) listener(type);
    },
    /** Only panning is animated: what is asked for during an animated zoom would be lost. */
    moveTo: (center, zoom = leaflet.getZoom(), isAnimated = false) =>
      void leaflet.setView(center, zoom, { animate: isAnimated && zoom === leaflet.getZoom() }),
    fit(area, smallestSpan = 0) {
      const shown = atLeast(area, smallestSpan);
      const isLone = Math.max(shown.north - shown.south, widthOf(shown)) < LONE.span;
      const maxZoom = isLone ? LONE.zoom : undefined;
      leaflet.fitBounds(toLeafletBounds(shown), { ...roomBetweenButtons(leaflet, shown), maxZoom, animate: false });
      fitAgain = () => map.fit(area, smallestSpan);
    },
    addControl(control, corner = 'topLeft') {
      const Holder = Control.extend({ onAdd: () => control });
      DomEvent.disableClickPropagation(control);
      new Holder({ position: corner === 'topLeft' ? 'topleft' : 'topright' }).addTo(leaflet);
    },
    addMarker: (spec) => addMarker(leaflet, map, spec),
    addCircle: (center, radius, style, events) =>
      new OutlineCircle(leaflet, map, leafletCircle(center, radius), style, events),
    addPolygon: (path, style, events) => new OutlinePath(leaflet, map, polygon([...path]), style, events),
    addLine(path, style) {
      const line: Polyline = polyline([...path]);
      return new OutlinePath(leaflet, map, line, style);
    },
    openWindow(content, at, size) {
      const room = leaflet.getSize().y - AROUND_WINDOW;
      popup({
        minWidth: size?.width,
        maxWidth: size?.width,
        maxHeight: Math.max(80, Math.min(size?.height ?? room, room)),
        autoPanPaddingTopLeft: [LEAST_AIR, Math.max(LEAST_AIR, Math.min(BUTTONS, room - (size?.height ?? room)))],
        offset: [0, 'at' in at ? 6 - imageHeight(at.image) : 6],
      })
        .setLatLng('at' in at ? at.at : at)
        .setContent(content)
        .openOn(leaflet);
    },
    closeWindow: () => void leaflet.closePopup(),
    on(event, listener) {
      listeners[event].add(listener);
      return () => listeners[event].delete(listener);
    },
    once: (_event, listener) => void setTimeout(listener), // nothing has to load, so it is painted already
  };
  return map;
}
