/** What is dropped on tables, by the names that drop zones, the explorer and the server's pages call it by. */
import { dcb_hDD_tendency_easdragdrop, dcb_visCol_easdragdrop, dcb_visCol_pivot_easdragdrop } from './askingFirst';
import { hDD, hDDTDN0 } from './dispatcher';
import { dropTest, UnCheckItems } from './drop';
import { DragEvent, HanDrSt } from './moveHandle';
import { SetBubbleModalValues, SetModalValues, SetPeriodModalValues } from './olderAnswers';
import {
  addCalculatedColumn,
  addChosenIndicator,
  addDimension,
  addIndicator,
  getIndSelected,
  getMenuIndicators,
  getNIdTable,
} from './rules/adding';
import { bubbleUp, cb_hDD_easdragdrop, dcb_mayBubbleUp_utils, nix_mayBubbleUp_utils } from './rules/bubbleUp';
import { draw } from './rules/charts';
import { arrange, arrangeDimension, compare, remove, setTotal } from './rules/columns';
import { filter } from './rules/filters';
import { cb_mayColPer_easdragdrop, changePeriod } from './rules/periods';
import { changeProperty } from './rules/properties';
import { see } from './rules/seeAs';

export const drops = {
  DragEvent,
  HanDrSt,
  SetBubbleModalValues,
  SetModalValues,
  SetPeriodModalValues,
  UnCheckItems,
  cb_hDD_easdragdrop,
  cb_mayColPer_easdragdrop,
  dcb_hDD_tendency_easdragdrop,
  dcb_mayBubbleUp_utils,
  dcb_visCol_easdragdrop,
  dcb_visCol_pivot_easdragdrop,
  getIndSelected,
  getMenuIndicators,
  getNIdTable,
  hDD,
  hDDTDN0,
  mayAddCalcCol: dropTest(addCalculatedColumn),
  mayAddDim: dropTest(addDimension),
  mayAddDragInd: dropTest(addChosenIndicator),
  mayAddInd: dropTest(addIndicator),
  mayBubbleUp: dropTest(bubbleUp, 2),
  mayChangeChart: dropTest(draw),
  mayColPer: dropTest(changePeriod, 2),
  mayCompPeriods: dropTest(compare, 2),
  mayDelCol: dropTest(remove, 0),
  mayFilter: dropTest(filter, 2),
  mayMiscCol: dropTest(arrange, 0),
  mayMiscDimCol: dropTest(arrangeDimension, 0),
  mayMiscIndCol: dropTest(setTotal, 2),
  mayProperties: dropTest(changeProperty, 1),
  maySeeAs: dropTest(see, 2),
  nix_mayBubbleUp_utils,
};
