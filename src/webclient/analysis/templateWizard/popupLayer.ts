/** The wizard may run in a layer of the page around it, which goes along with its size. */
import { type MainPage, page } from '../../../page';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/valuesOfEveryPage';
import './template';

/** A page of the server's own may have another layer, or none. */
type LayerPage = Partial<Pick<MainPage, 'ResizePopWin' | 'setImgClosePath'>>;

export function ResizeFrame(frameWidth: number, frameHeight: number, width: number, height: number): void {
  resizeAround([frameWidth, frameHeight], [width, height]);
  SH_FrameCloseImage(false);
}

export function RestoreFrame(): void {
  const [window, frame] = page.aOriginalSizes;
  resizeAround(frame, window);
  SH_FrameCloseImage(true);
}

export function SH_FrameCloseImage(isShown: boolean): void {
  layerPage()?.setImgClosePath?.(`images/${isShown ? 'sm_close' : 'transparent'}.gif`);
}

function resizeAround(
  [frameWidth, frameHeight]: readonly [number, number],
  [width, height]: readonly [number, number],
): void {
  const around = layerPage();
  if (!around) return;
  around.ResizePopWin?.(frameWidth, frameHeight);
  around.resizeTo(width, Number(height) + page.nAddToResize);
  const toolbar = around.document.getElementById('Toolbar');
  if (toolbar) toolbar.style.width = '100%';
}

function layerPage(): (Window & LayerPage) | undefined {
  return readablePage(parent) as (Window & LayerPage) | undefined;
}
