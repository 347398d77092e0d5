/** What the person may do. The server's page sets the rights; entries of menus have a code of their own besides. */

import { page } from '../../page';
import { isSet, takeSwitchesAsTexts } from '../common/values/flags';
import '../common/texts/table';
import '../data/stageState/userValues';
import '../stage/lifeCycle/newMessages';
import '../table/body/clicks';

declare module '../../page' {
  interface PageState {
    /** Reports. */
    bShowRep: boolean | 0 | 1;
    /** Exports of dashboards, and of tables. */
    bSeg_PDF: boolean | 0 | 1;
    bSeg_PPT: boolean | 0 | 1;
    bSeg_Excel?: boolean | 0 | 1;
    /** Templates for analyses. */
    bSeg_NFPlantillas: boolean | 0 | 1;
    /** What an indicator is about, reports of processes, and indicators of other systems. */
    bSeg_NFGeneral: boolean | 0 | 1;
    bSeg_NFVadize: boolean | 0 | 1;
    bSeg_NFLinea: boolean | 0 | 1;
    /** The task product. */
    bHarlune: boolean | 0 | 1;
  }
}
page.bShowRep ??= true;
page.bSeg_PDF ??= false;
page.bSeg_PPT ??= false;
page.bSeg_NFPlantillas ??= false;
page.bSeg_NFGeneral ??= false;
page.bSeg_NFVadize ??= false;
page.bSeg_NFLinea ??= false;
page.bHarlune ??= false;
takeSwitchesAsTexts(
  'bShowRep',
  'bSeg_PDF',
  'bSeg_PPT',
  'bSeg_NFPlantillas',
  'bSeg_NFGeneral',
  'bSeg_NFVadize',
  'bSeg_NFLinea',
  'bHarlune',
  'bSeg_Excel',
);

/** The model manager and the dimension tools, which nobody has by an omission. */
const GRANTED_ONLY = [1018, 1019];

/** Whether the person has a menu entry, by its code. Without any settings there are no limits. */
export function HavePrivileges(code: number): boolean {
  if (Object.keys(page.aMenuConf).length === 0) return true;
  return isSet(page.aMenuConf[code] ?? !GRANTED_ONLY.includes(Number(code)));
}

export type Right =
  | 'bShowRep'
  | 'bSeg_NF'
  | 'bSeg_PDF'
  | 'bSeg_PPT'
  | 'bSeg_NFPlantillas'
  | 'bHarlune'
  | 'bColaborativeAnalisis'
  | 'bSeg_Excel';

/** Says so when the person lacks the right. */
export function mayUse(right: Right): boolean {
  const isGiven = isSet(page[right]);
  if (!isGiven) alert(page.ML[410]);
  return isGiven;
}
