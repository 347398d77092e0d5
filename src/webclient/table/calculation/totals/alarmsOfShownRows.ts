/** The alarms of a total that counts only the rows that show: they compare it with the targets of these rows. */
import { meets } from '../../../data/alarmComparison';
import type { AlarmTarget } from '../../../data/resultSet/cell';
import type { cBIFLXCell } from '../../grid/cell';
import { alarmTargets } from '../seeAs/alarmValues';

/** `value` is the total of the shown ones among the details. */
export function alarmsOfShownRows(
  total: cBIFLXCell,
  value: number | '',
  details: readonly cBIFLXCell[],
  shown: readonly cBIFLXCell[],
): Pick<cBIFLXCell, 'Alarms' | 'aAlarms'> {
  const sent = alarmTargets(total);
  if (sent.length === 0) return total;
  const aAlarms = sent.map((alarm): AlarmTarget => {
    const [key, target, operator] = alarm;
    const ofKey = (cells: readonly cBIFLXCell[]) => cells.flatMap((cell) => alarmTargets(cell).filter(isOf(key)));
    if (ofKey(details).every(([, other]) => other === target)) return alarm; // the same number for every row
    const targets = ofKey(shown);
    const undivided = targets.map(([, own, , before]) => before ?? own);
    return [key, sumOf(targets.map(([, own]) => own)), operator, sumOf(undivided)];
  });
  if (!aAlarms.every(([, , operator]) => operator)) return { Alarms: total.Alarms, aAlarms };
  const setOff = aAlarms.filter(([, target, operator]) => {
    return value !== '' && target !== null && meets(value, operator, target);
  });
  return { Alarms: setOff.map(([key]) => key).join(), aAlarms };
}

function isOf(key: AlarmTarget[0]): (alarm: AlarmTarget) => boolean {
  return ([other]) => String(other) === String(key);
}

/** Nothing where no row has a target. */
function sumOf(targets: readonly (number | null)[]): number | null {
  return targets.reduce((sum, target) => (target === null ? sum : (sum ?? 0) + Number(target)), null);
}
