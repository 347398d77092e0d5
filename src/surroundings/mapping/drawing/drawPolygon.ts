/** People draw a polygon on any map: each click sets a corner, and one on the first or the last corner closes it. */
import type { EngineMap, LatLng, MapMarker, MapPath } from '../engine';
import { addCorner } from './dots';

export interface PolygonDrawing {
  cancel(): void;
}

/** @param onDrawn gets the corners; it isn't called when the drawing is given up */
export function drawPolygon(map: EngineMap, onDrawn: (path: LatLng[]) => void): PolygonDrawing {
  const path: LatLng[] = [];
  const dots: MapMarker[] = [];
  let outline: MapPath | undefined;

  function end(): void {
    stopListening();
    map.answersClicks = true;
    for (const drawn of [...dots, outline]) drawn?.remove();
  }

  function close(corner: number): void {
    if (path.length < 3 || (corner > 0 && corner < path.length - 1)) return;
    end();
    onDrawn(path);
  }

  const stopListening = map.on('click', (at) => {
    const corner = path.push(at) - 1;
    if (outline) outline.path = path;
    else outline = map.addLine(path, { stroke: '#1f2937', strokeWidth: 2 });
    dots.push(addCorner(map, at, { onClick: () => close(corner) }));
  });
  map.answersClicks = false;
  return { cancel: end };
}
