import type { ELEMENT_TYPES } from '../../surroundings/reportLayout/definition/elements';
import { sameKey } from '../common/values/sameKey';
import type { Key } from '../data/catalogue/cubes';
import { reportPage } from './reportPage';

/** Whether what stands in `Rep_type` is one of these types. */
export function isOneOf(type: Key, ...names: (keyof typeof ELEMENT_TYPES)[]): boolean {
  return names.some((name) => sameKey(type, reportPage[name]));
}
