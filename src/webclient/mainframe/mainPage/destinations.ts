/**
 * What a dashboard asks to open in the phone app: a number, a page with something changed in its name or parameters
 * ("JOVREL_STAGE_12_paramDim_3.php?…"), or the list of a dimension filter ("dimension.php?…"). The app is asked for it
 * by an address, prepares it, and keeps it in a file on the device.
 */
import { page } from '../../../page';
import { crc32 } from '../../common/checksum';

const STAGE = 'JOVREL_STAGE_';
const OFFLINE_PERIOD = '&sactstg=datOffline';
const POPUP_FILTERS = '&sactstg=popupfilters';

/** What the page's name says was changed, and the word for it. */
const CHANGES = [
  ['_paramDim_', 'dim'],
  ['_paramDate_', 'dat'],
  ['_OPE', 'ope'],
  ['_OPD', 'opd'],
  ['_TD', 'td'],
  ['_MapparamDim_', 'map'],
  ['_FILTERS', 'filters'],
] as const;

/** The address that asks the app for it. `hasNewFilters`: they come from the app's own page of filters. */
export function appAddress(destination: string, isOffline: boolean, hasNewFilters: boolean): string {
  const change = changeIn(destination);
  const request = (text: string, word: string) => `app://summonXWstage?${text}&sactstg=${word}`;
  if (change === 'dat' && isOffline) {
    const [stage = ''] = afterStageWord(destination).split('_paramDate_');
    return request(`${STAGE}${stage}${destination.slice(destination.indexOf('.php'))}`, 'datOffline');
  }
  if (change) return request(destination.replace('_FILTERS.php?FILTERS=', '.php?FILTERS='), change);
  if (hasNewFilters) return request(destination, 'popupfilters');
  if (isDimensionList(destination)) return `app://summonXWstage?${destination}`;
  return `app://summonXWstage?${STAGE}${destination}.php`;
}

export function isDimensionList(destination: string): boolean {
  return destination.includes('dimension.php');
}

/** Which file holds the list, and in which frame of the dashboard it shows. */
export function dimensionFile(destination: string, userKey: number): { frameId: string; file: string } {
  const fields = new URLSearchParams(destination.slice(destination.indexOf('?') + 1));
  const frameId = fields.get('pParentName') ?? '';
  return { frameId, file: `appcache_${frameId}_${repositoryName()}_${fields.get('nAuxStage') ?? ''}_${userKey}.html` };
}

/** The file of a dashboard, whether it is kept as it is, and where it opens when the form doesn't say it. */
export function stageFile(destination: string, userKey: number, isOffline: boolean) {
  const isOfflinePeriod = isOffline && destination.includes(OFFLINE_PERIOD);
  const hasNewFilters = destination.includes(POPUP_FILTERS);
  const hasFilter = destination.includes('?FILTERS=');
  if (!(changeIn(destination) || isOfflinePeriod || hasNewFilters || hasFilter))
    return { file: `appcache_${destination}_${userKey}.html`, isChanged: false };
  const [name = ''] = destination.split('.php');
  const stage = isOfflinePeriod ? afterStageWord(name) : name.split('_')[2];
  return {
    file: `appcache_${stage}_${crc32(parametersOf(destination, hasFilter))}_${userKey}.html`,
    isChanged: true,
    target: isOfflinePeriod ? '_self' : hasNewFilters ? '' : undefined,
  };
}

export function analysisFile(favourite: number | string, userKey: number): string {
  return `appcache_easmain_${repositoryName()}_${userKey}_${favourite}.html`;
}

/** "projects/" stands before the name. */
function repositoryName(): string {
  return page.repository.slice(page.repository.lastIndexOf('/') + 1);
}

function changeIn(destination: string): (typeof CHANGES)[number][1] | undefined {
  const name = destination.slice(0, Math.max(0, destination.indexOf('.php')));
  return CHANGES.find(([mark]) => name.includes(mark))?.[1];
}

function afterStageWord(text: string): string {
  return text.slice(text.indexOf(STAGE) + STAGE.length);
}

/** As the app and the server write them before they work out the checksum. */
function parametersOf(destination: string, hasFilter: boolean): string {
  const parameters = destination.slice(destination.indexOf('.php') + '.php?'.length);
  const text = parameters.replace(/=DIC\+(\[|%5B)/gi, '=$1');
  return hasFilter ? text.replaceAll(' ', '+') : text;
}
