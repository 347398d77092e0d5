/** Asks what a section is called, how high its body is at least, and what stands in front of its totals. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { PIXELS_PER_INCH } from '../../analysis/reports/layout/pageSize';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/menus/settings';
import '../../common/texts/table';

/** Another menu may open before the answer comes. */
type Kept = readonly [section: Section];
/** None changes nothing. */
type Answer = string | null | undefined;

const LONGEST_NAME = 80;

export function SetName(section: Section): void {
  const given = [window, section.divSection.section_name, page.ML[74], 'SetText'];
  const address = `${page.jsDir}comment.php?commStyle=NODISPLAYCTRL`;
  openWindowDialog<Kept, string>(address, given, [section], 480, 250, SetNameModalValues);
}

export function SetNameModalValues(answer: Answer, [section]: Kept): void {
  if (typeof answer !== 'string') return;
  section.divSection.section_name = answer.replaceAll('\n', ' ').replaceAll('\r', '').slice(0, LONGEST_NAME);
  section.setSectionName();
}

/** People know inches, reports pixels. */
export function SetMinHeight(section: Section): void {
  const { 741: inches, 742: title } = page.ML;
  const height = String((section.divSection.nBodyMinH || 0) / PIXELS_PER_INCH);
  askFor(section, title, `${title} &nbsp;&nbsp;(${inches})`, height, 'numDec', SetMinHeightModalValues);
}

export function SetMinHeightModalValues(answer: Answer, [section]: Kept): void {
  const height = Math.trunc(Number.parseFloat(answer ?? '') * PIXELS_PER_INCH);
  if (!Number.isNaN(height)) section.divSection.nBodyMinH = height;
}

export function SetTotalTitle(section: Section): void {
  const title = page.ML[939];
  askFor(section, title, title, section.divSection.sTotalTitle, 'alfa', SetTotalTitleModalValues);
}

export function SetTotalTitleModalValues(answer: Answer, [section]: Kept): void {
  if (typeof answer === 'string') section.divSection.sTotalTitle = answer;
}

function askFor(
  section: Section,
  title: string,
  label: string,
  value: string,
  check: string,
  onAnswer: (answer: string, kept: Kept) => void,
): void {
  const first = (value ?? '').replaceAll(',', '_XWSCOMA_'); // the dialog takes lists
  const given = [`${page.ML[578]}->${title}`, window, label, 'INP', first, check];
  const address = `ask_data.php${getckIdparam('?')}`;
  openWindowDialog(address, given, [section] as Kept, 400, 180, onAnswer);
}
