/** What the filters of the page may restrict. A cell's request carries these dimensions, for the page to filter by. */
import { page, pageWith, type StagePage } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { dimensionIn } from '../../data/catalogue/equivalentDimensions';
import { tableWithId } from '../../table/model/tablesOfPage';
import type { cCellFill } from '../declaration/cell';
import '../declaration/multiFilter';

declare module '../../../page' {
  interface PageState {
    /** What the filters that stand side by side restrict in the cube of the cell that was grouped last, "1,2". */
    sDimsMultiFilter: string;
  }
}
page.sDimsMultiFilter ??= '';

interface Filtering {
  dimensions: string[];
  /** The value of a filter whose members the page doesn't have; empty for none. */
  serverFilter: string;
}

const stage = window as unknown as StagePage;

/** Many cells belong to one component, so what was found is kept for the length of a grouping. */
export class FilteringComponents {
  private readonly ofComponents = new Map<string, Filtering>();
  private readonly ofCubes = new Map<string, { multi: string[]; global: string[] }>();

  /** The dimensions of the filters that reach the cell or its component. */
  dimensionsOf({ sId, nCube }: cCellFill): string[] {
    return [before(sId, '_paramDate_'), componentOf(sId)].flatMap((id) => this.reaching(id, nCube).dimensions);
  }

  /** The same, with all that filters a whole table or page. */
  allDimensionsOf(cell: cCellFill): string[] {
    const { sId, nCube } = cell;
    return [
      ...this.dimensionsOf(cell),
      ...this.reaching(before(sId, '_GR1xw1'), nCube).dimensions,
      ...this.reachingAll(nCube),
    ];
  }

  serverFilterOf({ sId, nCube }: cCellFill): string {
    return this.reaching(componentOf(sId), nCube).serverFilter;
  }

  private reaching(id: string, cube: Key): Filtering {
    const known = this.ofComponents.get(`${id} ${cube}`);
    if (known) return known;
    const asking = { sFilter: '' };
    const { getKeysWhoSync } = pageWith<StagePage>(window, 'getKeysWhoSync') ?? {};
    const keys = getKeysWhoSync?.(id, '', 'Dims', undefined, cube, asking) ?? '';
    const found = { dimensions: keys.split(','), serverFilter: asking.sFilter };
    this.ofComponents.set(`${id} ${cube}`, found);
    return found;
  }

  private reachingAll(cube: Key): string[] {
    const known = this.ofCubes.get(String(cube)) ?? {
      multi: [...new Set(multiFilterDimensions(cube))],
      global: globalDimensions(cube),
    };
    this.ofCubes.set(String(cube), known);
    page.sDimsMultiFilter = known.multi.join();
    return [...known.multi, ...known.global];
  }
}

function before(text: string, mark: string): string {
  return text.split(mark, 1)[0] ?? '';
}

function multiFilterDimensions(cube: Key): string[] {
  return Object.entries(page.aMultiFilter).flatMap(([id, filter]) => {
    const shown = shownDimensions(id);
    if (!filter || shown.length === 0) return [];
    if (sameKey(filter.nCube, cube)) return shown;
    const own = id.startsWith('MAP') ? [filter.nDim] : shown;
    const [first] = own.flatMap((dimension) => dimensionIn(cube, filter.nCube, dimension) ?? []);
    return first === undefined ? [] : [String(first)];
  });
}

function shownDimensions(componentId: string): string[] {
  const map = componentId.startsWith('MAP') && stage.oXylarMaps?.[componentId];
  if (map) return [map.dimension ?? []].flat().map(String);
  return tableWithId(componentId)?._getInfoWindow('sDims', 99).split(',').filter(Boolean) ?? [];
}

/** Filters of the whole page, "3_1,3_2": cube and dimension. */
function globalDimensions(cube: Key): string[] {
  const entries = (stage.sGDims ?? '').split(',').map((entry) => entry.split('_'));
  return entries.flatMap(([itsCube = '', dimension = '', ...more]) => {
    if (dimension === '' || more.length > 0) return [];
    return String((sameKey(itsCube, cube) ? dimension : dimensionIn(cube, itsCube, dimension)) ?? '');
  });
}
