/** What pages can call of the favourites and filters that the server makes into pages for the app. */
import { closeFavWindow, getFavFile, getFavsList, showFav } from './favourites';
import {
  applyStageFilters,
  chanceToFiltersPage,
  filtersPopToRoot,
  getPopupFiltersContent,
  resetPopUpFiltersFrame,
} from './popupFilters';

export const builtPages = {
  applyStageFilters,
  chanceToFiltersPage,
  closeFavWindow,
  filtersPopToRoot,
  getFavFile,
  getFavsList,
  getPopupFiltersContent,
  resetPopUpFiltersFrame,
  showFav,
};
