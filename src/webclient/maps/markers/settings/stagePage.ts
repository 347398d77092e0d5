/** The dashboard around the marker map's frame. */
import type { StagePage } from '../../../../page';
import { readablePage } from '../../../common/otherPages';

/** By its names, as a dashboard may lack some. One of another origin offers nothing. */
export const stage: Partial<StagePage> = readablePage(parent) ?? {};
