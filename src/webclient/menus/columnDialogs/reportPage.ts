/** A banded report stands on the page of an analysis. Its sections keep what tables keep elsewhere. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import type { Key } from '../../data/catalogue/cubes';

/** The section whose menu is open. */
export interface SectionMenu {
  divSection: {
    id: string;
    section_name: string;
    sAdvancedOrder: string;
    /** The dimensions whose members make columns, joined by commas, and the gap between these columns in pixels. */
    sPivots: string;
    nPivSep: number;
    /** What the section shows: a cube or a concept, and which. */
    subtype: Key;
    cubekey: Key;
  };
  getColsAdvOrd(): string;
  /** A format's number, or a width and a height in pixels: "816_XWSep_1056". */
  SetPageSize(size: string): void;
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
