/** The script of the page that asks for the indicators of a new analysis. */
import { publish } from '../page';
import * as indicators from '../webclient/analysis/newAnalysis/indicators';
import * as itemLists from '../webclient/analysis/newAnalysis/itemLists';
import { everyStep } from '../webclient/analysis/newAnalysis/published';

export const published = { ...everyStep, ...itemLists, ...indicators };
publish(published);
