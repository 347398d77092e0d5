/** One marker on the web map. */
import { page } from '../../../../page';
import type { EngineMap, LatLng, MarkerSpec } from '../../../../surroundings/mapping/engine';
import { showMarkerInfo } from '../infoWindows/markerWindow';
import '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import type { Marker } from '../settings/marker';
import { NO_PARENT } from '../settings/pins';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import { MarkerMouseOut, MarkerMouseOver } from './hover';
import { goToLine, textsOf } from './titles';

/** @param map none for a marker that doesn't show */
export function addMarker(at: LatLng, index: number, isVisible: boolean, map: EngineMap | undefined): void {
  const marker = page.aMarkersInf[index];
  const drawnOn = map ?? page.map;
  if (!marker || !drawnOn) return;
  try {
    page.sGotoScs = goToLine(marker);
    const { desc, date, ind, val } = textsOf(marker);
    const title = page.bToolTipTable ? '' : [desc, date, ind, val].join('\n');
    const isShown = isVisible && map !== undefined;
    page.markersArray[index] = drawnOn.addMarker({
      at,
      ...lookOf(marker),
      title: title + page.sGotoScs,
      isVisible: isShown,
      isAnimated: true,
      ...(isShown && answersOf(index)),
    });
  } catch (error) {
    logFrameFailure('addMarker', error);
  }
}

function lookOf({ img, index }: Marker): Pick<MarkerSpec, 'image' | 'clickArea'> {
  if (!img) return { image: page.aIcons[NO_PARENT], clickArea: page.shapeDefault };
  return { image: page.aBubbles[index], clickArea: page.aBubblesHotPoint[index] };
}

function answersOf(index: number): Pick<MarkerSpec, 'onClick' | 'onHover'> {
  const onClick = () => showMarkerInfo(index);
  if (!page.bToolTipTable) return { onClick };
  return { onClick, onHover: (isOver) => (isOver ? MarkerMouseOver : MarkerMouseOut)(index) };
}
