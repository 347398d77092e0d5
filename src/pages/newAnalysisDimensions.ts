/** The script of the page that asks for the dimensions of a new analysis. */
import { publish } from '../page';
import * as dimensions from '../webclient/analysis/newAnalysis/dimensions';
import * as itemLists from '../webclient/analysis/newAnalysis/itemLists';
import { everyStep } from '../webclient/analysis/newAnalysis/published';

export const published = { ...everyStep, ...itemLists, ...dimensions };
declare module '../page' {
  interface PublishedBy {
    newAnalysisDimensions: typeof published;
  }
}
publish(published);
