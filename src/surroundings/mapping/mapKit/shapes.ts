/** Circles, polygons and lines on the map kit, which calls them overlays. */
import type { LatLng, MapCircle, MapPath, MapShape, ShapeEvents, ShapeStyle } from '../engine';
import { boundsOf, centerOf } from '../geometry';
import { coordinateOf, placeOf } from './coordinates';

abstract class Shape<Kind extends mapkit.Overlay> implements MapShape {
  style: Readonly<ShapeStyle> = {};

  constructor(
    private readonly kit: mapkit.Map,
    protected readonly drawn: Kind,
    style: ShapeStyle,
    events?: ShapeEvents,
  ) {
    this.restyle(style);
    drawn.enabled = events !== undefined;
    drawn.addEventListener('select', () => {
      drawn.selected = false; // so that it can be clicked again
      events?.onClick?.(this.middle);
    });
    kit.addOverlay(drawn);
  }

  /** The kit doesn't say where on a shape people click. */
  protected abstract get middle(): LatLng;

  get visible() {
    return this.drawn.visible;
  }

  set visible(isVisible) {
    this.drawn.visible = isVisible;
  }

  restyle(change: ShapeStyle) {
    this.style = { ...this.style, ...change };
    const { stroke, strokeOpacity, strokeWidth, fill, fillOpacity } = this.style;
    this.drawn.style = new mapkit.Style({
      strokeColor: stroke,
      strokeOpacity,
      lineWidth: strokeWidth,
      lineJoin: 'round',
      fillColor: fill,
      fillOpacity,
    });
  }

  remove() {
    this.kit.removeOverlay(this.drawn);
  }
}

export class MapKitCircle extends Shape<mapkit.CircleOverlay> implements MapCircle {
  protected get middle() {
    return this.center;
  }

  get center(): LatLng {
    return placeOf(this.drawn.coordinate);
  }

  set center(center) {
    this.drawn.coordinate = coordinateOf(center);
  }

  get radius() {
    return this.drawn.radius;
  }

  set radius(radius) {
    this.drawn.radius = radius;
  }
}

/** A polygon or a line. */
export class MapKitPath extends Shape<mapkit.PolygonOverlay | mapkit.PolylineOverlay> implements MapPath {
  protected get middle() {
    const area = boundsOf(this.path);
    return area ? centerOf(area) : { lat: 0, lng: 0 };
  }

  /** A polygon has a list for each of its rings, of which ours have one. */
  get path(): readonly LatLng[] {
    return this.drawn.points.flat().map(placeOf);
  }

  set path(path) {
    this.drawn.points = path.map(coordinateOf);
  }
}
