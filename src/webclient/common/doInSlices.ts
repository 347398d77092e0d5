/**
 * Long work is written as a generator: wherever it yields, the page may answer its user. Others may then change what it
 * works on, so it yields only where that does no harm.
 */
export type Slices = Generator<void, void>;

/** In milliseconds: short enough that nobody notices. */
export const SLICE = 50;

/** Does all of it at once. */
export function doAtOnce(work: Slices): void {
  for (const _ of work);
}

/** Lets the page answer first and in between. False: nobody wanted it any more, so it was not finished. */
export async function doInSlices(work: Slices, isWanted: () => boolean): Promise<boolean> {
  let end = 0;
  for (const _ of work) {
    if (performance.now() < end) continue;
    await new Promise((resolve) => setTimeout(resolve));
    if (!isWanted()) return false;
    end = performance.now() + SLICE;
  }
  return true;
}
