import { page } from '../../../page';
import { myLogD } from '../../common/log';
import '../../data/stageState/components';
import type { oGauge } from './gauge';

/** Writes what a gauge works out into the log, where the page's switch for it is on. */
export function trace(gauge: oGauge, subject: 'Scale' | 'Alarms' | 'Agujas' | 'Labels', ...values: unknown[]): void {
  if (!page[`debugGauge${subject}`]) return;
  if (!gauge.bIniMsgSend) myLogD(`Gauge ${gauge.index}`);
  gauge.bIniMsgSend = 1;
  myLogD(`${subject}: ${values.map((value) => JSON.stringify(value)).join(' ')}`);
}
