/** What pages call of the views by name. */
import { plotMapChart } from './drawing/plotMapChart';

export const views = { plotMapChart };
