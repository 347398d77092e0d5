import { jsonChartOpt } from '../model/drawingState';
import type { Construction } from './construction';

/** Whether the chart is asked for in three dimensions, each series for itself. */
export function isInDepth({ aEffects }: Construction): boolean {
  const [, setting = ''] = aEffects;
  return Number.parseInt(String(jsonChartOpt('Chart3D', setting[0])), 10) === 1 && !setting.includes('CLUSTER');
}
