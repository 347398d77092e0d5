/**
 * What letting go would do is shown beside the pointer. A zone that can tell is asked once while something is over it: it
 * prevents the drop that it refuses, and else puts what it will do into the title of this page.
 */
import type { DropEvent } from './dropEvent';
import { labelDrop } from './floatingLabel';

/** What lies below the pointer, and what this page shows as its title when nothing does. */
let below: { zone: DropEvent; title: string; isRefused: boolean } | undefined;

export function showWhatDropDoes(zone: DropEvent | undefined, value: string): void {
  if (zone === below?.zone) return;
  endPreview();
  if (!zone?.canTell) return;
  const { title } = document;
  below = { zone, title, isRefused: true };
  below.isRefused = zone.refuses(value);
  const drop = document.title === title ? '' : document.title;
  if (!below.isRefused) zone.element?.classList.add('dropTarget');
  labelDrop(!below.isRefused, drop);
}

/** Something may have been let go where it didn't move before. */
export function isRefusedBy(zone: DropEvent, value: string): boolean {
  showWhatDropDoes(zone, value);
  return below?.isRefused ?? false;
}

export function endPreview(): void {
  if (below) {
    document.title = below.title;
    below.zone.element?.classList.remove('dropTarget');
  }
  below = undefined;
  labelDrop(true, '');
}
