import { isHalfCircle } from '../../../../chart/gauges/gauge';
import { EASParamsJS } from '../../../../chart/requests/requests';
import { numberIn } from '../../components';
import { gaugeOf } from '../round';
import type { Component } from './innerLayout';
import { fill } from './parts';

/** How high half a circle is with its numbers, by its width. */
const HALF = 0.55;

/** A gauge is as wide as high, or half as high. */
export function layGauge({ id, element, box, change }: Component): void {
  if (change?.startsWith('dist_')) return;
  const width = change === 'adjustmentheight' ? box.height : box.width;
  const parts = element.querySelectorAll('div, img');
  fill([element, ...parts], { width });
  const gauge = gaugeOf(id);
  if (!gauge) return;
  gauge.width = width;
  gauge.height = width;
  fill([element, ...parts], { height: isHalfCircle(gauge) ? width * HALF : width });
  const { bIgnoreAjustMaxMin } = gauge;
  gauge.bIgnoreAjustMaxMin = true; // each drawing would widen its scale a little more
  EASParamsJS('Gauge', `GAU${numberIn(id)}`);
  gauge.bIgnoreAjustMaxMin = bIgnoreAjustMaxMin;
}
