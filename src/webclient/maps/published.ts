/** What maps offer to the dashboard that they stand on. */
import { clsMapRegion } from './model/map';
import { ScsHasMapRI } from './radiusOfInfluence';

export const maps = { ScsHasMapRI, clsMapRegion };
