/** What is no chart, but asked for and drawn like one. */
import { drawing } from '../../../surroundings/drawing/drawing';
import type { ChartSpec, DrawnChart } from '../../../surroundings/drawing/surface';
import { GetElementWithId } from '../../common/elements';
import { drawGauge, drawGaugePreview } from '../gauges/drawGauge';

/** A chart without series, to which something else is added before it is painted. */
export interface Picture extends ChartSpec {
  drawn?(chart: DrawnChart): void;
}

/** A map of regions knows how it is drawn from its data, and adds a legend of its own. */
interface RegionMap {
  getImage(data: unknown): Picture | undefined;
  cutsLegend(data: unknown): void;
}

/** A coloured box that lets the dashboard's background through. */
interface SemiTransparentBox {
  id: string;
  color: string;
  /** What stands behind the colour. */
  Transparencia: string;
}

type Draw = (value: never, subject: never) => boolean;

/** By the word of the request. */
export const otherPictures: ReadonlyMap<string, Draw> = new Map<string, Draw>([
  ['Gauge', drawGauge],
  ['GAUGE_DYNAMIC', drawGaugePreview],
  [
    'XMF',
    (map: RegionMap, data: unknown) => {
      const picture = map.getImage(data);
      if (!picture) return false;
      drawing.draw(picture, picture.drawn);
      map.cutsLegend(data);
      return true;
    },
  ],
  [
    'DivSemiTrans',
    (_: unknown, { id, color, Transparencia }: SemiTransparentBox) => {
      const box = GetElementWithId(id);
      if (box) box.style.backgroundColor = color + Transparencia;
      return box !== null;
    },
  ],
]);
