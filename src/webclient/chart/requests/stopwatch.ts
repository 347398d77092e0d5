import { drawing } from '../../../surroundings/drawing/drawing';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { myLogD } from '../../common/log';

/** In the order in which they are told. What is drawn beside a chart counts as part of drawing it. */
const STEPS = [
  'readingTable',
  'renderChart',
  'classChart',
  'callBackRender',
  'afterCallBackRender',
  'masterChart',
  'jsonChart',
] as const;
type Step = (typeof STEPS)[number];

/** Tells in the chart's element how it was drawn: versions, seconds of each step, series and points. */
export class Stopwatch {
  readonly #start = performance.now();
  #lap = this.#start;
  readonly #seconds = new Map<Step, number>();

  /** Ends a step. */
  lap(step: Step): void {
    const now = performance.now();
    this.#seconds.set(step, (now - this.#lap) / 1000);
    this.#lap = now;
  }

  report({ element, spec, series }: DrawnChart): void {
    const total = (performance.now() - this.#start) / 1000;
    const versions = `V:${drawing.version}, CV:${spec.model?.oPyramid?.chartUpdateCtrl ?? 0}`;
    const size = `S:${series.length}, P:${series[0]?.points.length ?? 0}`;
    const steps = STEPS.map((step) => `${step}:${this.#seconds.get(step) ?? 0}s`).join(', ');
    element.setAttribute('info', `${versions}, Total:${total}s, ${steps}, ${size}`);
    myLogD(`${element.id} was drawn in ${total} s.`);
  }
}
