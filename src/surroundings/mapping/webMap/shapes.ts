/** Circles, polygons and lines on the web map. */
import type { EngineMap, LatLng, MapCircle, MapPath, MapShape, ShapeEvents, ShapeStyle } from '../engine';

type Drawn = google.maps.Circle | google.maps.Polygon | google.maps.Polyline;

class Shape<Kind extends Drawn> implements MapShape {
  style: Readonly<ShapeStyle> = {};

  constructor(
    service: google.maps.Map,
    map: EngineMap,
    protected readonly drawn: Kind,
    style: ShapeStyle,
    events?: ShapeEvents,
  ) {
    this.restyle(style);
    drawn.setOptions({ map: service, clickable: events !== undefined });
    drawn.addListener('click', (event: google.maps.MapMouseEvent) => {
      if (!map.answersClicks) google.maps.event.trigger(service, 'click', event);
      else if (event.latLng) events?.onClick?.(event.latLng.toJSON());
    });
    drawn.addListener('mouseover', () => events?.onHover?.(true));
    drawn.addListener('mouseout', () => events?.onHover?.(false));
  }

  get visible() {
    return this.drawn.getVisible();
  }

  set visible(isVisible) {
    this.drawn.setVisible(isVisible);
  }

  restyle(change: ShapeStyle) {
    this.style = { ...this.style, ...change };
    const { stroke, strokeOpacity, strokeWidth, fill, fillOpacity } = this.style;
    this.drawn.setOptions({
      strokeColor: stroke,
      strokeOpacity,
      strokeWeight: strokeWidth,
      fillColor: fill,
      fillOpacity,
    });
  }

  remove() {
    this.drawn.setMap(null);
  }
}

export class WebMapCircle extends Shape<google.maps.Circle> implements MapCircle {
  get center(): LatLng {
    return this.drawn.getCenter()?.toJSON() ?? { lat: 0, lng: 0 };
  }

  set center(center) {
    this.drawn.setCenter(center);
  }

  get radius() {
    return this.drawn.getRadius();
  }

  set radius(radius) {
    this.drawn.setRadius(radius);
  }
}

/** A polygon or a line. */
export class WebMapPath extends Shape<google.maps.Polygon | google.maps.Polyline> implements MapPath {
  get path(): readonly LatLng[] {
    return this.drawn
      .getPath()
      .getArray()
      .map((corner) => corner.toJSON());
  }

  set path(path) {
    this.drawn.setPath([...path]);
  }
}
