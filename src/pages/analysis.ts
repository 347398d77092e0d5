/** The script of the page that shows an analysis. Its frames stand around it. */
import { publish } from '../page';
import { ui } from '../surroundings/ui/ui';
import { analysis } from '../webclient/analysis/published';
import { hideComment, showCommentAutomatic } from '../webclient/cells/comments/popUp';
import { chart } from '../webclient/chart/published';
import { common } from '../webclient/common/published';
import { data } from '../webclient/data/published';
import { popCalendar } from '../webclient/filters/calendar/calendar';
import { hideCalendarDiv } from '../webclient/filters/calendar/popup';
import { DDCell } from '../webclient/menus/cellClicks/cellClick';
import { columnDialogs } from '../webclient/menus/columnDialogs/published';
import { ComponentMenu } from '../webclient/menus/drillMenu/componentLinks';
import { EASMenu } from '../webclient/menus/drillMenu/drillMenu';
import { hDDTDN0 } from '../webclient/menus/drops/dispatcher';
import { drops } from '../webclient/menus/drops/published';
import '../webclient/menus/hoverToolbars/reports';
import { HavePrivileges } from '../webclient/menus/rights';
import { searchInternet } from '../webclient/menus/rowClicks/internetSearch';
import { DDRow } from '../webclient/menus/rowClicks/rowClick';
import {
  TDOthers,
  TDOthersChart,
  TDRow,
  TDRowEAS,
  TDRowEASChart,
  TDRowGraph,
} from '../webclient/menus/rowClicks/rowMenu';
import { table } from '../webclient/table/published';

const calendar = { hideCalendarDiv, popCalendar };
const comments = { hideComment, showCommentAutomatic };
const clicks = { ComponentMenu, DDCell, DDRow, EASMenu, HavePrivileges };
const rowMenus = { TDOthers, TDOthersChart, TDRow, TDRowEAS, TDRowEASChart, TDRowGraph, searchInternet };
// Analyses and dashboards give many names different meanings: of the rooms in between, single parts come along.
export const published = {
  ...common,
  ...data,
  ...table,
  ...chart,
  ...calendar,
  ...columnDialogs,
  ...drops,
  hDDTDN0,
  ...clicks,
  ...comments,
  ...rowMenus,
  ...analysis,
  ui,
};
publish(published);
