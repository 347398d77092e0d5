/** The script of the page that asks what kind of report a new one is. */
import { publish } from '../page';
import { everyStep } from '../webclient/analysis/newAnalysis/published';
import * as reportType from '../webclient/analysis/newAnalysis/reportType';

export const published = { ...everyStep, ...reportType };
publish(published);
