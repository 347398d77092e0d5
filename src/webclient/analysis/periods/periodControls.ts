/** The controls for the period of an analysis: lists of periods, the menu, a range and the table's own period. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { openMenu } from '../../common/menus/entries';
import '../../common/texts/table';
import '../../data/catalogue/periods';
import { popCalendar } from '../../filters/calendar/openCalendar';
import { ColPerDialog } from '../../menus/columnDialogs/period';
import '../../stage/periods/menuOccasion';
import { analysisTable } from '../../table/model/tablesOfPage';
import { editInPanel } from '../page/singlePageLayout';
import '../page/sharedValues';
import { askRangeDates } from '../properties/dateRange';
import { setDataDate } from './changingPeriod';
import { shownDates } from './shownDates';

const CALENDAR = -2;
const RANGE = -3;
/** Of the panel for properties, the section with the period. */
const PERIOD_SECTION = 5;
const WHOLE_TABLE = -1;

/** An item of a list of periods was pressed: the one at `item`, from 1. `end` is the place after the last. */
export function checkPeriodList(
  list: number | string,
  item: number | string,
  end: number | string,
  period: string,
  _field?: string,
  _isRange?: boolean,
  control?: Element | null,
): void {
  for (let place = 1; place < Number(end); place++) {
    const tick = GetElementWithId(`IPDate${list}_${place}`);
    const picture = place === Number(item) ? 'checked' : 'transparent';
    if (tick instanceof HTMLImageElement) tick.src = `${page.jsDir}images/${picture}.gif`;
  }
  const type = control?.getAttribute('mperiodkey');
  setDataDate(type ? `${period}_XWSep_${type}` : period);
}

export function DFMenu(press: MouseEvent): void {
  page.DFe = press;
  const entries = [
    { key: CALENDAR, label: `${page.ML[84]}_XWSep_date.gif` },
    { key: RANGE, label: `${page.ML[230]}_XWSep_toolbar_rango_chico.gif` },
  ];
  openMenu(press, entries, DFExec);
}

export function DFExec(key: number | string): void {
  if (Number(key) === RANGE) RangeDates();
  if (Number(key) !== CALENDAR) return;
  popCalendar(page.DFe, setDataDate, analysisTable()?.dFechaIni);
}

export function RangeDates(): void {
  editInPanel(PERIOD_SECTION, () => {
    const shown = shownDates();
    if (shown) askRangeDates(withoutHyphens(shown.start), withoutHyphens(shown.end), shown.format);
  });
}

/** The table's own period, which its columns follow. */
export function editTDPeriod(): void {
  const table = analysisTable();
  if (!table) return;
  const { nCubeKey: cube, nPeriodKey, oFI, oFF, nPerWiz } = table;
  const [start, end] = [oFI, oFF].map((date) => (date.includes('Act') ? date : withoutHyphens(date)));
  const period = [nPeriodKey, start, end, 'true', '0', '0'].join('|');
  const descriptions = page.aPeriodDescs[cube] ?? [];
  const keys = page.aPeriodKeys[cube] ?? [];
  const formats = page.aPeriodFormats[cube] ?? [];
  const haveRanges = page.aPeriodCatVars[cube] ?? [];
  const lists = [descriptions, keys, formats, [...haveRanges]] as const;
  ColPerDialog(WHOLE_TABLE, period, ...lists, cube, nPerWiz, '', true, false, false, false);
}

function withoutHyphens(date: string): string {
  return date.replaceAll('-', '');
}
