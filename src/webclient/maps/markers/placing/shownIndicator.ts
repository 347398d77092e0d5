/** Which indicator's markers the map shows. The dashboard keeps it, as the frame's page may be loaded anew. */
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import type { Key } from '../../../data/catalogue/cubes';
import '../settings/frameSettings';
import { fieldOfDashboard, stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';

type MapSetting = { key: string; CurrentInd?: Key; MapTypeId?: string };

/** The dashboard's settings of its maps, as they stood before it was posted. */
export function takeKeptSettings(): void {
  const kept = takeField('mapCurrentConfig');
  if (!kept) return;
  const settings = kept.split('_MapConfigItem_').map((text) => JSON.parse(text) as MapSetting);
  stage.aGoogleMapConfig = Object.fromEntries(settings.map((setting) => [setting.key, setting]));
}

/** The one that a map with a radius showed before the dashboard was posted. */
export function keptIndicator(): number | undefined {
  const kept = page.bRadioEnabled ? takeField('mapCurrentInd') : '';
  return kept ? Number.parseInt(kept, 10) : undefined;
}

/** @returns `undefined` when the dashboard keeps none: then the markers of all of them show */
export function indicatorToShow(asked: Key | undefined, isSwitching = false, map?: EngineMap): Key | undefined {
  const settings = stage.aGoogleMapConfig;
  if (!settings) return undefined;
  const name = `MapReg${page.iMapIndex}`;
  const own = settings[name] ?? {};
  settings[name] = own;
  if (own.MapTypeId && map && !page.bMapKit) map.type = own.MapTypeId;
  if (asked !== undefined) own.CurrentInd = asked;
  else if (isSwitching || !own.CurrentInd) own.CurrentInd = page.aMarkersInf.find(Boolean)?.indKey;
  return own.CurrentInd;
}

/** What a field of the dashboard's form holds. It is taken once. */
function takeField(name: string): string {
  const field = fieldOfDashboard(name);
  const value = field?.value ?? '';
  if (field) field.value = '';
  return value;
}
