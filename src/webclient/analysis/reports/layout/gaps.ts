/** The gaps between columns of a report, in pixels. */
import { page } from '../../../../page';
import type { Section } from '../../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../../common/dialogs/opening';
import { getckIdparam } from '../../../common/requests/addresses';
import '../../../common/texts/table';
import { EASParams } from '../../requests/sameWindow';
import { reportParameters } from './designer';

const USUAL_GAP = 30;
/** Where the parameters of the report have that of the columns that pivots make. */
const PIVOT_GAP = 18;

export function askForGap<Kept>(
  title: string,
  gap: number | string,
  kept: Kept,
  onAnswer: (answer: string, kept: Kept) => void,
): void {
  const given = [title, window, `${page.ML[266]} (px)`, 'INP', String(wholeNumber(gap)), 'num'];
  openWindowDialog(`ask_data.php${getckIdparam('?')}`, given, kept, 400, 180, onAnswer);
}

/** Never less than none. */
export function gapIn(answer: string): number {
  return Math.max(0, wholeNumber(answer));
}

function wholeNumber(text: number | string): number {
  return Number.parseInt(String(text), 10) || 0;
}

/** Of a section, or of the whole report. */
export function setPivSep(section?: Section | null): void {
  const own = section?.divSection.nPivSep ?? -1;
  const gap = own < 0 ? reportParameters()[PIVOT_GAP] : own;
  askForGap(page.ML[798], gap ?? USUAL_GAP, [section] as const, SetPivSepModalValues);
}

export function SetPivSepModalValues(answer: string, [section]: readonly [section?: Section | null]): void {
  const gap = gapIn(answer);
  if (section) section.divSection.nPivSep = gap;
  else EASParams('setPivSep', gap);
}
