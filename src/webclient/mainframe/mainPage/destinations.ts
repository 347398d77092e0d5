/**
 * What a dashboard asks to open in the phone app: a number, a page with something changed in its name or parameters, or
 * the list of a dimension filter. The app is asked for it by an address, prepares it, and keeps it in a file.
 */
import { page } from '../../../page';
import { changeIn, isDimensionList } from '../../common/device/deviceFiles';

const STAGE = 'JOVREL_STAGE_';

/** The address that asks the app for it. `hasNewFilters`: they come from the app's own page of filters. */
export function appAddress(destination: string, isOffline: boolean, hasNewFilters: boolean): string {
  const change = changeIn(destination);
  const request = (text: string, word: string) => `app://summonXWstage?${text}&sactstg=${word}`;
  if (change === 'dat' && isOffline) {
    const [stage = ''] = afterStageWord(destination).split('_paramDate_');
    return request(`${STAGE}${stage}${destination.slice(destination.indexOf('.php'))}`, 'datOffline');
  }
  if (change) return request(destination.replace('_FILTERS.php?FILTERS=', '.php?FILTERS='), change);
  if (isDimensionList(destination)) return `app://summonXWstage?${destination}`;
  if (hasNewFilters || destination.includes('.php')) return request(destination, 'popupfilters'); // all of it, with other values
  return `app://summonXWstage?${STAGE}${destination}.php`;
}

export function analysisFile(favourite: number | string, userKey: number): string {
  return `appcache_easmain_${repositoryName()}_${userKey}_${favourite}.html`;
}

/** "projects/" stands before the name. */
export function repositoryName(): string {
  return page.repository.slice(page.repository.lastIndexOf('/') + 1);
}

function afterStageWord(text: string): string {
  return text.slice(text.indexOf(STAGE) + STAGE.length);
}
