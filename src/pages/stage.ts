/** The script of the stage page. */
import { publish } from '../page';
import { ui } from '../surroundings/ui/ui';
import { cells } from '../webclient/cells/published';
import { chart } from '../webclient/chart/published';
import { common } from '../webclient/common/published';
import { data } from '../webclient/data/published';
import { designedComponents } from '../webclient/designer/components/published';
import { menuChoices } from '../webclient/designer/menuChoices/published';
import { componentMenus } from '../webclient/designer/menus/published';
import { tableMenus } from '../webclient/designer/menus/table/published';
import { slides } from '../webclient/designer/slides/published';
import { dateFields } from '../webclient/filters/dateFields/published';
import { dimensionFilters } from '../webclient/filters/dimension/published';
import { tablePanels } from '../webclient/filters/tablePanels/published';
import { maps } from '../webclient/maps/published';
import { menus } from '../webclient/menus/published';
import { stage } from '../webclient/stage/published';
import { table } from '../webclient/table/published';

const filters = { ...dimensionFilters, ...dateFields, ...tablePanels };
export const published = {
  ...common,
  ...data,
  ...table,
  ...chart,
  ...cells,
  ...stage,
  ...filters,
  ...menus,
  ...maps,
  ...designedComponents,
  ...menuChoices,
  ...slides,
  ...tableMenus,
  ...componentMenus,
  ui,
};
declare module '../page' {
  interface PublishedBy {
    stage: typeof published;
  }
}
publish(published);
