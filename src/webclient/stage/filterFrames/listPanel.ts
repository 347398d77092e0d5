/** A panel that lists the members of one or more dimensions on the dashboard itself. */
import { page, pageWith, type StagePage } from '../../../page';
import { resetCalcCellFilled, resetCellFilled } from '../../cells/filledState';
import { setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import '../../common/valuesOfLaterFeatures';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import '../../data/stageState/components';
import { getFrmTable } from '../dataFrames/filterDataFrame';
import { fillBISyncTo } from '../localRefill/fillBISyncTo';
import { setMF } from '../masterFilter/selecting';
import { postPartialUpdate } from '../posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from '../posts/waitOverlay';
import { followersOf } from '../synchronisation/followers';
import { resetPBars } from '../updates/valueComponents';

/** Where `aMetaFilters` has the number of the filter whose followers are those of the panel. */
const FILTER_NUMBER = 7;

/** Takes over what is ticked: a term and a description for each dimension. The panel's id is "SH" and its field's. */
export function setFilterShowHide(
  panelId: string,
  terms: readonly string[],
  descriptions: readonly string[] = [],
): void {
  const field = panelId.slice(2);
  const filter = terms.join('_XWSep_');
  const description = descriptions.filter(Boolean).join(', ') || page.ML[333];
  setFieldValue(field, filter);
  setFieldValue(`Desc${field}`, description);
  if (page.bApplyFilters !== 0) return;
  if (!page.bMaySincFilters) {
    pageWith<StagePage>(window, 'ApplyFilters')?.ApplyFilters();
    return;
  }
  ShowPogressPage(false);
  if (refillFollowers(panelId, filter, description, descriptions)) hidePogressPage();
  else postPartialUpdate(field);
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
  const number = Number(settings[FILTER_NUMBER]);
  const source = `DIM${number}`;
  const names = getDimsFNames(cube, String(dimensions)).map((name) => name ?? '');
  const data = getFrmTable(number);
  const levels = String(dimensions);
  resetCellFilled(followersOf(source));
  resetCalcCellFilled();
  resetPBars();
  const refill = () => fillBISyncTo(source, filter, names, data, levels, description, true, false, cube);
  if (!hasMasterFilter()) return refill();
  const reached = setMF(panelId.slice(2), filter, names, data, levels, descriptions, cube, source);
  return withFollowers(source, reached, refill);
}

/** While the master filter reaches other components than the filter's own followers, these are told instead. */
function withFollowers(source: string, reached: readonly string[], refill: () => boolean): boolean {
  const own = page.aBISyncTo[source];
  if (own === undefined || reached.length === 0) return refill();
  page.aBISyncTo[source] = reached.join();
  try {
    return refill();
  } finally {
    page.aBISyncTo[source] = own;
  }
}
