/** The script of the main page of people who design dashboards. */
import { page, publish } from '../page';
import { workspace } from '../webclient/mainframe/workspace/published';
import { published as main } from './main';

export const published = { ...main, ...workspace };
declare module '../page' {
  interface PublishedBy {
    workspace: typeof published;
  }
}
publish(published);
page.jsDir ??= ''; // the client's pages lie beside this one
