/** A banded report stands on the page of an analysis. Its sections keep what tables keep elsewhere. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';

/** The section whose menu is open. */
export interface SectionMenu {
  divSection: { sAdvancedOrder: string };
  getColsAdvOrd(): string;
}

declare module '../../../page' {
  interface PageState {
    /** The page of an analysis shows a report. */
    IsReport?: boolean | 0 | 1;
    oSectionMenu?: SectionMenu | null;
  }
}

export function isReport(): boolean {
  return Boolean(isAnalysis() && page.IsReport);
}
