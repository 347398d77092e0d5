/** Showing and hiding elements. What a page lacks is skipped. */
import { GetElementWithId } from '../../common/elements';

/** "visible" or "hidden", in any letter case. */
export type Visibility = string;

export function isHiding(visibility: Visibility): boolean {
  return visibility.toLowerCase() === 'hidden';
}

let hidden = new WeakSet<Element>();

/** Slide shows leave hidden what a link or a tab has hidden. */
export function isHiddenByLink(element: Element): boolean {
  return hidden.has(element);
}

/** What a page hides while it loads may wait for its slide: it comes with that. */
export function forgetHidden(): void {
  hidden = new WeakSet();
}

/** Hidden, they keep their place on the page. */
export function setVisibility(
  visibility: Visibility,
  elements: readonly (Element | string | null | undefined)[],
): void {
  for (const each of elements) {
    const element = typeof each === 'string' ? GetElementWithId(each) : each;
    if (!(element instanceof HTMLElement)) continue;
    element.style.visibility = visibility;
    if (isHiding(visibility)) hidden.add(element);
    else hidden.delete(element);
  }
}

/** Hidden, they take no place: nothing scrolls to them and nothing is covered. */
export function setPresence(visibility: Visibility, ids: readonly string[]): void {
  setVisibility(visibility, ids);
  for (const id of ids) {
    const element = GetElementWithId(id);
    if (element) element.style.display = isHiding(visibility) ? 'none' : '';
  }
}
