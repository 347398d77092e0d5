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

/** People may have moved the component before its page was there. */
function showLateChanges(panel: DesignerWindow): void {
  const element = page.oMovingObject?.divOrig;
  if (!element) return;
  const before = layoutBox(element);
  panel.on?.('contentLoaded', () => {
    const now = layoutBox(element);
    const hasMoved = now.left !== before.left || now.top !== before.top;
    const hasNewSize = now.width !== before.width || now.height !== before.height;
    if (element.isConnected && (hasMoved || hasNewSize)) assignNewValsLine(element, hasMoved, hasNewSize);
  });
}
