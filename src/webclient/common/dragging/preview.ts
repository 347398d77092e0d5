/**
 * What letting go would do is shown beside the pointer. A zone that can tell is asked once while something is over it: it
 * prevents the question when it takes the value, and puts what it will do into the title of this page.
 */
import type { DropEvent } from './dropEvent';
import { labelDrop } from './floatingLabel';

/** What lies below the pointer, and what this page shows as its title when nothing does. */
let below: { zone: DropEvent; title: string; takes: boolean } | undefined;

export function showWhatDropDoes(zone: DropEvent | undefined, value: string): void {
  if (zone === below?.zone) return;
  endPreview();
  if (!zone?.canTell) return;
  const { title } = document;
  const takes = zone.takes(value);
  below = { zone, title, takes };
  labelDrop(takes, document.title === title ? '' : document.title);
}

/** Something may have been let go where it didn't move before. */
export function isRefusedBy(zone: DropEvent, value: string): boolean {
  showWhatDropDoes(zone, value);
  return below?.takes === false;
}

export function endPreview(): void {
  if (below) document.title = below.title;
  below = undefined;
  labelDrop(true, '');
}
