/** Markers on the web map. */
import type { ClickArea, EngineMap, LatLng, MapMarker, MarkerData, MarkerImage, MarkerSpec } from '../engine';
import { layerOf } from '../layers';

/**
 * Wraps one marker of the service and keeps the spec, whose handlers are looked up when a press
 * comes. The place is read from the drawn marker, so it follows a drag.
 */
export class WebMapMarker implements MapMarker {
  readonly title: string;
  readonly image: MarkerImage | undefined;
  readonly data: MarkerData | undefined;
  readonly drawn: google.maps.Marker;

  constructor(
    private readonly service: google.maps.Map,
    private readonly map: EngineMap,
    private readonly spec: MarkerSpec,
  ) {
    this.title = spec.title ?? '';
    this.image = spec.image;
    this.data = spec.data;
    const isVisible = spec.isVisible ?? true;
    // A hidden marker is created without a map and joins it when first shown. Layer 0 is passed as
    // no zIndex at all, which leaves the order to the service.
    this.drawn = new google.maps.Marker({
      position: spec.at,
      map: isVisible ? service : null,
      visible: isVisible,
      title: this.title,
      zIndex: layerOf(spec) || undefined,
      icon: spec.image && iconOf(spec.image),
      shape: spec.clickArea && shapeOf(spec.clickArea),
      draggable: spec.onDrag !== undefined,
      animation: spec.isAnimated ? google.maps.Animation.DROP : null,
    });
    this.drawn.addListener('click', () => this.choose());
    this.drawn.addListener('mouseover', () => spec.onHover?.(true));
    this.drawn.addListener('mouseout', () => spec.onHover?.(false));
    this.drawn.addListener('drag', () => spec.onDrag?.(this.at));
    this.drawn.addListener('dragend', () => spec.onDragEnd?.());
  }

  get at(): LatLng {
    // The spec's place stands in when the service has no position to give.
    return this.drawn.getPosition()?.toJSON() ?? this.spec.at;
  }

  set at(place) {
    this.drawn.setPosition(place);
  }

  get visible() {
    return this.drawn.getVisible();
  }

  set visible(isVisible) {
    this.drawn.setVisible(isVisible);
    // Hiding leaves the marker attached to its map, but one that was created hidden, or removed,
    // has none and needs it here.
    if (isVisible) this.drawn.setMap(this.service);
  }

  remove() {
    this.drawn.setMap(null);
  }

  private choose(): void {
    if (!this.map.answersClicks && !this.spec.isTool) {
      // The map's own click listeners get the marker's exact position, so a shape being drawn can
      // take its corner from a marker.
      google.maps.event.trigger(this.service, 'click', { latLng: this.drawn.getPosition() });
      return;
    }
    this.spec.onClick?.();
    const callout = this.spec.makeCallout?.(this);
    // The window opens after onClick has run, and an empty callout opens none.
    if (callout?.hasChildNodes()) this.map.openWindow(callout, this);
  }
}

function iconOf({ address, size, anchor }: MarkerImage): google.maps.Icon {
  const { Point, Size } = google.maps;
  return {
    url: address,
    scaledSize: size && new Size(...size), // many pictures have two points for each pixel
    anchor: anchor && new Point(...anchor),
  };
}

/** What a finger needs of the height of a small bar. */
const LEAST_HEIGHT = 20;

function shapeOf(area: ClickArea): google.maps.MarkerShape {
  if ('circle' in area) return { type: 'circle', coords: [...area.circle] };
  const [left, top, right, bottom] = area.rectangle;
  // The top is raised until the area is at least 20 high, but not above the image: [0, 45, 16, 50]
  // starts at 30 instead of 45, [0, 5, 20, 50] stays as it is, and a bar that ends at 12 starts at
  // 0.
  return { type: 'rect', coords: [left, Math.max(Math.min(top, bottom - LEAST_HEIGHT), 0), right, bottom] };
}
