/** The hidden frames that hold the data of the cells. */
import { dataFrame } from '../../data/dataPage/dataFrame';

/**
 * Frames by what they hold, "1,2_" and the filter of their rows, each with its place in the list below. A filter that
 * is chosen again finds its earlier data here.
 */
export const aiFrmIdsGJD = new Map<string, Map<string, number>>();
export const aiFrmIndexGJD: string[] = [];

/** Notes which data have arrived in the frame. */
export function rememberFrame(frameId: string): void {
  const { aDims, sFilter } = dataFrame(frameId) ?? {};
  if (!aDims || sFilter === undefined) return;
  const contents = `${aDims.join()}_${sFilter}`;
  const frames = aiFrmIdsGJD.get(contents) ?? new Map<string, number>();
  if (!frames.has(frameId)) frames.set(frameId, aiFrmIndexGJD.push(`${frameId}_XWSep_${contents}`));
  aiFrmIdsGJD.set(contents, frames);
}
