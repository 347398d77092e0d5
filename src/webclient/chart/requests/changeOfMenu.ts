/** What somebody chooses in a chart's menus, or answers in its wizard, becomes a command to that chart. */
import { page, type StagePage } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { tableWithId } from '../../table/model/tablesOfPage';

declare module '../../../page' {
  interface PageState {
    /** The chart whose menu was opened last: "DTD3", or "TD3" from its own menu. An analysis has none before that. */
    ChartTableID?: string;
  }
}

/** Its menu then offers to save the change, and to go back. */
export function changeChartOfMenu(word: string, value: string, chartId = page.ChartTableID): void {
  const stage = window as unknown as Partial<StagePage>;
  if (chartId === undefined) {
    stage.EASParams?.(word, value, page.oEASJovrelTable);
    return;
  }
  stage.TDOption = `${chartId}Option`;
  stage.TDValue = `${chartId}Value`;
  const isOfValue = chartId.startsWith('CELLP');
  const shownId = isOfValue ? chartId : `TD${chartId.replace(/_CHART$/, '').split('TD')[1] ?? ''}`; // with its variant
  const [tableId = ''] = shownId.split('_', 1);
  for (const id of new Set([shownId, tableId])) setFieldValue(`${id}Menu`, 'RS');
  if (isOfValue) stage.EASParams?.(word, value);
  else stage.EASParams?.(word, value, tableWithId(shownId) ?? tableWithId(tableId), { indexDIV: `D${shownId}_CHART` });
}
