/** The properties of what is selected show in the panel of the main page. */
import { page, pageWith, type WorkspacePage } from '../../../page';
import type { DesignerWindow } from '../../common/windows/designerWindow';
import { parentPage } from '../../common/windows/parentPage';
import { layoutBox } from '../layout/committing/boxes';
import { assignNewValsLine } from '../layout/committing/commit';
import '../layout/selectionFrame/movingObject';

/** Of a component ("multi_sel": of all selected ones), or of a column in it. */
export function showPropsLayout(component: string, column: readonly unknown[] = []): void {
  const main = pageWith<WorkspacePage>(parentPage(), 'showPropsLayout');
  if (!main || parent === window) return; // a page without one around it finds itself
  // It would open over what a right press asks the menu of.
  if (page.bRightClick && !main.objWDDialog?.close) return;
  const [type = '', number = ''] = component.split('_');
  const former = main.objWDDialog;
  main.showPropsLayout(type, number, column);
  if (main.objWDDialog && main.objWDDialog !== former) showLateChanges(main.objWDDialog);
}

/** The server has refused what people see there. The page that comes anew asks for what holds. */
export function noteOutdatedProperties(): void {
  const panel = parentPage()?.objWDDialog;
  if (panel?.close) panel.isLoaded = false;
}

/** Those of several are about no one place or size, and would open anew. */
export function renewOutdatedProperties(): void {
  const { objWDDialog: panel, sWDComp = '' } = parentPage() ?? {};
  const [component = '', ...column] = sWDComp.split('_XWColInfo_');
  if (panel?.isLoaded === false && component && component !== 'multi_sel') showPropsLayout(component, column);
}

/** People may have moved the component before its page was there. */
function showLateChanges(panel: DesignerWindow): void {
  const element = page.oMovingObject?.divOrig;
  if (!element) return;
  const before = layoutBox(element);
  panel.on?.('contentLoaded', () => {
    if (!document.defaultView) return; // the dashboard has come anew since
    const now = layoutBox(element);
    const hasMoved = now.left !== before.left || now.top !== before.top;
    const hasNewSize = now.width !== before.width || now.height !== before.height;
    if (element.isConnected && (hasMoved || hasNewSize)) assignNewValsLine(element, hasMoved, hasNewSize);
  });
}
