/** Maps that a map server draws in a frame of the dashboard: what happens on them, and the indicators that they offer. */
import { pageWith, type StagePage } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import { popUpQuickMenu } from '../../../common/menus/quickMenu';

/** The server's page filters by a member of one dimension with it. */
interface FilteredByMap {
  setFilterMap1(parameter: string, filter: string, description: string, member: string): void;
}

const CITY = 'paramDim_4_10';
const IN_CITY = '[DM_D_STORE].[CITY_10]';

/** The zones that filter, by their number on the map. */
const FILTERS: Readonly<Record<string, readonly [filter: string, description: string, member: string]>> = {
  1: [`${IN_CITY}.[Aguascalientes]`, 'Aguascalientes', 'Aguascalientes'],
  15: ['XWSREMOVE', 'Todos - Ciudad Tienda', ''],
  28: [`${IN_CITY}.[Durango]`, 'Durango', 'Durango'],
};

/** The zone that opens the menu to drill, and what it drills into. */
const DRILLED_ZONE = 10;
const DRILLED_CUBE = 4;
const OFFERED_DIMENSIONS = [
  42, 30, 31, 32, 33, 34, 1, 2, 41, 4, 3, 6, 28, 40, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 38, 39, 29, 35, 5,
  7, 8, 9, 11, 12, 13, 36, 37,
];
const DRILLED_VALUE = `31;0|10|4|2008-06-01|2008-06-30 23:59:00|-1|1|1_0|_XWSDSS_${IN_CITY}.[Durango]_XWSDSS_`;

/** The map server's page calls it from its frame. */
export function MapData(frameId: string, zone: number | string, event: string, mapFile: string): void {
  if (!event) return;
  if (event === 'WIZARD') loadForSetUp(frameId);
  else if (event === 'DRILLDOWN') drillInto(zone);
  else alert(event === 'DRILLUP' ? `Do DRILLUP to ${mapFile}` : 'Evento No ejecutado');
}

function loadForSetUp(frameId: string): void {
  const frame = GetElementWithId(frameId);
  if (!(frame instanceof HTMLIFrameElement)) return;
  const [address = ''] = frame.src.split('&loadWizard=1');
  frame.contentWindow?.location.replace(`${address}&loadWizard=1`);
}

function drillInto(zone: number | string): void {
  const filter = FILTERS[zone];
  if (filter) pageWith<FilteredByMap>(window, 'setFilterMap1')?.setFilterMap1(CITY, ...filter);
  else if (Number(zone) === DRILLED_ZONE)
    pageWith<StagePage>(window, 'EASMenu')?.EASMenu(window.event, DRILLED_CUBE, [OFFERED_DIMENSIONS], DRILLED_VALUE);
}

/** @param keys the indicators, "11,12", and in the same order their names */
export function ShowMapRegIndMenu(
  event: MouseEvent,
  keys: string | number,
  names: string,
  chosen: string | number,
): void {
  const labels = names.split(',');
  const offered = String(keys).split(',');
  const entries = offered.map((key, index) => `${key === String(chosen) ? '*' : ''}${labels[index] ?? ''}`);
  popUpQuickMenu(event, MapReg_Change_Ind, offered, [0, ...entries]);
}

export function MapReg_Change_Ind(indicator: unknown): void {
  alert(`Select Indicator--->${indicator}`);
}
