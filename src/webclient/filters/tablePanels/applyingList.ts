/** Applies what is ticked in a list of members that stands on the dashboard. */
import { page } from '../../../page';
import { resetCalcCellFilled, resetCellFilled } from '../../cells/filledState';
import { setFieldValue } from '../../common/elements';
import { isPosting } from '../../common/requests/framePosts';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import '../../data/stageState/components';
import { keepShownChoice } from '../../stage/localRefill/choicesToApply';
import { needsServer } from '../../stage/localRefill/missingDimensions';
import { cellsByComponent } from '../../stage/localRefill/refillValueCells';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { select } from '../../stage/masterFilter/selecting';
import { endFailure, postPartialUpdate } from '../../stage/posts/partialUpdates';
import { GetTargetName } from '../../stage/posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from '../../stage/posts/waitOverlay';
import { resetPBars } from '../../stage/replies/valueComponents';
import { followersOf } from '../../stage/synchronisation/followers';
import { takesTypedValues } from '../../stage/typedValues/tableValues';
import { ApplyFilters } from '../dimension/applyAllFilters';
import { LIST, listSetting } from './owners';

/** Takes over what is ticked: a term and a description for each dimension. The panel's id is "SH" and its field's. */
export function setFilterShowHide(
  panelId: string,
  terms: readonly string[],
  descriptions: readonly string[] = [],
): void {
  const field = panelId.slice(2);
  const filter = terms.join('_XWSep_');
  const description = descriptions.filter(Boolean).join(', ') || page.ML[333];
  keepShownChoice(field, page.bApplyFilters !== 0);
  setFieldValue(field, filter);
  setFieldValue(`Desc${field}`, description);
  if (page.bApplyFilters !== 0) return;
  if (!page.bMaySincFilters) {
    ApplyFilters();
    return;
  }
  ShowPogressPage(false);
  if (!refillFollowers(panelId, filter, description, descriptions)) {
    setFieldValue(field, filter); // the master filter has written more into it
    postPartialUpdate(field);
    return;
  }
  endFailure(field);
  hidePogressPage();
}

/** False: not all could follow with the data that the page holds. */
function refillFollowers(
  panelId: string,
  filter: string,
  description: string,
  descriptions: readonly string[],
): boolean {
  const settings = page.aMetaFilters[panelId];
  if (!settings) return false;
  const [cube, dimensions] = settings;
  const source = `DIM${listSetting(panelId, LIST.number)}`;
  const names = getDimsFNames(cube, String(dimensions)).map((name) => name ?? '');
  const levels = String(dimensions);
  resetCellFilled(followersOf(source));
  resetCalcCellFilled();
  resetPBars();
  const choice = { filter, names, levels, cube };
  const reached = hasMasterFilter() ? select({ ...choice, source: panelId.slice(2) }, descriptions, source) : [];
  if (!page.bOffline && takesTypedValues()) return false;
  // An answer under way brings new data, and for what was chosen when it was asked for.
  if (isPosting(GetTargetName()) || needsServer(choice, followersOf(source), cellsByComponent())) return false;
  // What the master filter has reached is told in place of the filter's own followers.
  const hasFollowers = page.aBISyncTo[source] !== undefined;
  return tellChoice(source, choice, { description }, hasFollowers && reached.length > 0 ? reached : undefined);
}
