/** A banded report stands on the page of an analysis. Its sections keep what tables keep elsewhere. */

import { page } from '../../../page';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { isAnalysis } from '../../common/pageKind';

declare module '../../../page' {
  interface PageState {
    /** The page of an analysis shows a report. */
    IsReport?: boolean | 0 | 1;
    /** The section whose menu is open, or the part around the sections. */
    oSectionMenu?: Section | ReportPart | null;
  }
}

export function isReport(): boolean {
  return Boolean(isAnalysis() && page.IsReport);
}

/** None in the menu of a part around the sections, and of what lies on one. */
export function sectionOfMenu(): Section | null {
  const opened = page.oSectionMenu;
  return opened && 'divSection' in opened ? opened : null;
}
