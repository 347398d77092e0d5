/** Which steps in time the analysis can take. */

import { page } from '../../../../page';
import { isSet } from '../../../common/values/flags';
import { enable, type Pictures } from './toolbarButtons';

/**
 * The order of the keys is also the order in ALL and STEPS. A button added here is at once set
 * along with the others.
 */
const PICTURES: Readonly<Record<string, Pictures>> = {
  botChangePer: pictures('cambiarperiodo.png', 'cambiarperiodo_0.png', 'changeper'),
  botAddBackPer: pictures('acumuladoizquierda.png', 'acumuladoizquierda_0.png', 'arrowsleft'),
  botBackPer: pictures('flecha_izquierda.png', 'flecha_izquierda_0.png', 'arrowleft'),
  botCalendar: pictures('calendario.png', 'calendario_0.png', 'period'),
  botRange: pictures('rango.png', 'rango_0.PNG', 'dates-tb'),
  botForePer: pictures('flecha_derecha.png', 'flecha_derecha_0.png', 'arrowright'),
  botAddForePer: pictures('acumuladoderecha.png', 'acumuladoderecha_0.png', 'arrowsright'),
};

function pictures(on: string, off: string, classic: string): Pictures {
  // For example, "period" gives period.gif and perioddisabled.gif.
  return { large: [on, off], classic: [`${classic}.gif`, `${classic}disabled.gif`] };
}

const ALL = Object.keys(PICTURES);
const STEPS = ALL.filter((id) => id !== 'botChangePer');

export function setPeriodButtons(): void {
  const usable = usableButtons();
  // The button to change the kind of period keeps its state in an analysis of all periods.
  const owned = page.bAllPeriod && !page.IsReport ? STEPS : ALL;
  // Buttons that are owned but not usable are turned off here, so an empty list of usable ones
  // turns off all that are owned.
  for (const id of owned) enable(id, usable.includes(id), PICTURES[id] as Pictures);
}

/**
 * The first rule that fits wins: with both bAllPeriod and bPivoteDates set, only botChangePer is
 * returned. The rule about concepts holds for reports alone; without a period from a filter such a
 * report gets no button.
 */
function usableButtons(): readonly string[] {
  if (page.bAllPeriod) return ['botChangePer'];
  if (isSet(page.bPivoteDates)) return ['botChangePer', 'botBackPer', 'botCalendar', 'botForePer'];
  if (!page.IsReport || !isSet(page.bHaveOnlyConcepts)) return ALL;
  return isSet(page.bHaveConceptFilterPeriod) ? STEPS : [];
}
