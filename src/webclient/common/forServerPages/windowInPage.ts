/** What a page asks of the page around it, when that shows it in a window of its own. */
import { ui } from '../../../surroundings/ui/ui';

/** The size is that of the page inside. */
export function ResizePopWin(width: number, height: number): void {
  ui.topWindow()?.fit(width, height);
}

export function setImgClosePath(address: string): void {
  const shown = ui.topWindow();
  if (shown) shown.closeImage = address;
}
