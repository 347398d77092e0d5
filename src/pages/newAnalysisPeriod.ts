/** The script of the page that asks for the period of a new analysis. */
import { publish } from '../page';
import * as period from '../webclient/analysis/newAnalysis/period';
import { everyStep } from '../webclient/analysis/newAnalysis/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { periods } from '../webclient/data/periods/published';
import { dateFields } from '../webclient/filters/dateFields/published';

export const published = { ...everyStep, ...catalogue, ...periods, ...dateFields, ...period };
publish(published);
