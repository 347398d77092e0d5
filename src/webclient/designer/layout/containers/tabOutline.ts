/** Where the panel of a tab on the dashboard's left edge will open. It shows while the tab is selected. */
import { page } from '../../../../page';
import { settingsOf } from '../components';
import '../selectionState';
import { PLACES } from '../../../common/components/componentSettings';

declare module '../../../../page' {
  interface PageState {
    /** The outline that shows. */
    oDivCI: HTMLElement | null;
  }
}
page.oDivCI ??= null;

/** From the tab's top down to the end of the dashboard. */
export function createCejillaIzquierda(
  top: number,
  width: number,
  colour: string,
  container: HTMLElement | null = page.oMovingObject?.divParent ?? null,
): void {
  if (!container) return;
  removeTabOutline();
  const stageHeight = Number.parseInt(String(settingsOf('Stage', PLACES.stage).size ?? '').split('x')[1] ?? '', 10);
  const height = Number.isNaN(stageHeight) ? container.offsetHeight : stageHeight - top;
  const outline = document.createElement('div');
  outline.setAttribute('unselectable', 'on');
  outline.style.cssText = `position:absolute;box-sizing:border-box;left:0;top:${top}px;width:${width}px;height:${height}px;background-color:transparent;z-index:0`;
  outline.style.border = `1px dashed ${colour}`;
  container.append(outline);
  page.oDivCI = outline;
}

export function removeTabOutline(): void {
  page.oDivCI?.remove();
  page.oDivCI = null;
}
