/** The reports that belong to indicators, and the templates of analyses. */
import { page } from '../../../page';
import type { Key } from './cubes';

declare module '../../../page' {
  interface PageState {
    /** By indicator key, the keys of its entries in menus: "ARS_" or "PAP_", and the key of the report. */
    aIndsARS: Record<Key, string[] | undefined>;
    aIndReports: Record<Key, string[] | undefined>;
    /** The names of those reports, by key. */
    aARSNames: Record<Key, string | undefined>;
    aReportNames: Record<Key, string | undefined>;
    /** Keys and names, in parallel. */
    aTemplateKeys: Key[];
    aTemplateNames: string[];
    /** The same as a submenu, made at its first use: labels with the title, and keys. */
    aTplDescMenu: unknown[] | null;
    aTplKeysMenu: unknown[] | null;
  }
}
page.aIndsARS ??= {};
page.aIndReports ??= {};
page.aARSNames ??= {};
page.aReportNames ??= {};
page.aTemplateKeys ??= [];
page.aTemplateNames ??= [];
page.aTplDescMenu ??= null;
page.aTplKeysMenu ??= null;
