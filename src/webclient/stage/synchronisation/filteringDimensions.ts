/**
 * The dimensions by which others may filter a component. Its data request carries them, so that a changed filter needs
 * no server.
 */
import { page, type StagePage } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { fieldWithId } from '../../common/elements';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { dimensionIn } from '../../data/catalogue/equivalentDimensions';
import { filterInValue } from '../../data/filterText/terms';
import { effectiveEntries } from '../../data/masterFilter/entries';
import { listsOf } from '../../data/stageState/components';
import { tableWithId } from '../../table/model/tablesOfPage';
import { fieldsForData } from '../posts/partialUpdates';
import { dimensionsOfFilter, fieldOfFilter, hasAllMembers } from './dimensionFilter';
import { sourcesOf } from './followers';

interface Asking {
  sFilter: string;
}

const stage = window as unknown as StagePage;

/**
 * The keys of these dimensions in the component's cube, each once, "1,2". Only the kind "Dims" has any. A value that is
 * given with them takes over the choice of a filter that only the server can apply.
 */
export function getKeysWhoSync(
  component: string,
  excluded: string | null | undefined,
  kind: string,
  _isFirst: boolean | undefined,
  cube: Key,
  asking?: Asking,
): string {
  if (kind !== 'Dims') return '';
  const keys = [...filteringDimensions(component, cube, asking)].map((key) => Number.parseInt(String(key), 10));
  const left = (excluded ?? '').split(',').map(Number);
  return [...new Set(keys)].filter((key) => key > 0 && !left.includes(key)).join();
}

/** Those of what filters the component, each after those of what filters that in turn. */
function* filteringDimensions(
  component: string,
  cube: Key,
  asking: Asking | undefined,
  visited = new Set<string>(),
): Generator<Key> {
  if (visited.has(component)) return;
  visited.add(component);
  for (const source of sourcesOf(component)) {
    yield* filteringDimensions(source, cube, asking, visited);
    if (source.startsWith('DIM')) yield* dimensionsOfControl(source, cube, asking);
    else if (source.startsWith('TD')) yield* dimensionsOfTable(source, cube);
    else if (source.startsWith('MAP')) yield* [stage.oXylarMaps?.[source]?.dimension ?? []].flat();
  }
}

function dimensionsOfControl(filterId: string, cube: Key, asking: Asking | undefined): Key[] {
  const panel = page.aMetaFilters[listsOf(filterId)];
  if (panel) return inCube(cube, panel[0], String(panel[1]).split(','));
  const filtered = dimensionsOfFilter(filterId);
  if (!filtered) return [];
  if (hasAllMembers(filterId)) return inCube(cube, filtered.cube, filtered.dimensions);
  if (asking?.sFilter === '' && sameKey(filtered.cube, cube)) {
    const field = fieldOfFilter(filterId);
    asking.sFilter = filterInValue(fieldsForData()[field] ?? fieldWithId(field)?.value ?? '');
  }
  return [];
}

/** What was chosen in the table stays in the master filter when the table shows another dimension. */
function dimensionsOfTable(tableId: string, cube: Key): Key[] {
  const table = tableWithId(tableId);
  if (!table) return [];
  const chosen = effectiveEntries().flatMap(([ownCube, dimension, , filterId]) => {
    return componentOf(filterId) === tableId ? inCube(cube, ownCube, String(dimension).split(',')) : [];
  });
  return [...inCube(cube, table.nCubeKey, table._getInfoWindow('sDims').split(',')), ...chosen];
}

/** The same dimensions as the cube knows them; those that it lacks are left out. */
function inCube(cube: Key, ownCube: Key, dimensions: readonly string[]): Key[] {
  return sameKey(ownCube, cube) ? [...dimensions] : dimensions.flatMap((key) => dimensionIn(cube, ownCube, key) ?? []);
}
