/** The calendar and the types of periods, from the toolbar over a period filter. */
import { page } from '../../../../page';
import { fieldWithId } from '../../../common/elements';
import { DFShowCalendar } from '../../../stage/periods/menuChoices';
import { DFChangePeriod } from '../../../stage/periods/periodMenu';
import '../toolbar';

/** For a filter whose page doesn't say where it stands. */
const UNKNOWN = { date: '2011-05-16', type: 4 };

export function pickDate(event: MouseEvent, filterElement: string): void {
  const { date, field, type } = periodOf(filterElement);
  page.sValidPKsTB = '';
  DFShowCalendar(event, date, field, type);
}

export function changePeriodType(event: MouseEvent, filterElement: string): void {
  const { date, field, type } = periodOf(filterElement);
  const validTypes = page.sValidPKsTB;
  page.sValidPKsTB = '';
  DFChangePeriod(event, date, field, type, validTypes);
}

/** Of "DFI_1" or "120_1": its field is "paramDate_1". */
function periodOf(element: string) {
  const field = element && `paramDate_${element.slice('DFI_'.length)}`;
  const date = fieldWithId(field)?.value ?? UNKNOWN.date;
  const type = fieldWithId(`${field}_PK`)?.value ?? UNKNOWN.type;
  return { date, field, type };
}
