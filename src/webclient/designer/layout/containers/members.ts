/** Groups and slide shows hold other components. Their elements list them by the ids of their elements. */
import { getFT_Component } from '../../../common/components/designedIds';

export function membersOf(container: HTMLElement): HTMLElement[] {
  const ids = container.dataset.groupcomponents?.split(',') ?? [];
  return ids.flatMap((id) => document.getElementById(id) ?? []);
}

/** Takes a component off the list of its slide show. */
export function updateGroupComponents(slideId: string, componentId: string): void {
  const slideShow = document.getElementById(slideId);
  const members = slideShow?.dataset.groupcomponents?.split(',');
  const place = members?.map(getFT_Component).indexOf(getFT_Component(componentId)) ?? -1;
  if (!slideShow || !members || place < 0) return;
  slideShow.dataset.groupcomponents = members.toSpliced(place, 1).join();
}
