/** What the dashboard's own settings are spread over: tabs within the tab of its details. */
import { page } from '../../../page';
import type { Tabs } from '../../../surroundings/ui/tabs';

declare module '../../../page' {
  interface PageState {
    /** None before the details have shown. */
    detailTabbar: Tabs | null;
  }
}
page.detailTabbar ??= null;
