/** An element that has found its place shows there, also when its page has hidden it until then. */
export function reveal(element: HTMLElement): void {
  element.hidden = false;
  if (element.style.display === 'none') element.style.display = '';
  if (getComputedStyle(element).display === 'none') element.style.display = 'block'; // by the page's style sheet
}
