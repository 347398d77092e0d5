/** Asks which elements a chart or a gauge shows. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { getckIdparam } from '../../common/addresses';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';

export interface ListedElement {
  readonly id: string;
  readonly name: string;
}

export type Asked = readonly [asking: ReportElement];

/** `kind` is what the dialog calls the asking element. */
export function askForElements(
  kind: string,
  asking: ReportElement,
  available: string,
  onAnswer: (answer: string, asked: Asked) => void,
): void {
  const given = [`${page.ML[81]}->${kind}`, window, available, asking.element.Rep_sElems];
  openWindowDialog<Asked, string>(`rep_edit_graph.php${getckIdparam('?')}`, given, [asking], 600, 320, onAnswer);
}

/** Those with values on its band, and what the rows of the section show. */
export function availableElements(band: Band, section: Section | null): string {
  const own = band.getElementsWithWork(true, '', '');
  const isBesideRows = section !== null && section.body !== band;
  const ofRows = isBesideRows ? section.body.getElementsWithWork(true, 'body.', `${page.ML[581]}.`) : '';
  return [own, ofRows].filter(Boolean).join('_XWSepElement_');
}

/** None chosen is an answer too. */
export function chosenElements(answer: string): ListedElement[] {
  const items = answer ? answer.split('_XWElem_') : [];
  return items.map((item) => {
    const [id = '', name = ''] = item.split('_XWSepName_');
    return { id, name };
  });
}
