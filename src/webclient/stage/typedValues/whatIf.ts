/** Values that people assume, typed into a field over the value: formulas use them by the value's name. */
import { page, pageWith, type StagePage } from '../../../page';
import { setVariable } from '../../cells/calculated/calculatedCells';
import '../../cells/declaration/elementOptions';
import { calculateWhenFilled } from '../../cells/filledState';
import { call } from '../../common/attempt';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { codeOf, ENTER } from '../../common/inputs/keys';
import { readAnyNumber, withoutGroups } from '../../common/masks/typedNumber';
import { isInPhoneApp } from '../../common/pageContext';
import '../../data/stageState/components';
import { applyChoice } from '../choices/applyChoice';
import { submitAppCache } from '../insideApp/navigation';
import { stageAddress } from '../lifeCycle/thisStage';
import { askApp } from '../posts/partialUpdates';
import { loadAfterCommands, StageSubmit } from '../posts/wholeStage';

/** Enter takes the value over. A map that changes the field itself gives it without an event. */
export function ExecWhatIf(event?: KeyboardEvent | null, changedField?: HTMLInputElement | null, parameter = ''): void {
  const field = changedField ?? (event?.target as HTMLInputElement | undefined);
  if (event && codeOf(event) !== ENTER) {
    field?.addEventListener('change', takeOutGroups); // without Enter, the next choice sends it
    return;
  }
  if (!field) {
    StageSubmit();
    return;
  }
  const typed = field.value;
  takeOutGroups({ target: field });
  if (page.bOffline && assume(field, typed)) {
    event?.stopPropagation();
    event?.preventDefault();
    return;
  }
  applyTyped(field, parameter);
}

/**
 * The field goes to the server with every choice. A map writes a decimal point in any language, and notes what it has
 * written: people may confirm that as it is.
 */
function takeOutGroups({ target }: Pick<Event, 'target'>): void {
  const field = target as HTMLInputElement;
  if (field.dataset.written !== field.value) field.value = withoutGroups(field.value);
}

/** Until the answer is there, the value under the field shows what the figures were worked out with. */
function applyTyped(field: HTMLInputElement, parameter: string): void {
  const { id, value } = field;
  const isForMap = parameter !== '' && pageWith<StagePage>(window, 'ScsHasMapRI')?.ScsHasMapRI?.();
  const display = GetElementWithId(`${id.split('_', 1)}_VId`);
  if (display) field.value = withoutGroups(display.textContent);
  applyChoice({
    change: parameter || id,
    field: id,
    applies: 'now',
    write: () => setFieldValue(id, value),
    askServer({ send, takeBack }) {
      if (!isForMap) loadAfterCommands(takeBack);
      else if (!isInPhoneApp()) send();
      else askApp(parameter, takeBack, () => submitAppCache(stageAddress()));
    },
  });
}

/** Works out in the page what depends on the value. Not possible for a value without a variable. */
function assume(field: HTMLInputElement, typed: string): boolean {
  const [id = ''] = field.id.split('_', 1);
  const options = id.includes('CELL') ? page.aCellCol[id] : undefined;
  const variable = `[${options?.sTitle.toLowerCase()}]`;
  if (!options || !(variable in page.aVariables)) return false;
  setVariable(variable, Number(field.value) || readAnyNumber(field.value)); // of a point, only a decimal one is left
  calculateWhenFilled(); // texts may name variables, too
  call(window, { MakeCellCharts: [] });
  field.style.visibility = 'hidden';
  const display = GetElementWithId(`${id}_VId`);
  const value = GetElementWithId(id);
  if (display) display.textContent = typed;
  if (display && value) value.style.visibility = 'visible';
  return true;
}
