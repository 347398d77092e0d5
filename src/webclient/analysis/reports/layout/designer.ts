/** A report that is being edited: its sections with their elements, as the page's own designer keeps them. */
import { page } from '../../../../page';
import type { ReportElement } from '../../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../../surroundings/reportLayout/sections/section';
import { fieldWithId } from '../../../common/elements';
import { isInEdition } from '../../../common/pageKind';
import type { Key } from '../../../data/catalogue/cubes';
import '../../page/sharedValues';

declare module '../../../../page' {
  interface PageState {
    /** The settings of the report, joined by commas, as they are while it is edited. */
    arrParamRep: string;
    /** The sections of the report, where a deleted one leaves a gap, and their places by their ids. */
    arrSections?: readonly (Section | null | undefined)[];
    arrSectionsIds?: Record<string, number>;
    /** The element whose menu is open. */
    oElementMenu?: ReportElement | null;
    /** What stands in `Rep_type` for an indicator, and in `subtype` for a section that shows a concept. */
    RepIndicator?: Key;
    Concept?: Key;
    /** The type of concepts that a procedure of the database works out. */
    CptSP?: Key;
    getConceptType?(concept: Key): Key | null;
  }
}
page.arrParamRep ??= '';

/** In the order in which the report is saved. */
export function reportParameters(): string[] {
  if (!isInEdition()) [page.arrParamRep = ''] = (fieldWithId('EASMD')?.value ?? '').split('_#XWRep#_', 1);
  return page.arrParamRep.split(',');
}
