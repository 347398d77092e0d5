import { call } from '../../../common/attempt';

const CHART = 'CHART,';

/** What the person has chosen in the menu of the button for table and chart. */
export function ToolBarAction(choice: unknown): void {
  const key = String(choice);
  if (key.startsWith(CHART)) call(window, { EASParams: ['CHARTGallery', key.slice(CHART.length)] });
  else if (key === 'ShowTable') call(window, { EASParams: ['ShowTable', ''] });
}
