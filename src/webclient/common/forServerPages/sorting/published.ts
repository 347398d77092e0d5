/** What pages call of the sorting by name. */
import { compararAsc, compararDesc, dynamicSort } from '../../comparators/comparators';
import { comparaPivCol } from '../../comparators/pivotColumns';
import { uasort } from './keyedTable';
import {
  displayIDs,
  MoveRow,
  NumberQuicksortTable,
  NumberQuicksortTableAsc,
  NumberQuicksortTableDesc,
  StringQuicksortTable,
  StringQuicksortTableAsc,
  StringQuicksortTableDesc,
} from './pageTable';
import { partition, quick_sort, swapArray } from './parallelLists';

export const sorting = {
  MoveRow,
  NumberQuicksortTable,
  NumberQuicksortTableAsc,
  NumberQuicksortTableDesc,
  StringQuicksortTable,
  StringQuicksortTableAsc,
  StringQuicksortTableDesc,
  comparaPivCol,
  compararAsc,
  compararDesc,
  displayIDs,
  dynamicSort,
  partition,
  qsort: quick_sort,
  quick_sort,
  swapArray,
  uasort,
};
