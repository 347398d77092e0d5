/** The calendar of a period filter. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import type { Key } from '../../data/catalogue/cubes';
import { DFExec, DFRange } from '../../stage/periods/menuChoices';
import '../../stage/periods/menuOccasion';
import { PLACES } from '../../common/components/componentSettings';
import { settingsOf } from '../layout/components';
import { type Choice, designer, type MenuComponent } from './changeComponent';

export const calendar: Readonly<Record<string, Choice>> = { ShowCalendar: showCalendar };

/** The day is found again in whatever type of period the filter has. */
export const periodTypes: Readonly<Record<string, Choice>> = {
  SetPeriodK_({ id }, type) {
    page.DFn = dayField(id);
    DFExec(type);
  },
};

const SOME_DAY = '2011-01-01';
const NO_TYPE = -99;

function showCalendar({ id }: MenuComponent): void {
  const field = dayField(id);
  const date = page.aDFDate[field] || (fieldWithId(field)?.value ?? SOME_DAY);
  const type = page.aDFPk[field] ?? ((settingsOf(id, PLACES.periodFilter).periodType ?? NO_TYPE) as Key);
  const { clientX = null, clientY = null } = (designer.currentEvent ?? {}) as Partial<MouseEvent>;
  DFRange(null, isRelative(date) ? today() : date, clientX, clientY, field, type);
}

/** "120_2" stands on the day in "paramDate_2". */
function dayField(component: string): string {
  return component.replace(/^(?:120_|DFI_)/, 'paramDate_');
}

/** "ActRel,-1": it follows the calendar. */
function isRelative(date: string): boolean {
  return /ActRel|Actual/.test(date);
}

function today(): string {
  const now = new Date();
  return [now.getFullYear(), now.getMonth() + 1, now.getDate()].map((part) => String(part).padStart(2, '0')).join('-');
}
