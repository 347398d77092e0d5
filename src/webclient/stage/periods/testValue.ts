/** A value with the trend that led to it, for random series, and the ways in which servers bring it up to date. */
import { vi } from 'vitest';
import { page } from '../../../page';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { onLoadedGJDGroupCell } from '../../cells/requests/arrival';
import { initializeCellFill } from '../../cells/requests/requesting';
import { GroupFillCells } from '../../cells/sharedRequests/groupCells';
import { declareCell } from '../../cells/testCells';
import { gatheredPoints } from '../../cells/trends/points';
import type { Sale } from '../../chart/figures/testExpected';
import { formatNumber } from '../../common/masks/formatNumber';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { answerRequest } from '../../data/dataPage/testFrame';
import '../published';
import { UpdateHtml } from '../replies/elementUpdates';

/** What the value and its trend show: so many months, the last of them is the value's. */
const POINTS = 3;
const FORMAT = '0.00';
const ID = 'CELLP1';

let seriesCount = 0;

export type MonthlySale = Sale & { month: string };

export class ValueWithTrend {
  /** The month that its data were declared for, and how many the page holds to either side; none while it is painted. */
  private declared: { month: number; reach: number } | undefined;
  /** The page keeps data for earlier choices, also those of the series before, which had other sales. */
  private readonly series = ++seriesCount;

  constructor(
    private readonly sales: readonly MonthlySale[],
    /** By number, also those before the first one that the dashboard shows. */
    private readonly dateOf: (month: number) => string,
  ) {
    // There is no room for the chart itself, which takes longer to draw than all the rest.
    document.body.insertAdjacentHTML('beforeend', `<table id="${ID}"><tr><td></td></tr></table>`);
    AddCellCol(ID, false, false, false, 0, false, '', '', '', '', 0, 'Sold', 'lineCurve_CTSep_#0000ff');
  }

  /** The server declares the value for the month, and for so many to either side. */
  declare(month: number, reach: number, filter: string): void {
    this.declared = { month, reach };
    for (let move = -reach; move <= reach; move++) {
      const step = move === 0 ? '' : `_paramDate_1_${move}`;
      this.declareMonth(`${ID}${step}`, month + move, filter);
      for (let point = 1; point <= POINTS; point++)
        this.declareMonth(`${ID}Trend${point}${step}`, month + move - POINTS + point, filter);
    }
    const submitGJD = vi.fn((..._request: string[]) => true);
    Object.assign(window, { submitGJD, getKeysWhoSync: () => '' });
    GroupFillCells();
    initializeCellFill();
    for (const [frameId = '', , , , , sFilter] of submitGJD.mock.calls) {
      answerWithSales(frameId, this.sales);
      Object.assign(dataFrame(frameId) ?? {}, { sFilter });
      onLoadedGJDGroupCell(frameId);
    }
  }

  private declareMonth(id: string, month: number, sFilter: string): void {
    const date = this.dateOf(month);
    const period = { InitialDate: date, FinalDate: date };
    declareCell(id, { ...period, sFilter, Levels: sFilter && '1', sFormat: FORMAT, nAttDate: this.series });
  }

  /** The server writes into the page what the value is, and nothing else. */
  paint(month: number, region: string): void {
    this.declared = undefined;
    UpdateHtml(ID, `<tr><td>${this.textIn(month, region)}</td></tr>`);
  }

  /** Whether the page has the data for the month. */
  holds(month: number): boolean {
    return this.declared !== undefined && Math.abs(month - this.declared.month) <= this.declared.reach;
  }

  /** What it has to show. The trend is the server's, too, where it has painted the value. */
  expected(month: number, region: string): unknown[] {
    const months = Array.from({ length: POINTS }, (_, point) => month - POINTS + 1 + point);
    const trend = months.map((each) => this.soldIn(each, region) ?? null);
    return [this.textIn(month, region), this.declared && trend];
  }

  shown(): unknown[] {
    const options = page.aCellCol[ID];
    const points = options ? gatheredPoints(ID, options) : [];
    return [document.getElementById(ID)?.textContent, this.declared && points.map(({ value }) => value)];
  }

  private textIn(month: number, region: string): string {
    const sold = this.soldIn(month, region);
    return sold === undefined ? '' : formatNumber(sold, FORMAT);
  }

  private soldIn(month: number, region: string): number | undefined {
    const figures = this.sales.flatMap((sale) => {
      const isCounted = sale.month === this.dateOf(month) && (region === '' || sale.region === region);
      return isCounted && sale.sold !== null ? [sale.sold] : [];
    });
    return figures.length > 0 ? figures.reduce((sum, figure) => sum + figure) : undefined;
  }
}

/** Each month has rows of its own. */
export function answerWithSales(frameId: string, sales: readonly MonthlySale[]): void {
  const rows = sales.map(({ month, region, product, shop, sold, price, quantity }) => {
    const members = [month, region, product, shop].map((name) => `${name} ${name}`);
    return [...members, sold, price, quantity];
  });
  answerRequest(frameId, rows, { aDims: ['1', '2', '3'], aIndTypes: [0, 1], bTendencia: 1 });
}
