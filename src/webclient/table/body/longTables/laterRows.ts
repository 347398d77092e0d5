/** In milliseconds: short enough to scroll and click in between. */
const STEP = 40;
/** In rows, until it is known how long they take. */
const FIRST_STEP = 50;

/**
 * Adds the markup of further rows in front of the last row of each section, step by step. Gives a function that adds what
 * is missing at once, up to one of them or all.
 */
export function addLaterRows(
  sections: readonly HTMLTableSectionElement[],
  rows: readonly (readonly string[])[],
  whenDone: () => void,
): (end?: number) => void {
  const count = rows[0]?.length ?? 0;
  let added = 0;
  let timer = 0;
  const add = (more: number): void => {
    sections.forEach((section, copy) => {
      const markup = rows[copy]?.slice(added, added + more).join('') ?? '';
      section.lastElementChild?.insertAdjacentHTML('beforebegin', markup);
    });
    added += more;
    if (added >= count) whenDone();
  };
  const step = (more: number): void => {
    if (added >= count || !sections[0]?.isConnected) return;
    const start = performance.now();
    add(more);
    const speed = more / Math.max(performance.now() - start, 1);
    timer = window.setTimeout(() => step(Math.ceil(speed * STEP)));
  };
  timer = window.setTimeout(() => step(FIRST_STEP));
  return (end = count) => {
    if (end >= count) clearTimeout(timer);
    if (added < end) add(end - added);
  };
}
