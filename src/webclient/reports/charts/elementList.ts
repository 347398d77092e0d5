/** The list in which people choose what a chart or a gauge of a report shows. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';

export interface ListedElement {
  /** Its `Rep_id`, behind "body." for one of each row. */
  readonly id: string;
  readonly name: string;
}

export const BETWEEN_ELEMENTS = '_XWElem_';
const BETWEEN_OFFERED = '_XWSepElement_';
const BEFORE_NAME = '_XWSepName_';

const AROUND_ROWS = ['header', 'footer', 'before', 'after'];

/** Those with values on the same band; around the rows of a section also those of each row. */
export function offeredElements(band: Band, section: Section | null): string {
  const own = band.getElementsWithWork(true, '', '');
  if (!section || !AROUND_ROWS.includes(band.divPart.id)) return own;
  const ofRows = section.body.getElementsWithWork(true, 'body.', `${page.ML[581]}.`);
  return [own, ofRows].filter(Boolean).join(BETWEEN_OFFERED);
}

export function readOffered(offered: string): ListedElement[] {
  return elementsIn(offered, BETWEEN_OFFERED);
}

/** In the order in which they were chosen. */
export function readChosen(answer: string): ListedElement[] {
  return elementsIn(answer, BETWEEN_ELEMENTS);
}

function elementsIn(list: string, separator: string): ListedElement[] {
  const items = list.split(separator).filter(Boolean);
  return items.map((item) => {
    const [id = '', name = ''] = item.split(BEFORE_NAME);
    return { id, name };
  });
}

/** The kind is what the window says that it is about. */
export function openElementList(
  kind: string,
  drawing: ReportElement,
  offered: string,
  onAnswer: (answer: string, continuation: readonly [ReportElement]) => void,
  onCancel?: () => void,
): void {
  const given = [`${page.ML[81]}->${kind}`, window, offered, drawing.element.Rep_sElems];
  openWindowDialog(`rep_edit_graph.php${getckIdparam('?')}`, given, [drawing], 600, 320, onAnswer, onCancel);
}
