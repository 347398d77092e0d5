/**
 * While a modal window is open, all that stands beside it answers to nobody. What comes later does: the page in the
 * window may open menus and questions above it.
 */
const open: HTMLElement[] = [];
let inert: HTMLElement[] = [];

/** One that shows already comes to the front. */
export function holdBehind(modal: HTMLElement): void {
  letGo(modal);
  open.push(modal);
  update();
}

export function letGo(modal: HTMLElement): void {
  const position = open.indexOf(modal);
  if (position < 0) return;
  open.splice(position, 1);
  update();
}

function update(): void {
  for (const element of inert) element.inert = false;
  inert = [];
  for (let inside = open.at(-1); inside && inside !== document.body; inside = inside.parentElement ?? undefined) {
    const all = (inside.parentElement?.children ?? []) as Iterable<HTMLElement>;
    const answering = Array.from(all).filter((element) => element !== inside && !element.inert);
    for (const element of answering) element.inert = true;
    inert.push(...answering);
  }
}
