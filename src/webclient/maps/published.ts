/** What maps offer to the dashboard that they stand on. */
import { ScsHasMapRI } from './radiusOfInfluence';

export const maps = { ScsHasMapRI };
