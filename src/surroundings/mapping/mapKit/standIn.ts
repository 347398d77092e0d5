/** Takes the place of the map kit's script in tests: its objects keep what they are told, and events come when a test sends them. */

export interface KitObject {
  /**
   * Calls the listeners without an event object, so it doesn't suit those that read one, such as
   * the engine's for "single-tap".
   */
  send(event: string): void;
  [field: string]: unknown;
}

/**
 * Base of the map and the annotations. The open index signature lets them take whatever options
 * they are given.
 */
class Listening implements KitObject {
  [field: string]: unknown;
  private readonly listeners: [event: string, listener: () => void][] = [];

  addEventListener(event: string, listener: () => void): void {
    this.listeners.push([event, listener]);
  }

  removeEventListener(event: string, listener: () => void): void {
    const index = this.listeners.findIndex((entry) => entry[0] === event && entry[1] === listener);
    // Without this check an unknown listener, with index -1, would make `splice` remove the last
    // entry.
    if (index >= 0) this.listeners.splice(index, 1);
  }

  send(event: string): void {
    // Goes through a copy, because a listener may remove itself while it is called, as the one in
    // the engine's `once` does. In the list itself the next entry would then be skipped.
    for (const [name, listener] of this.listeners.slice()) if (name === event) listener();
  }
}

class Coordinate {
  constructor(
    readonly latitude: number,
    readonly longitude: number,
  ) {}

  /** The world is a square from 0 to 1. */
  toMapPoint() {
    const sine = Math.sin((this.latitude * Math.PI) / 180);
    // The Mercator projection: the equator is at 0.5, and y gets smaller to the north. At the
    // poles it is infinite.
    const y = 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI);
    return { x: this.longitude / 360 + 0.5, y };
  }
}

/**
 * Only records what it is told. The rectangle and the region don't follow from each other, so
 * after `fit` the engine's `zoom` still goes by the last `moveTo`, and before any `moveTo` it
 * can't be read.
 */
class KitMap extends Listening {
  annotations: KitObject[] = [];
  visibleMapRect: unknown;
  region: unknown;
  selectedAnnotation = null;

  constructor(_element: Element, options: object) {
    super();
    Object.assign(this, options);
    latestMap = this;
  }

  setVisibleMapRectAnimated(area: unknown): void {
    this.visibleMapRect = area;
  }

  setRegionAnimated(region: unknown): void {
    this.region = region;
  }

  addAnnotation(annotation: KitObject): void {
    this.annotations.push(annotation);
    // `MapKitMarker` tells from this field whether it is visible, so adding and removing have to
    // keep it up to date.
    annotation.map = this;
  }

  removeAnnotation(annotation: KitObject): void {
    this.annotations = this.annotations.filter((other) => other !== annotation);
    annotation.map = null;
  }
}

class Annotation extends Listening {
  /**
   * Has to be `null`, not `undefined`: `MapKitMarker` would take the annotation for one already
   * shown and never add it.
   */
  map: unknown = null;

  constructor(
    public coordinate: Coordinate,
    options: object,
  ) {
    super();
    Object.assign(this, options);
  }
}

let latestMap: KitMap | undefined;

/**
 * The map that was created last; there is none before the first `createMap`, although the type
 * doesn't say so.
 */
export function kitMap() {
  return latestMap as unknown as mapkit.Map & { annotations: KitObject[] };
}

export function installMapKit(): void {
  Object.assign(globalThis, {
    mapkit: {
      Map: KitMap,
      Coordinate,
      ImageAnnotation: Annotation,
      MarkerAnnotation: Annotation,
      MapRect: class {
        origin: object;
        size: object;
        constructor(x: number, y: number, width: number, height: number) {
          this.origin = { x, y };
          this.size = { width, height };
        }
      },
      CoordinateSpan: class {
        constructor(
          readonly latitudeDelta: number,
          readonly longitudeDelta: number,
        ) {}
      },
      CoordinateRegion: class {
        constructor(
          readonly center: Coordinate,
          readonly span: object,
        ) {}
      },
      Geocoder: class {
        reverseLookup({ latitude }: Coordinate, answer: (error: Error | null, data?: object) => void): void {
          // Latitude 0 stands for a place without an address. The answer comes at once, within the
          // call.
          answer(null, { results: latitude ? [{ formattedAddress: 'Sol 1, Madrid, Spain' }] : [] });
        }
      },
    },
  });
}
