/** What the choices in the menu of a period filter do. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { FT_SPINPERIODO } from '../../common/components/componentTypes';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import type { Key } from '../../data/catalogue/cubes';
import { applyChoice } from '../choices/applyChoice';
import { chooseTemplate } from '../filterFrames/templates';
import '../lifeCycle/thisStage';
import { loadAfterCommands } from '../posts/wholeStage';
import { SetDataDate } from './changingPeriod';
import { hasOwnPicker, showPeriodPicker } from './devicePicker';
import { DFSetValues } from './menuOccasion';
import { changePeriodType } from './periodTypes';
import { allPeriodsField, changeOf, chooseAllPeriods } from './sending';

/** The keys of the menu. A template's follows its key; any other key is a type of period. */
export const CHOICES = { calendar: -2, range: -3, all: -31, template: 'SetTmpl,' } as const;

export function DFExec(choice: Key): void {
  const [, template] = String(choice).split(CHOICES.template);
  if (template !== undefined) chooseTemplate([template, FT_SPINPERIODO]);
  else if (Number(choice) === CHOICES.calendar) pickDay();
  else if (Number(choice) === CHOICES.range) toggleRange(page.DFn);
  else if (Number(choice) === CHOICES.all) toggleAllPeriods(page.DFn);
  else changePeriodType(page.DFn, choice);
}

export function DFShowCalendar(press: MouseEvent | null, date: string, field: string, type: Key): void {
  DFSetValues(press, date, field, type);
  pickDay();
}

export function DFRange(
  press: MouseEvent | null,
  date: string,
  x: number | null,
  y: number | null,
  field: string,
  type: Key,
): void {
  Object.assign(page, { DFn: field, DFe: press, DFd: date, DFpk: type, DFx: x, DFy: y });
  pickDay();
}

function pickDay(): void {
  const { DFe, DFx, DFy, DFpk, DFn } = page;
  const [day = ''] = /^\d{4}-\d\d-\d\d/.exec(page.DFd) ?? []; // the filter may stand on all periods
  if (isInPhoneApp() && hasOwnPicker(DFpk)) showPeriodPicker(DFe, DFpk, SetDataDate, day, DFn);
  else call(window, { popCalendar: [DFe, SetDataDate, day, DFx, DFy, DFn] });
}

function toggleAllPeriods(field: string): void {
  const all = allPeriodsField(field);
  if (fieldWithId(all)) loadWith(all, () => chooseAllPeriods(field)); // else the filter doesn't offer them
}

/** Shows the filter with a control for the end of the range, or without. */
function toggleRange(field: string): void {
  const visibility = `Vis${field}_${page.nAuxStage}`;
  const isShown = fieldWithId(visibility)?.value === 'visible';
  loadWith(visibility, () => setFieldValue(visibility, isShown ? 'hidden' : 'visible'));
}

/** Loads the dashboard with what is written into this field. When it doesn't come, that is taken back. */
function loadWith(field: string, write: () => void): void {
  const change = changeOf(page.DFn);
  applyChoice({ change, field, applies: 'now', write, askServer: ({ takeBack }) => loadAfterCommands(takeBack) });
}
