/** Which data an element shows, or a whole section. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { askForFilter } from '../../menus/columnDialogs/filter';
import { getConceptType } from '../concepts';
import { reportPage } from '../reportPage';

type Filtered = ReportElement | Section;

interface Request {
  /** An indicator, a cube or a concept. */
  readonly data: Key;
  readonly period: Key;
  /** The dimensions that the filter names. */
  readonly levels: string;
  readonly filter: string;
}

/** Where the settings of the report have its period. */
const PERIOD = 2;

/** The kind: "Component" for an element, or "Section". */
export function SetFilterRep(filtered: Filtered, kind: string): void {
  const request = requestFor(filtered, kind);
  if (!request) return;
  const { data, period, levels } = request;
  const filter = (request.filter ?? '').replaceAll('|', '_XWSPipe_').replaceAll('&', '_XWSAmp_');
  askForFilter([data, period, levels, filter].join('|'), '', [kind, filtered]);
}

function requestFor(filtered: Filtered, kind: string): Request | null {
  if (kind === 'Section' && 'divSection' in filtered) return requestOfSection(filtered);
  return kind === 'Component' && 'element' in filtered ? requestOfElement(filtered) : null;
}

function requestOfElement({ element }: ReportElement): Request {
  const { Rep_key: data, Rep_Periodkey: period, Rep_levels: levels, Rep_filter: filter } = element;
  return { data, period, levels, filter };
}

/** What a procedure of the database works out can't be filtered. */
function requestOfSection({ divSection }: Section): Request | null {
  const { subtype, cubekey, levels, filter } = divSection;
  const isConcept = sameKey(subtype, reportPage.Concept);
  if (isConcept && sameKey(getConceptType(cubekey), reportPage.CptSP)) return null;
  const period = page.arrParamRep.split(',')[PERIOD] ?? '';
  return { data: `${isConcept ? 'XWCONCEPT' : 'XWCUBE'}:${cubekey}`, period, levels, filter };
}

/** The answer: the levels, "|" and the filter. */
export function dcb_SetFilterRep_menuComp(answer: string, [, filtered]: readonly [kind: string, Filtered]): void {
  if (!answer) return;
  const [levels = '', escaped = ''] = answer.split('|');
  const filter = escaped.replaceAll('_XWSPipe_', '|').replaceAll('_XWSAmp_', '&');
  if ('divSection' in filtered) Object.assign(filtered.divSection, { levels, filter });
  else Object.assign(filtered.element, { Rep_levels: levels, Rep_filter: filter });
}
