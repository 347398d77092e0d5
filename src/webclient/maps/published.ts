/** What maps offer to the dashboard that they stand on. */
import { clsMapRegion } from './model/map';
import { ScsHasMapRI } from './radiusOfInfluence';
import { views } from './views/published';

export const maps = { ...views, ScsHasMapRI, clsMapRegion };
