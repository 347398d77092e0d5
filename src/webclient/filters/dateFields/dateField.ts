/**
 * The field that a person sets a date in. Its value is a date, or "Actual, 2" and "ActRel, 2" for the server's current
 * periods with a number; beside it stands what the person reads.
 */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import { isSet, takeSwitchesAsTexts } from '../../common/values/flags';
import { getCatPeriodDesc } from '../../data/catalogue/periods';
import { formatDate } from '../../data/periods/periodValue';

declare module '../../../page' {
  interface PageState {
    /** The ranges of the period differ in length: they are chosen from a list, not from the calendar. */
    sTBPeriod_Variable?: boolean;
    /** The page's own: shows the list of ranges, or the field (true). */
    showOptDate?: (fieldId: string, showsField: boolean) => void;
    /** The page's own: take over the date of a dimension, after it changed. */
    setParamDimDate?: (value: string, key: string, type: 'InitialDate' | 'FinalDate') => void;
    setParamDateI?: (value: string) => void;
    setParamDateF?: (value: string) => void;
  }
}
takeSwitchesAsTexts('sTBPeriod_Variable');

export interface DateField {
  value: HTMLElement;
  shown: HTMLElement;
  /** The first or last date for a dimension of the dashboard; else one end of a range. */
  dimension?: { key: string; type: 'InitialDate' | 'FinalDate' };
}

/** The server's current period, and its current relative one. */
export type CurrentPeriod = 'Actual' | 'ActRel';

/** Which of these the field has, with its number. */
export function currentPeriodIn({ value }: DateField): { kind: CurrentPeriod; number: number } | undefined {
  const [, kind, number = ''] = /(Actual|ActRel)(?:,\s*(-?\d+))?/.exec(value.textContent) ?? [];
  return kind ? { kind: kind as CurrentPeriod, number: Number(number) } : undefined;
}

/** A day as the calendar gives it, "2024-03-05". The ends of a range are stored without hyphens. */
export function setDay(field: DateField, day: string): void {
  const compact = day.replaceAll('-', '');
  const text = !field.dimension && page.sTBPeriod_CatVar ? getCatPeriodDesc(compact, page.regexp) : formatDate(compact);
  setValue(field, field.dimension ? day : compact, text);
}

export function wordFor(kind: CurrentPeriod): string {
  return kind === 'Actual' ? page.sActual : page.sActRel;
}

export function setCurrentPeriod(field: DateField, kind: CurrentPeriod, number: string): void {
  if (hasRanges(field)) page.showOptDate?.(field.shown.id, true);
  setValue(field, `${kind}, ${number}`, `${wordFor(kind)} ${number}`);
}

function setValue({ value, shown, dimension }: DateField, date: string, text: string): void {
  value.textContent = date;
  if (shown instanceof HTMLInputElement) shown.value = text;
  else shown.textContent = text;
  if (!dimension) return;
  page.setParamDimDate?.(date, dimension.key, dimension.type);
  if (dimension.type === 'InitialDate') page.setParamDateI?.(date);
  else page.setParamDateF?.(date);
}

/** Whether the server lists the ranges that one can choose. */
export function hasRanges({ dimension }: DateField): boolean {
  return !dimension && Boolean(isSet(page.sTBPeriod_Variable) && page.aPeriodData[page.sTBPeriod_Key]);
}

/** Chooses from the list of ranges, which stands beside the field. */
export function offerRanges({ shown }: DateField): void {
  page.showOptDate?.(shown.id, false);
  setInputDateHTM(fieldWithId(`sel${shown.id}`), shown.id);
}

/** Takes over what was chosen in a list. Pages may name it by its id. */
export function setInputDateHTM(chosenIn: { value: string } | string | null, fieldId: string): void {
  const list = typeof chosenIn === 'string' ? fieldWithId(chosenIn) : chosenIn;
  if (!list) return;
  setFieldValue(fieldId, list.value);
  const value = GetElementWithId(`real${fieldId}`);
  if (value) value.textContent = list.value;
}
