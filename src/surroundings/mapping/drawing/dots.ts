/** The dots that people press and drag to draw on a map. */
import type { EngineMap, LatLng, MapMarker, MarkerImage, MarkerSpec } from '../engine';

/** The dot is small, but the image around it is large enough for a finger. */
const SIZE = 32;

function dot(radius: number, fill: string): MarkerImage {
  const circle = `<circle cx="16" cy="16" r="${radius}" fill="${fill}" stroke="#1f2937" stroke-width="2"/>`;
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">${circle}</svg>`;
  return {
    address: `data:image/svg+xml,${encodeURIComponent(drawing)}`,
    size: [SIZE, SIZE],
    anchor: [SIZE / 2, SIZE / 2],
  };
}

const CORNER = dot(6, '#ffffff');
const BETWEEN = dot(4, '#cbd5e1');

type DotEvents = Pick<MarkerSpec, 'onClick' | 'onDrag' | 'onDragEnd'>;

export function addCorner(map: EngineMap, at: LatLng, events: DotEvents): MapMarker {
  return map.addMarker({ at, image: CORNER, isTool: true, ...events });
}

/** A fainter one, which becomes a corner when it is dragged. */
export function addBetween(map: EngineMap, at: LatLng, events: DotEvents): MapMarker {
  return map.addMarker({ at, image: BETWEEN, isTool: true, ...events });
}
