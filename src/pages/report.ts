/** The script of the page that shows a report. To be edited, the report is drawn by a script of its own: `reportLayout`. */
import { publish } from '../page';
import { layout } from '../webclient/designer/layout/published';
import { offerMenusToFingers } from '../webclient/designer/menus/longPress';
import { reports } from '../webclient/reports/published';
import { published as analysis } from './analysis';

export const published = { ...analysis, ...layout, ...reports };
declare module '../page' {
  interface PublishedBy {
    report: typeof published;
  }
}
publish(published);
offerMenusToFingers();
