/** The script of the page that shows an analysis. Its frames stand around it. */
import { page, publish } from '../page';
import { ui } from '../surroundings/ui/ui';
import { analysis } from '../webclient/analysis/published';
import { hideComment, showCommentAutomatic } from '../webclient/cells/comments/popUp';
import { chart } from '../webclient/chart/published';
import { common } from '../webclient/common/published';
import { data } from '../webclient/data/published';
import { dateFields } from '../webclient/filters/dateFields/published';
import { views } from '../webclient/maps/views/published';
import { DDCell } from '../webclient/menus/cellClicks/cellClick';
import { columnDialogs } from '../webclient/menus/columnDialogs/published';
import { drillMenu } from '../webclient/menus/drillMenu/published';
import { drops } from '../webclient/menus/drops/published';
import '../webclient/menus/hoverToolbars/reports';
import { HavePrivileges } from '../webclient/menus/rights';
import { rowClicks } from '../webclient/menus/rowClicks/published';
import { FilterStage, OpenFav } from '../webclient/stage/opening/links';
import { haveDashAccess, Stage } from '../webclient/stage/opening/stages';
import { table } from '../webclient/table/published';

const comments = { hideComment, showCommentAutomatic };
const clicks = { DDCell, HavePrivileges };
const links = { FilterStage, OpenFav, Stage, haveDashAccess };
// Analyses and dashboards give many names different meanings: of the rooms in between, single parts come along.
export const published = {
  ...common,
  ...data,
  ...table,
  ...chart,
  ...dateFields,
  ...columnDialogs,
  ...drillMenu,
  ...drops,
  ...clicks,
  ...links,
  ...comments,
  ...rowClicks,
  ...views,
  ...analysis,
  ui,
};
page.oXylarMaps ??= {}; // the server's page may add views of the table
declare module '../page' {
  interface PublishedBy {
    analysis: typeof published;
  }
}
publish(published);
