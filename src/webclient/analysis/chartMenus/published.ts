/** The menus of an analysis' chart, by the names that its toolbar and the server's pages call them by. */
import { ChartMenu, ChartMenuForGalley, getGalleryFor } from './choices';
import { ShowChartMenu, ShowChartMenuAppDashboards } from './menus';
import { ShowTableGrap, ToolBarAction } from './tableOrChart';

export const chartMenus = {
  ChartMenu,
  ChartMenuForGalley,
  ShowChartMenu,
  ShowChartMenuAppDashboards,
  ShowTableGrap,
  ToolBarAction,
  getGalleryFor,
};
