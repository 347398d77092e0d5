import type { Key } from '../../data/catalogue/cubes';

/** One value of a progress bar or of a banner. */
export class cPBarElement {
  nValue = 0;
  /** The value's place among `aCells`, which a click is about. */
  sEAS: number | '' = '';
  /** The keys of the alarms that the value has set off, joined by ",". */
  sAlarms = '';
  /** It has its value; one without an indicator waits for none. */
  bFilled: boolean;
  /** In a banner: what the value is multiplied with, by its name. */
  OpName = '';
  /** The period of the value in words. */
  sFecha = '';

  constructor(
    public nIndicator: Key,
    public sName: string,
    public sFormat: string,
    /** How the side of a bar looks. In a banner: the address of a picture beside the value. */
    public sStyle: string,
  ) {
    this.bFilled = Number(nIndicator) === 0;
  }
}

/** It waits for a new value. */
export function emptySide(side: cPBarElement): void {
  Object.assign(side, { bFilled: Number(side.nIndicator) === 0, nValue: 0, sEAS: '', sAlarms: '' });
}

/** Takes what a value cell brings. */
export function fillSide(
  side: cPBarElement,
  value: Pick<cPBarElement, 'nValue' | 'sFormat' | 'sAlarms' | 'sEAS' | 'sFecha'>,
): void {
  Object.assign(side, value, { bFilled: true });
}

/** What a part that shows this value does when it is clicked; nothing before the value is there. */
export function clickOf({ sEAS }: cPBarElement): string {
  return sEAS === '' ? '' : `clickCellFill(event,${sEAS})`;
}
