/** Maps that a table feeds: one may have a map of its own for each indicator or dimension that the table can show. */
import { page, type StagePage } from '../../../page';
import { attempt } from '../../common/attempt';
import { componentOf } from '../../common/components/componentIds';
import { callOwn } from '../../common/components/ownFunctions';
import { GetElementWithId } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import '../../data/stageState/components';

type Maps = StagePage['oXylarMaps'];
type PageMap = NonNullable<Maps>[string];

const stage = window as unknown as StagePage;

/** The map that a table feeds, "TD1", or its map for what the table shows instead, "TD1_3_2_0_11". */
export function getMapForTableID(id: string): PageMap | null {
  const tableId = componentOf(id);
  const isOwn = id === tableId;
  const maps = Object.entries(stage.oXylarMaps ?? {});
  const [, map = null] =
    maps.find(([key, { TableData }]) => {
      return isOwn ? TableData === id : isMadeFor(key, id) && (TableData === id || TableData === tableId);
    }) ?? [];
  return map;
}

/** Whether the key of a map names this. What "TD1_3_2_0_1" begins with, "TD1_3_2_0_11" does too. */
function isMadeFor(key: string, id: string): boolean {
  const [, ...endings] = key.split(`_XWSep_${id}`);
  return endings.some((ending) => !/^\d/.test(ending));
}

/**
 * Says which of a table's maps show their data: with `byKey` those made for what the id names, else the table's own. The
 * others get the opposite.
 */
export function getSetOnlyMapOriginal_VisibleForTableID(id: string, isVisible: unknown, byKey: unknown = false): void {
  const tableId = componentOf(id);
  for (const [key, map] of Object.entries(stage.oXylarMaps ?? {})) {
    if (componentOf(map.TableData ?? '') !== tableId) continue;
    map.visible = (isSet(byKey) ? isMadeFor(key, id) : !key.includes('_')) === isSet(isVisible);
  }
}

/** Shows the maps for what the table shows now. */
export function showMapsFor(tableId: string, variant: string): void {
  const id = `${tableId}_${variant}`;
  if (getMapForTableID(id)) getSetOnlyMapOriginal_VisibleForTableID(id, true, true);
  else getSetOnlyMapOriginal_VisibleForTableID(tableId, true);
}

/** Shows another indicator in a map. The server's page has the data or the picture for each, "MAP2_11". */
export function MapChangeInd(mapId: string, sourceId: string): void {
  const [, indicator = ''] = sourceId.split('_');
  const map = stage.oXylarMaps?.[mapId];
  attempt({ MapChangeInd: () => (map ? drawAgain(map, indicator) : changePicture(mapId, sourceId, indicator)) });
}

function drawAgain(map: PageMap, indicator: string): void {
  const data: unknown = Reflect.get(window, `MAP${map.index}_data_${indicator}`);
  if (!data) return;
  map.data = Object.assign(Object(data), { bRead: false });
  callOwn(`doMap${map.index}_D3`);
}

/** Where both have the same images, those of the map keep their places. */
function changePicture(mapId: string, sourceId: string, indicator: string): void {
  if (indicator) page.aGoogleMapConfig[mapId] = { ...page.aGoogleMapConfig[mapId], CurrentInd: indicator };
  const map = GetElementWithId(mapId);
  const source = GetElementWithId(sourceId);
  if (!map || !source) return;
  const [images, newImages] = [map, source].map((element) => [...element.querySelectorAll('img')]);
  if (images?.length === newImages?.length) {
    newImages?.forEach(({ style }, place) => {
      const { left = '', top = '' } = images?.[place]?.style ?? {};
      Object.assign(style, { left, top });
    });
  }
  map.innerHTML = source.innerHTML;
}
