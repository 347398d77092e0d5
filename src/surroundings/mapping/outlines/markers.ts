/** Markers over the outlines. */
import {
  type DivIcon,
  divIcon,
  type Map as Leaflet,
  type LeafletKeyboardEvent,
  type LeafletMouseEvent,
  marker as leafletMarker,
} from 'leaflet';
import type { ClickArea, EngineMap, MapMarker, MarkerImage, MarkerSpec } from '../engine';
import { layerOf } from '../layers';
import { placeOf } from './places';
import { chooserAt, setChooser } from './pressed';

const PIN_SHAPE =
  '<svg xmlns="http://www.w3.org/2000/svg" width="26" height="36" viewBox="0 0 26 36"><path d="M13 35C9 26 1 21 1 13a12 12 0 0 1 24 0c0 8-8 13-12 22z" fill="#dc2626" stroke="#fff" stroke-width="1.5"/><circle cx="13" cy="13" r="4.5" fill="#fff"/></svg>';
/**
 * It comes without an anchor, so anchorOf sets its place at the middle of the lower edge, [13,
 * 36], where the tip of the pin is.
 */
const PIN: MarkerImage = { address: `data:image/svg+xml,${encodeURIComponent(PIN_SHAPE)}`, size: [26, 36] };
/** How high an image is taken to be that comes without a size. */
const USUAL_HEIGHT = 36;

/**
 * The returned object is a live view: its place and visibility are read from the Leaflet marker
 * each time, so a drag shows in it at once, while title, image and data stay as the spec gave
 * them.
 */
export function addMarker(leaflet: Leaflet, map: EngineMap, spec: MarkerSpec): MapMarker {
  const drawn = leafletMarker(spec.at, {
    icon: iconFor(spec, choose),
    title: spec.title,
    zIndexOffset: 1000 * layerOf(spec),
    draggable: spec.onDrag !== undefined,
    interactive: isInteractive(spec),
    keyboard: isInteractive(spec),
  });
  const marker: MapMarker = {
    title: spec.title ?? '',
    image: spec.image,
    data: spec.data,
    get at() {
      return placeOf(drawn.getLatLng());
    },
    set at(place) {
      drawn.setLatLng(place);
    },
    get visible() {
      return leaflet.hasLayer(drawn);
    },
    set visible(isVisible) {
      if (isVisible) drawn.addTo(leaflet);
      else drawn.remove();
    },
    remove: () => void drawn.remove(),
  };
  // It can be handed to iconFor before the marker object exists, because it runs only on a later
  // press or key.
  function choose(): void {
    // While the map doesn't answer clicks, a press counts as a click on the map, at the marker's
    // own place and not at the pointer. Tools are exempt.
    if (!map.answersClicks && !spec.isTool) {
      leaflet.fire('click', { latlng: drawn.getLatLng() });
      return;
    }
    spec.onClick?.();
    const callout = spec.makeCallout?.(marker);
    if (callout?.hasChildNodes()) map.openWindow(callout, marker);
  }
  // Areas can overlap, so the marker that gets the event may hand it to another one's choose. Its
  // own is used when no area lies under the pointer.
  drawn.on('click', ({ originalEvent }: LeafletMouseEvent) => (chooserAt(originalEvent) ?? choose)());
  // A key has no pointer position to search by, so it goes straight to this marker.
  drawn.on('keypress', ({ originalEvent }: LeafletKeyboardEvent) => {
    if (originalEvent.key === 'Enter') choose();
  });
  drawn.on('dblclick', () => {}); // else the map takes it, and zooms
  drawn.on('mouseover', () => spec.onHover?.(true));
  drawn.on('mouseout', () => spec.onHover?.(false));
  drawn.on('drag', () => spec.onDrag?.(marker.at));
  drawn.on('dragend', () => spec.onDragEnd?.());
  // Nothing is on the map until here: the setter adds it.
  marker.visible = spec.isVisible ?? true;
  return marker;
}

export function imageHeight(image: MarkerImage | undefined): number {
  // How far the image rises above its place: an anchor at [8, 50] gives 50, and no image at all
  // gives the pin's 36.
  return image?.anchor?.[1] ?? (image ?? PIN).size?.[1] ?? USUAL_HEIGHT;
}

function isInteractive(spec: MarkerSpec): boolean {
  // An empty title counts as none, as Boolean('') is false.
  return Boolean(spec.onClick ?? spec.makeCallout ?? spec.onHover ?? spec.onDrag ?? spec.title);
}

/** Only the part that takes clicks answers the pointer, so that markers below the rest can be reached. */
function iconFor({ image = PIN, clickArea }: MarkerSpec, choose: () => void): DivIcon {
  const picture = document.createElement('img');
  picture.src = image.address;
  picture.alt = '';
  const holder = document.createElement('div');
  holder.append(picture);
  if (image.size) [picture.width, picture.height] = image.size;
  const area = clickArea ? areaFor(clickArea, image.size) : picture;
  area.classList.add('markerArea');
  if (area !== picture) holder.append(area);
  setChooser(area, picture, choose);
  // With neither size nor anchor Leaflet gets zeros for both, and margins do the shifting: an
  // offset of [4, 2] becomes -2px at the top and -4px at the left.
  if (!image.size && !image.anchor) {
    const [right, down] = image.anchorOffset ?? [0, 0];
    picture.classList.add('standing');
    picture.style.margin = `${-down}px 0 0 ${-right}px`;
  }
  return divIcon({
    html: holder,
    className: 'outlineMarker',
    iconSize: image.size ? [...image.size] : [0, 0],
    iconAnchor: anchorOf(image),
  });
}

function anchorOf({ anchor, size }: MarkerImage): [x: number, y: number] {
  if (anchor) return [...anchor];
  return size ? [size[0] / 2, size[1]] : [0, 0];
}

/** It ends where the image ends. */
function areaFor(area: ClickArea, imageSize: MarkerImage['size']): HTMLElement {
  const element = document.createElement('span');
  const [x1, y1, x2, y2] = 'rectangle' in area ? area.rectangle : boxAround(...area.circle);
  // Without a size the area's own right and lower edges are the limit, so only the left and top
  // are cut, at 0. With 50 by 50, the rectangle [0, 5, 20, 50] becomes 20 wide and 45 high.
  const [width, height] = imageSize ?? [x2, y2];
  const left = Math.max(x1, 0);
  const top = Math.max(y1, 0);
  const right = Math.min(x2, width);
  const bottom = Math.min(y2, height);
  // The radius is more than looks: distanceTo in pressed.ts reads the 50% to measure an area as
  // round.
  Object.assign(element.style, {
    left: `${left}px`,
    top: `${top}px`,
    width: `${right - left}px`,
    height: `${bottom - top}px`,
    borderRadius: 'circle' in area ? '50%' : '',
  });
  return element;
}

function boxAround(x: number, y: number, radius: number): [left: number, top: number, right: number, bottom: number] {
  return [x - radius, y - radius, x + radius, y + radius];
}
