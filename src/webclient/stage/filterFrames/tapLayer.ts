/**
 * In the phone app a layer over the frame of each dimension filter takes the taps: the app has a page of its own to
 * choose in, where it can.
 */
import { page, pageWith, type ShellPage, type StagePage } from '../../../page';
import { GetElementWithId, GetIFrameSonWithId } from '../../common/elements';
import { isFromWebDesigner } from '../../common/pageKind';
import '../../data/stageState/components';
import { appPage } from '../../common/windows/appPage';
import { isFirstPicture } from '../lifeCycle/thisStage';
import { followersOf } from '../synchronisation/followers';

export function createDIVFDim(frame: HTMLIFrameElement): void {
  const layerId = `ifrmdim_${frame.id}`;
  if (GetElementWithId(layerId) || !isWanted(frame.id)) return;
  const { left, top, width, height } = frame.style;
  const layer = document.createElement('div');
  layer.id = layerId;
  Object.assign(layer.style, {
    position: 'absolute',
    zIndex: '9999',
    left,
    top,
    width: frame.clientWidth ? `${frame.clientWidth}px` : width, // a hidden frame has no size yet
    height: frame.clientHeight ? `${frame.clientHeight}px` : height,
  });
  layer.addEventListener('click', (event) => clickDIVFDim(event, frame.id), { capture: true });
  frame.after(layer);
}

/** In a page that updates something else than a dashboard, a filter that nothing follows needs none. */
function isWanted(filterId: string): boolean {
  const { objUpd } = page;
  if (!objUpd || isFirstPicture() || pageWith<StagePage>(objUpd, 'deleteFullScreenContainers')) return true;
  const app = pageWith<ShellPage>(objUpd.parent, 'isFiltersAndSkeletonSupported');
  return followersOf(filterId).length > 0 && app?.isFiltersAndSkeletonSupported?.() !== false;
}

export function clickDIVFDim(event: Event | undefined, filterId: string): void {
  event?.stopPropagation();
  event?.preventDefault();
  if (page.bOffline || !isFromWebDesigner()) GetIFrameSonWithId(filterId, 'mybutton')?.click();
  else pageWith<ShellPage>(appPage(), 'getPopupFiltersContent')?.getPopupFiltersContent?.(filterId);
}
