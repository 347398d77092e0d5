import { type AnalysisFramesPage, page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import type { cJovrelTable } from '../model/table';

const stage = window as unknown as StagePage;

export const pageDefinition = {
  /** Writes the table as it is now into the page: the next post takes it along, and the table can be made anew from it. */
  _updateInputMD(this: cJovrelTable): void {
    const definition = this._Save();
    if (this.bEAS) updateAnalysis(definition, this._getDesignMD());
    else updateStage(this, definition);
  },
};

/**
 * The analysis and its entry in the path of analyses. The definition is finished: the word that once led to it must not
 * be applied again. The path stands in the frame around, which a single page tells only when people leave it.
 */
function updateAnalysis(definition: string, look: string): void {
  setFieldValue('EASMDBack', definition);
  const option = `_XWOption__XWOption_${look}`;
  Object.assign(stage, { sEASMDNav: definition, sEASOptionNav: option });
  if (stage.bNewEas || !stage.sNameNav) return;
  pageWith<AnalysisFramesPage>(parent, 'AddNav')?.AddNav(stage.sNameNav, definition, option);
}

function updateStage({ EscId, nCubeKey }: cJovrelTable, definition: string): void {
  setFieldValue(`${EscId}Solo_${page.nAuxStage}`, definition);
  setFieldValue(`${EscId}_${page.nAuxStage}`, definition);
  const analysis = `2,${nCubeKey},${definition}`;
  const element = GetElementWithId(EscId);
  if (element instanceof HTMLInputElement) element.value = analysis;
  else if (element) element.textContent = analysis;
}
