/** A row of periods to choose from, the chosen one marked. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import type { cParamDate } from './periodControl';

/** The pictures behind the periods, by the control's type. */
const BACKGROUNDS: Readonly<Record<string, { chosen: string; others: string }>> = {
  1: { chosen: 'gray_period_deg_over.gif', others: 'gray_period_deg_normal.gif' },
  2: { chosen: 'cell_gray_over.png', others: 'cell_gray_bg.png' },
};

export function markChosenPeriod(control: cParamDate): void {
  const strip = control.element();
  if (strip && ['0', '1'].includes(control.nDesignTmplKey)) {
    for (const cell of strip.querySelectorAll<HTMLElement>('td[moveperiod]')) styleCell(cell, strip, control);
  }
  const date = control._getDateKeyActual();
  if (date !== null && date !== 'ALL') setFieldValue(control.sId, date); // all periods have a field of their own
}

/** Strips may have colours of their own, which change places on the chosen period. */
function styleCell(cell: HTMLElement, strip: HTMLElement, control: cParamDate): void {
  const isChosen = isCurrent(cell, control);
  const text = strip.getAttribute('sstyletextcolor');
  const ground = strip.getAttribute('sstylebckgcolor');
  if (!text && !ground) {
    const { chosen = '', others = '' } = BACKGROUNDS[control.nType] ?? {};
    cell.style.backgroundImage = `url("${page.jsDir}images/${isChosen ? chosen : others}")`;
    cell.style.color = isChosen ? 'white' : '';
  } else if ((cell.getAttribute('mperiodkey') ?? String(control.PeriodKey)) === String(control.PeriodKey)) {
    cell.style.color = (isChosen ? ground : text) ?? '';
    cell.style.backgroundColor = (isChosen ? text : ground) ?? '';
  }
  cell.style.cursor = isChosen ? 'default' : 'pointer';
}

function isCurrent(cell: HTMLElement, control: cParamDate): boolean {
  if (control.tmpFillAlone) return cell.textContent === control.sDateDescInitial;
  const place = cell.hasAttribute('mperiodkey')
    ? cell.getAttribute('mperioddate')
    : control.stepOfItem(cell.getAttribute('moveperiod') ?? '');
  return String(place) === String(control.nMoveAct);
}
