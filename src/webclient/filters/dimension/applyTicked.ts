/** Takes over what is ticked in a dimension filter, and brings the dashboard up to date. */
import { page, type StagePage } from '../../../page';
import { PLACES } from '../../common/components/componentSettings';
import { fieldWithId, GetElementWithId, setFieldValue, textOf } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { hasDesignerScripts } from '../../common/pageKind';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import '../../common/valuesOfEveryPage';
import { NO_FILTER } from '../../data/filterText/terms';
import { isSet } from '../../data/stageState/tableSettings';
import { applyChoice } from '../../stage/choices/applyChoice';
import { shownChoice, takenBackBy } from '../../stage/choices/openChoices';
import '../../stage/lifeCycle/thisStage';
import { choicesInFields } from '../../stage/localRefill/choicesBehind';
import { showNothingChosen } from '../../stage/localRefill/dependentFilters';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { refillFollowers } from '../../stage/localRefill/tellFollowers';
import { takeBackChoice } from '../../stage/masterFilter/takenBackFilters';
import { filterWithField } from '../../stage/synchronisation/dimensionFilter';
import { followersOf } from '../../stage/synchronisation/followers';
import { checkInDashEditionMode, HideDataDiv } from './dropDownList';
import { reloadFrame } from './frame';
import { getAllFiltersDimsSync, parentFields } from './parentChoices';
import { refillFromPage, sendMarked } from './propagation';
import { showFilter } from './shownFilter';
import type { FilterNumber } from './tickBoxes';
import { tickedChoice } from './tickedChoice';

declare module '../../../page' {
  interface PageState {
    /** Filters are only written into the form. */
    bOnlySetInput?: boolean;
  }
}
takeSwitchesAsTexts('bOnlySetInput');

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
  HideDataDiv(filter);
  const name = nameOfField(field);
  const input = fieldWithId(name);
  if (!choice || !input) return;

  const isApplied = isSet(apply) && page.bApplyFilters === 0 && !page.bMaySincFilters;
  const isAnew = isApplied && !isInPhoneApp();
  const isNow = isSet(apply) && page.bMaySincFilters && !page.bOnlySetInput;
  const changed = { filter, field: name, previous: shownChoice(name).terms.join(), isReset, resetsOthers: false };
  const write = () => {
    setFieldValue(name, (isApplied ? page.sDIC : '') + choice.filter);
    setFieldValue(`Desc${name}`, choice.description);
  };
  applyChoice({
    change: name,
    applies: isAnew ? 'anew' : isNow ? 'now' : 'later',
    write() {
      if (isReset) takeBackChoice(name, write);
      else write();
      showFilter(filter, name);
      if (isAnew) return;
      for (const dependent of String(dependents ?? '').split(',')) goBackToAll(dependent.trim(), isSet(isSamePage));
    },
    refill(made) {
      const others = takenBackBy(made);
      changed.resetsOthers = others.length > 0;
      const isComplete = refillFromPage(changed);
      if (page.bOffline) tellOthers(`DIM${filter}`, name, others);
      return isComplete;
    },
    askServer: ({ send }) => sendMarked(name, send),
  });
}

/**
 * Some components may follow only the filters whose choices were taken back, or that depend on the source and have handed
 * on its former choice. Those that follow the source tell it themselves.
 */
function tellOthers(source: string, changed: string, takenBack: readonly string[]): void {
  const inFields = choicesInFields();
  const ofSource = inFields.find(({ field }) => field === changed)?.choice;
  for (const { field, choice, description } of inFields) {
    const filterId = filterWithField(field);
    if (!filterId || followersOf(source).includes(filterId)) continue;
    if (takenBack.includes(field)) {
      // The choices that it depends on went along with its own, and nobody would tell when they change again.
      const [, names, levels] = getAllFiltersDimsSync(filterId, NO_FILTER, String(choice.names), choice.levels);
      tellChoice(filterId, { ...choice, filter: NO_FILTER, names: [names].flat(), levels }, { description });
    } else if (ofSource && parentFields(filterId).includes(changed)) {
      const handedOn = { ...ofSource, filter: NO_FILTER };
      const followers = followersOf(filterId).filter((id) => !/^(?:DIM|TXT)/.test(id));
      refillFollowers(filterId, { kind: 'choice', choice: handedOn }, { description }, followers);
    }
  }
}

/** In the designer, a filter that was not saved yet goes by the id of its component. */
function nameOfField(field: string): string {
  const designed = (window as unknown as StagePage).aCompsInfo?.INFO?.[field];
  const isNew = hasDesignerScripts() && designed && !GetElementWithId(field);
  return isNew
    ? `paramDim_${designed[PLACES.dimensionFilter.cube]}_${designed[PLACES.dimensionFilter.dimension]}`
    : field;
}

/** A filter whose members depend on the changed choice. */
export function goBackToAll(filter: string, isSamePage: boolean): void {
  const filterId = `DIM${filter}`;
  if (!GetElementWithId(`${filterId}_MD_K`)) return;
  const field = textOf(`${filterId}_MD_I`);
  takeBackChoice(field, () => {
    setFieldValue(field, NO_FILTER);
    setFieldValue(`Desc${field}`, GetElementWithId(`${filterId}_MD_N`)?.innerHTML ?? '');
  });
  HideDataDiv(filter);
  showFilter(filter, field);
  if (!GetElementWithId(`${filterId}_color`)) return;
  // Without a server, nothing could load the frame again.
  if (page.bOffline) showNothingChosen(filterId);
  else reloadFrame(filterId, isSamePage);
}
