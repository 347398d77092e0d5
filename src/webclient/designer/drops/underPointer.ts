import type { DesignerPage } from '../../../page';
import { getObjectHaveGoParent, goToParentObject } from '../../common/components/componentElement';

/** The component that something is dropped on, or dragged over. */
export function componentUnderPointer(): Element | null {
  const { currentEvent } = window as unknown as DesignerPage;
  const { target, clientX = 0, clientY = 0 } = (currentEvent ?? {}) as Partial<MouseEvent>;
  if (!(target instanceof Element)) return null;
  // The copy that a press on a component takes up gets its end, and is gone by now.
  const element = target.isConnected ? target : document.elementFromPoint(clientX, clientY);
  return goToParentObject(getObjectHaveGoParent(element));
}
