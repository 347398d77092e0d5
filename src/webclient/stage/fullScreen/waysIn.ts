/** How the user gets a component into full screen. */
import { FT_ANF, FT_CHART } from '../../common/components/componentTypes';
import { GetElementWithId } from '../../common/elements';
import { ZoomTouch } from './pinch';
import { renewView, type ViewedType, viewComponentInFullScreen } from './view';

const watched = new WeakSet<Element>();

/** A chart or a pivot table was painted: two fingers that spread on it enlarge it. */
export function addFullScreenDiv(type: ViewedType, componentId: string): void {
  if (type === FT_CHART) enlargeByPinch(componentId, type, componentId);
  if (type === FT_ANF) enlargeByPinch(`D${componentId}`, type, componentId);
  renewView(componentId);
}

export function attachZoomEventToFullScreen(type: ViewedType, componentId: string): void {
  enlargeByPinch(componentId, type, componentId);
}

function enlargeByPinch(elementId: string, type: ViewedType, componentId: string): void {
  const element = GetElementWithId(elementId);
  if (!element || watched.has(element)) return;
  watched.add(element);
  new ZoomTouch(elementId, () => viewComponentInFullScreen(type, [componentId])).init();
}

/** Gives a chart a button that enlarges it. */
export function addFullScreenIcon(type: ViewedType, componentId: string): void {
  if (type !== FT_CHART) return;
  const iconId = `fsicon_${componentId}`;
  GetElementWithId(iconId)?.remove();
  const icon = document.createElement('span');
  icon.id = iconId;
  icon.className = 'fullScreenIcon';
  icon.textContent = '⤢';
  icon.addEventListener('click', () => viewComponentInFullScreen(type, [componentId]));
  GetElementWithId(componentId)?.prepend(icon);
}
