/** The tab object, and what it moves, by name. */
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
} from './components';
import { moveElementFilter } from './moving';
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
