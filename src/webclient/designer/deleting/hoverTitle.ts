/** While the delete item hovers over a component, the title of the window tells what it would delete. */
import { page } from '../../../page';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_CHART,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_IMAGE,
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PANEL,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SLIDE,
  FT_SPINPERIODO,
  FT_TEXT,
  FT_URL,
} from '../../common/components/componentTypes';
import type { TextKey } from '../../common/texts/language';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';

/** What each type is called. Others can't be deleted this way. */
const NAMES: Readonly<Record<number, TextKey>> = {
  [FT_CELDAPLUS]: 'Plus_Cell',
  [FT_DIMENSION]: 354,
  [FT_OPERANDO]: 539,
  [FT_OPERANDO_DIVISOR]: 540,
  [FT_SPINPERIODO]: 83,
  [FT_ANF]: 'Dynamic_Table',
  [FT_PHYS_TABLE]: 'Table',
  [FT_GAUGE]: 'Gauge',
  [FT_MAP]: 'Map',
  [FT_PROGRESSBAR]: 'Progress_Bar',
  [FT_ENLAZADOR]: 'Stage',
  [FT_IMAGE]: 361,
  [FT_REPORT]: 575,
  [FT_URL]: 730,
  [FT_LINE]: 218,
  [FT_PANEL]: 'panel',
  [FT_TEXT]: 715,
  [FT_BANNER]: 'Banner',
  [FT_CHART]: 248,
  [FT_SLIDE]: 'slider',
};

/** Whether such a component can be deleted. */
export function showDeletion(type: number): boolean {
  const name = NAMES[type];
  const top = readablePage(window.top);
  if (top) top.document.title = name === undefined ? document.title : `${page.ML[193]} - ${page.ML[name]}`;
  return name !== undefined;
}
