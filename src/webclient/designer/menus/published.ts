/** The menu of a component. Readers open it from the toolbars of gauges and maps. */
import { getBorderMenu } from './component/border';
import { GetWDComponentMenu } from './component/componentMenu';

export const componentMenus = { GetWDComponentMenu, getBorderMenu };
