/** The script of the page with the trees of dashboards, cubes, analyses and reports. */
import { publish } from '../page';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { periods } from '../webclient/data/periods/published';
import { explorer } from '../webclient/mainframe/explorer/published';
import { trees } from '../webclient/mainframe/tree/published';

export const published = { ...common, ...catalogue, ...periods, ...trees, ...explorer };
declare module '../page' {
  interface PublishedBy {
    explorer: typeof published;
  }
}
publish(published);
