/** Markers on the map kit, which calls them annotations. */
import type { EngineMap, LatLng, MapMarker, MarkerData, MarkerImage, MarkerSpec } from '../engine';
import { coordinateOf, placeOf } from './coordinates';

/**
 * Ties a marker's spec to one annotation. Place and visibility are kept in the annotation alone,
 * so the accessors have no second copy to keep in step.
 */
export class MapKitMarker implements MapMarker {
  readonly title: string;
  readonly image: MarkerImage | undefined;
  readonly data: MarkerData | undefined;
  readonly drawn: mapkit.Annotation;

  constructor(
    private readonly kit: mapkit.Map,
    map: EngineMap,
    spec: MarkerSpec,
    reportClick: (at: LatLng) => void,
  ) {
    const { image, makeCallout } = spec;
    this.title = spec.title ?? '';
    this.image = image;
    this.data = spec.data;
    const options: mapkit.AnnotationConstructorOptions = {
      title: this.title,
      subtitle: '',
      animates: spec.isAnimated ?? false,
      draggable: spec.onDrag !== undefined,
      calloutEnabled: makeCallout !== undefined,
      callout: makeCallout && { calloutElementForAnnotation: () => makeCallout(this) },
      ...(image && placeOfImage(image)),
    };
    const coordinate = coordinateOf(spec.at);
    this.drawn = image
      ? new mapkit.ImageAnnotation(coordinate, { ...options, url: { 1: image.address, 2: image.address } })
      : new mapkit.MarkerAnnotation(coordinate, options);
    // While something is being drawn, a marker that isn't a tool gives up its selection and counts
    // as a click on the map, at the marker's own place rather than the pointer's.
    this.drawn.addEventListener('select', () => {
      if (map.answersClicks || spec.isTool) {
        spec.onClick?.();
      } else {
        this.drawn.selected = false;
        reportClick(this.at);
      }
    });
    this.drawn.addEventListener('dragging', () => spec.onDrag?.(this.at));
    this.drawn.addEventListener('drag-end', () => spec.onDragEnd?.());
    // Goes through the setter, which reads `drawn` and therefore has to come after it. A hidden
    // marker is made but not yet added to the kit.
    this.visible = spec.isVisible ?? true;
  }

  get at(): LatLng {
    return placeOf(this.drawn.coordinate);
  }

  set at(place) {
    this.drawn.coordinate = coordinateOf(place);
  }

  get visible() {
    return this.drawn.map !== null;
  }

  set visible(isVisible) {
    // Keeps an annotation from being added or removed twice, so `remove` may be called again.
    if (isVisible === this.visible) return;
    if (isVisible) this.kit.addAnnotation(this.drawn);
    else this.kit.removeAnnotation(this.drawn);
  }

  remove() {
    this.visible = false;
  }
}

/** The kit stands images with the middle of their lower edge on the place, and is told how far off that should be. */
function placeOfImage({ size, anchor, anchorOffset }: MarkerImage): mapkit.AnnotationConstructorOptions {
  if (!size) return { anchorOffset: new DOMPoint(...(anchorOffset ?? [])) };
  const [width, height] = size;
  // Size [50, 40] with anchor [8, 40] gives 8 - 25 = -17 and 40 - 40 = 0. Without an anchor both
  // are 0.
  const [x, y] = anchor ?? [width / 2, height];
  return { size: { width, height }, anchorOffset: new DOMPoint(x - width / 2, y - height) };
}
