/** The tab object, and what it moves, by name. */

import { moveElementFilter } from './moving';
import {
  moveAllTables,
  moveChart,
  moveFilterDimension,
  moveFilterPeriod,
  moveGAU,
  moveGIF,
  moveMAP,
  movePGB,
  moveTable,
} from './partsToMove';
import { ExecTabObj } from './tabObject';

export const tabs = {
  ExecTabObj,
  moveAllTables,
  moveChart,
  moveElementFilter,
  moveFilterDimension,
  moveFilterPeriod,
  moveGAU,
  moveGIF,
  moveMAP,
  movePGB,
  moveTable,
};
