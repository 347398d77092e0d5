import { page } from '../../../page';
import '../../data/alarmProperties';
import type { Key } from '../../data/catalogue/cubes';
import { BETWEEN_RECORDS, fieldsOf, joinFields } from './recordTexts';

/** A band of the ring around a gauge, read from its text: the part of the scale on which an alarm goes off. */
export class oAlarm {
  /** The text as it came. */
  src: string;
  name = '';
  tooltip = '';
  color = '';
  /** Where the band begins or ends: as it came, and on the scale that was drawn last. */
  value = Number.NaN;
  /** ">", ">=", "<", "<=", "=" or "<>". */
  operator = '';
  /** Where bands meet, the smaller number wins. */
  prioridad: number | string = -1;
  /** The part of the drawn scale that it covers, and how much that is; of "=" the place of its mark. */
  zoneIni: number | null = null;
  zoneFin: number | null = null;
  zoneVal: number | null = null;
  valueOrg = Number.NaN;

  constructor(src: string) {
    this.src = src;
    const fields = fieldsOf(src);
    const [name = '', tooltip = '', color = '', value = '', operator = '', priority = -1] = fields;
    this.prioridad = priority;
    if (fields.length < 5) return;
    Object.assign(this, { name, tooltip, color, operator });
    this.value = Number.parseFloat(value);
    this.valueOrg = this.value;
  }
}

type AlarmOfValue = readonly [alarm: Key, threshold: number | string | null, operator: string, ...others: unknown[]];

/** The bands for the alarms of a value. Those that the page has no look for have none. */
export function writeBands(alarms: readonly AlarmOfValue[], hasBackColour: boolean): string {
  return alarms
    .flatMap(([key, threshold, operator], at) => {
      const look = page.aProperties?.[key];
      if (!look) return [];
      const [, name, foreColour, backColour] = look;
      const colour = hasBackColour ? backColour : foreColour;
      return joinFields([name, `${name} ${operator}`, `#${colour}`, threshold ?? '', operator, at]);
    })
    .join(BETWEEN_RECORDS);
}
