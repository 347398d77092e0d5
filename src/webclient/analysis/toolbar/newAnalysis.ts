/** The first steps to another analysis, or to another report. */
import { page } from '../../../page';
import '../../common/texts/table';
import { frames, isReport } from './pagesAround';

const SIZE = [700, 580] as const;

export function NewEAS(): void {
  const subject = isReport() ? page.ML[1086] : page.ML.Dynamic_Table;
  const address = `neweaswiz.php${isReport() ? '?bRep=1' : ''}`;
  frames?.openWindowDialog(address, [`${page.ML[157]} - ${subject}`], '', ...SIZE, frames.dcb_newEAS);
}
