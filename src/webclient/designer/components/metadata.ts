/** What the designer knows of the components of its dashboard. The server's page fills it in before the start. */
import { page } from '../../../page';
import type { DesignedComponents } from '../../common/components/designerComponents';

declare module '../../../page' {
  interface PageState {
    /** The ids of all components, in the server's order. */
    aCompsStg: string[];
    /** What is known of each, by its id. */
    aCompsInfo: DesignedComponents;
    /** Stands for a comma inside a field, where the fields of a command are joined by commas. */
    XWComa: string;
  }
}
page.aCompsStg ??= [];
page.aCompsInfo ??= { INFO: {}, SYNC: {}, FILTER: {}, BLOCKED: {} };
page.XWComa ??= '_#XWComa#_';
