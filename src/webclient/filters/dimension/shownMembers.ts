/** Which members the filters show that depend on each other. The lists are named as the page's, with texts for lists. */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import type { Key } from '../../data/catalogue/cubes';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { allBoxOf, boxWithId, type FilterNumber, memberBoxesOf } from './tickBoxes';

declare module '../../../page' {
  interface PageState {
    /** By dimension, narrower dimension and member: the members of the latter that belong to it, "7,12". */
    FDimSons?: Record<string, Record<string, Record<string, string>>>;
  }
}

/** The keys of members, or "XWSREMOVE" alone when all of them count. */
export type Selected = readonly string[];

/** What counts in a filter: the ticked members or, where these are left out, the others. */
export function getDimsChecked(cube: Key, dimension: Key, filter: FilterNumber): string[] {
  if (allBoxOf(filter)?.checked) return [NO_FILTER];
  const name = getDimFName(cube, dimension) ?? '';
  const isExcept = boxWithId(`ckNOT${filter}`)?.checked ?? false;
  const boxes = memberBoxesOf(filter).filter(({ checked }) => checked !== isExcept);
  return boxes.map(({ value }) => value.slice(`${name}.[`.length, -1));
}

/** The number of the filter for this dimension; none when the dashboard lacks it. */
export function filterOf(cube: Key, dimension: Key): string | undefined {
  const filters = Array.from(document.querySelectorAll('img[id^="IAFD_"]'));
  const found = filters.find((apply) => {
    return apply.getAttribute('cubeK') === String(cube) && apply.getAttribute('dimK') === String(dimension);
  });
  return found?.id.slice('IAFD_'.length);
}

/** Shows no member. Tag and flag say how members stand there, which the page itself tells. */
export function hideAllAutomaticDims(filter: FilterNumber, _tag?: string, _areRows?: boolean): void {
  showMembers(filter, () => false);
}

/** Shows the members that belong to any of the wider dimension. */
export function showAllAutomaticDims(
  filter: FilterNumber,
  _tag: string,
  _areRows: boolean,
  parent: Key,
  son: Key,
): void {
  const belonging = membersBelow(parent, son, [NO_FILTER]);
  showMembers(filter, (key) => belonging.has(key));
}

/** Shows the members that belong to what is selected in the wider dimension, and in those further up. */
export function showOneByOneAutomaticDims(
  filter: FilterNumber,
  _tag: string,
  _areRows: boolean,
  parent: Key,
  son: Key,
  _first: string,
  selected: string,
  ancestors: string,
): void {
  const cube = cubeOf(filter);
  const belonging = membersBelow(parent, son, selected.split('_XWSep_'));
  const further = ancestors.split('_XWSep_').flatMap((wider) => limitOf(cube, wider, son));
  showMembers(filter, (key) => belonging.has(key) && further.every((limit) => limit.has(key)));
}

/** The members that what is ticked in a wider dimension leaves, when it says anything about them. */
function limitOf(cube: Key, wider: Key, son: Key): ReadonlySet<string> | [] {
  const filter = filterOf(cube, wider);
  const ticked = filter === undefined ? [] : getDimsChecked(cube, wider, filter);
  const known = ticked.filter((key) => page.FDimSons?.[wider]?.[son]?.[key]);
  return known.length > 0 ? membersBelow(wider, son, known) : [];
}

/** Shows the members that have any of the narrower dimension below them. */
export function showAllAutomaticDimsParents(
  filter: FilterNumber,
  tag: string,
  areRows: boolean,
  parent: Key,
  son: Key,
): void {
  showOneByOneAutomaticDimsParents(filter, tag, areRows, parent, son, NO_FILTER, NO_FILTER);
}

/** Shows the members that have something selected below them; where some are chosen, only of these. */
export function showOneByOneAutomaticDimsParents(
  filter: FilterNumber,
  _tag: string,
  _areRows: boolean,
  parent: Key,
  son: Key,
  first: string,
  selected: string,
): void {
  const cube = cubeOf(filter);
  const chosen = fieldWithId(`paramDim_${cube}_${parent}`)?.value ?? '';
  const isFree = chosen === '' || chosen.includes(NO_FILTER);
  const ticked = isFree ? undefined : new Set(getDimsChecked(cube, parent, filter));
  const keys = selected.split('_XWSep_');
  showMembers(filter, (key) => {
    const below = membersBelow(parent, son, [key]);
    const hasSelected = first === NO_FILTER ? below.size > 0 : keys.some((each) => below.has(each));
    return hasSelected && (ticked?.has(key) ?? true);
  });
}

function cubeOf(filter: FilterNumber): string {
  return GetElementWithId(`IAFD_${filter}`)?.getAttribute('cubeK') ?? '0';
}

/** The members of the narrower dimension that belong to one of these. */
function membersBelow(dimension: Key, son: Key, keys: Selected): ReadonlySet<string> {
  const lists = page.FDimSons?.[dimension]?.[son] ?? {};
  const asked = keys[0] === NO_FILTER ? Object.keys(lists) : keys;
  const members = asked.flatMap((key) => (lists[key] ?? '').split(',')).filter(Boolean);
  return new Set(members.map((key) => key.replaceAll('_XWComa_', ',')));
}

/** The entry for all members stays, and so do the ends of a row whose cells are the members. */
export function showMembers(filter: FilterNumber, isShown: (key: string) => boolean): void {
  const list = GetElementWithId(`DDFD_${filter}`);
  let isChanged = false;
  for (const entry of list?.querySelectorAll<HTMLElement>('[sDimV]') ?? []) {
    const key = entry.getAttribute('sDimV') ?? '';
    const display = key === '' || isEnd(entry) || isShown(key) ? '' : 'none';
    if (entry.style.display === display) continue;
    entry.style.display = display;
    isChanged = true;
  }
  if (isChanged) list?.animate({ opacity: [0, 1] }, 200);
}

function isEnd(entry: HTMLElement): boolean {
  return entry.localName === 'td' && !(entry.previousElementSibling && entry.nextElementSibling);
}
