/**
 * What a dashboard asks to open in the phone app: a number, a page with something changed in its name or parameters
 * ("JOVREL_STAGE_12_paramDim_3.php?…"), or the list of a dimension filter ("dimension.php?…"). The app is asked for it
 * by an address, prepares it, and keeps it in a file on the device.
 */
import { page } from '../../../page';
import { crc32 } from '../../common/checksum';

const STAGE = 'JOVREL_STAGE_';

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
  if (isDimensionList(destination)) return `app://summonXWstage?${destination}`;
  if (hasNewFilters || destination.includes('.php')) return request(destination, 'popupfilters'); // all of it, with other values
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

/**
 * The file of a dashboard. `isChanged`: it is not the dashboard as it is kept; `isUpdate`: it holds only what changes in
 * the dashboard that shows.
 */
export function stageFile(destination: string, userKey: number) {
  const [name = '', parameters] = destination.split('.php');
  if (parameters === undefined)
    return { file: `appcache_${destination}_${userKey}.html`, isChanged: false, isUpdate: false };
  const [, , stage] = name.split('_');
  const change = changeIn(destination);
  return {
    file: `appcache_${stage}_${crc32(parametersOf(destination))}_${userKey}.html`,
    isChanged: true,
    isUpdate: change !== undefined && change !== 'filters',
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
function parametersOf(destination: string): string {
  const parameters = destination.slice(destination.indexOf('.php') + '.php?'.length);
  const text = parameters.replace(/=DIC\+(\[|%5B)/gi, '=$1');
  return destination.includes('?FILTERS=') ? text.replaceAll(' ', '+') : text;
}
