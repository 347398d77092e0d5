/**
 * Opens and deletes saved analyses, which the menu calls favourites, and reports. A choice is "FAV_OPEN_" or
 * "REP_DEL_", for one, and its key.
 */

import { page } from '../../../page';
import { askToDelete } from '../../common/dialogs/askToDelete';
import '../../data/stageState/userValues';
import { StageNW } from '../../stage/posts/newWindows';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { getFavRepName } from '../drillChoices/savedNames';

export function ProcessFavs(choice: string): void {
  const [, verb, key = ''] = choice.split('_');
  if (verb === 'OPEN') StageNW(`${page.jsDir}openfav.php?${new URLSearchParams({ key })}`);
  if (verb !== 'DEL') return;
  const name = getFavRepName(choice, page.aKeysFAVS[1], page.aNamsFAVS[2]);
  askToDelete(name, () => deleteSaved({ bRefESC: '1', key }));
}

/** "REP_NEW_CUBE" makes a report about a cube, any other new one is about a concept. */
export function ProcessReps(choice: string): void {
  const [, verb, key = ''] = choice.split('_');
  if (verb === 'NEW') StageNW(`${page.jsDir}new_ent_ana_1.php?sReportType=${key === 'CUBE' ? 0 : 1}&bAsReport=1`);
  if (verb === 'OPEN') StageNW(`${page.jsDir}openfav.php?${new URLSearchParams({ bRep: '1', key })}`);
  if (verb !== 'DEL') return;
  const name = getFavRepName(choice, page.aKeysREPS[2], page.aNamsREPS[3]);
  askToDelete(name, () => deleteSaved({ bRep: '1', bRefESC: '1', key }));
}

function deleteSaved(query: Record<string, string>): void {
  postIntoUpdateFrame(`${page.jsDir}del_ana_fav.php?${new URLSearchParams(query)}`, { expects: 'confirmation' });
}
