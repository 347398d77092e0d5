/** Messages and tasks about the analysis, in windows of their own. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { mayUse } from '../../menus/rights';
import { postInto } from '../drillNavigation/windows';
import '../page/sharedValues';
import { sendBeside } from '../requests/besideAnalysis';
import { setNW } from '../requests/newWindow';

export function New_Collab_Ana(kind: string): void {
  if (mayUse('bColaborativeAnalisis')) openAbout(`collab_ana.php?tipo=${kind}&opcion=new_message`);
}

export function AddTask(): void {
  if (mayUse('bHarlune')) openAbout('add_task2.php?type=ANF');
}

function openAbout(address: string): void {
  const definition = fieldWithId('EASMDBack')?.value ?? '';
  // For cube 3 and the definition "own" the field carries 2,3,own. setNW stands inside the
  // callback, so a target is asked for only when sendBeside runs it.
  sendBeside({ EASMD: `2,${page.nCube},${definition}` }, () => postInto(setNW(), address));
}
