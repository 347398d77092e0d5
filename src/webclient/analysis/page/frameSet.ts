/** The page of frames around an analysis. Its other frames and it work together through what it offers by name. */
import type { AnalysisFramesPage, PageState } from '../../../page';
import { page } from '../../../page';
import { copy } from '../../common/values/deepCopy';
import { readablePage } from '../../common/windows/otherPages';
import './sharedValues';

declare module '../../../page' {
  interface PageState {
    /** 1: the analysis is shown as a report, whose definition the toolbar puts together. */
    bAsReport?: boolean | 0 | 1;
    /** The phone app has brought data for an analysis without the server. */
    bUploadData?: boolean | 0 | 1;
    /** The name under which the analysis is saved. */
    sNameFav?: string;
  }
}

/** None for an analysis that is opened alone, or in a page of another origin. */
export function frameSet(): AnalysisFramesPage | undefined {
  return parent === window ? undefined : (readablePage(parent) as AnalysisFramesPage | undefined);
}

/** Lists of another page, whose inner lists become this page's own. */
export function copy2(source: object, target: object): void {
  copy(source, target);
}

const TEXTS = ['sFechaActual', 'sUserName', 'sRepository', 'bMultipleWindows'] as const;

/** The person's own templates and names. The page is new with each answer, and the frames around it know them. */
export function takeFrameSetValues(around: Partial<PageState> | undefined = frameSet()): void {
  if (!around) return;
  if (around.keys_Ana_Templates) {
    copy2(around.keys_Ana_Templates, page.keys_Ana_Templates);
    copy2(around.descs_Ana_Templates ?? [], page.descs_Ana_Templates);
    for (const name of TEXTS) if (around[name] !== undefined) Object.assign(page, { [name]: around[name] });
  }
  page.sDesignTemplateMD = around.sDesignTemplateMD ?? page.sDesignTemplateMD;
  page.sLogginFrom = around.sLogginFrom ?? page.sLogginFrom;
}
takeFrameSetValues();
