/** The person's saved analyses and reports, for the pages that the server makes. */
import { page } from '../../../page';
import './values';

/** A key and the name that people read. */
type Saved = [key: number, name: string];

declare module '../../../page' {
  interface PageState {
    aFavorites: Saved[];
    aReports: Saved[];
  }
}
page.aFavorites ??= [];
page.aReports ??= [];

/** Takes them from the menus that open them. */
export function setFavRepJs(): void {
  page.aReports.push(...savedIn(page.aKeysREPS[1], page.aNamsREPS[2]));
  page.aFavorites.push(...savedIn(page.aKeysFAVS[0], page.aNamsFAVS[1]));
}

/** The first label is the menu's title. Folders have negative keys. */
function savedIn(keys: unknown, labels: unknown): Saved[] {
  if (!Array.isArray(keys)) return [];
  const names: unknown[] = Array.isArray(labels) ? labels : [];
  return keys.flatMap((key: unknown, place): Saved[] => {
    const [, , number] = String(key ?? '').split('_');
    return number ? [[Math.abs(Number(number)), String(names[place + 1] || 'No name')]] : [];
  });
}
