import { EFFECT } from '../definition/effects';
import { type Construction, overrideOr } from './construction';

/** Whether the chart is asked for in three dimensions, each series for itself. */
export function isInDepth(construction: Construction): boolean {
  const setting = construction.aEffects[EFFECT.Chart3D] ?? '';
  return (
    Number.parseInt(String(overrideOr(construction, 'Chart3D', setting[0])), 10) === 1 && !setting.includes('CLUSTER')
  );
}
