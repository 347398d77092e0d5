/** People change the shape of what stands on any map. */
import type { EngineMap, LatLng, MapCircle, MapMarker, MapPath } from '../engine';
import { boundsOfCircle, distanceBetween } from '../geometry';
import { addBetween, addCorner } from './dots';

/**
 * Puts a dot on each corner of a polygon, and one between each two: dragged, that one becomes a corner.
 * @returns how to take them away
 */
export function editPolygon(map: EngineMap, polygon: MapPath): () => void {
  let dots: MapMarker[] = [];

  function showDots(): void {
    for (const dot of dots) dot.remove();
    const corners = [...polygon.path];
    dots = corners.flatMap((corner, index) => {
      const next = corners[(index + 1) % corners.length] ?? corner;
      return [dotFor(corner, index, 1), dotFor(middle(corner, next), index + 1, 0)];
    });
  }

  /** @param replaced 1 for a corner that moves, 0 for a new one */
  function dotFor(at: LatLng, index: number, replaced: 0 | 1): MapMarker {
    const before = polygon.path;
    const move = (place: LatLng) => {
      polygon.path = before.toSpliced(index, replaced, place);
    };
    return (replaced ? addCorner : addBetween)(map, at, { onDrag: move, onDragEnd: showDots });
  }

  showDots();
  return () => {
    for (const dot of dots) dot.remove();
  };
}

/** Puts a dot on the eastern edge of a circle: dragged, it makes the circle larger or smaller. */
export function resizeCircle(map: EngineMap, circle: MapCircle): void {
  const { east } = boundsOfCircle(circle.center, circle.radius);
  addCorner(
    map,
    { lat: circle.center.lat, lng: east },
    {
      onDrag: (at) => {
        circle.radius = distanceBetween(circle.center, at);
      },
    },
  );
}

function middle(from: LatLng, to: LatLng): LatLng {
  return { lat: (from.lat + to.lat) / 2, lng: (from.lng + to.lng) / 2 };
}
