/** Saves the analysis, or the report on its page, under a name that the person gives it. */

import { type AnalysisFramesPage, type AnalysisPage, page, pageWith } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { getckIdparam } from '../../common/requests/addresses';
import { formWithId } from '../../common/requests/forms';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { isInEdition } from '../../common/pageKind';
import { analysisTable } from '../../table/model/tablesOfPage';
import { setTitleDoc } from '../page/askedByOthers';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';
import { postBeside, sendBeside } from '../requests/besideAnalysis';

/** Given by the person, until the server has saved the analysis under it. */
let typedName = '';

export function SaveFav(): void {
  const around = frameSet();
  const title = page.ML[page.IsReport ? 575 : 52];
  const name = typedName || (around?.sNameFav ?? '');
  const definition = definitionToSave();
  const layout = page.bNewEas ? pageWith<AnalysisPage>(window, 'showSaveDialog') : undefined;
  if (page.sLogginFrom === 'appEASOffline' && around && isSet(around.bUploadData)) {
    around.showWOpen('saveas.html?', [null, name, title], [definition], 393, 140, 'saveFavModalValues');
  } else if (layout) {
    layout.showSaveDialog(title, name, definition);
  } else {
    const address = `saveas.php?_child=:child:${getckIdparam()}`;
    openWindowDialog(address, [window, name, title], [definition], 400, 180, saveFavModalValues);
  }
}

function definitionToSave(): string {
  const table = page.IsReport ? undefined : analysisTable();
  return table ? `2,${table.nCubeKey},${table._Save()}` : (fieldWithId('EASMD')?.value ?? '');
}

/** The person has given the name. */
export function saveFavModalValues(name: string, [definition = '']: readonly string[]): void {
  if (!name) return;
  typedName = name;
  if (page.IsReport && isInEdition()) {
    setFieldValue('iATTRxREP', pageWith<AnalysisPage>(window, 'getATTRxREP')?.getATTRxREP?.() ?? '');
  }
  sendBeside({ EASMD: definition, sNameFav: name, MOObjectName: name }, () => {
    const around = pageWith<AnalysisFramesPage>(frameSet(), 'saveAnalysis');
    if (around) around.saveAnalysis(formWithId('ScenForm'), 'saveas2.php', name);
    else postBeside('saveas2.php', { expects: 'confirmation', answered: () => setEASName(name) });
  });
}

/** The server has saved the analysis under this name. */
export function setEASName(name: string): void {
  typedName = '';
  setFieldValue('sNameFav', name);
  setFieldValue('MOObjectName', name);
  setTitleDoc();
}
