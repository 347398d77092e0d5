/** Takes the place of the service's script in tests: its objects keep what they are told, and events come when a test sends them. */
import { vi } from 'vitest';

type Options = Record<string, unknown>;

export interface ServiceObject {
  kind: string;
  options: Options;
  send(event: string, detail?: unknown): void;
}

/** All that were made, the latest last. */
export const made: ServiceObject[] = [];
export const latest = (kind: string) => made.findLast((object) => object.kind === kind) as ServiceObject;

export const geocode = vi.fn();
export const route = vi.fn();

export function installWebMap(): void {
  made.length = 0;
  const kinds = ['Map', 'Marker', 'Circle', 'Polygon', 'Polyline', 'InfoWindow', 'StyledMapType'];
  const maps = Object.fromEntries(kinds.map((kind) => [kind, classOf(kind)]));
  const positions = { TOP_LEFT: 1, TOP_RIGHT: 2, LEFT_CENTER: 3 };
  Object.assign(globalThis, {
    google: {
      maps: {
        ...maps,
        ControlPosition: positions,
        MapTypeControlStyle: {},
        Animation: { DROP: 'drop' },
        TravelMode: { DRIVING: 'DRIVING' },
        Point: class extends Array {},
        Size: class extends Array {},
        Geocoder: class {
          geocode = geocode;
        },
        DirectionsService: class {
          route = route;
        },
        event: {
          trigger: (object: ServiceObject, event: string, detail: unknown) => object.send(event, detail),
          addListenerOnce: (object: google.maps.MVCObject, event: string, listener: () => void) => {
            const added = object.addListener(event, () => {
              added.remove();
              listener();
            });
          },
        },
      },
    },
  });
}

/** What is set by `setCenter(…)` is read by `getCenter()`. Places come back as objects of the service. */
function classOf(kind: string) {
  return function ServiceClass(...values: unknown[]) {
    const options: Options = { controls: { 1: [], 2: [] }, mapTypes: new Map(), ...(values.at(-1) as Options) };
    const listeners = new Set<readonly [event: string, listener: (detail: unknown) => void]>();
    const own = {
      kind,
      options,
      addListener(event: string, listener: (detail: unknown) => void) {
        const entry = [event, listener] as const;
        listeners.add(entry);
        return { remove: () => listeners.delete(entry) };
      },
      send(event: string, detail?: unknown) {
        for (const [name, listener] of Array.from(listeners)) if (name === event) listener(detail);
      },
      setOptions: (changes: Options) => Object.assign(options, changes),
      open: (how: Options) => Object.assign(options, how, { isOpen: true }),
      close: () => Object.assign(options, { isOpen: false }),
    };
    const object = new Proxy(own, {
      get(target, name) {
        if (name in target) return Reflect.get(target, name);
        const [, action, first = '', rest = ''] = /^(get|set|fit|panTo)(.?)(.*)$/.exec(String(name)) ?? [];
        const field = first.toLowerCase() + rest;
        if (action === 'get') return () => placeObject(options[field]);
        if (action === undefined) return options[String(name)];
        return (value: unknown) => {
          options[action === 'panTo' ? 'center' : field] = value;
        };
      },
    });
    made.push(object);
    return object;
  } as unknown as new (
    ...values: unknown[]
  ) => ServiceObject;
}

export function placeObject(value: unknown): unknown {
  return value && typeof value === 'object' && 'lat' in value ? { toJSON: () => value } : value;
}
