/** The script that draws a report to be edited. A server may bring its own: menus and selection reach it by name only. */
import { publish } from '../page';
import { reportLayout } from '../surroundings/reportLayout/published';

export const published = { ...reportLayout };
declare module '../page' {
  interface PublishedBy {
    reportLayout: typeof published;
  }
}
publish(published);
