/** Stamps of when the page was opened; they travel with one post of its form. */
import { type MainPage, page, pageWith } from '../../../page';
import { fieldWithId } from '../elements';

/** The server's page sets all three where it records usage statistics. */
export type UsageStamp = string | number | null | undefined;

declare module '../../../page' {
  interface PageState {
    dateUsageStat: UsageStamp;
    hourUsageStat: UsageStamp;
    timeIUsageStat: UsageStamp;
  }

  interface OfServerPages {
    /** The page that counts how long dashboards are read. */
    UpdateUsageStats(date: UsageStamp, hour: UsageStamp, time: UsageStamp): void;
  }
}
page.dateUsageStat ??= null;
page.hourUsageStat ??= null;
page.timeIUsageStat ??= null;

/** Puts the stamps into the form before a post, and takes them out after it, so that no other post carries them. */
export function setInputUsageStats(clear = false): void {
  const input = fieldWithId('inpUsageStat');
  if (!input) return;
  const stamps = [page.dateUsageStat, page.hourUsageStat, page.timeIUsageStat];
  const complete = stamps.every((stamp) => stamp !== undefined && stamp !== null && stamp !== '');
  input.value = complete && !clear ? stamps.join('|') : '';
}

export function mainUpdateUsageStats(): void {
  const { dateUsageStat, hourUsageStat, timeIUsageStat } = page;
  const main = pageWith<MainPage>(parent, 'Parent_UpdateUsageStats');
  main?.Parent_UpdateUsageStats?.(dateUsageStat, hourUsageStat, timeIUsageStat);
}
