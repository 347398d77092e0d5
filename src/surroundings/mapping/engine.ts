/**
 * What street maps are drawn with, whichever service draws them: each engine binds one service to this interface.
 * Lengths on the map are in metres, on the screen in pixels, places in degrees. What follows from places alone, such as
 * what lies inside a circle, is in `geometry.ts`, so that it is the same on every map.
 */

export interface MapEngine {
  readonly kind: 'webMap' | 'mapKit' | 'outlines';
  /** Draws a map into an element, which it fills. */
  createMap(element: HTMLElement, settings: MapSettings): EngineMap;
  /** Finds out what stands at a place. */
  createGeocoder?(): Geocoder;
  /** The way for a car through these places in their order; `undefined` when there is none. */
  findRoute?(stops: readonly LatLng[]): Promise<LatLng[] | undefined>;
}

export interface LatLng {
  readonly lat: number;
  readonly lng: number;
}

/** Across the date line, `west` is larger than `east`. */
export interface Bounds {
  readonly south: number;
  readonly west: number;
  readonly north: number;
  readonly east: number;
}

export interface MapSettings {
  center: LatLng;
  /** 0 shows the world 256 pixels wide; each further level doubles that. */
  zoom: number;
  /** Whether the engine's own buttons and scales show. */
  showsControls: boolean;
  /** A type of map that is offered beside the engine's own, if it can restyle its map. */
  ownType?: { id: string; name: string; styles: readonly MapStyleRule[] };
}

export interface MapStyleRule {
  featureType?: string;
  elementType?: string;
  stylers: readonly Readonly<Record<string, string | number>>[];
}

export interface EngineMap {
  readonly element: HTMLElement;
  readonly center: LatLng;
  readonly zoom: number;
  /** The farthest out that the map goes. */
  readonly smallestZoom: number;
  readonly bounds: Bounds;
  /** "roadmap", "terrain", "hybrid", "satellite" or the map's own type. */
  type: string;
  /** While this is off, clicks on markers and shapes count as clicks on the map: something is being drawn. */
  answersClicks: boolean;
  moveTo(center: LatLng, zoom?: number, isAnimated?: boolean): void;
  /** Shows all of an area, and at least `smallestSpan` degrees. */
  fit(area: Bounds, smallestSpan?: number): void;
  /** Puts an element over a corner of the map, behind those that are there. */
  addControl(element: HTMLElement, corner?: 'topLeft' | 'topRight'): void;

  addMarker(spec: MarkerSpec): MapMarker;
  addCircle(center: LatLng, radius: number, style: ShapeStyle, events?: ShapeEvents): MapCircle;
  addPolygon(path: readonly LatLng[], style: ShapeStyle, events?: ShapeEvents): MapPath;
  /** Along the shortest way over the globe if the engine can, else straight. */
  addLine(path: readonly LatLng[], style: ShapeStyle): MapPath;

  /** One window is open at most: another one takes its place. */
  openWindow(content: HTMLElement, at: LatLng | MapMarker, size?: { width: number; height: number }): void;
  closeWindow(): void;

  /** Returns how to stop listening. */
  on<Name extends keyof MapEvents>(event: Name, listener: MapEvents[Name]): () => void;
  /** The next time that the map has been painted, or that it has come to rest. */
  once(event: 'painted' | 'idle', listener: () => void): void;

  /** Turns a field over the map into a search for places, if the engine has one. */
  searchPlaces?(field: HTMLInputElement, onPick: (place: FoundPlace) => void): void;
}

export interface MapEvents {
  click(at: LatLng): void;
  typeChange(type: string): void;
}

export interface MarkerSpec {
  at: LatLng;
  /** The engine's own pin if there is none. */
  image?: MarkerImage;
  /** What is seen of the image, and takes clicks; all of it if there is none. */
  clickArea?: ClickArea;
  /** Shows while the pointer rests on the marker. */
  title?: string;
  isVisible?: boolean;
  /** Appears with a movement. */
  isAnimated?: boolean;
  /** Part of what is being drawn: it answers also while the map's `answersClicks` is off. */
  isTool?: boolean;
  onClick?(): void;
  /** Makes what opens over the marker when people choose it. */
  makeCallout?(marker: MapMarker): HTMLElement;
  onHover?(isOver: boolean): void;
  /** Makes the marker one that people can move. */
  onDrag?(at: LatLng): void;
  onDragEnd?(): void;
  data?: MarkerData;
}

/** What the client keeps with a marker: it merges its entries in here. */
export interface MarkerData {}

export interface MarkerImage {
  readonly address: string;
  /** Its own size if there is none. */
  readonly size?: readonly [width: number, height: number];
  /** The point of the image that stands on the place; else the middle of its lower edge. */
  readonly anchor?: readonly [x: number, y: number];
  /** Of an image without a size: how far that point is from the middle of its lower edge, to the right and down. */
  readonly anchorOffset?: readonly [x: number, y: number];
}

/** Measured from the image's top left corner. */
export type ClickArea =
  | { readonly circle: readonly [x: number, y: number, radius: number] }
  | { readonly rectangle: readonly [left: number, top: number, right: number, bottom: number] };

export interface MapMarker {
  at: LatLng;
  readonly title: string;
  readonly image: MarkerImage | undefined;
  readonly data: MarkerData | undefined;
  visible: boolean;
  remove(): void;
}

export interface ShapeStyle {
  stroke?: string;
  strokeOpacity?: number;
  /** 0 draws no outline. */
  strokeWidth?: number;
  fill?: string;
  fillOpacity?: number;
}

export interface ShapeEvents {
  onClick?(at: LatLng): void;
  onHover?(isOver: boolean): void;
}

export interface MapShape {
  visible: boolean;
  readonly style: Readonly<ShapeStyle>;
  /** Changes what is given and keeps the rest. */
  restyle(style: ShapeStyle): void;
  remove(): void;
}

export interface MapCircle extends MapShape {
  center: LatLng;
  radius: number;
}

export interface MapPath extends MapShape {
  path: readonly LatLng[];
}

export interface FoundPlace {
  name: string;
  /** A place that the service knows by name only has none. */
  at?: LatLng;
  /** What to show of a large one. */
  area?: Bounds;
}

export interface Geocoder {
  /** Rejects with the service's reason when it gives no answer. */
  lookUp(at: LatLng): Promise<Address>;
}

/** One service tells an address in parts, the other as one line; both are empty when it knows none. */
export type Address = { readonly parts: readonly AddressPart[] } | { readonly line: string };

export interface AddressPart {
  /** "country", "locality", "route" … */
  readonly type: string;
  readonly name: string;
  /** The whole address down to this part. */
  readonly line: string;
}
