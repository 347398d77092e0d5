/** The workspace is as large as the browser's window. */
import { page } from '../../../../page';
import { attempt } from '../../../common/attempt';
import '../../../common/windows/designerWindow';
import { fitTabs } from '../panel/folding';

/** Of the bar over everything. */
const HEADER_HEIGHT = 50;

export function resizeLayOut(): void {
  attempt({
    resizeLayOut() {
      const body = document.getElementById('divBody');
      if (body) body.style.height = `${window.innerHeight - HEADER_HEIGHT}px`;
      page.objMainLayout?.fit(); // the dashboard's cell has the room that the others leave
      fitTabs();
      removeLayoutLeftBorder();
    },
  });
}

/** Without the explorer beside it, the dashboard begins at the window's edge. */
export function removeLayoutLeftBorder(): void {
  const { objMainLayout: layout } = page;
  layout?.cells('b').element.classList.toggle('no-left-border', layout.cells('a').width <= 1);
}
