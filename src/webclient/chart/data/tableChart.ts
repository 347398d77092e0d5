/** Tables hand out the data of their charts. */
import type { StagePage } from '../../../page';
import { logFailure } from '../../common/log';
import { addOperations } from '../../common/operations';
import { cJovrelTable } from '../../table/model/table';
import type { ChartOverrides } from '../model/drawingState';
import { type ChartNames, chartNames, chartPacketOf } from './tablePacket';

declare module '../../table/model/table' {
  interface cJovrelTable extends TableChart {}
}
type TableChart = typeof tableChart;

const tableChart = {
  /**
   * The table's data for its chart, as JSON. `FilterRow` picks a single row, counted from 0; -2 asks for all with their
   * subtotals, as views need them. `sMapEffect` names the view that asks; "getColNames" asks for the names alone.
   * `effects` are those that the chart gets with this drawing, where its definition doesn't have them yet.
   */
  _paintChart(
    this: cJovrelTable,
    FilterRow = -1,
    bDDCell = false,
    sMapEffect = '',
    jsonGraph?: ChartOverrides,
    effects?: string,
  ): string | ChartNames | undefined {
    try {
      if (this.bEAS) forgetChartWizard();
      const row = Number.parseInt(String(FilterRow), 10);
      const request = {
        row: row >= 0 ? row + this.Table.nfixedrows : undefined,
        isHierarchy: row === -2,
        view: sMapEffect,
        drillsIntoCells: bDDCell,
        overrides: jsonGraph,
        effects,
      };
      return sMapEffect === 'getColNames' ? chartNames(this, request) : JSON.stringify(chartPacketOf(this, request));
    } catch (error) {
      logFailure('_paintChart', error);
      return undefined;
    }
  },
};

addOperations(cJovrelTable, tableChart);

/** While another dialog is open, the chart's own is to read the definition anew when it opens next. */
function forgetChartWizard(): void {
  const analysis = window as unknown as StagePage;
  if (!analysis.aWinsIdLoaded || !analysis.currenWizardID || analysis.currenWizardID.includes('editchartwiz')) return;
  analysis.aWinsIdLoaded['170'] = false;
  analysis.currenWizardID = '';
}
