/** Holds the whole page still: nothing runs until the time has passed. */
export function pauseJS(milliseconds: number): void {
  const end = performance.now() + milliseconds;
  while (performance.now() < end);
}
