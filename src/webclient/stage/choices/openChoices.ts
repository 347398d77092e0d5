/**
 * The form holds what people choose, and the controls say it. The figures follow once an answer has come, or when people
 * apply their choices. Until then a choice is open: this knows what it has written, and what stood there before.
 */
import { GetElementWithId } from '../../common/elements';
import { plainText } from '../../common/markup';
import { filterInValue } from '../../data/filterText/terms';
import { clicksReplacedBy } from '../localRefill/clickedChoices';
import { allPeriodsField } from '../periods/sending';
import { contentOf, filterWithField, termsInField } from '../synchronisation/dimensionFilter';

/** The fields of the form that hold choices, in words, too, and where on a map or in which table. */
const FIELD = /^(?:(?:Desc|Map)?paramDim_|paramDate|pOP[DE]|MasterFilter|TD\d+_\d*_Filter$)/;

export interface OpenChoice {
  /** The field of the form that it is made in. */
  field: string;
  /** In fields, and in what controls say beside them. */
  changes: Map<HTMLElement, { before: string; now: string }>;
  /** By field: its figures take the place of rows and regions that were clicked before. */
  endClicks: ReadonlyMap<string, () => void>;
  /** The page has filled what follows by itself, but an answer on its way may still fail. */
  isFollowed: boolean;
}

/** The earliest first. */
let open: readonly OpenChoice[] = [];

export function openChoices(): readonly OpenChoice[] {
  return open;
}

const controls: ((field: string) => void)[] = [];

/** To be called with a field that something else than its control has written: the control says what it holds. */
export function addControl(show: (field: string) => void): void {
  controls.push(show);
}

let contentsBefore: Map<HTMLElement, string> | undefined;

/** The first choice that is made in here has written all that changes until then. */
export function asOneChoice(make: () => void): void {
  contentsBefore = contentsOfPlaces();
  try {
    make();
  } finally {
    contentsBefore = undefined;
  }
}

/** `write` puts the choice into the form, and says it in the control. */
export function openChoice(
  field: string,
  followersOf: (field: string) => readonly string[],
  write: () => void,
): OpenChoice {
  const contents = contentsBefore ?? contentsOfPlaces(field);
  contentsBefore = undefined;
  write();
  const changed = [...contents].filter(([place, before]) => contentOf(place) !== before);
  // What its own field held already was chosen, too.
  const places = new Map([...changed, ...placesOf(field).map((place) => [place, contents.get(place) ?? ''] as const)]);
  const changes = new Map(Array.from(places, ([place, before]) => [place, { before, now: contentOf(place) }]));
  const fields = Array.from(changes.keys(), ({ id }) => id).filter((id) => id.startsWith('paramDim_'));
  const endClicks = new Map(fields.map((each) => [each, clicksReplacedBy(each, followersOf(each))]));
  const choice = { field, changes, endClicks, isFollowed: false };
  open = [...open, choice];
  showInControls(changed);
  return choice;
}

/** The fields of other filters in which the choice has taken back those made before. */
export function takenBackBy({ field, changes }: OpenChoice): string[] {
  const filters = [...changes].filter(([{ id }]) => id.startsWith('paramDim_') && id !== field);
  return filters.flatMap(([{ id }, { before, now }]) => (filterInValue(before) && !filterInValue(now) ? id : []));
}

/** The figures show these. An answer may have written what was chosen before: what people have chosen since then stays. */
export function settle(choices: readonly OpenChoice[]): void {
  for (const choice of open.filter((each) => choices.includes(each))) {
    const earlier = open.slice(0, open.indexOf(choice));
    for (const { changes } of earlier) for (const place of choice.changes.keys()) changes.delete(place);
    for (const { id } of choice.changes.keys()) choice.endClicks.get(id)?.();
  }
  open = open.filter((choice) => !choices.includes(choice) && choice.changes.size > 0);
  say(open.flatMap(({ changes }) => Array.from(changes, ([place, { now }]) => [place, now] as const)));
}

/** No figures come: form and controls say what the old ones show. What was chosen elsewhere since then stays. */
export function takeBack(choice: OpenChoice): void {
  const index = open.indexOf(choice);
  if (index < 0) return;
  const earlier = open.slice(0, index);
  const later = open.slice(index + 1);
  const contents = Array.from(choice.changes).flatMap(([place, own]) => {
    // Requests follow each other: those for earlier choices have failed, too, or this one has replaced them.
    const { before } = earlier.find(({ changes }) => changes.has(place))?.changes.get(place) ?? own;
    for (const { changes } of earlier) changes.delete(place);
    const next = later.find(({ changes }) => changes.has(place))?.changes.get(place);
    if (next) next.before = before;
    return next ? [] : [[place, before] as const];
  });
  open = open.filter((each) => each !== choice && each.changes.size > 0);
  say(contents);
}

/** The last of several contents of a place counts. */
function say(contents: readonly (readonly [place: HTMLElement, content: string])[]): void {
  const changed = [...new Map(contents)].filter(([place, content]) => contentOf(place) !== content);
  for (const [place, content] of changed) {
    if (place instanceof HTMLInputElement) place.value = content;
    else place.textContent = content;
  }
  showInControls(changed);
}

function showInControls(changed: readonly (readonly [place: HTMLElement, content: string])[]): void {
  // A map may have written into the field again what stood there, with other members beside it.
  const fields = new Set(changed.map(([{ id }]) => id.replace(/^Desc/, '')));
  for (const field of fields) for (const show of controls) show(field);
}

/** What stood there before the first of these choices. */
function contentBefore(place: HTMLElement, choices: readonly OpenChoice[]): string {
  const first = choices.find(({ changes }) => changes.has(place));
  return first?.changes.get(place)?.before ?? contentOf(place);
}

/**
 * A request has waited with these choices. Some may have been taken back meanwhile, and others have got their figures. Of
 * those that are still open only the `asked` ones count.
 */
export function fillAnew(form: HTMLFormElement, choices: readonly OpenChoice[], asked = choices): void {
  const later = open.filter((choice) => !asked.includes(choice));
  const places = [...contentsOfPlaces().keys(), ...choices.flatMap(({ changes }) => [...changes.keys()])];
  for (const place of places) {
    const isField = place instanceof HTMLInputElement && place.isConnected;
    const field = isField ? form.elements.namedItem(place.name) : null;
    const content = contentBefore(place, later);
    if (field instanceof HTMLInputElement && contentOf(field) !== content) field.value = content;
  }
}

/** What the figures show of the filter with this field: a term for each dimension, and the members in words. */
export function shownChoice(field: string): { terms: readonly string[]; description: string } {
  return { terms: termsInField(field, shownIn), description: plainText(shownIn(GetElementWithId(`Desc${field}`))) };
}

/** The fields with choices that are open, with what the figures show. */
export function fieldsAsShown(): Record<string, string> {
  const fields = open
    .flatMap(({ changes }) => [...changes.keys()])
    .filter((place) => place instanceof HTMLInputElement);
  return Object.fromEntries(fields.map((field) => [field.id, shownIn(field)]));
}

function shownIn(place: HTMLElement | null): string {
  const writing = open.filter(({ changes }) => place && changes.has(place));
  const behind = writing.slice(writing.findLastIndex(({ isFollowed }) => isFollowed) + 1);
  return place ? contentBefore(place, behind) : '';
}

/** Queries for such ids would look at each cell of large tables. */
function contentsOfPlaces(own?: string): Map<HTMLElement, string> {
  const fields = [...document.getElementsByTagName('input')].filter(({ id }) => FIELD.test(id) || id === own);
  return new Map(fields.flatMap(({ id }) => placesOf(id)).map((place) => [place, contentOf(place)]));
}

/** The field, and what is chosen or says the same beside it. */
function placesOf(field: string): HTMLElement[] {
  const caption = field.startsWith('pOP') ? `${field.slice(1)}_F` : `${filterWithField(field)}_MD_K`;
  const beside = [`Desc${field}`, `Map${field}`, allPeriodsField(field), caption].flatMap(
    (id) => GetElementWithId(id) ?? [],
  );
  return [GetElementWithId(field) ?? missingField(field), ...beside];
}

const missingFields = new Map<string, HTMLElement>();

/** Views also filter by dimensions that the form has no field for. Such a choice is open like any other. */
function missingField(id: string): HTMLElement {
  const field = missingFields.get(id) ?? Object.assign(document.createElement('input'), { id });
  missingFields.set(id, field);
  return field;
}
