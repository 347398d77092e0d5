/** What the designer knows of a component: its type, its number and its entry among the dashboard's. */
import type { StagePage } from '../../../page';
import { type Places, settingsIn } from '../../common/components/componentSettings';
import { getFT_Component } from '../../common/components/designedIds';

/** The type at the beginning of an id, such as 155 in "155_3"; not a number for ids of another form. */
export function typeIn(id: string): number {
  return Number.parseInt(id, 10);
}

/** What is selected with an element: its component, or the chart of a table, which is selected by itself. */
export function selectedWith(elementId: string): string {
  return elementId.includes('_CHART') ? elementId : getFT_Component(elementId);
}

/** The number behind the type: 3 in "155_3". */
export function numberIn(component: string): number {
  return Number.parseInt(component.split('_')[1] ?? '', 10);
}

/** The properties of a component: a list, or for lines and panels their text, split. Empty without an entry. */
export function propertiesOf(component: string): readonly unknown[] {
  const entry: unknown = (window as unknown as StagePage).aCompsInfo?.INFO?.[component];
  if (typeof entry === 'string') return entry.split('_');
  return (entry as readonly unknown[] | undefined) ?? [];
}

/** By name: `settingsOf('100_2', PLACES.progressBar).isHorizontal`. */
export function settingsOf<Known extends Places>(component: string, places: Known) {
  return settingsIn(propertiesOf(component), places);
}

export function isLocked(component: string): boolean {
  return Number((window as unknown as StagePage).aCompsInfo?.BLOCKED?.[component]) === 1;
}
