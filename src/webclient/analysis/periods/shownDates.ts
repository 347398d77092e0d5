import { page } from '../../../page';
import '../../data/periods/settings';
import { analysisTable } from '../../table/model/tablesOfPage';
import { reportParameters } from '../reports/layout/designer';

export interface ShownDates {
  start: string;
  end: string;
  format: string;
}

/** Which period the analysis shows, or the report. */
export function shownDates(): ShownDates | undefined {
  if (page.IsReport) {
    const [, , , start = '', end = ''] = reportParameters();
    return { start, end, format: page.sTBPeriod_Format ?? '' };
  }
  const table = analysisTable();
  return table && { start: table.dFechaIni, end: table.dFechaFin, format: table.sPerFormat };
}
