/** The arrow keys move the main selection, unless a field or an open menu has them. */
import { page, pageWith, type ReportPage } from '../../../page';
import { elementOf } from '../parts';

const CODES: Readonly<Record<string, number | undefined>> = {
  ArrowLeft: 37,
  ArrowUp: 38,
  ArrowRight: 39,
  ArrowDown: 40,
};

export function moveByArrowKeys(event: KeyboardEvent): void {
  const code = CODES[event.key];
  const { target } = event;
  const isTyped = target instanceof Element && target.closest('input, select, textarea, [contenteditable]');
  const selected = page.oMovingObject ?? null;
  const moved = elementOf(selected?.divOrig);
  if (!code || isTyped || page.jovrelRootMenu?.isOpen || !moved || event.defaultPrevented) return;
  pageWith<ReportPage>(window, 'MoveElement')?.MoveElement(moved, selected, code);
  event.preventDefault(); // the page doesn't scroll besides
}
