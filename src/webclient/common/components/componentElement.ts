/** From an element inside a component to the component's own: an attribute says how many parents up that is. */

/** The nearest element that says so. */
export function getObjectHaveGoParent(element: Element | null): Element | null {
  return element?.closest('[sGoPar]') ?? null;
}

/** The component's own element. Where the parents run out, the last of them counts. */
export function goToParentObject(element: Element | null): Element | null {
  const steps = element?.getAttribute('sGoPar');
  if (steps === null || steps === undefined) return null;
  let found = element;
  for (let step = Number.parseInt(steps, 10) || 0; step > 0; step--) found = found?.parentElement ?? found;
  return found;
}
