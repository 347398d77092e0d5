/** The path of analyses above the table leads back to those that were open before in this window. */
import { type AnalysisFramesPage, page, pageWith } from '../../../page';
import { analysisTable } from '../../table/model/tablesOfPage';
import { frameSet } from '../page/frameSet';

declare module '../../../page' {
  interface PageState {
    /**
     * The entry of this page, as the server names it: its name, its definition, and the word and value that make it of
     * that, with "_XWOption_" between them.
     */
    sNameNav: string;
    sEASMDNav?: string;
    sEASOptionNav?: string;
  }
}

page.sNameNav = typeof page.sNameNav === 'string' ? page.sNameNav : ''; // not the field of that name

/** Also the look of the table goes into the entry. */
export function setNewNav(): void {
  if (page.sLogginFrom === 'appDashboards') return;
  const path = pageWith<AnalysisFramesPage>(frameSet(), 'AddNav');
  if (page.sNameNav && path) {
    const table = analysisTable();
    if (table) page.sEASOptionNav = `${page.sEASOptionNav ?? ''}_XWOption_${table._getDesignMD()}`;
    path.AddNav(page.sNameNav, page.sEASMDNav ?? '', page.sEASOptionNav ?? '');
  }
  path?.setNavs();
}

/** People go on from here: the path leads back to what they have made of the analysis. On their way back, it is cut off. */
export function renewPathEntry(): void {
  const path = pageWith<AnalysisFramesPage>(frameSet(), 'AddNav');
  if (path?.aOrigNavs?.includes(page.sNameNav)) {
    path.AddNav(page.sNameNav, page.sEASMDNav ?? '', page.sEASOptionNav ?? '');
  }
}
