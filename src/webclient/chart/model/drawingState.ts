/** What the drawing of a chart shares with the page. */
import { page } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { cJovrelTable } from '../../table/model/table';
import type { oChart } from './chart';

declare module '../../../page' {
  interface PageState {
    /** The size of charts that have none of their own. */
    easWidth: number;
    easHeight: number;
    /** The table whose chart is being drawn; none on a page without tables. */
    oJovrelTable?: cJovrelTable | null;
    /** The element of the chart that was drawn last. */
    indexDIV: string;
    /** What was said with the latest request for a chart, and its word. */
    objOptions: ChartRequestOptions;
    currentEASOption?: string;
    /** The element that the latest request was for. */
    currentTD_ID?: string;
    /** The only row that the chart shows, counted from 0; -1 for all. */
    iRowFilter: number;
    /** Its points do something when they are clicked. */
    bAllowDrilldown: boolean;
    /** What was drawn last, for the scripts of pages: its model, the chart itself, and the element that holds it. */
    myChartObj: oChart | null;
    chartHC: DrawnChart | null;
    divChart: HTMLElement | null;
    /** The room around its plot (top, right, bottom and left, joined by "@"), and how round its corners are. */
    sMargenes: string;
    radiusBorder: number;
    /** The chart being drawn is a small one that shows a trend. */
    bSparkling: boolean;
    /** For the drawing under way, what counts instead of the parts and effects of the chart's definition. */
    jsonChart: ChartOverrides;
    /** The chart comes from the older wizard: its colours of series win over the linked ones. */
    bHC_Edited_From_Old_Wizard: boolean | 0 | 1;
    /** Debug switch: colours that series lose are logged. */
    bDebugColors: 0 | 1;
  }
}
page.easWidth ??= 700;
page.easHeight ??= 370;
page.indexDIV ??= 'empty';
page.objOptions ??= {};
page.iRowFilter ??= -1;
page.bAllowDrilldown ??= true;
page.myChartObj ??= null;
page.chartHC ??= null;
page.divChart ??= null;
page.sMargenes ??= '';
page.radiusBorder ??= 0;
page.bSparkling ??= false;
page.jsonChart ??= {};
page.bHC_Edited_From_Old_Wizard ??= 0;
page.bDebugColors ??= 0;
takeSwitchesAsTexts('bDebugColors');

/** What a request for a chart may say besides its word and value. */
export interface ChartRequestOptions {
  /** The element to draw into, when it isn't the one of the table's chart. */
  indexDIV?: string;
  /** The chart that is shown there: it tells the table when the request doesn't. */
  indexCHART?: string;
  /** Where the chart stands, when it isn't where its definition says. */
  left?: number;
  top?: number;
  /** The element's markup, for a page that lacks it. */
  divStyle?: string;
  /** Scales are wider than their values by this share, and keep their odd numbers. */
  incScala?: number | null;
  /** In the designer: the server draws the chart. */
  bChartDirector?: boolean;
}

/** Whole parts of a definition without their closing tags, and single effects. */
export interface ChartOverrides {
  Efectos?: string;
  PieSrc?: string;
  Titulos?: string;
  Colors?: string;
  Ejes?: string;
  Grid?: string;
  Reg?: string;
  Series?: string;
  [effect: string]: string | number | undefined;
}

/** What counts instead of an effect of the definition, also when it is empty, or else the value given. */
export function jsonChartOpt<Value>(name: string, otherwise: Value): string | number | Value {
  return page.jsonChart[name] ?? otherwise;
}

/** In pixels: the height of the small chart below one with details. */
export const masterChartHeight = 60;
/** More categories than this have no room for a label each. */
export const axisX_CategoryLimit = 75;
/** Letters that are kept of a long name when there are many categories. */
export const maxCategoryLength = 20;
