/** What dashboards leave to the main page: their usage statistics, and names that only the explorer knows. */
import { page, pageWith, type StagePage } from '../../../page';
import type { UsageStamp } from '../../common/requests/usageStatistics';
import { isSet, takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { entryOf } from '../../data/catalogue/keyedLists';
import { frameElement, valuesOf } from './frames';

declare module '../../../page' {
  interface PageState {
    /** The server records who uses which dashboard, and for how long. */
    CF_ENABLE_USAGE_STATISTICS_IN_MD: boolean;
  }
}
takeSwitchesAsTexts('CF_ENABLE_USAGE_STATISTICS_IN_MD');

/** A dashboard gives way to the next: the server's page for statistics notes it. */
export function Parent_UpdateUsageStats(...stamps: [date: UsageStamp, hour: UsageStamp, time: UsageStamp]): void {
  if (!isRecorded(stamps)) return;
  const statistics = pageWith<StagePage>(frameElement('frameUsageStat')?.contentWindow, 'UpdateUsageStats');
  statistics?.UpdateUsageStats?.(...stamps);
}

/** The same as the query of an address; empty without statistics. */
export function Get_UpdateUsageStats(): string {
  const { dateUsageStat, hourUsageStat, timeIUsageStat } = valuesOf('mainFrame') ?? {};
  const stamps = [dateUsageStat, hourUsageStat, timeIUsageStat];
  return isRecorded(stamps) ? `?inpUsageStat=${stamps.join('|')}` : '';
}

function isRecorded(stamps: readonly UsageStamp[]): boolean {
  return isSet(page.CF_ENABLE_USAGE_STATISTICS_IN_MD) && stamps.every((stamp) => stamp !== undefined && stamp !== null);
}

/** What compares two values, such as "greater than"; empty when the explorer doesn't know it. */
export function getOperandName(operand: Key): string {
  const { aOpsKeys = [], aOpsDescs = [] } = valuesOf('treeFrame') ?? {};
  return entryOf(operand, aOpsKeys, aOpsDescs) ?? '';
}
