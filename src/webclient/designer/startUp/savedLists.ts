import type { DesignerPage } from '../../../page';
import { savedIn } from '../../analysis/frames/savedInMenu';
import { parentPage } from '../../common/windows/parentPage';

/** Gives a page that has room for them the person's reports and favourites, as the main page's menus name them. */
export function setFavRepJs(): void {
  const { aReports, aFavorites } = window as unknown as DesignerPage;
  const main = parentPage();
  if (!aReports || !aFavorites || !main) return;
  aReports.push(...savedIn(main.aKeysREPS?.[1], main.aNamsREPS?.[2]));
  aFavorites.push(...savedIn(main.aKeysFAVS?.[0], main.aNamsFAVS?.[1]));
}
