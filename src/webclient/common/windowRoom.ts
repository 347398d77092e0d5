/**
 * How much room the window gives its page, without scroll bars. The body may have no height, as all in it can be placed
 * freely.
 */
export function windowRoom(): Pick<Element, 'clientWidth' | 'clientHeight'> {
  return document.scrollingElement ?? document.body;
}
