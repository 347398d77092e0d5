/** How the elements of the page show their values. */
import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { cDynProp } from '../../table/model/conditionalFormat';
import type { Flag } from './settings';

declare module '../../../page' {
  interface PageState {
    /** By element id. The page adds the names of its components. */
    aCellCol: Record<string, cCellCol | undefined>;
  }
}
page.aCellCol ??= {};

/** How one element shows its value, and what it shows just now. */
export class cCellCol {
  /** The element has its value. A changed filter takes this back. */
  bFilled = false;
  /** The data held a row for the value. */
  bData = false;
  nValue = 0;
  sIndicatorName = '';
  /** The period of the value, in words. */
  sDataDesc = '';
  /** The value's display mask. */
  sFormato = '';
  /** The value that the element's own is compared with. */
  nAdvValue: number | undefined;
  /** The points of the element's small chart: values, dates, and both as they are shown. */
  aTrendValues: (number | null)[] = [];
  aTrendValuesFmt: (string | null)[] = [];
  aTrendDates: string[] = [];
  aTrendDatesFmt: string[] = [];
  /** Which of the conditional looks is in force; -1 none. */
  nEvaluatedDynProp = -1;
  /** Of the background that a condition gives. The page may add it in place of the value's own. */
  declare opacity?: number;
  /** The component's name, which the page gives after the declaration. */
  componentName = '';

  constructor(
    readonly bShowAlarms: boolean,
    readonly bShowAlarmImage: boolean,
    readonly bHideText: boolean,
    readonly nRefresh: number,
    readonly bShowIndName: boolean,
    /** The definition of a chart that is drawn from values, and the cells that it takes them from. */
    readonly sGraphMD: string,
    readonly sGraphCells: string,
    /** The action of a click; empty for the menu to drill into the value. */
    readonly sLink: string,
    /** Looks with a condition each. */
    readonly aDynamicProps: readonly cDynProp[],
    /** Where the name stands: see the painting of named values. */
    readonly nShowName: number,
    /** Shown as the name; empty for the indicator's. */
    readonly sTitle: string,
    /** The kind and the colours of the small chart. */
    readonly sChartTrend: string,
    readonly sFmt: string,
  ) {}

  get bGraph(): boolean {
    return this.sGraphMD !== '';
  }

  /** The value was declared anew. What it is compared with stays. */
  reset(): void {
    this.bFilled = false;
    this.bData = false;
    this.nValue = 0;
    this.aTrendValues = [];
    this.aTrendValuesFmt = [];
    this.aTrendDates = [];
    this.aTrendDatesFmt = [];
  }
}

/** Declares how an element shows its value, ahead of the value itself. */
export function AddCellCol(
  elementId: string,
  bShowAlarms: Flag,
  bShowAlarmImage: Flag,
  bHideText: Flag,
  nRefresh: number,
  bShowIndName: Flag,
  sGraphMD: string,
  sGraphCells: string,
  sLink: string,
  dynamicProperties: string,
  nShowName: Key = 0,
  sTitle = '',
  sChartTrend = '',
  sFmt = '',
): void {
  page.aCellCol[elementId] = new cCellCol(
    isSet(bShowAlarms),
    isSet(bShowAlarmImage),
    isSet(bHideText),
    nRefresh,
    isSet(bShowIndName),
    sGraphMD,
    sGraphCells,
    sLink,
    dynamicProperties
      .split('_XWSep_')
      .filter(Boolean)
      .map((saved) => new cDynProp(saved)),
    Number(nShowName),
    sTitle,
    sChartTrend,
    sFmt,
  );
}
