/** A filter that depends on others hands on their choices with its own. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import '../../stage/localRefill/dependentFilters';
import { dimensionsOfFilter, type FilteredDimensions, termsInField } from '../../stage/synchronisation/dimensionFilter';
import './dependentLists';

interface DimensionChoice {
  /** How filter texts name the dimension. */
  name: string;
  level: string;
  /** Empty without a choice, so that the followers drop the one that they had. */
  filter: string;
}

type Names = string | readonly string[];

/**
 * What the followers of the filter take over: its own choice as it comes, or with those of the filters that it depends
 * on. Then texts are joined by "_XWSep_", names are a list, and keys are joined by ",".
 */
export function getAllFiltersDimsSync(
  filterId: string,
  filter: string,
  names: Names,
  levels: string,
): [filter: string, names: Names, levels: string] {
  const parents = typeof names === 'string' ? parentFields(filterId).flatMap(choiceInField) : [];
  if (typeof names !== 'string' || parents.length === 0) return [filter, names, levels];
  const choices = [{ name: names, level: levels, filter: filter === NO_FILTER ? '' : filter }, ...parents];
  const ordered = [...choices.filter((choice) => choice.filter), ...choices.filter((choice) => !choice.filter)];
  return [
    ordered.map((choice) => choice.filter).join('_XWSep_'),
    ordered.map(({ name }) => name),
    ordered.map(({ level }) => level).join(),
  ];
}

function choiceInField(field: string): DimensionChoice | [] {
  const [, cube = '', level = ''] = field.trim().split('_');
  const name = getDimFName(cube, level);
  if (name === null) return [];
  const [filter = ''] = termsInField(field.trim());
  return { name, level, filter: filter === NO_FILTER ? '' : filter };
}

/** The fields of the filters that this one depends on. */
export function parentFields(filterId: string): string[] {
  const fields = GetElementWithId(`${filterId}_MD_F`)?.textContent;
  if (typeof fields === 'string') return fields.startsWith('paramDim_') ? fields.split(',') : [];
  const own = GetElementWithId(`IAFD_${filterId.slice(3)}`) ? dimensionsOfFilter(filterId) : undefined;
  if (!own) return [];
  const dimension = own.dimensions.join();
  const related = page.FDimSync
    ? page.FDimSync.map(String).filter((key) => key !== dimension)
    : [...resettingDimensions(filterId, own)];
  return related.map((key) => `paramDim_${own.cube}_${key}`);
}

/** The dimension of the filter that took this one's choice back, of the one that took that filter's back, and so on. */
function* resettingDimensions(filterId: string, own: FilteredDimensions): Generator<string> {
  const visited = new Set<string>();
  for (let id = filterId; !visited.has(id); ) {
    visited.add(id);
    const source = page.aDimsReverseBISyncTo[id];
    const { cube, dimensions = [] } = (source && dimensionsOfFilter(source)) || {};
    if (!source || cube !== own.cube || dimensions.join() === own.dimensions.join()) return;
    yield dimensions.join();
    id = source;
  }
}
