/** Takes over what is ticked in a dimension filter, and brings the dashboard up to date. */
import { page, type StagePage } from '../../../page';
import { fieldWithId, GetElementWithId, setFieldValue, textOf } from '../../common/elements';
import { plainText } from '../../common/markup';
import { isInPhoneApp } from '../../common/pageContext';
import { hasDesignerScripts } from '../../common/pageKind';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import '../../data/filterText/dimensions';
import { isExcept, NO_FILTER } from '../../data/filterText/terms';
import { isSet } from '../../data/stageState/tableSettings';
import { writeCaption } from '../../stage/filterFrames/caption';
import '../../stage/lifeCycle/thisStage';
import { PLACES } from '../../common/components/componentSettings';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { keepShownChoice } from '../../stage/localRefill/choicesToApply';
import { showNothingChosen } from '../../stage/localRefill/dependentFilters';
import { takeBackChoice } from '../../stage/masterFilter/takenBackFilters';
import { ApplyFilters } from './applyAllFilters';
import { setMarkAllOptionDim } from './dependentLists';
import { checkInDashEditionMode, HideDataDiv } from './dropDownList';
import { endExcept, showExcept } from './exceptState';
import { colourFrame, reloadFrame } from './frame';
import { confirmTicks } from './openTicks';
import { checkDimListValues } from './permanentList';
import { propagate } from './propagation';
import { allBoxOf, type FilterNumber, memberBoxesOf, tick, untickMembers } from './tickBoxes';
import { inWords, type TickedChoice, tickedChoice } from './tickedChoice';

declare module '../../../page' {
  interface PageState {
    /** Filters are only written into the form. */
    bOnlySetInput?: boolean;
  }
}
takeSwitchesAsTexts('bOnlySetInput');

const EXCEPT_COLOUR = '0079F2';

/**
 * The choice of a filter was confirmed. Without `apply` it is only noted. `dependents` are the numbers of filters that go
 * back to all members, "3,4"; with `isSamePage` their frames load their address again. `isReset`: another filter's
 * choice took this one back.
 */
export function SaveDataDivEsc(
  filter: FilterNumber,
  field: string,
  apply: number | string | boolean = 1,
  isSingle: number | string | boolean = 0,
  dependents: number | string | null = '',
  isSamePage: number | string | boolean = 0,
  isReset = false,
): void {
  if (checkInDashEditionMode(filter)) return;
  const choice = tickedChoice(filter, isSet(isSingle), isReset);
  if (choice) confirmTicks(filter);
  HideDataDiv(filter);
  const name = nameOfField(field);
  const input = fieldWithId(name);
  if (!choice || !input) return;

  if (choice.filter === NO_FILTER) endExcept(filter);
  const previous = input.value;
  const loadsWhole = isSet(apply) && page.bApplyFilters === 0 && !page.bMaySincFilters;
  const marked = loadsWhole ? page.sDIC + choice.filter : choice.filter;
  const write = () => writeChoice(filter, name, marked, choice.description);
  if (isReset) takeBackChoice(name, write);
  else write();
  if (loadsWhole && !isInPhoneApp()) {
    ApplyFilters();
    return;
  }
  showChoice(filter, choice);
  const numbers = String(dependents ?? '').split(',');
  const wereChosen = numbers.map((dependent) => goBackToAll(dependent.trim(), isSet(isSamePage)));
  if (page.bOnlySetInput || !page.bMaySincFilters || !isSet(apply)) return;
  propagate({ filter, field: name, choice, previous, isReset, resetsOthers: wereChosen.includes(true) });
}

/** In the designer, a filter that was not saved yet goes by the id of its component. */
function nameOfField(field: string): string {
  const designed = (window as unknown as StagePage).aCompsInfo?.INFO?.[field];
  const isNew = hasDesignerScripts() && designed && !GetElementWithId(field);
  return isNew
    ? `paramDim_${designed[PLACES.dimensionFilter.cube]}_${designed[PLACES.dimensionFilter.dimension]}`
    : field;
}

/** Into the form, and to where the filter's frame reads it. */
function writeChoice(filter: FilterNumber, field: string, term: string, description: string): void {
  keepShownChoice(field);
  setFieldValue(field, term);
  setFieldValue(`Desc${field}`, description);
  writeText(`DIM${filter}_MD_K`, term);
  writeText(`DIM${filter}_MD_E`, plainText(description));
}

function writeText(id: string, text: string): void {
  const element = GetElementWithId(id);
  if (element) element.textContent = text;
}

function showChoice(filter: FilterNumber, choice: TickedChoice): void {
  const filterId = `DIM${filter}`;
  const names = inWords(choice);
  writeCaption(filterId, choice.hasSeveral ? (page.ML[120] ?? '') : names, names);
  colourFrame(filterId, choice.isExcept ? EXCEPT_COLOUR : textOf(`${filterId}_color`));
}

/** Something else has written the filter's field: the filter says so, too. */
export function showChosenElsewhere(filterId: string, term: string, description: string): void {
  const filter = filterId.slice('DIM'.length);
  const members = term.split(' OR ');
  if (GetElementWithId(`IAFD_${filter}`)) {
    setMarkAllOptionDim(filter);
    for (const { id, value } of memberBoxesOf(filter)) if (members.includes(value)) checkDimListValues(id);
    return;
  }
  goBackToAll(filter, false);
  if (term === NO_FILTER) return;
  writeText(`${filterId}_MD_K`, term); // the frame reads it when it has loaded again
  writeText(`${filterId}_MD_E`, description);
  if (isExcept(term)) showExcept(filter, true);
  showChoice(filter, { filter: term, description, isExcept: isExcept(term), hasSeveral: members.length > 1 });
}

/** A filter whose members depend on the changed choice. True when it had a choice of its own. */
export function goBackToAll(filter: string, isSamePage: boolean): boolean {
  const filterId = `DIM${filter}`;
  if (!GetElementWithId(`${filterId}_MD_K`)) return false;
  const field = textOf(`${filterId}_MD_I`);
  const all = GetElementWithId(`${filterId}_MD_N`)?.innerHTML ?? '';
  const wasChosen = takeBackChoice(field, () => writeChoice(filter, field, NO_FILTER, all));
  HideDataDiv(filter); // first, as it brings back the ticks that held
  endExcept(filter);
  tick(allBoxOf(filter));
  untickMembers(filter);
  if (!GetElementWithId(`${filterId}_color`)) return wasChosen;
  colourFrame(filterId, textOf(`${filterId}_color`));
  // Without a server, nothing could load the frame again.
  if (page.bOffline) showNothingChosen(filterId);
  else reloadFrame(filterId, isSamePage);
  return wasChosen;
}
