import { drawing } from '../../../surroundings/drawing/drawing';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { myLogD } from '../../common/log';

/** Tells in the chart's element how it was drawn: versions, seconds of each step, series and points. */
export class Stopwatch {
  readonly #start = performance.now();
  #lap = this.#start;
  #steps = '';

  /** Ends a step. */
  lap(step: string): void {
    const now = performance.now();
    this.#steps += `, ${step}:${(now - this.#lap) / 1000}s`;
    this.#lap = now;
  }

  report({ element, spec, series }: DrawnChart): void {
    const total = (performance.now() - this.#start) / 1000;
    const versions = `V:${drawing.version}, CV:${spec.model?.oPyramid?.chartUpdateCtrl ?? 0}`;
    const size = `S:${series.length}, P:${series[0]?.points.length ?? 0}`;
    element.setAttribute('info', `${versions}, Total:${total}s${this.#steps}, ${size}`);
    myLogD(`${element.id} was drawn in ${total} s.`);
  }
}
