/** How the markers of each kind of map look. */
import { page } from '../../../../page';
import type { ClickArea, MarkerImage } from '../../../../surroundings/mapping/engine';
import '../settings/frameSettings';
import type { Marker } from '../settings/marker';
import { pin } from '../settings/pins';
import '../settings/sharedValues/markers';

/** Small bubbles can be hit, too. */
const LEAST_RADIUS = 8;

export interface MarkerLook {
  image: MarkerImage;
  clickArea: ClickArea;
}

/** Maps that set no width have 0, with which nobody could see or click their markers. */
const USUAL_WIDTH = 50;

/** Pictures that show a value by their height are 50 pixels wide and high, and reach a little beyond the value. */
const FULL = 50;
const BEYOND = 10;
/** From where to where they show something. */
const BAR = [2, 15] as const;
const BALL = [0, 17] as const;

/** @param size of a bubble, or the height of a bar, in pixels */
export function markerLook(marker: Marker, pinColour: string, size: number): MarkerLook | undefined {
  const { sEffect, iMarkerHeight: height } = page;
  const width = page.iMarkerWidth || USUAL_WIDTH;
  const pictureOf = (address: string, x: number, y: number): MarkerImage => ({
    address,
    size: [width, height],
    anchor: [x, y],
  });
  if (!marker.img && !sEffect.includes('Markers_Pin')) return undefined; // the default pin stands for it
  if (sEffect === 'Bubbles') {
    const x = width / 2;
    const y = width / 2 + 2;
    return { image: pictureOf(marker.img, x, y), clickArea: { circle: [x, y, Math.max(size / 2, LEAST_RADIUS)] } };
  }
  if (sEffect === 'Bars')
    return { image: pictureOf(marker.img, width / 2, height), clickArea: { rectangle: [0, 0, width, height] } };
  if (sEffect.includes('Markers_Pin')) return { image: pin(pinColour), clickArea: page.shapeDefault };
  if (!sEffect.includes('Markers_')) return undefined;
  // These pictures have their bar or ball at the left, and its foot marks the place.
  const address = sEffect.includes('Markers_Dim') ? marker.img : page.jsImage + marker.img;
  const image = pictureOf(address, width - width / 1.2, height);
  const isFull = /Markers_(Dim|Termo)/.test(sEffect) || !(size >= 0);
  if (isFull) return { image, clickArea: { rectangle: [0, 5, width / 2.5, height] } };
  const share = Math.min((size + BEYOND) / FULL, 1);
  const [left, right] = (sEffect.includes('Ball') ? BALL : BAR).map((end) => (end * width) / FULL) as [number, number];
  return { image, clickArea: { rectangle: [left, height * (1 - share), right, height] } };
}
