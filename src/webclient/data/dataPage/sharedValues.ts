/** What a data page holds beside its rows. The server writes these values, one data page for each request. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../catalogue/cubes';
import { JovrelResult } from '../resultSet/result';

/** How the values of several rows become one. Whatever is none of these is a sum. */
export type AggregationType = number;
/** Weighted by the rows' weights. */
export const AVERAGE = 1;
export const MINIMUM = 2;
export const MAXIMUM = 3;
export const SUM = 0;

/** An alarm of an indicator. A fixed target is the text's number; other targets come with each row. */
export type AlarmDefinition = readonly [
  alarm: Key,
  operator: string,
  target: string,
  _3: unknown,
  _4: unknown,
  isFixed: boolean,
  aggregation: AggregationType,
];

/** Rows as the server writes them: a cell's alarms are bare targets. */
export type SourceResult = JovrelResult<number | null>;

declare module '../../../page' {
  interface PageState {
    /** The rows of the request. Sub-results for fewer dimensions stand on it by their keys, "1_2". */
    oResult: SourceResult;
    /** The page's texts, each once; cells point to them by position. */
    aDataF: string[];
    /** The dimension columns. An empty key is a column that nobody can ask for. */
    aDims: Key[];
    /** 1 where the keys of a dimension's members are numbers. */
    aDimsDTK: number[];
    /** Not empty when there are sub-results. */
    aDimsComb: unknown[];
    /** The indicator columns: keys, names, display masks, aggregation, formulas (empty for stored values), alarms. */
    aIndKeys: Key[];
    aIndNames: string[];
    aIndFormats: string[];
    aIndTypes: AggregationType[];
    aIndFormulas: string[];
    aIndAlarms: (readonly AlarmDefinition[] | undefined)[];
    /** The formulas of compound columns, whose values come with the rows. */
    aCompFormulas: string[];
    /** -1 none. */
    nOperand: number;
    /** Set when rows start with their period: a trend, or a comparison of periods. */
    bTendencia: number;
    bComparative: number;
    /** The filter that the rows were made for. */
    sFilter: string;
    /** Filters take member keys in any letter case. */
    bCaseInsensitive: boolean;
    /** The request's cube, period and dates. */
    nCube: Key;
    nPeriodKey: Key;
    sInitialDate: string;
    sFinalDate: string;
  }
}
page.oResult ??= new JovrelResult<number | null>();
page.aDataF ??= [];
page.aDims ??= [];
page.aDimsDTK ??= [];
page.aDimsComb ??= [];
page.aIndKeys ??= [];
page.aIndNames ??= [];
page.aIndFormats ??= [];
page.aIndTypes ??= [];
page.aIndFormulas ??= [];
page.aIndAlarms ??= [];
page.aCompFormulas ??= [];
page.nOperand ??= -1;
page.bTendencia ??= 0;
page.bComparative ??= 0;
page.sFilter ??= '';
page.bCaseInsensitive ??= false;
takeSwitchesAsTexts('bTendencia', 'bComparative', 'bCaseInsensitive');
page.nCube ??= 0;
