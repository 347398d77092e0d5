import { EASParamsJS } from '../../../chart/requests/requests';
import { tableWithId } from '../../../table/model/tablesOfPage';
import { numberIn } from '../components';

/** At its new size. */
export function drawChartAgain(chart: string): void {
  const table = tableWithId(`TD${numberIn(chart)}`);
  if (table) EASParamsJS('ShowChart', 'NoMatter', table);
}
