/** Ways for cars on the web map. */
import { page } from '../../../../page';
import { chosenEngine } from '../../../../surroundings/mapping/chosenEngine';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import { logFrameFailure, myLog } from '../settings/log';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';

type Stop = readonly [label: string, latitude: number, longitude: number];

/** @param display the line of an earlier route, which then shows this one */
export async function drawRoute(
  locations: readonly Stop[] | undefined,
  display: MapPath | undefined,
  colour: string,
): Promise<void> {
  const { map } = page;
  if (!locations?.length) {
    myLog('No points to draw a route');
    return;
  }
  if (!map) return;
  try {
    const stops = locations.map(([, lat, lng]) => ({ lat, lng }));
    locations.forEach(([label], index) => {
      const at = stops[index];
      if (!at) return;
      const marker = map.addMarker({ at, onClick: () => map.openWindow(textElement(label), marker) });
    });
    const path = await chosenEngine()?.findRoute?.(stops);
    if (!path) return;
    const line = display ?? map.addLine([], { stroke: colour, strokeOpacity: 0.5, strokeWidth: 4 });
    line.path = path;
    page.routePolylines.push(line);
  } catch (error) {
    logFrameFailure('drawRoute', error);
  }
}

/** Two ways to one place, to see whether the service finds any. */
export function drawTestRoutes(): void {
  const start: Stop = ['start', page.default_lat, page.default_lng];
  const end: Stop = ['end', 22.3123826, -97.8725109];
  void drawRoute([start, ['av mty', 22.2937064, -97.8539606], end], undefined, '#FF0000');
  void drawRoute([start, ['aeropuerto', 22.2897435, -97.8757662], end], undefined, '#CC00DD');
}

function textElement(text: string): HTMLElement {
  const element = document.createElement('div');
  element.textContent = text;
  return element;
}
