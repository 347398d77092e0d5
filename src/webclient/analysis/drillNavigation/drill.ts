/** From a clicked value to its own analysis: in this window, where it extends the path, or in one of its own. */

import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import { isSet } from '../../common/values/flags';
import '../../menus/clickState';
import { showLoadingEAS } from '../requests/busySign';
import { setNW } from '../requests/newWindow';
import { postAnalysis } from '../requests/sameWindow';
import '../page/sharedValues';
import { postInto } from './windows';

/** What the server makes of the value: an analysis, or a report. */
export type Kind = 'DSSxDIM' | 'REPDSSxDIM';

/** Values of several cubes begin with these, "Cx3x5x11". */
const OF_SEVERAL_CUBES = 'Cx';

export function drill(kind: Kind, key: string): void {
  const isOfSeveral = page.EASMD.startsWith(OF_SEVERAL_CUBES);
  const cube = isOfSeveral ? page.EASMD.split('x')[2] : page.EASCube;
  drillFrom(`${cube}`, `${kind},${key},${page.EASMD}`, isOfSeveral || opensWindow(kind), page.sEASMain);
}

/** A template, with the dimension that somebody has chosen for it. */
export function drillByTemplate(template: string): void {
  const request = `DSSxDIM,${template},${page.EASMD}`;
  drillFrom(`${page.EASCube}`, request, opensWindow('DSSxDIM'), `${page.sEASMain}?sel_dimension=1`);
}

function opensWindow(kind: Kind): boolean {
  const settings = [page.bMultipleWindows, page.bDDSameTable, page.bReportInStage, page.IsReport];
  return settings.some(isSet) || kind === 'REPDSSxDIM';
}

function drillFrom(cube: string, request: string, opensWindow: boolean, newPage: string): void {
  const savedName = fieldWithId('sNameFav')?.value ?? '';
  if (opensWindow && !isInApp()) {
    const target = setNW();
    setFieldValue('EASMD', `2,${cube},${request}`);
    setFieldValue('sNameFav', ''); // it is not the saved analysis any more
    postInto(target, newPage);
  } else {
    showLoadingEAS();
    setFieldValue('EASMD', request);
    setFieldValue('EASOption', 'NavHistory');
    postAnalysis();
  }
  setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
  for (const field of ['EASOption', 'EASNewValue']) setFieldValue(field, '');
  setFieldValue('sNameFav', savedName);
}
