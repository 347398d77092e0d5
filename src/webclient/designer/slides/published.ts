/** What pages with slide shows offer by name, to people who read dashboards and to the designer. */
import { ChartHasChangeIndDim, shSlideComps } from './slides';

export const slides = { ChartHasChangeIndDim, shSlideComps };
