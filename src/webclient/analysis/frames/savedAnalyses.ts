/** The person's saved analyses and reports, for the pages that the server makes. */
import { page } from '../../../page';
import { type Saved, savedIn } from './savedInMenu';
import './sharedValues';

declare module '../../../page' {
  interface PageState {
    aFavorites: Saved[];
    aReports: Saved[];
  }
}
page.aFavorites ??= [];
page.aReports ??= [];

/** Takes them from the menus that open them. */
export function setFavRepJs(): void {
  page.aReports = savedIn(page.aKeysREPS[1], page.aNamsREPS[2]);
  page.aFavorites = savedIn(page.aKeysFAVS[0], page.aNamsFAVS[1]);
}
