/** The menu of a period filter: another day, all periods, a range, a template, another type of period. */
import { page } from '../../../page';
import { choice, type MenuEntry, openMenu } from '../../common/menus/entries';
import { isInPhoneApp } from '../../common/pageContext';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { getPeriodName } from '../../data/catalogue/periods';
import { CHOICES, DFExec, DFShowCalendar } from './menuChoices';
import { DFSetValues } from './menuOccasion';

/** `kindCode`: 0 offers other types of period, 2 a range, 1 both. `allCode`: 1 all periods are shown, 0 they may be, 2 never. */
export function DFMenu(
  press: MouseEvent | null,
  date: string,
  x: number | null,
  y: number | null,
  field: string,
  type: Key,
  kindCode: Key = 0,
  validTypes = '',
  template = '',
  allCode: Key = 2,
): void {
  if (isInPhoneApp()) {
    DFShowCalendar(press, date, field, type);
    return;
  }
  DFSetValues(press, date, field, type);
  if (template === '') Object.assign(page, { DFx: x, DFy: y });
  const kind = Number(kindCode);
  const all = Number(allCode);
  const { 83: period, 84: calendar, 230: range, 333: everything, 862: templates } = page.ML;
  const types = typesBeside(page.DFpk, validTypes);
  const entries: MenuEntry[] = [];
  if (all !== 1) entries.push(choice(CHOICES.calendar, calendar));
  if (all !== 2) entries.push(choice(CHOICES.all, everything, all === 1));
  if (all !== 1 && kind !== 0) entries.push(choice(CHOICES.range, range));
  if (template !== '') entries.push(choice(CHOICES.template + template, templates));
  if (kind !== 2 && types.length > 0) entries.push({ title: period, entries: types.map(typeEntry) });
  openMenu(press, entries, DFExec);
}

/** Offers other types of period alone. */
export function DFChangePeriod(
  press: MouseEvent | null,
  date: string,
  field: string,
  type: Key,
  validTypes = '',
): void {
  DFSetValues(press, date, field, type);
  openMenu(press, typesBeside(type, validTypes).map(typeEntry), DFExec);
}

function typeEntry(type: Key): MenuEntry {
  return choice(type, getPeriodName(type));
}

/** The types that the page offers, without the current one. A list, "4,5", narrows them. */
function typesBeside(current: Key, validTypes: string): Key[] {
  const valid = validTypes.split(',').filter(Boolean);
  const isValid = (type: Key) => valid.length === 0 || valid.some((each) => sameKey(Number(type), each));
  return page.gaPeriodKeys.filter((type) => !sameKey(Number(type), current) && isValid(type));
}
