/** Circles, polygons and lines over the outlines. */
import type { Circle, Map as Leaflet, LeafletMouseEvent, Path, PathOptions, Polygon, Polyline } from 'leaflet';
import type { EngineMap, LatLng, MapCircle, MapPath, MapShape, ShapeEvents, ShapeStyle } from '../engine';
import { placeOf } from './places';

/**
 * Holds what circles and paths share around one Leaflet layer. Hiding takes the layer off the map
 * but keeps it, so it can be shown again with its style and handlers.
 */
class Shape<Drawn extends Path> implements MapShape {
  style: Readonly<ShapeStyle> = {};

  constructor(
    private readonly leaflet: Leaflet,
    map: EngineMap,
    protected readonly drawn: Drawn,
    style: ShapeStyle,
    events?: ShapeEvents,
  ) {
    this.restyle(style);
    // These options have to be set before the layer is added at the end, because Leaflet reads
    // interactive while adding. A shape without events lets presses through to the map.
    drawn.options.interactive = events !== undefined;
    // Paths pass clicks up to the map by default, and its listeners would then hear a click that
    // the shape has answered.
    drawn.options.bubblingMouseEvents = false;
    drawn.on('click', ({ latlng }: LeafletMouseEvent) => {
      if (map.answersClicks) events?.onClick?.(placeOf(latlng));
      else leaflet.fire('click', { latlng });
    });
    drawn.on('mouseover', () => events?.onHover?.(true));
    drawn.on('mouseout', () => events?.onHover?.(false));
    this.visible = true;
  }

  get visible() {
    return this.leaflet.hasLayer(this.drawn);
  }

  set visible(isVisible) {
    if (isVisible) this.drawn.addTo(this.leaflet);
    else this.drawn.remove();
  }

  restyle(change: ShapeStyle) {
    // The whole merged style is converted, not just the change: pathOptions fills gaps with
    // defaults, so a change of colour alone would reset the stroke width to 1.
    this.style = { ...this.style, ...change };
    this.drawn.setStyle(pathOptions(this.style));
  }

  remove() {
    this.drawn.remove();
  }
}

export class OutlineCircle extends Shape<Circle> implements MapCircle {
  get center() {
    return placeOf(this.drawn.getLatLng());
  }

  set center(center) {
    this.drawn.setLatLng(center);
  }

  get radius() {
    return this.drawn.getRadius();
  }

  set radius(radius) {
    this.drawn.setRadius(radius);
  }
}

/** A polygon or a line. */
export class OutlinePath extends Shape<Polygon | Polyline> implements MapPath {
  /**
   * A line's corners come as a flat list already, which flattening leaves as it is.
   */
  get path(): readonly LatLng[] {
    // A polygon has a list for each of its rings, of which ours have one.
    const corners = this.drawn.getLatLngs().flat(2);
    return corners.map(placeOf);
  }

  set path(path) {
    this.drawn.setLatLngs([...path]);
  }
}

/**
 * A width of 0 switches the line off, and a line without a colour takes that of the fill.
 */
function pathOptions({ stroke, strokeOpacity = 1, strokeWidth = 1, fill, fillOpacity = 1 }: ShapeStyle): PathOptions {
  return {
    stroke: strokeWidth > 0,
    color: stroke ?? fill,
    opacity: strokeOpacity,
    weight: strokeWidth,
    fill: fill !== undefined,
    fillColor: fill,
    fillOpacity,
  };
}
