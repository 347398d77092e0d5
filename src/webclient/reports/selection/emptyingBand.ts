/** Deletes what lies on the band of the open menu: all, or what a template has brought. */
import { page } from '../../../page';
import { askYesNo } from '../../common/dialogs/askYesNo';
import '../../common/texts/table';
import { menuTarget } from './menuTarget';
import { releaseDeleted } from './releaseDeleted';

export function DelCompsRep(which: 'ALL' | 'GRP'): void {
  const { band } = menuTarget();
  const isForAll = which === 'ALL';
  const { 193: title, 690: all, 691: ofTemplate, 692: question } = page.ML;
  askYesNo({ title, message: `${question}${isForAll ? all : ofTemplate} ?`, isWarning: true }, () => {
    band?.delComps(isForAll);
    releaseDeleted();
  });
}
