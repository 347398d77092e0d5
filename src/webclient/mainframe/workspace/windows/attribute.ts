/** The window of a model's attribute. It covers the page around the main page, where there is one. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import type { Win, WindowSet } from '../../../../surroundings/ui/windows';
import { fromThisPage } from '../../../common/requests/addresses';
import { parentPage } from '../../../common/windows/parentPage';
import type { Key } from '../../../data/catalogue/cubes';

declare module '../../../../page' {
  interface PageState {
    /** The window, and the set that it belongs to. */
    objDialogAtt: Win | null;
    objWindows: WindowSet | null;
  }
}
page.objDialogAtt ??= null;
page.objWindows ??= null;

const windowSet = () => (parentPage()?.ui ?? ui).windows();

export function editAtt(model: Key, attribute: Key): void {
  page.objWindows = windowSet();
  page.objDialogAtt = page.objWindows.open({
    id: 'newObject',
    title: 'Attribute',
    width: 800,
    height: 550,
    center: true,
    modal: true,
  });
  const query = `JOVREL_PAGE=ModelIndicator&ModelID=${model}&IndicatorID=${attribute}`;
  page.objDialogAtt.load(fromThisPage(`mmanager/main.php?${query}`));
}

/** The server's page in the window calls this when it is done. */
export function doUnloadDialog(): true {
  if (page.objWindows) {
    page.objWindows.unload();
    page.objWindows = windowSet();
  }
  page.objDialogAtt = null;
  return true;
}
