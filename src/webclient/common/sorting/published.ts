/** What pages call of the sorting by name. */
import { compararAsc, compararDesc, dynamicSort } from './comparators';
import { uasort } from './keyed-table';
import {
  displayIDs,
  MoveRow,
  NumberQuicksortTable,
  NumberQuicksortTableAsc,
  NumberQuicksortTableDesc,
  StringQuicksortTable,
  StringQuicksortTableAsc,
  StringQuicksortTableDesc,
} from './page-table';
import { partition, quick_sort, swapArray } from './parallel-lists';
import { comparaPivCol } from './pivot-columns';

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
