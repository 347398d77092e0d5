/** The script of the page that asks for the model of a new analysis. */
import { publish } from '../page';
import * as model from '../webclient/analysis/newAnalysis/model';
import { everyStep } from '../webclient/analysis/newAnalysis/published';

export const published = { ...everyStep, ...model };
publish(published);
