/** What the filters of a report's sections let through, in words. */
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { plainFilter } from '../../../business/filter';
import type { Language } from '../../../server/language';
import { membersIn } from '../../analysis/filters';

interface Filtered {
  /** What holds for all sections. */
  whole: readonly string[];
  /** What each section has besides. */
  own: readonly (readonly string[])[];
}

export function filteredBy(sections: readonly StoredSection[], language: Language): Filtered {
  const filters = sections.map(({ settings }) => plainFilter(String(settings.filter ?? '')).split(' AND '));
  const [first = []] = filters;
  const common = first.filter((term) => filters.every((terms) => terms.includes(term)));
  const inWords = (terms: readonly string[]) => terms.flatMap((term) => membersIn(term, language));
  return { whole: inWords(common), own: filters.map((terms) => inWords(terms.filter((one) => !common.includes(one)))) };
}
