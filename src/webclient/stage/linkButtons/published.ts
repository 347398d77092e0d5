/** Link buttons show and hide components of each kind by name. */
import { changeElement, onoffEnlaz } from './looks';
import {
  ShowHideEnlCell,
  ShowHideEnlFilterDimension,
  ShowHideEnlFilterPeriod,
  ShowHideEnlGAU,
  ShowHideEnlGIF,
  ShowHideEnlLink,
  ShowHideEnlPGB,
} from './otherComponents';
import { ShowHideEnlAllCharts, ShowHideEnlAllTables, ShowHideEnlChart, ShowHideEnlTable } from './tablesAndCharts';

export const linkButtons = {
  ShowHideEnlAllCharts,
  ShowHideEnlAllTables,
  ShowHideEnlCell,
  ShowHideEnlChart,
  ShowHideEnlFilterDimension,
  ShowHideEnlFilterPeriod,
  ShowHideEnlGAU,
  ShowHideEnlGIF,
  ShowHideEnlLink,
  ShowHideEnlPGB,
  ShowHideEnlTable,
  changeElement,
  onoffEnlaz,
};
