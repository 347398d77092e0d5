import { MONTHLY, periodAt, periodsOf, startOf } from '../../business/periods';
import { blue, chartDefinition } from '../../dashboards/chartLook';
import { commanded } from '../../dashboards/tableCommands';
import { tableIn, withChart, withTable } from '../../dashboards/tableDefinition';
import { changedBy } from './words';

const LENGTH = 12;

/** How the value of an analysis came about: a line through the last periods, which stand side by side in its table. */
export function asTrend(definition: string): string {
  const { nPeriodKey = MONTHLY, oFF = '' } = tableIn(definition);
  const last = periodAt(nPeriodKey, oFF);
  const dates = periodsOf(nPeriodKey).filter(({ to }) => to <= last.to);
  const [first = '', ...others] = dates.slice(-LENGTH).map(startOf);
  const periods = changedBy(definition, 'PivPer', ['', nPeriodKey, first, others.join(';')].join('_XWSep_'));
  const value = commanded(periods, 'DelCol', '1'); // it is one, whatever members it adds up
  return withChart(withTable(value, { bChart: true }), line);
}

const line = chartDefinition({
  kind: 'line',
  series: [{ colour: blue }],
  showsRows: true,
  left: 0,
  top: 0,
  width: 0,
  height: 0,
});
