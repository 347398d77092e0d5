import { addActions } from '../../common/actions/allowedCalls';
import { GetElementWithId } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from '../../data/catalogue/cubes';
import { membersNamed, NO_FILTER } from '../../data/filterText/terms';
import { addControl } from '../../stage/choices/openChoices';
import { termsInField } from '../../stage/synchronisation/dimensionFilter';
import { boxWithId, tick } from '../dimension/tickBoxes';
import { setFilterShowHide } from './applyingList';
import { dimensionsOf, isList, LIST, listSetting, type PanelDimension, rulesOf } from './owners';
import { leaveRows, rowsShown } from './shownRows';

interface TickedMembers {
  dimension: PanelDimension;
  /** Its ticked members. */
  members: PanelDimension['members'];
  /** The click was in its list: that keeps its items, to tick more of them. */
  isClicked: boolean;
}

/** A member was ticked or unticked, or the box for all members of a dimension. Without a box, what is ticked holds again. */
export function SHTF(owner: string, box: HTMLInputElement | null): void {
  if (parentPage()?.bDashEditionMode) {
    tick(box, !box?.checked);
    return;
  }
  const choices = choicesIn(owner, box);
  leaveChosen(owner, choices);
  if (isList(owner)) setFilterShowHide(owner, choices.map(termOf), choices.map(descriptionOf).filter(Boolean));
}

addControl((field) => {
  const owner = `SH${field}`;
  const terms = termsInField(field);
  const boxes = dimensionsOf(owner).flatMap(({ members }, place) => {
    const chosen = new Set(membersNamed(terms[place] ?? ''));
    return members.map(({ id, key }) => ({ box: boxWithId(`tf_${id}`), isChosen: chosen.has(key) }));
  });
  if (boxes.every(({ box, isChosen }) => (box?.checked ?? false) === isChosen)) return;
  for (const { box, isChosen } of boxes) tick(box, isChosen);
  leaveChosen(owner, choicesIn(owner));
});

function leaveChosen(owner: string, choices: readonly TickedMembers[]): void {
  const chosenRows = choices.flatMap(({ members }) => {
    return members.length > 0 ? new Set(members.flatMap(({ rows }) => rows)) : [];
  });
  const passes = (row: number) => chosenRows.every((rows) => rows.has(row));
  leave(owner, choices, passes, getFormulaVisSel(owner));
}

/** Leaves the rows whose number stands in each of the groups, "1,4,5" or a list. */
export function SHTableFilter(owner: string, groups: readonly (string | readonly Key[])[]): void {
  const chosenRows = groups.map((rows) => new Set(String(rows).split(',').filter(Boolean).map(Number)));
  leave(owner, choicesIn(owner), (row) => chosenRows.every((rows) => rows.has(row)));
}

/** Of the rows that show, leaves those for which the formula holds. */
export function SHTableVisFilter(tableId: string, formula: string): void {
  const shown = rowsShown(tableId);
  leave(tableId, choicesIn(tableId), (row) => shown.has(row), formula);
}

function leave(owner: string, choices: readonly TickedMembers[], passes: (row: number) => boolean, formula = ''): void {
  const shown = isList(owner) ? undefined : leaveRows(owner, passes, formula);
  offerMembers(owner, choices, shown ? (row) => shown.has(row) : passes);
}

function choicesIn(owner: string, box: HTMLInputElement | null = null): TickedMembers[] {
  return dimensionsOf(owner).map((dimension) => readChoice(owner, dimension, box));
}

function readChoice(owner: string, dimension: PanelDimension, box: HTMLInputElement | null): TickedMembers {
  const all = boxWithId(`tf_all_${owner}_${dimension.id}`);
  const boxes = dimension.members.map(({ id }) => boxWithId(`tf_${id}`));
  if (box && box === all) for (const each of boxes) tick(each, false);
  const members = dimension.members.filter((_, place) => boxes[place]?.checked);
  tick(all, members.length === 0);
  colourTitle(owner, dimension, members.length > 0);
  return { dimension, members, isClicked: box?.dataset.filterid === dimension.id };
}

function colourTitle(owner: string, { id }: PanelDimension, isChosen: boolean): void {
  const title = GetElementWithId(`lidesctf_${owner}_${id}`);
  const colour = listSetting(owner, LIST.chosenColour);
  if (title && colour) title.style.color = isChosen ? colour : listSetting(owner, LIST.colour);
}

/**
 * Other lists offer what stands in the rows that are left, and what is ticked there. Where more could be ticked, "..."
 * brings the others back.
 */
function offerMembers(owner: string, choices: readonly TickedMembers[], isLeft: (row: number) => boolean): void {
  for (const { dimension, members, isClicked } of choices) {
    const chosen = new Set(members);
    const isNarrowed =
      dimension.members.some(({ rows }) => rows.length > 0) &&
      choices.some((other) => other.dimension !== dimension && other.members.length > 0);
    let hasHidden = false;
    for (const member of dimension.members) {
      const { id, rows } = member;
      const count = rows.reduce((sum, row) => sum + Number(isLeft(row)), 0);
      const counter = GetElementWithId(`tfNoR_${id}`);
      const item = GetElementWithId(`li_${id}`);
      if (counter) counter.textContent = String(count);
      if (!item) continue;
      // A member that stands in no row goes with nothing that is ticked elsewhere.
      const isOffered = rows.length > 0 ? count > 0 : !isNarrowed;
      if (isOffered) item.style.display = '';
      else if (!isClicked && !chosen.has(member)) item.style.display = 'none';
      hasHidden ||= item.style.display === 'none';
    }
    const showAll = GetElementWithId(`li_showz_${owner}_${dimension.id}`);
    if (showAll) showAll.style.display = hasHidden && members.length > 0 ? '' : 'none';
  }
}

/** Only the dimension that was clicked takes its filter away. */
function termOf({ members, isClicked }: TickedMembers): string {
  if (members.length === 0) return isClicked ? NO_FILTER : '';
  return members.map(({ key }) => key).join(' OR ');
}

function descriptionOf({ dimension, members }: TickedMembers): string {
  return members.length > 0 ? `${dimension.name}: ${members.map(({ name }) => name).join(', ')}` : '';
}

/** Another rule was chosen, or none. */
export function SHTVisF(owner: string, box: HTMLInputElement): void {
  const keys = [`all_${owner}`, ...rulesOf(owner).map(({ key }) => `${owner}_${key}`)];
  for (const key of keys) tick(boxWithId(`tf_${key}_ulVis_${owner}`), false); // the server's may be no radio buttons
  tick(box);
  SHTF(owner, null);
}

/** The formula of the rule that is chosen; empty without one. */
export function getFormulaVisSel(owner: string): string {
  return rulesOf(owner).find(({ key }) => boxWithId(`tf_${owner}_${key}_ulVis_${owner}`)?.checked)?.formula ?? '';
}

addActions({ SHTF, SHTVisF });
