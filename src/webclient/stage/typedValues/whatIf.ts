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
  if (event && codeOf(event) !== ENTER) return;
  const field = changedField ?? (event?.target as HTMLInputElement | undefined);
  const typed = field?.value ?? '';
  if (field && !event) field.dataset.written = typed;
  if (field) takeOutGroups(field);
  if (page.bOffline && field && assume(field, typed)) {
    event?.stopPropagation();
    event?.preventDefault();
    return;
  }
  if (field) applyTyped(field, parameter);
  else StageSubmit();
}

/**
 * The server gives back what people have typed, and "89.448" would be a fraction then. So the field, which goes with every
 * request, keeps no signs between thousands. What the server or a map has written stays as it is.
 */
function takeOutGroups(field: HTMLInputElement): void {
  const { value, defaultValue, dataset } = field;
  if (value !== defaultValue && value !== dataset.written) field.value = withoutGroups(value);
}

/** A value that people leave without Enter goes with their next choice. */
document.addEventListener('change', ({ target: field }) => {
  if (field instanceof HTMLInputElement && field.matches('[onkeydown*="ExecWhatIf("]')) takeOutGroups(field);
});

/** Until the answer is there, the value under the field shows what the figures were worked out with. */
function applyTyped(field: HTMLInputElement, parameter: string): void {
  const { id, value } = field;
  const isForMap = parameter !== '' && pageWith<StagePage>(window, 'ScsHasMapRI')?.ScsHasMapRI?.();
  field.value = GetElementWithId(`${id.split('_', 1)}_VId`)?.textContent ?? value;
  takeOutGroups(field);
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

/**
 * A map writes a decimal point in any language, and notes what it has written: people may confirm that as it is. What they
 * type is as their language has it.
 */
function numberIn({ value, dataset }: HTMLInputElement): number {
  const number = dataset.written === value ? Number(value) : Number.NaN;
  return Number.isNaN(number) ? readAnyNumber(value) : number;
}

/** Works out in the page what depends on the value. Not possible for a value without a variable. */
function assume(field: HTMLInputElement, typed: string): boolean {
  const [id = ''] = field.id.split('_', 1);
  const options = id.includes('CELL') ? page.aCellCol[id] : undefined;
  const variable = `[${options?.sTitle.toLowerCase()}]`;
  if (!options || !(variable in page.aVariables)) return false;
  setVariable(variable, numberIn(field));
  calculateWhenFilled(); // texts may name variables, too
  call(window, { MakeCellCharts: [] });
  field.style.visibility = 'hidden';
  const display = GetElementWithId(`${id}_VId`);
  const value = GetElementWithId(id);
  // a field that is confirmed again has no signs between thousands any more: the value keeps them
  if (display && withoutGroups(display.textContent ?? '') !== typed) display.textContent = typed;
  if (display && value) value.style.visibility = 'visible';
  return true;
}
