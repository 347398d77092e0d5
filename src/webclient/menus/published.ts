/** What a dashboard's menus offer by name: what can be done with a cell, a row, a column, a table or the whole page. */
import { colMenuGraph } from './columnMenus/chartColumnMenus';
import { colAction } from './columnMenus/columnActions';
import './columnMenus/columnMenu';
import { rowIndTCMenu, rowMenuTC } from './columnMenus/rowMenus';
import { SetText } from './columnMenus/textDialog';
import { SHOWEAS } from './drilling/analysisWindow';
import { DDCell } from './drilling/cellClick';
import { EASNav } from './drilling/choices';
import { CPParams, ProcessComms, SetCommentModalValues } from './drilling/comments';
import { ProcessFavs, ProcessReps } from './drilling/favourites';
import { ProcessBPM } from './drilling/projectItems';
import { DDRow } from './rowClicks/rowClick';
import { TDEAS } from './tableToolbar/tableToolbar';

export const menus = {
  CPParams,
  DDCell,
  DDRow,
  EASNav,
  ProcessBPM,
  ProcessComms,
  ProcessFavs,
  ProcessReps,
  SHOWEAS,
  SetCommentModalValues,
  SetText,
  TDEAS,
  colAction,
  colMenuGraph,
  rowIndTCMenu,
  rowMenuTC,
};
