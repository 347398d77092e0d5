/** The script of the page that asks for the name of what was put together. */
import { publish } from '../page';
import * as name from '../webclient/analysis/newAnalysis/name';
import { everyStep } from '../webclient/analysis/newAnalysis/published';

export const published = { ...everyStep, ...name };
publish(published);
