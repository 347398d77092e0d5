/** The dialogs for a column's formula and for its own period. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getArrayMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import { askedNow, latest } from './choices';
import { writeInto } from './columnEditor';
import { OWN_PERIOD } from './columnEntry';
import { operands } from './formulas';

const SEPARATOR = '_XWSep_';

declare module '../../../page' {
  interface PageState {
    /** The periods that a column can have: from days to years. */
    aPeriodKeysx: number[];
    aPeriodDescsx: string[];
    aPeriodFormatsx: string[];
  }
}
page.aPeriodKeysx ??= [1, 2, 3, 4, 5];
page.aPeriodDescsx ??= ['Dia', 'Semana', 'Quincena', 'Mensual', 'Anual'];
page.aPeriodFormatsx ??= ['dd/mmm/yyyy', 'ww', 'dd/mmm/yyyy', 'mmmm yyyy', 'yyyy'];

/** Opens the editor for the formula. */
export function addCalColumn(): void {
  const { ML, lang } = page;
  const [kind = '', name = '', formula = '', format = ''] = page.Params_ret;
  const edited = [name, kind, formula, format];
  const labels = [ML[74], ML[75], ML[76], ML[77], ML[78], ML[79], ML[69], ML[70], ...edited, ML[683], ML[408], ML];
  const given = [ML[80], [operands()], [], labels, window, ...edited, false, lang];
  openWindowDialog('calculatedcolumn.htm', given, askedNow(), 508, 450, dcb_addCalColNewAnaTemplate);
}

/** Kind, name, formula and format; what may follow is not for templates. */
export function dcb_addCalColNewAnaTemplate(answer: string, asked = askedNow()): void {
  const formula = answer.split(SEPARATOR).slice(0, 4);
  if (asked.cell === page.active_col) page.Params_ret = formula;
  writeInto(asked, (column) => column.formula !== undefined, { formula });
}

/** The editor may also answer here. */
export function SetCalcModalValues(answer: string): void {
  if (answer) dcb_addCalColNewAnaTemplate(answer);
}

/** Opens the editor for the period. */
export function addPerColumn(): void {
  const { ML, aPeriodKeysx, aPeriodFormatsx } = page;
  const labels = [ML[83], ML[69], ML[70], ML[71], ML[72], ML[84], ML[73], ML[85], ML[86]];
  const names = getArrayMultLanFrase([...page.aPeriodDescsx]);
  const period = page.Params_Per_ret.join('|');
  const given = [...labels, window, period, names, aPeriodKeysx, aPeriodFormatsx, ML[87], ML];
  openWindowDialog('colper.htm', given, askedNow(), 425, 400, SetModalPeriodColumns);
}

export function SetModalPeriodColumns(answer: string, asked = askedNow()): void {
  if (!answer?.trim()) return; // closed without one
  const isDate = (text: string, at: number) => (at === 1 || at === 2) && !text.includes(',');
  const ownPeriod = answer.split(SEPARATOR).map((text, at) => (isDate(text, at) ? text.replaceAll('-', '') : text));
  if (asked.cell === page.active_col) page.Params_Per_ret = ownPeriod;
  const { seenAs } = latest(asked);
  writeInto(asked, (column) => !column.formula && column.seenAs === seenAs, { period: OWN_PERIOD, ownPeriod });
}
