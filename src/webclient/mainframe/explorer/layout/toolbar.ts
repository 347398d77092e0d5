/** What the bars over the explorer's trees offer. */
import type { Button } from '../../tree/around/toolbar';
import { mainPage } from '../neighbours';

/** Loads the explorer again, which closes all branches and shows what is new. */
export function refreshButton(showsDashboards: boolean): Button {
  return { image: 'img_plus.png', title: 216, click: () => reloadExplorer(showsDashboards) };
}

export const closeButton: Button = {
  image: 'img_mostrarmenu.png',
  title: 67,
  click: () => mainPage()?.CloseExplorer?.(),
};

export function reloadExplorer(showsDashboards: boolean): void {
  const main = mainPage();
  if (main) main.bRefreshStgs = showsDashboards;
  location.reload();
}
