/** The script of the hidden data frames. A dashboard opens dozens of them, so this one stays small. */
import { publish } from '../page';
import { dataPage } from '../webclient/data/dataPage/published';

export const published = { ...dataPage };
declare module '../page' {
  interface PublishedBy {
    data: typeof published;
  }
}
publish(published);
