/** What was decided about the room in a chart, for the debug log. */
import { page } from '../../../page';
import { myLogD } from '../../common/log';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { oChart } from '../model/chart';

declare module '../../../page' {
  interface PageState {
    /** Debug switches: the margins of charts, and the shifts of their labels, are logged. */
    bDebugMargin: 0 | 1;
    bDebugOffset: 0 | 1;
  }
}
page.bDebugMargin ??= 0;
page.bDebugOffset ??= 0;
takeSwitchesAsTexts('bDebugMargin', 'bDebugOffset');

export function writeDecisions({ marginTop, marginRight, marginBottom, marginLeft, Series }: oChart): void {
  if (page.bDebugMargin) myLogD(`Margins: ${[marginTop, marginRight, marginBottom, marginLeft].join('@')}`);
  if (!page.bDebugOffset) return;
  const shifts = Series.oData.map(({ name, dataLabels }) => `${name}: ${dataLabels?.desplazaLabel ?? 0}`);
  myLogD(`Shifts of labels: ${shifts.join(', ')}`);
}
