/** How large the pages of a report are. People know inches, reports pixels. */
import { page } from '../../../../page';
import type { Section } from '../../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../../common/dialogs/opening';
import { getckIdparam } from '../../../common/requests/addresses';
import '../../../common/texts/table';
import { isSet } from '../../../common/values/flags';
import { EASParams } from '../../requests/sameWindow';
import { reportParameters } from './designer';

export const PIXELS_PER_INCH = 96;
const HEIGHT = 15;
const WIDTH = 16;

/** Whether the size is that of a section, and which. */
type Kept = readonly [isForSection: unknown, section: Section | null | undefined];

export function askForPageSize(): void {
  const parameters = reportParameters();
  const [width = 0, height = 0] = [WIDTH, HEIGHT].map((place) => (Number(parameters[place]) || 0) / PIXELS_PER_INCH);
  GetPageSizeValues(width, height, false);
}

export function GetPageSizeValues(
  width: number | string,
  height: number | string,
  isForSection: boolean,
  section?: Section | null,
): void {
  const { 289: size, 587: high, 592: wide, 733: setup, 741: inches } = page.ML;
  const labels = [wide, high].map((name) => `${name} (${inches})`).join();
  const given = [`${setup}->${size}`, window, labels, 'INP,INP', [width, height].map(written).join(), 'numDec,numDec'];
  const kept: Kept = [isForSection, section];
  openWindowDialog(`ask_data.php${getckIdparam('?')}`, given, kept, 400, 180, SetPageSizeModalValues);
}

/** As sizes of paper are written, "8.27". Rounded up, or the same answer would make the page a pixel smaller. */
function written(inches: number | string): number {
  return Math.ceil(Number(inches) * 100 - 0.001) / 100;
}

export function SetPageSizeModalValues(answer: string, [isForSection, section]: Kept): void {
  const [width = 0, height = 0] = answer.split('\n').map((inches) => Math.trunc(Number(inches) * PIXELS_PER_INCH));
  if (!(width > 0 && height > 0)) return; // no page could show anything
  const size = `${width}_XWSep_${height}`;
  if (isSet(isForSection)) section?.SetPageSize(size);
  else EASParams('PageSize', size);
}
