/** The root of the document that an element is in; none for one that isn't on a page. */
export function getParentHTML(element: Element | null): Element | null {
  return element?.closest('html') ?? null;
}
