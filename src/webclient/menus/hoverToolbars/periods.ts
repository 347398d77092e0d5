/** The toolbar of a period filter: the calendar, and other types of periods. */
import { page } from '../../../page';
import '../../common/texts/table';
import type { Button } from './buttons';
import { showBar } from './endedBar';
import { blockAt } from './hovered';
import { mayShowToolbars, removeChild_oDivTB } from './toolbar';

/** Of the filters that show as a table or as a value; their block may be higher than what it shows. */
const WITH_TABLE = ['1', '2'];

export function ShowTBPeriod(event: MouseEvent): void {
  if (!mayShowToolbars()) return;
  const filter = blockAt(event);
  if (!filter) {
    removeChild_oDivTB();
    return;
  }
  if (page.oDivTB) return;
  const { 84: calendar, 109: type } = page.ML;
  const parameter = filter.id;
  const buttons: Button[] = [
    {
      click: 'DFShowCalendar',
      parameter,
      pictures: ['toolbar_calendario_0.png', 'toolbar_calendario.png'],
      text: calendar,
    },
    {
      click: 'DFChangePeriod',
      parameter,
      pictures: ['toolbar_cambiarperiodo_0.PNG', 'toolbar_cambiarperiodo.png'],
      text: type,
    },
  ];
  const shown = WITH_TABLE.includes(filter.getAttribute('dftype') ?? '') && filter.querySelector('table');
  showBar(filter, buttons, (shown || filter).clientHeight, document.body);
  page.sValidPKsTB = filter.getAttribute('svalidpks') ?? '';
}
