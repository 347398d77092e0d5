import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { StageNW } from '../../stage/posts/newWindows';
import '../../stage/tableCommands/analysisPage';
import '../../table/body/clicks';

/** Opens an analysis, given as "2,", its cube, "," and its definition. */
export function SHOWEAS(analysis: string): void {
  if (page.gbExpress) return;
  if (!isSet(page.bSeg_NF)) {
    alert(page.ML[410]);
    return;
  }
  setFieldValue('EASMD', analysis);
  StageNW(page.jsDir + page.sEASmain);
}

/** The dialog for a new analysis has answered. */
export function dcb_newEAS(answer: string): void {
  SHOWEAS(`2,${answer}`);
}
