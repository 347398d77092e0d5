import { page } from '../../../page';
import { myLogD } from '../../common/log';
import type { SeriesColour } from '../model/chart';
import '../model/drawingState';

/** Every colour keeps its first place. Where it comes again there is none (-1), or the list gets shorter. */
export function removeDuplicatesFromArray(list: readonly SeriesColour[], keepsPlaces = false): SeriesColour[] {
  const kept = new Set<string>(); // as texts: palettes have numbers
  return list.flatMap((colour) => {
    if (Number(colour) === -1) return [-1];
    if (!kept.has(String(colour))) {
      kept.add(String(colour));
      return [colour];
    }
    if (page.bDebugColors) myLogD(`removeDuplicatesFromArray: ${colour}`);
    return keepsPlaces ? [-1] : [];
  });
}

/** Puts another colour in the place of one, wherever the list has it. */
export function replaceThisElemFromArray(list: SeriesColour[], old: SeriesColour, other: SeriesColour): SeriesColour[] {
  if (String(old) === String(other)) return list;
  for (const [at, colour] of list.entries()) if (colour === old) list[at] = other;
  return list;
}

/** Puts a palette over the first colours of the list, which grows when it is shorter. */
export function insertColorOneArrayToOther(palette: readonly SeriesColour[], list: SeriesColour[]): void {
  list.splice(0, palette.length, ...palette);
}
