/** What pages call of the views by name. */
import { check_Map_Clones } from './data/clones';
import { MakeMultiDimensionCharts } from './data/viewsOfTable';
import { plotMapChart } from './drawing/plotMapChart';

export const views = { MakeMultiDimensionCharts, check_Map_Clones, plotMapChart };
