/** What the page of an analysis offers by name to go on from a value, and back. */
import { getFilterToARS } from '../../data/clickedValue';
import { EASSoloNav } from '../../menus/drillChoices/fixedChoice';
import { GoNav } from './back';
import { EASNav } from './choices';
import { dcb_EASNav_eas } from './templates';
import { NewPageLink, StageNW } from './windows';

export const drillNavigation = {
  EASNav,
  EASSoloNav,
  GoNav,
  NewPageLink,
  StageNW,
  dcb_EASNav_eas,
  getFilterToARS,
};
