/**
 * The names of the files in which the phone app keeps what was opened: a dashboard as it is kept ("12" or
 * "JOVREL_STAGE_12.php"), one with something changed in its name or parameters ("JOVREL_STAGE_12_paramDim_3.php?…"), or
 * the list of a dimension filter ("dimension.php?…"). App, main page and server name them in the same way.
 */
import { crc32 } from '../values/checksum';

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

export function changeIn(request: string): (typeof CHANGES)[number][1] | undefined {
  const name = request.slice(0, Math.max(0, request.indexOf('.php')));
  return CHANGES.find(([mark]) => name.includes(mark))?.[1];
}

export function isDimensionList(request: string): boolean {
  return request.includes('dimension.php');
}

/** Which file holds the list, and in which frame of the dashboard it shows. */
export function dimensionFile(request: string, repository: string, userKey: string | number) {
  // The names go by fields that have one value.
  const pieces = request.slice(request.indexOf('?') + 1).split('&');
  const fields = new URLSearchParams(pieces.filter((piece) => /^[^=]+=[^=]+$/.test(piece)).join('&'));
  const frameId = fields.get('pParentName') ?? '';
  return { frameId, file: `appcache_${frameId}_${repository}_${fields.get('nAuxStage') ?? ''}_${userKey}.html` };
}

/** Whether a dashboard is asked for with something changed, rather than as it is kept. */
export function isChangedStage(request: string): boolean {
  return request.includes('.php?') || changeIn(request) !== undefined;
}

/** The file of a dashboard, in the repository's folder. */
export function stageFile(request: string, userKey: string | number): string {
  const stage = stageNumber(request);
  return isChangedStage(request)
    ? `appcache_${stage}_${crc32(parametersOf(request))}_${userKey}.html`
    : `appcache_${stage}_${userKey}.html`;
}

/** The number of the dashboard that is asked for, whatever was changed in it. Empty when the request names none. */
export function stageNumber(request: string): string {
  const [name = ''] = request.split('.php', 1);
  return /^\d+$/.test(name) ? name : (name.split('_')[2] ?? '');
}

/** As the app and the server write them before they work out the checksum. */
function parametersOf(request: string): string {
  const parameters = request.slice(request.indexOf('.php') + '.php?'.length);
  const text = parameters.replace(/=DIC\+\[/gi, '=[').replace(/=DIC\+%5B/gi, '=%5B');
  return /\?FILTERS=|sactstg=filters/.test(request) ? text.replaceAll(' ', '+') : text;
}
