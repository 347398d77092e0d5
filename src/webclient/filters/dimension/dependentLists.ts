/**
 * Filters whose members stand on the dashboard, and that depend on each other: country, region, city. A click in one
 * leaves in the others only the members that go with what is ticked. The page brings along which members belong together.
 */
import { page } from '../../../page';
import { runClickOf } from '../../common/actions/painted';
import { addActions } from '../../common/actions/table';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { allBoxOf, boxWithId, type FilterNumber, memberBoxesOf } from './members';
import { checkDimListValues } from './permanentList';

declare module '../../../page' {
  interface PageState {
    /** The keys of the dimensions whose filters depend on each other, from the widest to the narrowest. */
    FDimSync?: readonly Key[];
    /** By dimension, narrower dimension and member: the members of the latter that belong to it, "7,12". */
    FDimSons?: Record<string, Record<string, Record<string, string>>>;
    /** The names of these dimensions. */
    FDimDesc?: Record<string, string>;
  }
}

/** The keys of members, or "XWSREMOVE" alone when all of them count. */
type Selected = readonly string[];

/** The box of a member, or of all of them, was clicked: "Data1_3", "DataAll1". */
export function checkDimList(boxId: string): void {
  const [isChanged, automatic, apply, , , filter] = checkDimListValues(boxId);
  if (!isChanged || !apply) return;
  if (automatic === '1') {
    const [cube, dimension] = [apply.getAttribute('cubeK') ?? 0, apply.getAttribute('dimK') ?? 0];
    const selected = getDimsChecked(cube, dimension, filter);
    AutomaticLoadDimsParents(cube, dimension, selected);
    AutomaticLoadDimsSons(cube, dimension, selected);
    if (selected[0] === NO_FILTER) showMembers(filter, () => true);
  }
  runClickOf(apply);
}
addActions({ checkDimList });

/** What counts in a filter: the ticked members or, where these are left out, the others. */
export function getDimsChecked(cube: Key, dimension: Key, filter: FilterNumber): string[] {
  if (allBoxOf(filter)?.checked) return [NO_FILTER];
  const name = getDimFName(cube, dimension) ?? '';
  const isExcept = boxWithId(`ckNOT${filter}`)?.checked ?? false;
  const boxes = memberBoxesOf(filter).filter(({ checked }) => checked !== isExcept);
  return boxes.map(({ value }) => value.slice(`${name}.[`.length, -1));
}

/** Narrower dimensions go back to all members, and show those that belong to what is selected here and further up. */
export function AutomaticLoadDimsSons(cube: Key, dimension: Key, selected: Selected): string {
  const sons = Object.keys(page.FDimSons?.[dimension] ?? {});
  for (const son of sons) {
    const filter = filterOf(cube, son);
    if (filter === undefined) continue;
    setMarkAllOptionDim(filter);
    const belonging = membersBelow(dimension, son, selected);
    const further = selected[0] === NO_FILTER ? [] : widerThan(dimension).flatMap((wider) => limitOf(cube, wider, son));
    showMembers(filter, (key) => belonging.has(key) && further.every((limit) => limit.has(key)));
  }
  return sons.join();
}

/** The members that what is ticked in a wider dimension leaves, when it says anything about them. */
function limitOf(cube: Key, wider: Key, son: Key): ReadonlySet<string> | [] {
  const filter = filterOf(cube, wider);
  const ticked = filter === undefined ? [] : getDimsChecked(cube, wider, filter);
  const known = ticked.filter((key) => page.FDimSons?.[wider]?.[son]?.[key]);
  return known.length > 0 ? membersBelow(wider, son, known) : [];
}

/** Wider dimensions show the members that have something selected below them. */
export function AutomaticLoadDimsParents(cube: Key, dimension: Key, selected: Selected): string {
  const parents = widerThan(dimension);
  for (const parent of parents) {
    const sons = page.FDimSons?.[parent];
    if (!sons) return '';
    const filter = filterOf(cube, parent);
    if (filter === undefined) continue;
    if (selected[0] === NO_FILTER) setMarkAllOptionDim(filter);
    const chosen = fieldWithId(`paramDim_${cube}_${parent}`)?.value ?? '';
    const ticked = ['', NO_FILTER].includes(chosen) ? undefined : new Set(getDimsChecked(cube, parent, filter));
    const members = Object.keys(sons[dimension] ?? {}).filter((key) => {
      const below = membersBelow(parent, dimension, [key]);
      return below.size > 0 && (selected[0] === NO_FILTER || selected.some((each) => below.has(each)));
    });
    const shown = new Set(members.filter((key) => ticked?.has(key) ?? true));
    showMembers(filter, (key) => shown.has(key));
  }
  return parents.join();
}

/** Chooses all members of a filter, without applying that. */
export function setMarkAllOptionDim(filter: FilterNumber): void {
  checkDimListValues(`DataAll${filter}`);
  const apply = GetElementWithId(`IAFD_${filter}`);
  const dimension = apply?.getAttribute('dimK') ?? '0';
  const field = `paramDim_${apply?.getAttribute('cubeK') ?? 0}_${dimension}`;
  setFieldValue(field, NO_FILTER);
  const name = page.FDimDesc?.[dimension];
  if (name !== undefined) setFieldValue(`Desc${field}`, `${page.ML[333]} ${name}`);
}

/** The dimensions further up, the nearest first. */
function widerThan(dimension: Key): string[] {
  const chain = (page.FDimSync ?? []).map(String);
  const place = chain.indexOf(String(dimension));
  return (place < 0 ? chain : chain.slice(0, place)).reverse();
}

/** The number of the filter for this dimension; none when the dashboard lacks it. */
function filterOf(cube: Key, dimension: Key): string | undefined {
  const filters = Array.from(document.querySelectorAll('img[id^="IAFD_"]'));
  const found = filters.find((apply) => {
    return apply.getAttribute('cubeK') === String(cube) && apply.getAttribute('dimK') === String(dimension);
  });
  return found?.id.slice('IAFD_'.length);
}

/** The members of the narrower dimension that belong to one of these. */
function membersBelow(dimension: Key, son: Key, keys: Selected): ReadonlySet<string> {
  const lists = page.FDimSons?.[dimension]?.[son] ?? {};
  const asked = keys[0] === NO_FILTER ? Object.keys(lists) : keys;
  const members = asked.flatMap((key) => (lists[key] ?? '').split(',')).filter(Boolean);
  return new Set(members.map((key) => key.replaceAll('_XWComa_', ',')));
}

/** The entry for all members stays. */
function showMembers(filter: FilterNumber, isShown: (key: string) => boolean): void {
  const list = GetElementWithId(`DDFD_${filter}`);
  let isChanged = false;
  for (const entry of list?.querySelectorAll<HTMLElement>('[sDimV]') ?? []) {
    const key = entry.getAttribute('sDimV') ?? '';
    const display = key === '' || isShown(key) ? '' : 'none';
    if (entry.style.display === display) continue;
    entry.style.display = display;
    isChanged = true;
  }
  if (isChanged) list?.animate({ opacity: [0, 1] }, 200);
}
