/** Asks where an element lies and how large it is, and a label for its text. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ElementNode, ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import { isOneOf } from '../elementTypes';
import { selectedElements } from '../selection/selectedElements';

type Kept = readonly [element: ReportElement, band: Band | null];

/**
 * Returns before there is an answer: the dialog later calls `setTextAndPlace` with it and with the
 * element and band kept here.
 */
export function askForTextAndPlace(element: ReportElement, band: Band | null): void {
  const { ML } = page;
  const { Rep_caption, Rep_left, Rep_top, Rep_width, Rep_height } = element.element;
  // The answer is read by position, so this order has to match `setTextAndPlace`: the text for
  // labels alone, then left, top, width, height.
  const fields = [
    ...(isLabel(element) ? [[ML[715], Rep_caption, 'alfa']] : []),
    [ML[478], Rep_left, 'numDec'],
    [ML[476], Rep_top, 'numDec'],
    [ML[592], Rep_width, 'numDec'],
    [ML[587], Rep_height, 'numDec'],
  ];
  // Turns the rows into three lists joined by commas: labels, values and checks. A comma inside a
  // value would split it in two, so 'Sales, net' is sent as 'Sales_XWSCOMA_ net'.
  const [labels, values, checks] = [0, 1, 2].map((part) =>
    fields.map((field) => String(field[part]).replaceAll(',', '_XWSCOMA_')).join(),
  );
  const given = [ML[81], window, labels, fields.map(() => 'INP').join(), values, checks];
  const kept: Kept = [element, band];
  openWindowDialog(`ask_data.php${getckIdparam('?')}`, given, kept, 400, 360, setTextAndPlace);
}

function setTextAndPlace(answer: string, [element, band]: Kept): void {
  const { element: node } = element;
  const values = answer.split('\n');
  // Taking the text off the front leaves the same four numbers for labels as for other elements.
  if (isLabel(element)) node.Rep_caption = values.shift() ?? '';
  // Fractions are cut off, so '12.7' gives 12, and what is no number gives 0. A missing line takes
  // the default.
  const [left = 0, top = 0, width = 1, height = 1] = values.map((value) => Math.trunc(Number(value)) || 0);
  // An empty or negative size becomes 1, so that the element doesn't vanish.
  const size = { Rep_width: Math.max(1, width), Rep_height: Math.max(1, height) };
  Object.assign(node, { Rep_left: left, Rep_top: top, ...size });
  // Works on the values just written to the node, and has to correct them before the position is
  // refreshed below.
  if (band) keepOn(band, node);
  element.SetTitle();
  element.refreshPosition();
  // An element that is selected has a frame, which must follow it to its new place.
  selectedElements()
    .find((selected) => selected.element === element)
    ?.frame.setDivBackPos();
}

/** Where people can get hold of it, and readers see it whole. */
function keepOn({ divPart }: Band, node: ElementNode): void {
  // The band grows for a taller element and doesn't shrink for a lower one: with a band of 40, a
  // height of 60 makes it 60, and one of 20 leaves it at 40.
  const height = Math.max(Number.parseInt(divPart.style.height, 10), node.Rep_height);
  divPart.style.height = `${height}px`;
  // The lower limit is applied last, so an element wider than the band starts at 0 instead of left
  // of it.
  node.Rep_left = Math.max(0, Math.min(node.Rep_left, divPart.clientWidth - node.Rep_width));
  node.Rep_top = Math.max(0, Math.min(node.Rep_top, height - node.Rep_height));
}

function isLabel({ element }: ReportElement): boolean {
  return isOneOf(element.Rep_type, 'RepLabel');
}
